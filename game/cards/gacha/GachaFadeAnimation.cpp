/*
 * Plays the fades that cover the show, each by switching on the node of its tween and starting it
 * over. The two fade-ins switch their node off at the end, while the white fade-out stays as a
 * cover until HideWhite or PlayWhiteFadeIn.
 */
#include "game/cards/gacha/GachaFadeAnimation.h"

namespace game {

COMPONENT(GachaFadeAnimation)

void GachaFadeAnimation::Init() {
    m_BlackFadeIn->Owner().SetActive(true);
    m_WhiteFadeOut->Owner().SetActive(false);
    m_WhiteFadeIn->Owner().SetActive(false);
}

void GachaFadeAnimation::Play(TweenAlpha& fade, std::function<void()> onFinished) {
    fade.Owner().SetActive(true);
    fade.onFinish.Set(this, std::move(onFinished));
    fade.Forward();
    fade.ResetToBeginning();
}

void GachaFadeAnimation::PlayAndHide(TweenAlpha& fade) {
    // The callback refers to the tween that holds it.
    Play(fade, [&fade] { fade.Owner().SetActive(false); });
}

void GachaFadeAnimation::PlayBlackFadeIn() {
    PlayAndHide(*m_BlackFadeIn);
}

void GachaFadeAnimation::PlayWhiteFadeOut(std::function<void()> onFinished) {
    Play(*m_WhiteFadeOut, std::move(onFinished));
}

void GachaFadeAnimation::HideWhite() {
    m_WhiteFadeOut->Owner().SetActive(false);
}

void GachaFadeAnimation::PlayWhiteFadeIn() {
    HideWhite();
    PlayAndHide(*m_WhiteFadeIn);
}

}  // namespace game
