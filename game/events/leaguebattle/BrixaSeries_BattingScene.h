/*
 * Declares the scene of one play: its widgets and field, the hooks of AtBatScene it overrides, and
 * the state that those hooks pass on from pitch to pitch. Routines talk to the server at both ends
 * of the play. The ball count, tally and bonus get their start values here and GameStart does not
 * reset them, so a play needs a new scene object.
 */
#pragma once

#include "game/app/SceneType.h"
#include "game/batting/modes/AtBatScene.h"
#include "game/batting/modes/TargetBattingData.h"
#include "game/batting/modes/TargetField.h"
#include "game/events/leaguebattle/BrixaSeries_BattingUI.h"
#include "game/events/leaguebattle/BrixaSeries_BattingWidgets.h"
#include "game/events/leaguebattle/DBRequestBrixaSeries.h"

namespace game {

/// Ten pitches for an area. Hits bring points; each target hit makes all points of the play worth
/// more.
class BrixaSeries_BattingScene : public AtBatScene {
public:
    static constexpr int m_nBallCountMax = 10;

    using BattingResult = DBRequestBrixaSeriesBatting_Result::BattingResult;

    BrixaSeries_BattingScene() { m_Music = "sp_batting2015"; }

    void OnBegin() override;
    // GameStart waits for the server, so this returns before the data is there.
    void onEnterScene() override { StartRoutine(GameStart()); }
    void onLeaveScene() override;

    void UpdateTotalScore();
    int GetNowScore() const { return ScoreWith(m_nTotalBornus); }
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
    Routine GameStart();
    void FinishPitch(const Ref<BattingTarget>& target, Vec3 point);
    void ShowScoreAnimation(bool isGold, Vec3 point);
    // Changes nothing, so the total under a new bonus can be compared with the present one before
    // that bonus is stored.
    int ScoreWith(int bonus) const;
    void CheckFinish();
    Routine ShowResult();
    Routine ShowIncentiveDialog();
    static void OnRecieveError() { ForceChangeTo(SceneType::BRIXASERIES_TOP); }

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
    // Its m_nTotalScore is without the bonus.
    BattingResult m_cResult;
    // Set when the target's score animation calls back, so it trails the target counts for a
    // moment.
    int m_nTotalBornus = 0;  // of the targets, in percent
    BrixaSeries::BattingData m_BattingData;
};

}  // namespace game
