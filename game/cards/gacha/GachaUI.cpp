/*
 * Passes the buttons and the events of the mascot's clip on to GachaAnimator, which decides what
 * they do. The clip leads back here twice, for its sound and for its end, where the animator
 * starts the impact camera.
 */
#include "game/cards/gacha/GachaUI.h"

#include "game/cards/gacha/GachaAnimator.h"
#include "game/cards/gacha/GachaUtil.h"

namespace game {

COMPONENT(GachaUI)

void GachaUI::OnWake() {
    UtilUIBase::OnWake();
    for (const Ref<Node>& hidden :
         {m_FastForwardButton, m_SkipButton, m_TobboInOut, m_SkipCoverBG}) {
        hidden->SetActive(false);
    }
    // 1080 x 2400 gives 2.22, above the limit of 2.16, and shows the bars; 1080 x 1920 gives 1.78
    // and hides them.
    m_BlackMask->SetActive(GachaUtil::IsSpecialAspectRatioDevice());
}

void GachaUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj == m_FastForwardButton) FastForward();
    if (obj == m_SkipButton) Skip();
}

void GachaUI::FastForward() {
    m_GachaAnimator->FastForward();
}

void GachaUI::Skip() {
    m_GachaAnimator->Skip();
}

void GachaUI::PlayTobboInOutAnimation() {
    m_Animation->Play("GachaTobboInOut");
}

void GachaUI::OnAnimationEvent_PlayTobboInOutSE() {
    m_GachaAnimator->PlaySE("gacha_07");
}

void GachaUI::OnAnimationEvent_TobboInOutEnd() {
    m_GachaAnimator->StartTobboEffectImpactCamera();
}

}  // namespace game
