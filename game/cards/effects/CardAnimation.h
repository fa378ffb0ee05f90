#pragma once

#include <string>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/motion/ClipPlayer.h"
#include "game/cards/effects/CardParticle.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"

namespace game {

class Card_FrontSide_Base;

/// A moving card: draws the pictures of its face in the parts of a template, and moves them by a
/// clip. CardEffectOrAnimationLoader puts it on a template of a bundle. The beginning of a part's
/// name tells what it shows:
///
///     CARD_BACK, CHARA, LOGO, COPYRIGHT   a PictureView with that picture
///     LOOP                                goes off when the card stands still
///     UIPANEL_CLIP                        a Panel that may cut off what leaves the card
///     CARD_LOCAL_POSITION                 the whole card follows it
///
/// The clip's events call the methods below. It must end.
class CardAnimation : public Component {
public:
    /// How something shakes: an asset that an event names.
    struct ShakeInfo : Asset {
        FIELDS(targetPath, shakeAmount, shakeTime)

        std::string targetPath;  // below the animation; not needed for the card itself
        Vec3 shakeAmount{0};
        float shakeTime = 0;
    };

    void OnEnable() override;
    void OnFrame() override;
    void OnLate() override;

    void Collect();  // the parts; the node may still be inactive
    void SetTexture(const Ref<Texture>& back, const Ref<Texture>& chara,
                    const Ref<Texture>& logoTexture, const Ref<Texture>& copyright);
    /// In place of background and logo, in debug builds.
    void SetDebugTexture(const Ref<Texture>& bgTexture, const Ref<Texture>& logoTexture);
    void Play();
    void Pause();  // at its last pose
    bool IsAnimationPlaying() const { return m_Animation && m_Animation->Playing(); }
    void AddSortingOrder(int num);
    void EnableUIPanelSoftClip();

    float ParticleScale = 1;

    // Called by clips

    void OnAnimationEvent_ShakeCard();
    void OnAnimationEvent_ShakeCardByTextAsset(std::string info);
    void OnAnimationEvent_ShakeByTextAsset(std::string info);
    void OnAnimationEvent_ShowCardForegroundImages();
    void OnAnimationEvent_HideCardForegroundImages();
    void OnAnimationEvent_FadeInForegroundImages();
    void OnAnimationEvent_ShowCardStatus();
    void OnAnimationEvent_HideCardStatus();
    void OnAnimationEvent_FadeInCardStatus();
    void OnAnimationEvent_ChangeUIPanelClippingNone();
    void OnAnimationEvent_ChangeUIPanelClippingSoftClip() { EnableUIPanelSoftClip(); }
    void OnAnimationEvent_PlayCardEffect();
    void OnAnimationEvent_StopCardEffect();
    void OnAnimationEvent_SerialPositionAdjustBG();

    METHODS(CardAnimation, OnAnimationEvent_ShakeCard, OnAnimationEvent_ShakeCardByTextAsset,
            OnAnimationEvent_ShakeByTextAsset, OnAnimationEvent_ShowCardForegroundImages,
            OnAnimationEvent_HideCardForegroundImages, OnAnimationEvent_FadeInForegroundImages,
            OnAnimationEvent_ShowCardStatus, OnAnimationEvent_HideCardStatus,
            OnAnimationEvent_FadeInCardStatus, OnAnimationEvent_ChangeUIPanelClippingNone,
            OnAnimationEvent_ChangeUIPanelClippingSoftClip, OnAnimationEvent_PlayCardEffect,
            OnAnimationEvent_StopCardEffect, OnAnimationEvent_SerialPositionAdjustBG)

private:
    static constexpr Vec3 ShakeAmount{0.05f, 0.05f, 0};
    static constexpr float ShakeTime = 0.3f;
    static constexpr Vec2 ClipSoftness{0, 0};

    const Ref<Card_FrontSide_Base>& Front();  // none outside a card
    void ShakeFront(Vec3 amount, float seconds);

    std::vector<CardParticle> m_Particles;
    Ref<ClipPlayer> m_Animation;
    std::vector<Ref<PictureView>> m_Backs, m_Characters, m_Logos, m_Copyrights;
    std::vector<Ref<Node>> m_LoopEffects;
    std::vector<Ref<toolkit::Panel>> m_ClipPanels;
    Ref<Node> m_CardLocalPosition;
    Ref<Card_FrontSide_Base> m_ParentCardFront;
    bool m_IsPlayingAnimation = false;
    Ref<Texture> m_debugBgTexture, m_debuglogoTexture;
};

}  // namespace game
