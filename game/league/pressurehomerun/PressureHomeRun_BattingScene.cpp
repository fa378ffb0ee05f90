/*
 * Runs a member's turn at bat from the first request to the return to the league. GameStart
 * fetches the play and starts it, and pitching is allowed once the start animation is over. Each
 * swing passes through BattingResultCallback to m_BattingTypeScene, which counts home runs and
 * calls CheckFinish. That either allows another pitch or sends the swing to the server, whose
 * verdict decides which animations and dialogs follow.
 */
#include "game/league/pressurehomerun/PressureHomeRun_BattingScene.h"

#include <stdexcept>

#include "game/app/Debug.h"
#include "game/app/GameData.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/BattingUtil.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PressureHomeRun_BattingScene)

using namespace PressureHomeRun;

// The start

void PressureHomeRun_BattingScene::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_AtlasPressureHomeRunBatting, AssetBundleId::PRESSURE_HOME_RUN_BATTING,
              "LeaguePressureHomeRunBatting");
}

void PressureHomeRun_BattingScene::onEnterScene() {
    StartRoutine(GameStart());
}

void PressureHomeRun_BattingScene::onLeaveScene() {
    UnloadAtlas(m_AtlasPressureHomeRunBatting);
    AtBatScene::onLeaveScene();
}

Routine PressureHomeRun_BattingScene::GameStart() {
    const JSONElement reply =
        co_await Ask<DBRequestPressureHomeRunBatting_Ready>().OrElse(&OnRecieveError);
    // Deserialize leaves fields alone that the reply lacks, so values of an earlier play would
    // remain without this.
    m_BattingData = {};
    BattingData::Deserialize(m_BattingData, reply);
    // Stops before the shared stadium or the UI is touched, as StartGame is given this batter.
    if (!m_BattingData.cBatterParam) throw std::runtime_error("the reply lacks pitcher or batter");
    GameData::StadiumDataModel = m_BattingData.cStadiumDataModel;
    m_PressureHomeRunUI->SetPauseButtonCallback(Bind(this, [this] { TogglePause(true); }));
    m_PressureHomeRunHeaderUI->Setup(m_BattingData.RecoverableCount());
    // Must be in place, with its scene set, before StartGame: the pitching and result callbacks
    // use it without a check for null.
    m_BattingTypeScene = std::make_unique<PressureHomeRun_BattingSceneHR>();
    m_BattingTypeScene->SetScene(*this);
    StartGame(m_BattingData.cBatterParam, m_BattingData.cPitcherParam, m_BattingData.GetGlobeId());
}

void PressureHomeRun_BattingScene::FadeEndCallback() {
    m_StartUI->StartAnimation(Bind(this, [this] { AllowPitching(); }));
}

// The ball

void PressureHomeRun_BattingScene::BeginPitchingCallback() {
    m_BattingTypeScene->BeginPitchingCallback();
    m_MainCamera->Owner().SetLocalRotation(Quat(1, 0, 0, 0));
}

void PressureHomeRun_BattingScene::PreBallReleaseCallback() {
    m_BattingManager->SetBallSpeed(m_BattingData.stage.ballSpeedMin,
                                   m_BattingData.stage.ballSpeedMax);
}

void PressureHomeRun_BattingScene::BattingResultCallback(EBATTING_RESULT eResult,
                                                         EBATTING_RESULT_DIRECTION eDir,
                                                         bool bBatterRight) {
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    // Has to be stored before the call below, which can run through CheckFinish straight into
    // SendBattingResult, where it is read.
    m_cResult.m_hitTiming = BattingUtil::ConvertBattingResult(eResult);
    m_BattingTypeScene->BattingResultCallback(eResult, eDir, bBatterRight);
}

// A home run adds one to the total, which later decides whether a post to the board is offered.
// CheckFinish follows on every result, hit or miss.
void PressureHomeRun_BattingSceneHR::BattingResultCallback(EBATTING_RESULT result,
                                                           EBATTING_RESULT_DIRECTION, bool) {
    if (BattingManager::IsHR(result)) m_cBattingScene->AddScore(1);
    m_cBattingScene->CheckFinish();
}

void PressureHomeRun_BattingScene::CheckFinish() {
    // The type scene decides whether the turn is over; until then the next pitch is prepared and
    // nothing is sent.
    if (!m_BattingTypeScene->IsFinish()) return AllowPitchingLater();
    m_BattingManager->SetStopPitching(true);
    m_PressureHomeRunUI->Owner().SetActive(false);
    StartRoutine(SendBattingResult());
}

