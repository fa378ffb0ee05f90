#pragma once

#include <functional>
#include <vector>

#include "engine/graphics/Camera.h"
#include "engine/motion/ClipPlayer.h"
#include "game/cards/CardUI.h"
#include "toolkit/Grid.h"
#include "toolkit/PictureView.h"
#include "toolkit/TweenPosition.h"

namespace game {

class GachaAnimator;

/// Turns up the cards of a draw in front of the back screen, and lines up those that were shown.
/// Its clips tell what happens when.
class GachaCardAnimationUI : public Component {
public:
    using Callback = std::function<void()>;

    Callback ShowUpgradeRarityCard;     // the better card takes the dummy's place
    Callback EndShowCardCallback;       // the card has been seen
    Callback EndUpgradeRarityCallback;  // the better one, too

    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }

    void SetupThumbnailLayout(int count);  // for so many entries
    void HideCharaThumbnails();
    void ShowCharaThumbnailImage(int index);

    /// Without a card it shows an item.
    void PlayCardAnimation(const Ref<CardUI>& cardUI);
    void PlayUpgradeRarityCardAnimation();
    void StartLightSweepIfNeed();  // over the last card

    // Events of the clips

    void OnAnimationEvent_EndShowCard() { m_isEndGachaCardAnimation = true; }
    void OnAnimationEvent_ShowUpgradeRarityCard();
    void OnAnimationEvent_ShowOrHideEffectFocusingLine();
    void OnAnimationEvent_ShowOrHideCardFrontCover();
    void OnAnimationEvent_HideCardFrontCover() { m_CardFrontCoverParent->SetActive(false); }
    void OnAnimationEvent_PlayShowCardSE();
    void OnAnimationEvent_PlayRarityUpSE();
    void OnAnimationEvent_ShakeCamera();
    void OnAnimationEvent_EndUpgradeRarity();
    void OnAnimationEvent_StartLightSweep();
    void OnAnimationEvent_StartLightSweepAfterRarityUp() { StartLightSweepIfNeed(); }

    FIELDS(m_GachaAnimator, m_UICamera, m_CardAnimation, m_LightSweepCard, m_EffectFocusingLine,
           m_CardFrontCoverParent, m_CharaCardCover, m_ItemCardCover, m_ThumbnailsGrid,
           m_CharaThumbnails, m_CameraShakeAmount, m_CameraShakeTime)
    METHODS(GachaCardAnimationUI, OnAnimationEvent_EndShowCard,
            OnAnimationEvent_ShowUpgradeRarityCard, OnAnimationEvent_ShowOrHideEffectFocusingLine,
            OnAnimationEvent_ShowOrHideCardFrontCover, OnAnimationEvent_HideCardFrontCover,
            OnAnimationEvent_PlayShowCardSE, OnAnimationEvent_PlayRarityUpSE,
            OnAnimationEvent_ShakeCamera, OnAnimationEvent_EndUpgradeRarity,
            OnAnimationEvent_StartLightSweep, OnAnimationEvent_StartLightSweepAfterRarityUp)

private:
    Routine WaitForEnd();

    Need<GachaAnimator> m_GachaAnimator;
    Need<Camera> m_UICamera;
    Need<ClipPlayer> m_CardAnimation;  // on the same node
    Need<TweenPosition> m_LightSweepCard;
    Need<Node> m_EffectFocusingLine;
    Need<Node> m_CardFrontCoverParent, m_CharaCardCover, m_ItemCardCover;
    Need<Grid> m_ThumbnailsGrid;
    std::vector<Ref<PictureView>> m_CharaThumbnails;  // GachaScene fills them
    Vec3 m_CameraShakeAmount{0.02f, 0.02f, 0};        // parts of half the screen's height
    float m_CameraShakeTime = 0.3f;                   // seconds

    Ref<CardUI> m_cardUI;  // on show; none for an item
    bool m_isEndGachaCardAnimation = false;
};

}  // namespace game
