/*
 * Declares the scene for a turn at bat in the league's pressure home run. It keeps the data of the
 * play, the swing to be sent and the server's reply as members, because its routines wait for
 * requests and animations and read them afterwards. The rules for counting and finishing lie in a
 * separate object, m_BattingTypeScene, which calls back through AddScore and CheckFinish.
 */
#pragma once

#include <memory>

#include "game/app/SceneType.h"
#include "game/batting/modes/AtBatScene.h"
#include "game/league/pressurehomerun/PressureHomeRunBattingData.h"
#include "game/league/pressurehomerun/PressureHomeRun_BattingSceneGameType.h"
#include "game/league/pressurehomerun/PressureHomeRun_BattingWidgets.h"

namespace game {

/// A member bats for his league: one ball, and the server's verdict.
class PressureHomeRun_BattingScene : public AtBatScene {
public:
    struct BattingResult {
        int m_nTotalScore = 0;  // home runs
        int m_hitTiming = 0;    // the last swing, as the server knows it
    };

    PressureHomeRun_BattingScene() { m_Music = "sp_batting2015"; }

    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    void AddScore(int score) { m_cResult.m_nTotalScore += score; }
    // Called by the type scene after each result, once the score has been added.
    void CheckFinish();

    FIELDS_OF(AtBatScene, m_MainCamera, m_PressureHomeRunUI, m_PressureHomeRunHeaderUI, m_StartUI,
              m_EndSuccessUI, m_EndFailureUI, m_EndRecoveryUI, m_Flash,
              m_AtlasPressureHomeRunBatting)

protected:
    void FadeEndCallback() override;
    void BeginPitchingCallback() override;
    void PreBallReleaseCallback() override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    Routine GameStart();
    Routine SendBattingResult();
    Routine PlayBattingResult();
    Routine ShowRecovery();
    Routine ShowRewards();
    Routine AskForPost();
    void EndBattingScene() { ChangeTo(SceneType::LEAGUE_TOP_PRESSURE_HOME_RUN); }
    // Static, so that its plain address can be given to OrElse for each request of the scene.
    static void OnRecieveError() { ForceChangeTo(SceneType::LEAGUE_TOP); }

    Need<Camera> m_MainCamera;
    Need<PressureHomeRun_BattingUI> m_PressureHomeRunUI;
    Need<PressureHomeRun_BattingHeaderUI> m_PressureHomeRunHeaderUI;
    Need<PressureHomeRun_BattingStartUI> m_StartUI;
    // The recovery animation follows the failure one in the same turn; the success one excludes
    // both.
    Need<PressureHomeRun_BattingEndUI> m_EndSuccessUI, m_EndFailureUI, m_EndRecoveryUI;
    Need<PressureHomeRun_FlashAnimation> m_Flash;
    // Loaded in OnBegin and released in onLeaveScene, before the base class leaves.
    Ref<Atlas> m_AtlasPressureHomeRunBatting;

    PressureHomeRun::BattingData m_BattingData;
    PressureHomeRun::PressureHomeRun_BattingResultData m_BattingResultData;
    BattingResult m_cResult;
    // Null until GameStart has its reply.
    std::unique_ptr<PressureHomeRun_BattingSceneGameTypeBase> m_BattingTypeScene;
};

}  // namespace game
