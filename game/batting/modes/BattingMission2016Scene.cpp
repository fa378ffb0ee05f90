/*
 * Scores a stage in which each pitch may fulfil a set task, such as a home run to one side or a
 * double. A result is counted, checked by Counts against the mission type, and worth one point or
 * none. Pitching then stops until the result has been dealt with.
 */
#include "game/batting/modes/BattingMission2016Scene.h"

#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(BattingMission2016Scene)

bool BattingMission2016Scene::Counts(BattingData2016::MissionType mission, EBATTING_RESULT eResult,
                                     EBATTING_RESULT_DIRECTION eDir, bool bBatterRight) {
    using enum EBATTING_RESULT_DIRECTION;
    const bool isHomerun = BattingManager::IsHR(eResult);
    // A right-handed batter pulls the ball to the left, a left-handed one to the right; the
    // opposite field is the other side.
    const auto pulled = bBatterRight ? LEFT : RIGHT;
    const auto opposite = bBatterRight ? RIGHT : LEFT;
    switch (mission) {
        case BattingData2016::MissionType::HR:
            return isHomerun;
        case BattingData2016::MissionType::HippariHR:
            return isHomerun && eDir == pulled;
        case BattingData2016::MissionType::CenterHR:
            return isHomerun && eDir == CENTER;
        case BattingData2016::MissionType::NagashiHR:
            return isHomerun && eDir == opposite;
        case BattingData2016::MissionType::Hit1B:
            return eResult == EBATTING_RESULT::SINGLE_HIT;
        case BattingData2016::MissionType::Hit2B:
            return eResult == EBATTING_RESULT::TWOBASE_HIT;
        case BattingData2016::MissionType::Hit3B:
            return eResult == EBATTING_RESULT::THREEBASE_HIT;
        case BattingData2016::MissionType::Foul:
            return eResult == EBATTING_RESULT::FOUL;
        // Unknown and any number without a case score nothing.
        default:
            return false;
    }
}

void BattingMission2016Scene::BattingResultCallback(EBATTING_RESULT eResult,
                                                    EBATTING_RESULT_DIRECTION eDir,
                                                    bool bBatterRight) {
    CountPitch();
    CountStreak(eResult);
    const bool counts =
        Counts(m_cData.bossStage.missionData.GetMissionType(), eResult, eDir, bBatterRight);
    SoundCalls::PlaySE(counts ? "6" : "74", 1);
    AddScore(counts ? 1 : 0);
    m_BattingManager->SetStopPitching(true);
    const std::function<void()> next = [this] { CheckFinish(); };
    // While the stage goes on, CheckFinish is handed over as the callback of the result display.
    // At the end the display gets none and CheckFinish runs at once, so it isn't called twice.
    m_BattingResultUI->ShowHide(eResult, IsOver() ? nullptr : next);
    if (IsOver()) next();  // the result waits for what is shown
}

}  // namespace game
