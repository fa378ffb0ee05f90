/*
 * Plays by feeding made-up finger events to Input, one Step per frame. Strokes under way go first,
 * then a swing at the ball, and only then, at most once per LookSeconds, a look for new targets.
 * Tap and Fidget just fill m_strokes; MoveFingers plays them over the next frames and empties the
 * list, which lets Step decide again.
 */
#include "host/Robot.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "host/Sight.h"
#include "toolkit/Button.h"
#include "toolkit/TouchBox.h"

using namespace engine;

namespace host {

namespace {

constexpr double LookSeconds = 0.4;
constexpr int TapFrames = 3;
constexpr float SwingSeconds = 0.28f;  // so long before it arrives the bat has to start

}  // namespace

void Robot::Step(double elapsed) {
    // Asked even while fingers are busy, because it measures how far the ball came since the
    // previous frame.
    const bool isBallNear = IsBallNear();
    if (!m_strokes.empty()) return MoveFingers();
    if (isBallNear) return Tap(Vec2(Screen::Width(), Screen::Height()) * 0.5f);
    if (elapsed < m_next) return;
    m_next = elapsed + LookSeconds;
    m_targets = FindTargets();
    if (m_goBack) {
        // Of 20 moods, one goes back, nine fidget and ten tap like the calm robot.
        const int mood = Below(20);
        if (mood == 0) return m_goBack();
        if (mood < 10) return Fidget();
    }
    const Target* target = Choose(elapsed > m_playSeconds);
    if (target) Tap(target->point, target->isButton ? Vec2(0) : SomeWay(0.16f));
}

Vec2 Robot::SomeWay(float length) {
    // 0.785 is about an eighth of a turn in radians. Both axes are scaled by the width, so a pull
    // is equally long in each direction.
    const auto eighth = static_cast<float>(Below(8));
    return Vec2(std::cos(eighth * 0.785f), std::sin(eighth * 0.785f)) * length *
           static_cast<float>(Screen::Width());
}

void Robot::Tap(Vec2 point, Vec2 pull) {
    m_strokes = {{0, point, point + pull, 0, TapFrames}};
    MoveFingers();
}

void Robot::Fidget() {
    m_strokes = {SomeStroke(0)};
    if (Below(4) == 0) {
        m_strokes.push_back(SomeStroke(1));
        m_strokes.back().start = Below(TapFrames * 3);
    }
    MoveFingers();
}

Robot::Stroke Robot::SomeStroke(int finger) {
    constexpr int HoldFrames = 40;
    Vec2 from = Vec2(Below(Screen::Width()), Below(Screen::Height()));
    if (!m_targets.empty() && Below(4) > 0) {
        from = m_targets[static_cast<size_t>(Below(static_cast<int>(m_targets.size())))].point;
    }
    const Vec2 way = Below(4) == 0 ? Vec2(0) : SomeWay(0.1f * static_cast<float>(1 + Below(8)));
    // At least 2 frames, so MoveFingers never divides by zero. A finger that stays put holds for
    // up to 41 frames, one that moves takes up to 13.
    return {finger, from, from + way, 0, 2 + Below(way == Vec2(0) ? HoldFrames : TapFrames * 4)};
}

void Robot::MoveFingers() {
    auto& input = World::Get<Input>();
    std::erase_if(m_strokes, [&](const Stroke& stroke) {
        // Negative until a late second finger starts, which then does nothing yet. A tap of 3
        // frames goes down at 0, moves at 1 to 3 and lifts at 3.
        const int frame = m_frame - stroke.start;
        const float part = static_cast<float>(frame) / static_cast<float>(stroke.length);
        const Vec2 point = glm::mix(stroke.from, stroke.to, part);
        if (frame == 0) input.FingerDown(stroke.finger, point);
        if (frame > 0) input.FingerMove(stroke.finger, point);
        if (frame < stroke.length) return false;
        input.FingerUp(stroke.finger, point);
        return true;
    });
    m_frame = m_strokes.empty() ? 0 : m_frame + 1;
}

bool Robot::IsBallNear() {
    const Ref<Node> ball = World::Find("/GameLayer/Ball/PitchingBall");
    const float z = ball && ball->ActiveInTree() ? ball->Position().z : 0;
    const float step = std::exchange(m_ballZ, z) - z;
    if (step <= 0 || z <= 0) return false;
    // The frames left at this speed, times the length of one. At 0.02 seconds a frame and a step
    // of 1, a ball at 20 is 0.4 seconds away and far; at 13 it is 0.26 and near.
    const bool isFar = z / step * Time::Delta() > SwingSeconds;
    // True only in the frame where far turns into near, so each approach gets one swing.
    return std::exchange(m_ballWasFar, isFar) && !isFar;
}

std::vector<Robot::Target> Robot::FindTargets() {
    std::vector<Target> targets;
    for (const Ref<toolkit::TouchBox>& box : World::FindAllType<toolkit::TouchBox>()) {
        if (!box->Running()) continue;
        try {
            targets.push_back({box->Owner().Path(), Sight::TouchPoint(box->Owner()),
                               bool(box->Get<toolkit::Button>())});
        } catch (const std::runtime_error&) {
            // out of reach
        }
    }
    return targets;
}

const Robot::Target* Robot::Choose(bool mayGoBack) {
    const Target* chosen = nullptr;
    int fewest = 0, equals = 0;
    for (const Target& target : m_targets) {
        const std::string_view name = std::string_view(target.path).substr(target.path.rfind('/'));
        if (!mayGoBack && name.find("Back") != name.npos) continue;
        const int taps = m_taps[target.path];
        if (chosen && taps > fewest) continue;
        equals = chosen && taps == fewest ? equals + 1 : 1;
        fewest = taps;
        // The second equal target replaces the choice with a chance of 1/2, the third with 1/3, so
        // that all equals are about as likely, without a list of them. A new lowest count sets
        // equals to 1 and is always taken.
        if (m_chance() % static_cast<unsigned>(equals) == 0) chosen = &target;
    }
    if (chosen) ++m_taps[chosen->path];
    return chosen;
}

std::string Robot::Reachable() const {
    std::vector<std::string> names;
    for (const Target& target : m_targets) {
        names.push_back(target.path.substr(target.path.rfind('/') + 1));
    }
    return names.empty() ? "nothing can be tapped"
                         : fmt::format("tapping {} leads nowhere", fmt::join(names, ", "));
}

}  // namespace host
