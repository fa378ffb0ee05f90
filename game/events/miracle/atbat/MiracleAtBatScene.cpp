/*
 * Runs one at-bat from loading to the return to the season. Entering restores the saved strikes
 * and loads the game; pitching is allowed once the opening banner has ended. Each result is
 * adjusted, counted, recorded and saved, then either the next pitch follows or Finish takes over.
 * Finish sends the recorded pitches and lets the derived scene show the rewards.
 */
#include "game/events/miracle/atbat/MiracleAtBatScene.h"

#include <algorithm>

#include "game/app/GameData.h"
#include "game/app/SceneType.h"
#include "game/ui/Screens.h"

namespace game {

void MiracleAtBatScene::OnBegin() {
    AtBatScene::OnBegin();
    m_AtlasManager.LoadAtlas();
}

void MiracleAtBatScene::onEnterScene() {
    m_cData = MiracleHomerunData::instance;
    if (!m_cData || !m_cData->IsComplete()) return OnRecieveError();
    // Keeps at least one strike to play: with a maximum of 3, a saved 5 becomes 2.
    m_nStrikeCount = std::clamp(MiracleHomerunData::StrikeCount(), 0, m_nStrikeCountMax - 1);
    // Must come before the loading below, since a derived scene may change the stadium and the
    // globe here.
    SetupSeasonEffect();
    m_BattingUI->Setup(Bind(this, [this] { TogglePause(true); }), m_nStrikeCount);
    HearGame();
    m_BattingManager->LoadEventMiracle(
        m_cData->batter, m_cData->pitcher, GameData::StadiumDataModel,
        static_cast<GlobeId>(m_cData->GetGlobeId()), Bind(this, &MiracleAtBatScene::LoadedCallBack),
        m_cData->rainbow);
}

void MiracleAtBatScene::FadeEndCallback() {
    m_BattingUI->StartAnimation(Bind(this, [this] { AllowPitching(); }));
}

void MiracleAtBatScene::PreBallReleaseCallback() {
    const auto& speeds = m_cData->pitcherSetting;
    SetClampedSpeed({speeds.ballSpeedMin, speeds.ballSpeedMax});
}

void MiracleAtBatScene::BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION,
                                              bool) {
    using enum EBATTING_RESULT;
    m_BattingManager->SetTimeScale(1);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    eResult = Wish(eResult);
    // Done before counting and recording, so the server and the banner get the double as well.
    if (eResult == THREEBASE_HIT) eResult = TWOBASE_HIT;
    CountStrikes(eResult);
    m_lstResult.push_back(eResult);
    m_BattingManager->SetStopPitching(true);

    const bool isOver = m_nStrikeCount >= m_nStrikeCountMax;
    // Only the banner treats a called strike as a whiff; the recorded list keeps the difference.
    const EBATTING_RESULT shown = eResult == STRIKE ? WHIFF : eResult;
    // Saved after each pitch, so that a player who leaves midway finds his strikes again; a
    // finished at-bat starts over at 0.
    MiracleHomerunData::SetStrikeCount(isOver ? 0 : m_nStrikeCount);
    if (isOver) {
        StartRoutine(Finish(shown));
        return;
    }
    m_BattingUI->SetStrikeCount(m_nStrikeCount);
    m_BattingResultUI->ShowHide(shown, false, nullptr);
    AllowPitchingLater();
}

/// An out or a ball doesn't count, and a foul is never the last strike.
void MiracleAtBatScene::CountStrikes(EBATTING_RESULT eResult) {
    using enum EBATTING_RESULT;
    // Relies on the order of the enum, where the hits come first up to SINGLE_HIT. Filling the
    // count is what ends the at-bat.
    if (eResult <= SINGLE_HIT) {
        m_nStrikeCount = m_nStrikeCountMax;
    } else if (eResult == WHIFF || eResult == STRIKE) {
        ++m_nStrikeCount;
    } else if (eResult == FOUL) {
        // With two strikes of three, min(3, 2) leaves it at two.
        m_nStrikeCount = std::min(m_nStrikeCount + 1, m_nStrikeCountMax - 1);
    }
}

Routine MiracleAtBatScene::Finish(EBATTING_RESULT eShown) {
    m_BattingUI->SetPauseButtonActive(false);
    const Answer<> leftBanner;
    m_BattingResultUI->ShowHide(eShown, eShown == EBATTING_RESULT::WHIFF, leftBanner);
    // Asked for while the banner is still showing, so both waits overlap; the rewards need both to
    // be done.
    ServerAnswer answer = DBRequestResult();
    answer.DuringPlay().OrElse(OnRecieveError);
    co_await leftBanner;
    const JSONElement reply = co_await answer;
    co_await ShowResult(reply);
    ChangeTo(SceneType::PENNANT_2016);
}

MiracleAtBatScene::Result MiracleAtBatScene::GetMiracleHomerunResult() const {
    constexpr int topGrade = 3;
    // A single or double ends the at-bat too, but without a home run it is a failure.
    if (std::ranges::none_of(m_lstResult, BattingManager::IsHR)) return Result::FAILURE;
    return m_cData->star == topGrade ? Result::GRADE_SUCCESS : Result::SUCCESS;
}

void MiracleAtBatScene::onLeaveScene() {
    m_AtlasManager.UnloadAtlas();
    AtBatScene::onLeaveScene();
}

}  // namespace game
