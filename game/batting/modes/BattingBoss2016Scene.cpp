/*
 * Runs a stage with a score to reach, from the ready request to the way back. The first ready
 * reply fills m_cData and starts the game. Each pitch is counted at its release, scored in the
 * result callback and closed by CheckFinish, which allows the next one or ends the attempt. The
 * end sends the score, shows result and rewards, then leaves, opens a raid or offers a retry,
 * which repeats the ready request with an item. Giving up is a second way out, and both ways share
 * m_Finish so that one result is sent for an attempt.
 */
#include "game/batting/modes/BattingBoss2016Scene.h"

#include "game/app/MatchupPlayData.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/DBRequestBatting_Boss_2016.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(BattingBoss2016Scene)

// The start

void BattingBoss2016SceneBase::onEnterScene() {
    StartRoutine(DBRequestReady(DBRequestBatting_Boss_Ready_2016::NoItem));
}

Routine BattingBoss2016SceneBase::DBRequestReady(int itemId) {
    const JSONElement reply =
        co_await Ask<DBRequestBatting_Boss_Ready_2016>(MatchupPlayData::StageID, itemId)
            .OrElse(ForceBackToSelectScene);
    // NoItem marks the first start. With an item the reply belongs to a retry, which only needs
    // the fresh data and Restart.
    if (itemId == DBRequestBatting_Boss_Ready_2016::NoItem) co_return GameStart(reply);
    m_cData.Deserialize(reply);
    Restart();
}

void BattingBoss2016SceneBase::GameStart(const JSONElement& reply) {
    m_cData.Deserialize(reply);
    StartGame();
    m_nBallCountMax = m_cData.bossStage.ballCount;
    // Without missions the minimum stays 0, so a score of 0 is already a success.
    if (HasGoal()) m_MissionClearMin = m_cData.playData.GetMissionClearTargetMin();
    // Must be read now: the result reply overwrites playData before ShowResult picks its banner.
    m_isClearedAtBegin = m_cData.playData.GetMissionAllCleared();
    m_BattingManager->EnableRandomHanabi(MatchupPlayData::WorldType ==
                                             MatchupData::WORLDTYPE::EVENTWORLD &&
                                         m_cData.stage.IsNight());
    m_HeaderUI->Setup(m_cData);
    m_FooterUI->Setup(*this);
    m_HeaderUI->SetBallCount(m_nBallCountMax, m_nBallCountMax);
    m_HeaderUI->SetScore(0);
}

void BattingBoss2016SceneBase::LoadedCallBack() {
    UtilTutorial::ShowTutorialForInGame(m_TutorialId);
    QuestBattingScene::LoadedCallBack();
}

void BattingBoss2016SceneBase::FadeEndCallback() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
    m_StartUI->ShowHide([this] {
        if (!m_Finish) AllowPitching();  // he may have given up already
    });
}

// The pitch

void BattingBoss2016SceneBase::PreBallReleaseCallback() {
    SetClampedSpeed(WishSpecialBall({m_cData.stage.ballSpeedMin, m_cData.stage.ballSpeedMax}));
}

void BattingBoss2016SceneBase::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    QuestBattingScene::BallReleaseCallback(nBallSpeed, ePitchType);
    ++m_nBallCount;
}

void BattingBoss2016SceneBase::CountPitch() {
    m_BattingManager->SetTimeScale(1);
    // The release has already counted this pitch: after the third of 10 balls the header shows 7.
    m_HeaderUI->SetBallCount(m_nBallCountMax - m_nBallCount, m_nBallCountMax);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
}

void BattingBoss2016SceneBase::CountStreak(EBATTING_RESULT eResult) {
    int& streak = m_cData.playData.comboCount;
    streak = BattingManager::IsHR(eResult) ? streak + 1 : 0;
}

void BattingBoss2016SceneBase::AddScore(int score) {
    m_nTotalScore += score;
    m_HeaderUI->SetScore(m_nTotalScore);
}

bool BattingBoss2016SceneBase::IsOver() const {
    // With missions, reaching the highest target ends the attempt early, even with balls left.
    return m_nBallCount >= m_nBallCountMax ||
           (HasGoal() && m_nTotalScore >= m_cData.playData.GetMissionClearTargetMax());
}

void BattingBoss2016SceneBase::CheckFinish() {
    if (m_Finish) return;  // given up while the ball flew
    // Holds the machine while the outcome is decided. AllowPitchingLater starts it again if the
    // attempt goes on.
    m_BattingManager->SetStopPitching(true);
    if (IsOver()) {
        EndFunction();
    } else {
        AllowPitchingLater();
    }
}

