/*
 * Runs two timed shows before special batting: a punched banner that may tell the score to reach,
 * and a countdown of three digits, each ending in an optional callback. Reset brings the effect,
 * the circle and the digits to their first state. Tween delays and completions drive the steps, so
 * what follows what on screen depends on the seconds given here.
 */
#include "game/batting/modes/PlayBallSpecialBatting.h"

#include "engine/graphics/Renderer.h"
#include "engine/motion/Tween.h"
#include "game/app/Common.h"
#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(PlayBallSpecialBatting)

void PlayBallSpecialBatting::Reset() {
    Owner().SetLocalPosition({0, 0, Owner().LocalPosition().z});
    m_FirstEffect->SetActive(false);
    m_CountDownCircle->SetActive(false);
    // The digits are hidden by their renderers alone. CountDown switches the renderer on but not
    // the node, and at its end deactivates the node, so a second countdown shows no digits unless
    // this has run in between.
    for (const auto& digit : {m_CountDown1, m_CountDown2, m_CountDown3}) {
        digit->SetActive(true);
        digit->Get<Renderer>()->SetEnabled(false);
    }
}

void PlayBallSpecialBatting::ShowAnimOnFirstTime(int clearScore,
                                                 std::function<void()> onAnimationEndCallback) {
    constexpr float afterwards = 2;  // seconds
    Reset();
    if (IsShowExplanatory) {
        m_Explanatory->text =
            Common::Msg(MsgListEnum::SPECIAL_BATTING_EXP, std::to_string(clearScore));
        m_ExplanatoryBase->SetActive(true);
    }
    const auto leave = [this, callback = std::move(onAnimationEndCallback)] {
        m_FirstEffect->SetActive(false);
        if (callback) callback();
    };
    // The punch ends about 1.7 seconds after the call and this adds 2, so the callback runs after
    // about 3.7.
    const auto wait = [this, leave] {
        Tween::Wait(*this, {.seconds = afterwards, .onComplete = leave});
    };
    const auto begin = [this] {
        SoundCalls::PlaySE("23", 1);
        m_FirstEffect->SetActive(true);
    };
    Tween::PunchScale(*this, {1.1f, 1.1f, 0},
                      {.seconds = 0.7f, .delay = 1, .onStart = begin, .onComplete = wait});
}

void PlayBallSpecialBatting::ShowCountDownAnim(std::function<void()> onSlideOutCallback,
                                               float delaySec, bool isNeedReset) {
    if (isNeedReset) Reset();
    CountDown(m_CountDown3, delaySec);
    CountDown(m_CountDown2, delaySec + 1);
    CountDown(m_CountDown1, delaySec + 2);
    const auto play = [this, callback = std::move(onSlideOutCallback)] {
        SoundCalls::PlaySE("35", 1);
        if (callback) callback();
        Owner().SetActive(false);
    };
    // With a delay of 1 the digits start at 1, 2 and 3 seconds and this comes at 4, when the last
    // digit's 0.6 seconds are over.
    Tween::Wait(*this, {.seconds = delaySec + 3, .onComplete = play});
}

void PlayBallSpecialBatting::CountDown(const Ref<Node>& digit, float delay) {
    const auto begin = [this, digit] {
        SoundCalls::PlaySE("10", 1);
        digit->Get<Renderer>()->SetEnabled(true);
        if (digit == m_CountDown3) m_CountDownCircle->SetActive(true);
    };
    const auto end = [this, digit] {
        digit->SetActive(false);
        if (digit == m_CountDown1) m_FirstEffect->SetActive(false);
    };
    Tween::PunchScale(digit, {1.2f, 1.2f, 0},
                      {.seconds = 0.6f, .delay = delay, .onStart = begin, .onComplete = end});
}

}  // namespace game
