#pragma once

#include "game/batting/modes/AtBatScene.h"
#include "game/events/slugger/YakyuBanData.h"
#include "game/events/slugger/batting/YakyuBanSkills.h"
#include "game/events/slugger/hud/BattingPause_Yakyuban.h"
#include "game/events/slugger/hud/YakyuBanBattingResultUI.h"
#include "game/ui/Ask.h"
#include "game/ui/effects/CommonInfoUI.h"

namespace game {

/// A battle on the field of panels. Strikes and fouls are counted here; what a ball has touched, or
/// an out, goes to the server, whose reply moves the runners and says who bats next.
///
/// Each pitch is settled once: by whatever comes first after `bPitching` was set.
class BattingYakyuBanScene : public AtBatScene {
public:
    BattingYakyuBanScene() { m_WaitPitchingTime = 1; }

    void OnBegin() override;
    void OnFrame() override;
    void OnDestroy() override;
    void OnDebugGui() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    void TogglePause(bool withPauseScreen);
    void OnClickContinue() override { TogglePause(true); }

    /// What a panel or a zone was touched by.
    void Result_HitTarget(EBATTING_RESULT result, YakyuBan_Target& target, Node& ball);

    FIELDS_OF(AtBatScene, m_PanelUI, m_BattingUI, m_BattingResultUI, m_BattingResultScore,
              m_RunnerUI, m_RunnerPositioner, m_RunnerStateUI, m_Skills, m_StartUI, m_FinishUI,
              m_FinishSprite, m_YakyubanAtlas, m_TeamLogoAtlas, m_BallBurst)

    std::shared_ptr<YakyuBanData> m_cData;

protected:
    void LoadedCallBack() override;
    void FadeEndCallback() override { StartRoutine(Open()); }
    void BeginPitchingCallback() override;
    void PreBallReleaseCallback() override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    // The start

    Routine GameStart();
    Routine UpdateBattingData();
    void LoadGameData(bool isNewBattle);
    void LoadGameLayer();
    Routine Open();
    Routine ShowTutorials();
    static void OnRecieveError();  // back to the top

    // Between two pitches

    bool ChangeBatter();  // true when another one comes to the plate
    Routine IntroduceBatter();
    Routine StartNextAtBat();
    void ShowBattle();         // as the server's status has it
    Routine RestartBatting();  // with what skills bring first
    void Skill_Chance();
    void SetBattingRange(YakyuBan::BattingType type);
    void PlayBGM();
    Routine EndBattle();

    // A pitch

    Routine ShowChance();
    void WatchBall();
    void BallStopped();
    void Result_Strike();
    void Result_Infield();
    void SettleHit(int panel, float scale);
    int PanelValueOf(const YakyuBan_Target& target) const;
    void FinishBatting();
    void RemoveBalls();
    void ShowBurst(const Ref<Node>& ball);

    // Its result

    ServerAnswer SendBattingPlay(const YakyuBan::PitchResult& result);
    Routine DBRequestResult(YakyuBan::PitchResult result);
    Routine FixResult();
    Routine CheckIncentive();

    // For developers

    Routine CheckPanels();
    Routine Reset();

    Need<Yakyuban_TargetPanelUI> m_PanelUI;
    Need<BattingYakyuBanUI> m_BattingUI;
    Need<YakyuBanBattingResultUI> m_BattingResultUI;
    Need<BattingResultScore> m_BattingResultScore;
    Need<RunnerUI> m_RunnerUI;
    Need<BattingYakyuBanRunnerPositioner> m_RunnerPositioner;
    Need<YakyuBanRunnerStateUI> m_RunnerStateUI;
    Need<YakyuBanSkills> m_Skills;
    Need<CommonInfoUI> m_StartUI, m_FinishUI;
    Need<SpriteView> m_FinishSprite;
    Ref<Atlas> m_YakyubanAtlas, m_TeamLogoAtlas;
    Need<Node> m_BallBurst;  // where a batter was put out

    // The battle

    int m_nNowBatter = -1;
    YakyuBan::BattingType m_DefaultBattingType = YakyuBan::BattingType::MEET;

    // The pitch

    EBATTING_RESULT m_eFixResult = EBATTING_RESULT::UNDECIDED;
    bool bPitching = false;         // it isn't decided yet
    bool m_bWaitFixResult = false;  // the ball is in play
    bool m_bHitInField = false;     // it has touched the infield
    bool bSkillChance = false;      // a home run counts
    bool m_IsChanceFlying = false;  // and this is one
    bool m_WhetherHaveGetSpecialPoint = false;

    static constexpr int COUNTDOWN_MAX = 15;  // thirtieths of a second without motion
    int countDown_StopBall = COUNTDOWN_MAX;
    Ref<Node> m_Ball;  // hit in this pitch
    Vec3 BefourBallPosition{0};
    bool m_IsLaunched = false;
};

}  // namespace game
