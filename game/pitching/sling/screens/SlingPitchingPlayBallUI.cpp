#include "game/pitching/sling/screens/SlingPitchingPlayBallUI.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingPlayBallUI)

namespace {

/// Large in the middle of the screen, until it flies home.
class Raised {
public:
    Raised(Node& node, float y) : m_node(&node), m_home(node.Position()) {
        node.SetLocalPosition({0, y, 0});
        // Its own middle, not its node, belongs into the screen's.
        node.SetLocalScale(Vec3(Size));
    }

    void FlyHome() const {
        const Tween::Options how{.seconds = 0.6f, .easing = Easing::QuadInOut};
        Tween::Move(m_node, m_home, how);
        Tween::Scale(m_node, Vec3(1), how);
    }

private:
    static constexpr float Size = 1.5f;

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
        const Answer<> shown;
        m_play->ShowHide(shown);
        co_await shown;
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
        raised.emplace_back(m_remainBall->Root(), -40.0f);
    }
    m_bg->SetActive(!raised.empty());
    if (!raised.empty()) co_await Seconds(1);
    if (hasBalls) {
        const int count = Status().Score().CurrentRemainCount;
        for (int i = 1; i <= count; ++i) {
            m_remainBall->ShowBalls(i);
            co_await Seconds(0.1f);
        }
        co_await Seconds(0.8f);
    }
    for (const Raised& each : raised) each.FlyHome();
    co_await Seconds(0.2f);
    m_bg->SetActive(false);
}

}  // namespace game::SlingPitching
