/*
 * Runs the celebration of a win in timed steps. DoPauseAction shows the emblem and plays its clip,
 * Rise waits and lifts the whole effect, and OnMoveUpComplete brings in message, picture and close
 * button. The button leads to HideEffect, which slides everything away and then calls back. Reset
 * puts position and parts back for another showing.
 */
#include "game/playback/WinEffect.h"

#include <utility>

#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/SoundCalls.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(WinEffect)
COMPONENT(WinEffectCloseButton)

namespace {

constexpr float CheerSeconds = 2, RiseHeight = 250, AwayX = -1000;

void Show(const Ref<Node>& part, bool isShown) {
    if (part) part->SetActive(isShown);
}

void Show(const Ref<toolkit::PictureView>& part, bool isShown) {
    if (part) part->Owner().SetActive(isShown);
}

}  // namespace

void WinEffect::Reset() {
    // Rise and HideEffect both move this node, so its x and y return to 0. Its z is kept.
    m_EffectOwner->SetLocalPosition({0, 0, m_EffectOwner->LocalPosition().z});
    for (const Ref<Node>& part : {m_Kamifubuki, Ref<Node>(m_WinEffect), m_WinShine,
                                  m_WinMessageBase, m_IncentivePresentMessage, m_CloseButton}) {
        Show(part, false);
    }
    Show(m_CardImage, false);
}

void WinEffect::DoPauseAction(std::function<void()> callback) {
    OnCloseCallback = std::move(callback);
    Show(m_Kamifubuki, true);
    m_WinEffect->SetActive(true);
    const auto clip = m_WinEffect->Get<ClipPlayer>();
    if (!clip) return;
    clip->Play();
    SoundCalls::PlaySE("51", 1);
    Show(m_WinShine, true);
    OnShowComplete();
}

void WinEffect::OnShowComplete() {
    StartRoutine(Rise());
}

Routine WinEffect::Rise() {
    co_await Seconds(CheerSeconds);
    SoundCalls::PlaySE("1", 1);
    // Relative to where the node is: from the 0 of Reset it ends at a height of 250.
    const auto rise = Tween::MoveBy(m_EffectOwner, {0, RiseHeight, 0}, {.local = true});
    co_await rise;
    OnMoveUpComplete();
}

void WinEffect::OnMoveUpComplete() {
    SoundCalls::PlaySE("05_take01", 1);
    Show(m_WinMessageBase, true);
    Show(m_CloseButton, true);
    Show(m_CardImage, true);
    Show(m_IncentivePresentMessage, m_IsSendPresent);
}

void WinEffect::HideEffect() {
    Show(m_Kamifubuki, false);
    SoundCalls::PlaySE("2", 1);
    const auto onAway = [this] {
        Owner().SetActive(false);
        // The member is emptied before the call, so the callback can store a new one by starting
        // the effect again.
        if (const auto callback = std::exchange(OnCloseCallback, nullptr)) callback();
    };
    Tween::Move(m_EffectOwner, {.x = AwayX},
                {.easing = Easing::ExpoInOut, .local = true, .onComplete = onAway});
}

void WinEffect::SetIncentive(const std::string& imagePath, bool isSendPresent) {
    // Read when the rise has ended, so it has to be set before then.
    m_IsSendPresent = isSendPresent;
    if (m_CardImage) App::Texture()->load(m_CardImage, imagePath);
}

void WinEffect::SetIncentive(const Incentive& incentive) {
    if (m_WinMessage) m_WinMessage->SetText(incentive.Name + Common::Msg(MsgListEnum::GET_FOOTER));
    SetIncentive(incentive.ImagePath, incentive.IsPresent);
}

void WinEffectCloseButton::OnTouch() {
    // Further touches while the effect slides away would start HideEffect again.
    if (std::exchange(m_IsTouched, true)) return;
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CLOSE);
    WinEffectObj->OnPushedCloseButton();
}

}  // namespace game
