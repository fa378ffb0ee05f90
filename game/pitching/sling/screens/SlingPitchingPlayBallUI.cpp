/*
 * Opens the play: the score board and the remaining balls appear large in the middle, the balls
 * are counted in, and both fly back to their places before the umpire's call. EndPlayBall is down
 * for the whole sequence and raised at its end. A continued game skips the call, but not the
 * count.
 */
#include "game/pitching/sling/screens/SlingPitchingPlayBallUI.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "toolkit/UiRoot.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingPlayBallUI)

namespace {

/// Large in the middle of the screen, until it flies home.
class Raised {
public:
    /// `centre` is the middle of what it shows, in its own units.
    Raised(Node& node, float y, float centre = 0) : m_node(&node), m_home(node.Position()) {
        constexpr float size = 1.5f;
        // Shifts the node so that the middle of its content, not its origin, lands at x = 0. The
        // offset grows with the scale: a centre of 40 gives -60. The home position was stored
        // before this move.
        node.SetPosition(UiRoot::Of(node)->Owner().ToWorld({-centre * size, y, 0}));
        node.SetLocalScale(Vec3(size));
    }

    void FlyHome() const {
        const Tween::Options how{.seconds = 0.6f, .easing = Easing::QuadInOut};
        Tween::Move(m_node, m_home, how);
        Tween::Scale(m_node, Vec3(1), how);
    }

private:
    Ref<Node> m_node;
    Vec3 m_home;
};

}  // namespace

void SlingPitchingPlayBallUI::OnEnter(IngameState state) {
    if (state == IngameState::PlayBall) StartRoutine(Open());
}

Routine SlingPitchingPlayBallUI::Open() {
    Input().ui.EndPlayBall = false;
    co_await NextFrame();  // the others set themselves up in this one
    co_await ShowBallCountAnimation();
    if (!Data().playData.isContinued) {
        SoundCalls::PlaySE("umpire_voice_01", 1);
        co_await m_play->ShowHide();
    }
    Input().ui.EndPlayBall = true;
}

Routine SlingPitchingPlayBallUI::ShowBallCountAnimation() {
    const bool hasBalls = m_remainBall && m_remainBall->HasRoom();
    std::vector<Raised> raised;
    if (m_scoreBoard) {
        m_scoreBoard->ShowAll();
        raised.emplace_back(m_scoreBoard->Root(), 120.0f);
    }
    if (hasBalls) {
        m_remainBall->Root().SetActive(true);
        m_remainBall->ShowBalls(0);
        raised.emplace_back(m_remainBall->Root(), -60.0f, m_remainBall->Middle());
    }
    m_bg->SetActive(!raised.empty());
    if (!raised.empty()) co_await Seconds(1);
    if (hasBalls) {
        const int count = Status().Score().CurrentRemainCount;
        // Adds a ball each tenth of a second, so 10 balls take one second; with none left the loop
        // is skipped.
        for (int i = 1; i <= count; ++i) {
            m_remainBall->ShowBalls(i);
            co_await Seconds(0.1f);
        }
        co_await Seconds(0.8f);
    }
    for (const Raised& each : raised) each.FlyHome();
    // Shorter than the flight of 0.6 seconds, so the backdrop goes and the call may begin while
    // the pieces are still on their way.
    co_await Seconds(0.2f);
    m_bg->SetActive(false);
}

}  // namespace game::SlingPitching
