#pragma once

#include <string>
#include <vector>

#include "game/app/SceneType.h"
#include "game/batting/modes/AtBatScene.h"
#include "game/batting/modes/TargetField.h"
#include "game/events/battingcenter/BattingCenter_Footer.h"
#include "game/events/battingcenter/BattingCenter_Header.h"
#include "game/events/battingcenter/BattingCenter_Target.h"
#include "game/events/battingcenter/BattingCenter_Widgets.h"
#include "game/events/battingcenter/DBRequestBattingCenter.h"
#include "game/events/battingcenter/HelpSkillUse.h"

namespace game {

/// A ball from somebody else's cage.
class BattingCenter_BallOther : public Component {
public:
    void OnFrame() override;
};

/// Ten pitches of a machine. Home runs fly to the targets on the wall; the server hears of each
/// pitch, and says when the play is over.
class BattingCenter_BattingScene : public AtBatScene {
public:
    static constexpr int m_nBallCountMax = 10;
    using BattingResult = DBRequestBattingCenterBatting_Result::BattingResult;
    using EHELPSKILL = BattingCenter::EHELPSKILL;

    BattingCenter_BattingScene() { m_Music = "sp_batting2015"; }

    void OnBegin() override;
    void OnFrame() override;
    void OnDebugGui() override;
    void onEnterScene() override { StartRoutine(GameStart()); }
    void onLeaveScene() override;

    /// The last machine, at which nothing helps.
    static bool IsURAMachine();
    void ShowHelpSkillDialog();

    FIELDS_OF(AtBatScene, m_Field, m_BatterBoxSideCollider, m_ThrowBallUI, m_MainCamera, m_Header,
              m_Footer, m_AddScore, m_GetScore, m_Finish, m_EffectUI, m_TreasureEffect,
              m_AtlasBattingCenter, m_WaitPitchingTimeBomb, m_OtherBall, m_vBallPos, m_fBallMin,
              m_fBallMax)

protected:
    void LoadedCallBack() override;
    void FadeEndCallback() override { AllowPitching(); }
    void BeginPitchingCallback() override;
    void PreBallReleaseCallback() override;
    void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    // The start

    Routine GameStart();
    void AddPitchTypes();
    void SetupTargets(const JSONElement& event);
    void SetupWidgets();
    static void OnRecieveError() { ForceChangeTo(SceneType::BATTINGCENTER_TOP_2016); }

    // A pitch

    BattingCenter_Target& Slot(int direction) const;
    void PlaceTargets();
    void Steer(EBATTING_RESULT& eResult, EBATTING_RESULT_DIRECTION& eDir, bool bBatterRight) const;
    void AddPoints(int points);
    void ShowSkills();
    void EnableHelpSkills();
    void ThrowOtherBalls();

    // What comes of it

    void FinishPitch(const Ref<BattingTarget>& target, Vec3 point);
    void HitTarget(BattingCenter_Target& target, Vec3 point);
    void CountTarget(const BattingCenter::TargetData& target);
    Routine ExplodeOthers(bool isFromRight);
    void ShowScore(int points, Vec3 point);
    Routine CheckFinish();
    Routine ShowResult();

    Need<TargetField> m_Field;  // its targets are the slots: left, centre, right
    std::vector<Ref<ColliderEventReceiver>> m_BatterBoxSideCollider;  // take balls away
    Need<Batting_ThrowBallUI> m_ThrowBallUI;
    Need<Camera> m_MainCamera;
    Need<BattingCenter_Header> m_Header;
    Need<BattingCenter_Footer> m_Footer;
    Need<BattingCenterAddScore> m_AddScore;
    Need<BattingCenter_GetScore> m_GetScore;
    Need<BattingCenter_FinishUI> m_Finish;
    Need<Node> m_EffectUI;        // while the player sees better
    Need<Node> m_TreasureEffect;  // of a broken treasure target
    Ref<Atlas> m_AtlasBattingCenter;
    float m_WaitPitchingTimeBomb = 2;  // seconds until the next pitch, after a bomb
    std::vector<Ref<Node>> m_OtherBall;
    std::vector<Vec3> m_vBallPos;                // where they come from
    float m_fBallMin = 0.5f, m_fBallMax = 1.5f;  // seconds between two of them

    std::shared_ptr<BattingCenter_Data> m_Data;
    std::vector<BattingCenter::TargetData> m_lstTargetData;  // still to come
    HelpSkillUse m_Skills;
    std::vector<int> m_MissionCounts;
    int m_nBallCount = 0;  // released
    int m_nEventPoint = 0;
    int m_HomerunEventPoint = 100, m_HitTargetEventPoint = 50;
    bool m_IsVibrate = false;
    ETHROW_BALL_TYPE m_eBallType = ETHROW_BALL_TYPE::NORMAL;
    BattingResult m_BattingResult;  // of this pitch
    size_t m_nOtherBallNext = 0;
    float m_fBallDelay = 0;
    bool m_bDebugHitTarget = false;  // developers hit each ball to a target
};

}  // namespace game
