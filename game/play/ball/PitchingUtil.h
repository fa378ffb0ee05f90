#pragma once

#include <array>
#include <vector>

#include "game/Game.h"

namespace game {

/// Times, places and levels of pitched balls.
class PitchingUtil {
public:
    static constexpr int SlowestBall = 20;  // km/h: slower ones would hardly arrive

    /// Seconds from the pitcher's hand to the bat, at a speed in km/h.
    static float Speed2Time(float speed) { return 132.768f / speed; }

    /// The middles of areas 1 to 9, in metres from the middle of the strike zone. Area 1 is the
    /// upper left one as the pitcher sees it: +x is his left.
    static const std::array<Vec2, 9> AreaPos;
    /// In which of them a point lies; 0 when it is no number.
    static int CheckArea(Vec3 pos);
    /// From metres to what the figures' animators want, -1 to 1: for the bat, else for the glove.
    static Vec3 CulculateSwingPosition(Vec3 pos, bool isSwing);

    /// 1 to 11, by a pitcher's rating.
    static int GetPitchingDataLevel(float param);
    /// Of a list by level or count. Behind its end the last number counts; an empty one has 0.
    static float Entry(const std::vector<float>& list, int index);
};

}  // namespace game
