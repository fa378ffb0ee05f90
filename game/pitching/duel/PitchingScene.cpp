/*
 * Takes a pitching stage from the server's first reply to the way out. DBRequestReady reads the
 * record, then GameStart sets up a first play or Restart continues a failed one. The ball
 * callbacks count and pace the pitches, and DBRequestResult reports the outcome. Success leads out
 * of the scene; failure may lead back through DBRequestReady with an item. m_IsSent lets one
 * result through per play, until Restart clears it.
 */
#include "game/pitching/duel/PitchingScene.h"

#include <cmath>

#include "game/app/ErrorDialog.h"
#include "game/app/MatchupPlayData.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/batting/PitcherController.h"
#include "game/play/ball/PitchingUtil.h"
#include "game/play/players/CatcherController.h"
#include "game/play/stadium/GlobeController.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PitchingScene)
COMPONENT(PitchingFooter)

using PitcherState = PitcherController::PitcherState;

void PitchingFooter::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_Scene->OnClickBack();
}

// The start

void PitchingScene::onEnterScene() {
    // Set before the first request, so a stall while loading also ends in OnStall; LoadedCallBack
    // resets the checker.
    m_cErrorChecker = &Application_FreezeChecker::Init(Bind(this, &PitchingScene::OnStall));
    m_PitcherChangeDialog->Setup(*this);
    m_Footer->SetActive(false);
    EnablePitcherList(false);
    StartRoutine(DBRequestReady(0));
}

void PitchingScene::OnStall() {
    ErrorDialog::Show("エラーが発生しました。",
                      "アプリケーションでエラーが発生しました。\nマッチアップ画面に戻ります。",
                      [](ErrorDialog::End end) {
                          if (end == ErrorDialog::End::Closed)
                              ForceChangeTo(SceneType::MATCHUP_2016);
                      });
}

Routine PitchingScene::DBRequestReady(int itemId) {
    const JSONElement reply =
        co_await Ask<DBRequestPitching_Ready>(MatchupPlayData::StageID, itemId)
            .OrElse(ForceBackToSelectScene);
    ReadRecord(reply);
    // 0 opens the stage; another value is the item the player chose after a failure, and the play
    // goes on from there.
    if (itemId == 0) {
        GameStart();
    } else {
        Restart();
    }
}

void PitchingScene::ReadRecord(const JSONElement& reply) {
    // Started afresh because reading adds to the player lists: on a retry they would otherwise
    // hold the earlier players too. This also makes a new stage object, which is why the
    // controller is given it again below.
    m_PitchingData = {};
    m_PitchingData.Deserialize(reply);
    const int given = m_PitchingData.batterTeamId;
    PitchingStage& stage = *m_PitchingData.playData;
    stage.batterTeamId = given != 0 ? given : MatchupPlayData::CurrentTeamId;
    m_Batters = m_PitchingData.Batters(stage.batterTeamId);
    m_Controller->SetStage(m_PitchingData.playData);
}

void PitchingScene::GameStart() {
    m_Pitchers = m_PitchingData.Pitchers();
    m_Controller->SetRecord(m_PitchingData);
    const PitchingStage& stage = *m_PitchingData.playData;
    // Neither list can be empty here, as Batters and Pitchers make up one player when the server
    // sent nobody.
    StartGame(m_Batters.front(), m_Pitchers.front(), GlobeId::DayClear);
    if (const auto& catcher = m_PitchingData.catcher) {
        CatcherController::I()->LoadTexture(
            catcher->chara.team, static_cast<PitcherParam::RaceType>(catcher->prof.race));
    }
    m_Controller->Status()->SetStatus(stage);
    m_Controller->Status()->ScoreBoard->SetActive(false);  // the opening of a match brings it
    m_Combo->Owner().SetActive(stage.IsCombo());
    if (stage.IsCombo()) {
        m_Combo->SetCount(0);
        m_Combo->SetEnableMoney(false);
        m_Combo->SetEnableMate(false);
        m_Combo->SetEnableProgress(false);
    }
    SetMission();
    m_Header->Setup(stage);
    ShowProgress();
}

