#pragma once

#include <array>

#include "game/events/panelpitching/StruckoutData.h"

namespace game::Struckout {

/// The nine places of panels, in rows from the upper left, and which of them a ball breaks. Courses
/// run from (0, 0) in the lower left corner to (1, 1); lengths are in units of the screen.
class PanelBoard {
public:
    static constexpr int PANEL_NUM = 9;
    static constexpr float Distance = 150;  // from panel to panel
    static constexpr float Width = 3 * Distance;
    static constexpr float BallRadius = 20;

    using Panels = std::array<PanelData, PANEL_NUM>;
    using Sizes = std::array<float, 5>;  // by PanelKind, in parts of the distance

    /// From the middle of the board.
    static Vec2 PlaceOf(int slot);
    static Vec2 PlaceOf(Vec2 course) { return (course - Vec2(0.5f)) * Width; }
    static Vec2 CourseOf(Vec2 place) { return place / Width + Vec2(0.5f); }
    static int SizeOf(PanelKind kind, const Sizes& sizes);
    /// The nearest point at which one may aim: the middle of a panel, or between two or four.
    static Vec2 Snap(Vec2 place);

    /// The panels that a ball touches there, in order.
    static std::vector<int> Hit(Vec2 course, const Panels& panels, const Sizes& sizes);

    struct Explosions {
        std::vector<int> broken;  // beyond those that were hit, wave by wave
        std::vector<int> bombs;   // of the hit ones, those that have reached another panel
    };
    static Explosions Explode(const std::vector<int>& hit, const Panels& panels);
    /// What one panel takes with it; nothing unless it is a bomb.
    static std::vector<int> BlastOf(int slot, const PanelData& panel);
};

}  // namespace game::Struckout
