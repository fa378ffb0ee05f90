#pragma once

#include "engine/motion/ClipPlayer.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class GachaAnimator;

/// The buttons over the show of a draw, and the mascot who runs through the picture.
class GachaUI : public UtilUIBase {
public:
    void OnWake() override;
    void OnClickMisc(const Ref<Node>& obj) override;

    void FastForward();
    void Skip();

    void ShowFastForwardButton() { m_FastForwardButton->SetActive(true); }
    void HideFastForwardButton() { m_FastForwardButton->SetActive(false); }
    void ShowSkipButton() { m_SkipButton->SetActive(true); }
    void HideSkipButton() { m_SkipButton->SetActive(false); }
    void ShowSkipCoverBG() { m_SkipCoverBG->SetActive(true); }
    void HideSkipCoverBG() { m_SkipCoverBG->SetActive(false); }
    void PlayTobboInOutAnimation();

    // Its clip calls these.
    void OnAnimationEvent_PlayTobboInOutSE();
    void OnAnimationEvent_TobboInOutEnd();

    FIELDS(m_GachaAnimator, m_FastForwardButton, m_SkipButton, m_TobboInOut, m_Animation,
           m_SkipCoverBG, m_BlackMask)
    METHODS_OF(GachaUI, UtilUIBase, OnAnimationEvent_PlayTobboInOutSE,
               OnAnimationEvent_TobboInOutEnd)

private:
    Need<GachaAnimator> m_GachaAnimator;
    Need<Node> m_FastForwardButton, m_SkipButton;
    Need<Node> m_TobboInOut;
    Need<ClipPlayer> m_Animation;  // on the same node
    Need<Node> m_SkipCoverBG;
    Need<Node> m_BlackMask;  // bars for very tall screens
};

}  // namespace game
