#pragma once

#include <map>
#include <optional>
#include <random>
#include <string>
#include <vector>

#include "engine/core/Maths.h"

namespace host {

/// A player who knows no screen: swings at each ball, and taps whatever a finger can reach, what he
/// has tapped least first. What is no button he pulls, in any direction. For a while he leaves the
/// ways back alone, so that a game gets going.
class Robot {
public:
    /// So many seconds for the game, before he tries the ways back.
    explicit Robot(double playSeconds) : m_playSeconds(playSeconds) {}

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

    static std::vector<Target> FindTargets();
    bool IsBallNear();
    const Target* Choose(bool mayGoBack);
    void Touch(engine::Vec2 point, engine::Vec2 pull = engine::Vec2(0));
    engine::Vec2 SomePull();

    const double m_playSeconds;
    double m_next = 0;  // when he looks for something to tap
    int m_touchFrames = 0;
    std::optional<engine::Vec2> m_touched;  // the finger is down
    engine::Vec2 m_pull{0};                 // how far it still goes
    float m_ballZ = 0;
    bool m_ballWasFar = false;
    std::vector<Target> m_targets;
    std::map<std::string, int> m_taps;
    std::minstd_rand m_chance;
};

}  // namespace host
