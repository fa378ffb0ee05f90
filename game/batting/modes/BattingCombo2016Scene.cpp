/*
 * Runs a stage that lasts as long as the combo: every result is counted, a home run adds one
 * point, and the stage is over once the combo count is zero or the base scene says so.
 */
#include "game/batting/modes/BattingCombo2016Scene.h"

namespace game {

COMPONENT(BattingCombo2016Scene)

void BattingCombo2016Scene::GameStart(const JSONElement& reply) {
    BattingBoss2016SceneBase::GameStart(reply);
    if (HasGoal()) {
        // One pitch for each home run that the largest goal asks for: goals of 5 and 20 give 20
        // pitches.
        m_nBallCountMax = m_cData.bossStage.ballCount = m_cData.playData.GetMissionClearTargetMax();
    }
    m_HeaderUI->SetBallCount(m_nBallCountMax, m_nBallCountMax);
    m_Combo->SetCount(m_cData.playData.comboCount);
    m_Combo->SetEnableMoney(false);
    m_Combo->SetEnableMate(false);
    m_Combo->SetEnableProgress(false);
}

void BattingCombo2016Scene::BattingResultCallback(EBATTING_RESULT eResult,
                                                  EBATTING_RESULT_DIRECTION, bool) {
    CountPitch();
    CountStreak(eResult);
    const bool isHomerun = BattingManager::IsHR(eResult);
    if (isHomerun) m_Combo->SetCount(m_cData.playData.comboCount);
    AddScore(isHomerun ? 1 : 0);
    CheckFinish();
}

bool BattingCombo2016Scene::IsOver() const {
    return m_cData.playData.comboCount == 0 || BattingBoss2016SceneBase::IsOver();
}

void BattingCombo2016Scene::Restart() {
    BattingBoss2016SceneBase::Restart();
    // Each home run scored one point, so with 10 pitches and a score of 4, 6 pitches remain and
    // the combo resumes at 4.
    m_nBallCountMax = m_cData.bossStage.ballCount - m_nTotalScore;
    m_cData.playData.comboCount = m_nTotalScore;  // it goes on where it broke
    m_HeaderUI->SetBallCount(m_nBallCountMax, m_nBallCountMax);
}

}  // namespace game
