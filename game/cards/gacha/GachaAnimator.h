#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/Game.h"

namespace game {

class CardUI;
class GachaBackScreen;
class GachaBackScreenCreator;
class GachaBall;
class GachaBatter;
class GachaBatterAura;
class GachaCamera;
class GachaCardAnimationUI;
class GachaFadeAnimation;
class GachaScene;
class GachaStadium;
class GachaUI;

/// Leads the show of a draw: the batter once, then for each entry the back screen, its card, and
/// sometimes the better card that it turns into. The player may have it faster, and then skip it.
class GachaAnimator : public Component {
public:
    INNER_ENUM(GachaAnimatorState, Batting = 0, BackScreen)

    void OnDestroy() override;

    void Init();  // the draw is loaded, its cards are there
    void Play();
    void FastForward();
    void Skip();
    void EndScene();

    // The clip of the back screen calls these.

    void ShowCardAnimationUI();
    void ShowCardUI();

    // And those of the cards

    void EndShowCardCallback();
    void ShowUpgradeRarityCard();
    void EndUpgradeRarity();

    /// The mascot has left the picture: now the batter swings.
    void StartTobboEffectImpactCamera();

    /// All effects of the show go through here: who skips hears none.
    void PlaySE(const std::string& key) const;
    void ShakeBackScreenFrontCamera();
    /// What is promised is worth a shake.
    bool IsBackScreenBallShakeAura() const;

    // For those who work on the show: all is put back to where it was.

    void StoreResetData();
    void Reset();

    FIELDS(m_ResetObjects, m_Scene, m_UI, m_FadeAnimation, m_BackScreenCreator,
           m_GachaCardAnimation, m_BatterAura, m_DeformedBall, m_GachaBall, m_Batter, m_Stadium,
           m_BBGachaBackScreen, m_MateGachaBackScreen, m_StadiumDirectionalLight, m_GachaCamera,
           m_SwingDelay, m_ImpactCameraDelay, m_TraceHomeRunBallTime)

private:
    struct ResetObjectData {
        Ref<Node> obj;
        Vec3 pos;
        bool active;
    };

    Routine PlayBatting();
    void PlayBackScreenAnimationFirst();
    void PlayBackScreenAnimation();
    Routine ShowCurrentCard(int index);
    void CheckAnimSucceedOrEnd(const Ref<Node>& card);

    void SetTimeScaleToNormal();
    void StartSkip();
    void SetupSpecialGacha();
    void SetTimeScale(float scale);

    std::vector<Ref<Node>> m_ResetObjects;
    Need<GachaScene> m_Scene;
    Need<GachaUI> m_UI;
    Need<GachaFadeAnimation> m_FadeAnimation;
    Need<GachaBackScreenCreator> m_BackScreenCreator;
    Need<GachaCardAnimationUI> m_GachaCardAnimation;
    Need<GachaBatterAura> m_BatterAura;
    Need<Node> m_DeformedBall;  // at the bat
    Need<GachaBall> m_GachaBall;
    Need<GachaBatter> m_Batter;
    Need<GachaStadium> m_Stadium;
    Need<GachaBackScreen> m_BBGachaBackScreen, m_MateGachaBackScreen;  // by the kind of draw
    Need<Node> m_StadiumDirectionalLight;
    Need<GachaCamera> m_GachaCamera;
    // Seconds of the game's clock
    float m_SwingDelay = 0.6f;
    float m_ImpactCameraDelay = 0.2f;  // until the bat meets the ball
    float m_TraceHomeRunBallTime = 2.2f;

    std::vector<ResetObjectData> m_ResetObjectData;
    GachaAnimatorState m_CurrentAnimatorState = GachaAnimatorState::Batting;
    Ref<GachaBackScreen> m_BackScreen;
    std::function<void()> m_onTobboLeft;
    float m_timeScale = 1;  // that the show has set
    bool m_hasEnded = false;
};

}  // namespace game