void PitchingScene::SetMission() {
    const PitchingStage& stage = *m_PitchingData.playData;
    const auto mission = stage.GetCurrentMission();
    const bool countsBalls = mission.Limit() == PitchingStage::LimitType::BALL;
    m_Header->ShowHeader(stage.IsDrama());
    m_Header->SetText(mission.title);
    m_Header->ShowBallInfo(countsBalls);
    // Without a limit in balls the earlier maximum stays. It has to be set before ShowBallsLeft.
    if (countsBalls) m_BallCountMax = mission.limitCount;
    ShowBallsLeft();
}

void PitchingScene::LoadedCallBack() {
    m_BattingManager->SetStopPitching(true);
    notifyEndPrepareScene(Bind(this, &PitchingScene::FadeEndCallback));
    SoundCalls::PlayBGMById("Pitching ", 1);
    AllowPitchingLater();
    if (m_cErrorChecker) m_cErrorChecker->Reset();
}

void PitchingScene::FadeEndCallback() {
    // Waits for the end of the fade, so the controller is set up only when the scene can be seen.
    m_Controller->Setup(*this);
}

// The pitch

void PitchingScene::BallReleaseCallback(int, EPITCHTYPE) {
    // Tutorial throws do not use up the player's balls.
    if (!m_Controller->IsTutorial()) ++m_BallCount;
}

void PitchingScene::BattingResultCallback(EBATTING_RESULT, EBATTING_RESULT_DIRECTION, bool) {
    m_BattingManager->SetTimeScale(1);
    ShowBallsLeft();
    m_BattingManager->SetStopPitching(true);
    // The ball was already counted at its release, so with a limit of 10 the tenth result takes
    // the direct call and the nine before it the later one.
    if (m_BallCount >= m_BallCountMax) {
        AllowPitching();
    } else {
        AllowPitchingLater();
    }
}

void PitchingScene::ShowProgress() {
    const PitchingStage& stage = *m_PitchingData.playData;
    PitchingScore& score = *m_Controller->Status();
    const int count = score.CountOf(stage.GetCurrentMission(), m_BallCount);
    if (!stage.IsDrama()) m_Header->SetScore(count);
    // Called for every stage, as it returns by itself unless this is a drama.
    m_Header->SetSubMission(stage, score, m_BallCount);
    if (stage.IsCombo() && !m_Controller->IsTutorial()) m_Combo->SetCount(count);
}

// The end

void PitchingScene::DBRequestResult(const Result& result) {
    m_Footer->SetActive(false);
    if (result.isSuccess && m_PitchingData.playData->IsDrama()) {
        m_Header->SetClearIcons(true, result.isSubSuccess1, result.isSubSuccess2);
    }
    StartRoutine(SendResult(result));
}

Routine PitchingScene::SendResult(Result result) {
    // The flag is set before the first wait, so a second result that arrives while the request is
    // under way ends here.
    if (std::exchange(m_IsSent, true)) co_return;
    const JSONElement reply = co_await Ask<DBRequestPitching_Result>(MatchupPlayData::StageID,
                                                                     result, m_PitchingData.hSeed)
                                  .OrElse(ForceBackToSelectScene);
    // A retired play skips the gains, the rewards and the offer of a retry.
    if (result.isRetired) co_return BackToSelectScene();
    // Must be taken before the reply is read, since that goes into the same stage and can change
    // what counts as cleared.
    const bool isFirst = !m_PitchingData.playData->IsAllCleared();
    m_PitchingData.Deserialize(reply);
    if (result.isSuccess) {
        co_await ShowSuccess(isFirst);
    } else {
        co_await ShowFailure();
    }
}

