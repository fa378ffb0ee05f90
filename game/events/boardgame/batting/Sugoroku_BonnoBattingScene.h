#pragma once

#include <vector>

#include "engine/graphics/Light.h"
#include "engine/graphics/Shape.h"
#include "game/events/boardgame/batting/Sugoroku_BattingSceneBase.h"
#include "game/events/boardgame/batting/Sugoroku_BonnoPitcherBattingMachine.h"
#include "game/events/boardgame/batting/Sugoroku_Target.h"
#include "game/play/stadium/LightController.h"
#include "toolkit/TweenPosition.h"

namespace game {

/// A decoration that shows its front to whoever looks.
class Sugoroku_BattingKadomatsu : public Component {
public:
    void OnFrame() override;

    FIELDS(m_BattingCamera)

private:
    Need<Node> m_BattingCamera;
};

/// One ball from a machine, and three targets, of which one is worth more. The look is that of the
/// season: a New Year's night, a day in summer or in spring.
class Sugoroku_BonnoBattingScene : public Sugoroku_BattingSceneBase {
public:
    void onLeaveScene() override;

    FIELDS_OF(Sugoroku_BattingSceneBase, m_BonnoBattingMachineModel, m_BreakableTargets,
              m_ParticleKamifubuki, m_Effect, m_Kadomatsu, m_MushitoriAmi, m_BonnoUI, m_ThrowBallUI,
              m_LightController, m_Light, m_SunFlare, m_GlobeController, m_SkyTween)

protected:
    bool GameStart() override;
    void LoadedCallBack() override;
    void FadeEndCallback() override;
    void BeginPitchingCallback() override;
    void PreBallReleaseCallback() override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;
    void FinishPitch(const Ref<BattingTarget>& target, Vec3 point) override;
    int Clear() const override { return m_cResult.m_nTotalScore; }

private:
    struct Season;
    const Season* NowSeason() const;  // none: as the scene file has it
    bool Is(Sugoroku::BonnoTargetType eType) const {
        return m_BattingData.GetTargetType() == eType;
    }
    void SetupSeason(const Season& season);
    void AddPitchTypes();
    void HitTarget(const Ref<BattingTarget>& target, Vec3 point);
    void Burst(int number, bool isSpecial);

    Need<Sugoroku_BonnoPitcherBattingMachine> m_BonnoBattingMachineModel;
    std::vector<Ref<Sugoroku_BonnoBreakableTarget>> m_BreakableTargets;  // at the targets' places
    Need<Node> m_ParticleKamifubuki, m_Effect;                           // of a hit
    Need<Node> m_Kadomatsu, m_MushitoriAmi;                              // decorations
    Need<Sugoroku_BattingBonnoUI> m_BonnoUI;
    Need<Batting_ThrowBallUI> m_ThrowBallUI;
    Need<LightController> m_LightController;
    Need<Light> m_Light;
    std::vector<Ref<Shape>> m_SunFlare;
    Need<GlobeController> m_GlobeController;
    Need<TweenPosition> m_SkyTween;  // clouds drift by day
    ETHROW_BALL_TYPE m_eBallType = ETHROW_BALL_TYPE::NORMAL;
    std::optional<ShadowQuality> m_TempShadowQuality;  // to be restored
};

}  // namespace game