Routine PressureHomeRun_BattingScene::SendBattingResult() {
    const JSONElement reply = co_await Ask<DBRequestPressureHomeRunBatting_Result>(
                                  m_cResult.m_hitTiming, m_BattingData.hSeed)
                                  .DuringPlay()
                                  .OrElse(&OnRecieveError);
    // Emptied first because Deserialize appends the phrases and leaves the rewards unset if there
    // are none; old ones would otherwise show up again.
    m_BattingResultData = {};
    PressureHomeRun_BattingResultData::Deserialize(m_BattingResultData, reply);
    co_await PlayBattingResult();
}

// The verdict

Routine PressureHomeRun_BattingScene::PlayBattingResult() {
    // The server's verdict counts here, not the local swing. Each case, even an unknown number,
    // goes on to EndBattingScene, so the player isn't left in a finished scene.
    const BattingResultType verdict = m_BattingResultData.GetBattingResult();
    switch (verdict) {
        case BattingResultType::SUCCESS:
            SoundCalls::PlaySE("51", 1);
            co_await m_EndSuccessUI->StartAnimation();
            if (m_BattingResultData.rewards) co_await ShowRewards();
            // A post needs a home run counted here as well as the server's success, and at least
            // one phrase, since GetBoardPhrase throws without it.
            if (m_cResult.m_nTotalScore > 0 && !m_BattingResultData.boardPhrases.empty()) {
                co_await AskForPost();
            }
            break;
        case BattingResultType::RECOVERY:
        case BattingResultType::FAILURE:
            SoundCalls::PlaySE("58", 1);
            co_await m_EndFailureUI->StartAnimation();
            // A recovery is a miss that the league could afford, so it plays the failure first and
            // then its own part.
            if (verdict == BattingResultType::RECOVERY) co_await ShowRecovery();
            break;
        default:
            Debug::Log("BattingResult = {}", static_cast<int>(verdict));
    }
    EndBattingScene();
}

Routine PressureHomeRun_BattingScene::ShowRecovery() {
    SoundCalls::PlaySE("36", 1);
    co_await m_Flash->Play();
    SoundCalls::PlaySE("29", 1);
    // m_BattingData still has the count from before the play, so the miss is taken off here for
    // display: 3 becomes 2.
    m_PressureHomeRunHeaderUI->Setup(m_BattingData.RecoverableCount() - 1);
    co_await m_EndRecoveryUI->StartAnimation();
}

Routine PressureHomeRun_BattingScene::ShowRewards() {
    constexpr const char* title = "コンボ達成報酬";
    const auto& rewards = *m_BattingResultData.rewards;
    std::vector<std::string> lines, pictures;
    for (const League::PressureHomeRunReward& reward : rewards) {
        lines.push_back(reward.text + "を獲得しました。");
        pictures.push_back(reward.imgPath);
    }
    // The last reward decides on the dialog. If it is a title, all pictures appear under one fixed
    // text and the lines go unused; otherwise each reward has its own line. The check for an empty
    // list guards back().
    if (!rewards.empty() && rewards.back().isAchievement) {
        const Answer<> closed;
        const auto dialog = Dialog<PressureHomeRun_BattingAchievementGetDialog>();
        dialog->FitPictures(rewards);
        dialog->Show(title, "称号を獲得しました。", pictures, closed, true);
        co_await closed;
    } else {
        co_await ShowGain(title, fmt::format("{}", fmt::join(lines, "\n")), pictures);
    }
}

Routine PressureHomeRun_BattingScene::AskForPost() {
    const BattingResultBoardPhrase& phrase = m_BattingResultData.GetBoardPhrase();
    const Answer<int> choice;
    Dialog<PressureHomeRun_BattingPostBoardDialog>()->Show(
        m_BattingResultData.GetUserInfo(), m_BattingResultData.baseUrlInfo, phrase.phrase, choice);
    // Only answer 0 posts the phrase; any other ends the routine, and the scene closes without a
    // post.
    if (co_await choice != 0) co_return;
    co_await Ask<DBRequestPressureHomeRunBatting_PostBoard>(phrase.id).OrElse(&OnRecieveError);
}

}  // namespace game