Routine PitchingScene::ShowSuccess(bool isFirst) {
    PitchingStage& play = *m_PitchingData.playData;
    SoundCalls::PlaySE("51", 1);
    m_BattingManager->PitcherController->SetAnimState(PitcherState::SUCCESS);
    if (play.IsDrama()) co_await m_StageClear->ShowHide();
    // Kept and awaited further down, so the gains need not wait for the banner to finish. Going to
    // a raid leaves without waiting for it.
    const Answer<> shown = (isFirst ? m_FirstClear : m_Success)->ShowHide();
    co_await ShowGains(play);
    co_await ShowRewards(&play);
    if (co_await AskRaid()) co_return OpenRaid();
    co_await shown;
    BackToSelectScene();
}

Routine PitchingScene::ShowFailure() {
    PitchingStage& play = *m_PitchingData.playData;
    SoundCalls::PlaySE("58", 1);
    const Answer<> shown = m_Failure->ShowHide();
    co_await ShowGains(play);
    // Unlike after a success, the banner has to end before the rewards come up.
    co_await shown;
    co_await ShowRewards(&play);
    const int itemId = co_await AskRetry(play.continueItemCount);
    if (itemId != 0) {
        // Leads to Restart, so the routine stops afterwards instead of playing the failure and
        // leaving the scene.
        co_await DBRequestReady(itemId);
        co_return;
    }
    m_BattingManager->PitcherController->SetAnimState(PitcherState::FAIL);
    co_await Seconds(1.5f);
    BackToSelectScene();
}

// The retry

float PitchingScene::RetryChange() const {
    const std::vector<float>* lists[] = {&m_RetryNormal, &m_RetryHard, &m_RetryExtreme};
    const auto difficulty = static_cast<size_t>(MatchupPlayData::StageDifficulty);
    // A negative difficulty turns into a huge number in the cast and is caught here too; the
    // batters then stay as they are.
    if (difficulty >= std::size(lists)) return 0;
    // The first retry, with continueCount at 1, takes entry 0.
    return PitchingUtil::Entry(*lists[difficulty], m_PitchingData.playData->continueCount - 1);
}

void PitchingScene::Restart() {
    const PitchingStage& stage = *m_PitchingData.playData;
    PitchingStatus& status = *m_Controller->Status();
    m_IsSent = false;
    // The status decides how many balls count as thrown after the retry, so this comes before
    // anything that shows the count.
    m_BallCount = status.Restart(stage, m_BallCount);
    if (stage.IsDrama()) {
        const float change = RetryChange();
        for (const auto& batter : m_Batters) {
            // The change is a percentage: -10 turns a batting of 80 into 72. It is applied to the
            // copies ReadRecord has just made, so it does not pile up over several retries.
            const float batting = (change + 100) / 100 * static_cast<float>(batter->Batting());
            batter->SetBatting(static_cast<int>(std::lrint(batting)));
        }
        status.SetStatus(stage);
        status.SetRetry(true, static_cast<int>(change));
    }
    SetMission();
    m_Header->Setup(stage);
    ShowProgress();
    AllowPitching();
    m_Controller->Restart();
}

// The way out

void PitchingScene::OnClickBack() {
    // Once a result is on its way there is nothing left to retire from.
    if (!m_IsSent) StartRoutine(AskRetire());
}

Routine PitchingScene::AskRetire() {
    // Gesture and footer are off while the question is open, so no ball can be chosen and no
    // second question opened behind it. Only a refusal brings them back.
    m_Controller->SetSelectBallGesture(false);
    m_Footer->SetActive(false);
    if (co_await AskYesNo("リタイア", "プレイを中断しますか？")) {
        // The controller is finished before the result goes out.
        m_Controller->Finish();
        StartRoutine(SendResult({.isRetired = true}));
    } else {
        m_Controller->SetSelectBallGesture(true);
        m_Footer->SetActive(true);
    }
}

}  // namespace game
