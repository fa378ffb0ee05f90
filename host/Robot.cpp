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
    const bool isBallNear = IsBallNear();
    if (m_touched) {
        if (m_pull != Vec2(0)) {
            *m_touched += std::exchange(m_pull, Vec2(0));
            World::Get<Input>().FingerMove(0, *m_touched);
        }
        if (++m_touchFrames < TapFrames) return;
        World::Get<Input>().FingerUp(0, *std::exchange(m_touched, std::nullopt));
        return;
    }
    if (isBallNear) return Touch(Vec2(Screen::Width(), Screen::Height()) * 0.5f);
    if (elapsed < m_next) return;
    m_next = elapsed + LookSeconds;
    m_targets = FindTargets();
    const Target* target = Choose(elapsed > m_playSeconds);
    if (target) Touch(target->point, target->isButton ? Vec2(0) : SomePull());
}

Vec2 Robot::SomePull() {
    const auto eighth = static_cast<float>(m_chance() % 8);
    const float length = 0.16f * static_cast<float>(Screen::Width());
    return Vec2(std::cos(eighth * 0.785f), std::sin(eighth * 0.785f)) * length;
}

void Robot::Touch(Vec2 point, Vec2 pull) {
    m_touched = point;
    m_pull = pull;
    m_touchFrames = 0;
    World::Get<Input>().FingerDown(0, point);
}

bool Robot::IsBallNear() {
    const Ref<Node> ball = World::Find("/GameLayer/Ball/PitchingBall");
    const float z = ball && ball->ActiveInTree() ? ball->Position().z : 0;
    const float step = std::exchange(m_ballZ, z) - z;
    if (step <= 0 || z <= 0) return false;
    const bool isFar = z / step * Time::Delta() > SwingSeconds;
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