// The end

void BattingBoss2016SceneBase::EndFunction() {
    m_FooterUI->Owner().SetActive(false);
    StartRoutine(SendResult());
}

Routine BattingBoss2016SceneBase::SendResult() {
    // Set before the first wait, so that OnClickBack and CheckFinish do nothing while the end is
    // running.
    m_Finish = true;
    const DBRequestBatting_Boss_Result_2016::Result result{
        .stageId = MatchupPlayData::StageID, .score = m_nTotalScore, .isSuccess = IsSuccess()};
    const ServerAnswer answer = Ask<DBRequestBatting_Boss_Result_2016>(result, m_cData.hSeed)
                                    .OrElse(ForceBackToSelectScene);
    co_await ShowLastBall();
    // The reply is taken over only after the last ball was shown. From here on playData holds the
    // result, which the gains and rewards below read.
    m_cData.Deserialize(co_await answer);
    ShowGains(m_cData.playData);
    co_await ShowResult();
    co_await ShowRewards(&m_cData.playData);
    if (co_await AskRaid()) co_return OpenRaid();
    int itemId = 0;
    // After a success no retry is offered, so itemId stays 0 and the scene is left, just as when
    // AskRetry returns 0.
    if (!IsSuccess()) itemId = co_await AskRetry(m_cData.bossStage.continueItemCount);
    if (itemId == 0) co_return BackToSelectScene();
    co_await DBRequestReady(itemId);
}

Routine BattingBoss2016SceneBase::ShowResult() {
    SoundCalls::PlaySE(IsSuccess() ? "51" : "58", 1);
    // A failure is tested first. A success shows m_EndSuccessUI2 if all missions were cleared
    // before the start, otherwise m_EndSuccessUI.
    const auto& banner = !IsSuccess()         ? m_EndFailureUI
                         : m_isClearedAtBegin ? m_EndSuccessUI2
                                              : m_EndSuccessUI;
    co_await banner->ShowHide();
}

void BattingBoss2016SceneBase::Restart() {
    // Clears the flag that SendResult set, without which CheckFinish would ignore the coming
    // pitches. The ball count comes from the reply that DBRequestReady has just read.
    m_Finish = false;
    m_nBallCount = 0;
    m_nBallCountMax = m_cData.bossStage.ballCount;
    m_HeaderUI->SetBallCount(m_nBallCountMax, m_nBallCountMax);
    AllowPitching();
    m_FooterUI->Owner().SetActive(true);
}

// Giving up

void BattingBoss2016SceneBase::OnClickBack() {
    if (!m_Finish) StartRoutine(AskRetire());
}

Routine BattingBoss2016SceneBase::AskRetire() {
    // Undoes the pause and the hidden footer once the question is over. wasPaused is captured
    // before the game is paused below, so a pause that was already on stays on after a no.
    const Hold play(Bind(this, [this, wasPaused = m_BattingManager->GetPause()] {
        m_FooterUI->Owner().SetActive(true);
        m_BattingManager->SetPause(wasPaused);
    }));
    m_BattingManager->SetPause(true);
    m_FooterUI->Owner().SetActive(false);
    const bool retires = co_await AskYesNo("リタイア", "プレイを中断しますか？");
    play.LetGo();
    // The exchange runs only after a yes, so a no leaves m_Finish alone. If it was already true,
    // the result has been sent and nothing more may follow.
    if (!retires || std::exchange(m_Finish, true)) co_return;
    m_FooterUI->Owner().SetActive(false);
    // Needed although the hold was let go, because that may have brought back an earlier pause.
    m_BattingManager->SetPause(false);
    m_fWaitPitchingTime = 0;
    m_BattingManager->SetStopPitching(true);
    const DBRequestBatting_Boss_Result_2016::Result result{.stageId = MatchupPlayData::StageID,
                                                           .isRetired = true};
    co_await Ask<DBRequestBatting_Boss_Result_2016>(result, m_cData.hSeed)
        .OrElse(ForceBackToSelectScene);
    BackToSelectScene();
}

// The boss stage

void BattingBoss2016Scene::BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION,
                                                 bool) {
    CountPitch();
    CountStreak(eResult);  // first: this home run counts
    const int result = static_cast<int>(eResult);
    const int score = m_cData.GetAddScore(result, true);
    const int base = m_cData.GetAddScore(result, false);
    // The second number is what the streak adds: a score of 150 with a base of 100 shows 100 and
    // 50.
    m_ScoerUI->ShowHide(base, score - base, nullptr);
    AddScore(score);
    CheckFinish();
}

}  // namespace game
