#pragma once

#include <string>
#include <vector>

#include "game/batting/modes/AtBatScene.h"
#include "game/batting/modes/TargetBattingData.h"
#include "game/batting/modes/TargetField.h"
#include "game/events/leaguebattle/BrixaSeries_BattingUI.h"
#include "game/events/leaguebattle/BrixaSeries_BattingWidgets.h"

namespace game {

/// Ten pitches for an area. Hits bring points; each target hit makes all points of the play worth
/// more.
class BrixaSeries_BattingScene : public AtBatScene {
public:
    static constexpr int m_nBallCountMax = 10;

    struct BattingResult {
        int m_nTotalScore = 0;  // without the bonus of the targets
        int m_nHitTargetCount = 0, m_nHitGoldTargetCount = 0;
        int m_nTotalBornus = 0;           // percent
        std::vector<int> m_lstHitTarget;  // a code for each result
        std::vector<int> m_lstHitMato;    // 1 for each pitch that hit a target, else 0
    };

    BrixaSeries_BattingScene() { m_Music = "sp_batting2015"; }

    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    void UpdateTotalScore();
    int GetNowScore() const { return ScoreWith(m_cResult.m_nTotalBornus); }
    const BattingResult& Tally() const { return m_cResult; }

    FIELDS_OF(AtBatScene, m_Field, m_ThrowBallUI, m_MainCamera, m_Header, m_AddScore, m_StartUI,
              m_EndUI, m_TargetScore, m_AtlasBrixaSeries)

protected:
    void LoadedCallBack() override;
    void FadeEndCallback() override;
    void BeginPitchingCallback() override;
    void PreBallReleaseCallback() override;
    void BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;

private:
    void GameStart(const std::string& json);
    void FinishPitch(const Ref<BattingTarget>& target, Vec3 point);
    void ShowScoreAnimation(bool isGold, Vec3 point);
    int ScoreWith(int bonus) const;
    void CheckFinish();
    void EndUIAnimationCallback();
    void SendResult_Callback(const std::string& json);
    Routine ShowResult();
    Routine ShowIncentiveDialog();
    void OnRecieveError(int, const std::string&) { ForceChangeTo(SceneType::BRIXASERIES_TOP); }

    Need<TargetField> m_Field;
    Need<Batting_ThrowBallUI> m_ThrowBallUI;
    Need<Camera> m_MainCamera;
    Need<BrixaSeries_BattingUI> m_Header;
    Need<BrixaSeries_AddScore> m_AddScore;
    Need<BrixaSeries_StartUI> m_StartUI;
    Need<BrixaSeries_EndUI> m_EndUI;
    Need<BrixaSeries_GetScore> m_TargetScore;
    Ref<Atlas> m_AtlasBrixaSeries;

    int m_nBallCount = 0;  // released
    ETHROW_BALL_TYPE m_eBallType = ETHROW_BALL_TYPE::NORMAL;
    BattingResult m_cResult;
    BrixaSeries::BattingData m_BattingData;
};

}  // namespace game
