#pragma once

#include <functional>
#include <map>
#include <random>
#include <string>
#include <vector>

#include "engine/core/Maths.h"

namespace host {

/// A player who knows no screen: swings at each ball, and taps whatever a finger can reach, what he
/// has tapped least first. What is no button he pulls, in any direction. For a while he leaves the
/// ways back alone, so that a game gets going.
///
/// A restless one also swipes anywhere, holds, puts a second finger down, and presses the phone's
/// back button.
class Robot {
public:
    /// So many seconds for the game, before he tries the ways back.
    explicit Robot(double playSeconds) : m_playSeconds(playSeconds) {}
    /// The restless one. All that he does follows from the seed and from what he sees.
    Robot(unsigned seed, std::function<void()> goBack)
        : m_playSeconds(0), m_goBack(std::move(goBack)), m_chance(seed) {}

    /// Once a frame.
    void Step(double elapsed);

    /// What he could reach the last time; for messages.
    std::string Reachable() const;

private:
    struct Target {
        std::string path;
        engine::Vec2 point;
        bool isButton;
    };

    /// What one finger does. Counted in frames.
    struct Stroke {
        int finger;
        engine::Vec2 from, to;
        int start, length;
    };

    static std::vector<Target> FindTargets();
    bool IsBallNear();
    const Target* Choose(bool mayGoBack);
    void Tap(engine::Vec2 point, engine::Vec2 pull = engine::Vec2(0));
    /// Swipes, holds, or both, of one or two fingers.
    void Fidget();
    Stroke SomeStroke(int finger);
    void MoveFingers();
    /// In one of eight directions; as a share of the screen's width.
    engine::Vec2 SomeWay(float length);
    int Below(int limit) { return static_cast<int>(m_chance() % static_cast<unsigned>(limit)); }

    const double m_playSeconds;
    const std::function<void()> m_goBack;  // only the restless one has it
    double m_next = 0;                     // when he looks for something to tap
    std::vector<Stroke> m_strokes;         // that haven't ended
    int m_frame = 0;                       // since they began
    float m_ballZ = 0;
    bool m_ballWasFar = false;
    std::vector<Target> m_targets;
    std::map<std::string, int> m_taps;
    std::minstd_rand m_chance;
};

}  // namespace host
