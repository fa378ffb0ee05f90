#pragma once

#include <map>
#include <string_view>

#include "engine/graphics/Camera.h"
#include "engine/motion/ClipPlayer.h"
#include "game/cards/gacha/GachaBackNumber.h"
#include "game/cards/gacha/GachaData.h"
#include "game/cards/gacha/GachaPostEffectCRT.h"

namespace game {

class GachaAnimator;
class GachaBackScreenExpectationEffect;

/// Announces an entry on the back screen: noise, a ball that hints at its worth, the club, the
/// number, the player's outline. The clip "GachaBackScreenAnimation" leads it, and calls up the
/// card.
class GachaBackScreenCreator : public Component {
public:
    INNER_ENUM(ExpectationEffectAssetType, WHITE = 0, BLUE, RED, ELECTRIC, RAINBOW, VNG, SKW, PRM)

    void OnWake() override;
    void OnFrame() override;

    void Init();  // brings the effects that the draw needs
    void PlayBackScreenAnimation();

    // Of the current entry

    void ShowBackScreenExpectationEffect();
    void HideBackScreenExpectationEffect();
    void PlayBackScreenExpectationEffect();
    void HideExpectationEffects();  // all
    void ShowBackNumber();
    void SetActiveExpectationEffect(bool active) { m_ExpectationEffectParent->SetActive(active); }
    void SetActiveRenderTextureCamera(bool active) {
        m_RenderTextureCamera->Owner().SetActive(active);
    }
    void PlayScreenNoiseEffect();
    void PlayScreenTobboNoiseEffect();  // out of which the mascot comes

    static ExpectationEffectAssetType GetAssetTypeFromScreen(Gacha::ScreenType screen);
    static std::string_view GetAssetNameFromAssetType(ExpectationEffectAssetType type);
    Ref<GachaBackScreenExpectationEffect> GetExpectationEffect(Gacha::ScreenType screen) const;
    Ref<GachaBackScreenExpectationEffect> GetBackScreenExpectationEffect() const;

    // The clip's events

    void OnAnimationEvent_SetActiveRenderTextureCamera() { SetActiveRenderTextureCamera(true); }
    void OnAnimationEvent_SetInactiveRenderTextureCamera() { SetActiveRenderTextureCamera(false); }
    void OnAnimationEvent_SetActiveExpectationEffect() { SetActiveExpectationEffect(true); }
    void OnAnimationEvent_SetInactiveExpectationEffect() { SetActiveExpectationEffect(false); }
    void OnAnimationEvent_PlayBallRotationSE();
    void OnAnimationEvent_PlayBallEffectSE();
    void OnAnimationEvent_PlayTeamLogoSE();
    void OnAnimationEvent_PlayCharaSilhouetteSE();
    void OnAnimationEvent_ShowCardGroupUI();
    void OnAnimationEvent_ShowCardUI();
    void OnAnimationEvent_ShowBackNumber() { ShowBackNumber(); }
    void OnAnimationEvent_ShakeBackScreenFrontCamera();
    void OnAnimationEvent_PlayBackScreenExpectationEffect() { PlayBackScreenExpectationEffect(); }
    void OnAnimationEvent_SetBallColorIfReflect();
    void OnAnimationEvent_ShowTobbo();
    void OnAnimationEvent_EndScene();

    FIELDS(m_GachaAnimator, m_BackScreenAnimation, m_RenderTextureCamera, m_Picture, m_BackNumber,
           m_ExpectationEffectParent, m_Tobbo, m_CRT, m_NoiseEffectTime, m_NoixeX, m_NoiseScale,
           m_NoiseWidth, m_BallRotationAmount, m_BackScreenBallShakeAmount, m_BallShakeAmountRate)
    METHODS(GachaBackScreenCreator, OnAnimationEvent_SetActiveRenderTextureCamera,
            OnAnimationEvent_SetInactiveRenderTextureCamera,
            OnAnimationEvent_SetActiveExpectationEffect,
            OnAnimationEvent_SetInactiveExpectationEffect, OnAnimationEvent_PlayBallRotationSE,
            OnAnimationEvent_PlayBallEffectSE, OnAnimationEvent_PlayTeamLogoSE,
            OnAnimationEvent_PlayCharaSilhouetteSE, OnAnimationEvent_ShowCardGroupUI,
            OnAnimationEvent_ShowCardUI, OnAnimationEvent_ShowBackNumber,
            OnAnimationEvent_ShakeBackScreenFrontCamera,
            OnAnimationEvent_PlayBackScreenExpectationEffect,
            OnAnimationEvent_SetBallColorIfReflect, OnAnimationEvent_ShowTobbo,
            OnAnimationEvent_EndScene)

private:
    void Noise(std::function<void(float)> onUpdate);

    Need<GachaAnimator> m_GachaAnimator;
    Need<ClipPlayer> m_BackScreenAnimation;  // on the same node
    Need<Camera> m_RenderTextureCamera;      // draws the announcements
    Need<Texture> m_Picture;                 // into this RenderTexture, which the back screen shows
    Need<GachaBackNumber> m_BackNumber;
    Need<Node> m_ExpectationEffectParent;
    Need<Node> m_Tobbo;
    Need<GachaPostEffectCRT> m_CRT;
    // A burst of noise: seconds, and how strong it gets
    float m_NoiseEffectTime = 0.5f;
    float m_NoixeX = 0.3f, m_NoiseScale = 0.05f, m_NoiseWidth = 30;
    // The ball: degrees a second; units to each side, and the share of them
    float m_BallRotationAmount = 500;
    Vec3 m_BackScreenBallShakeAmount{6, 6, 0};
    float m_BallShakeAmountRate = 1;

    std::map<ExpectationEffectAssetType, Ref<GachaBackScreenExpectationEffect>>
        m_ExpectationEffectDictionary;
    Ref<GachaBackScreenExpectationEffect> m_CurrentExpectationEffect;
    Vec3 m_calm{0};  // the same three without a burst
};

}  // namespace game
