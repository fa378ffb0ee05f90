/*
 * Plays a bonus stage: it fetches the stage from the server, asks whether the player wants to try,
 * lets him bat and reports the result. A failure leads to a dialog and back to the selection. A
 * home run goes to ShowHomerun, where the slot variant spins for the reward and the step-up
 * variant may offer another pitch for a better one. m_cData is refilled by each reply, so rewards
 * are read only after SendResult has finished.
 */
#include "game/batting/modes/BattingBonus2016Scene.h"

#include "game/app/SoundCalls.h"
#include "game/batting/modes/BattingBonusDialogs.h"
#include "game/batting/modes/BattingUtil.h"
#include "game/batting/modes/DBRequestBatting_Bonus_2016.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingBonusSlot2016Scene)
COMPONENT(BattingBonusStepup2016Scene)

namespace {

std::string TextOf(const CommonData::IncentiveData* reward) {
    // A stage may have no such reward; the question then shows an empty line.
    return reward ? reward->text : std::string();
}

}  // namespace

// The start

Routine BattingBonus2016SceneBase::GameStart() {
    const JSONElement reply =
        co_await Ask<DBRequestBatting_Bonus_Ready_2016>(MatchupPlayData::StageID)
            .OrElse(ForceBackToSelectScene);
    // Must be filled before the game starts, since the pitch takes its speeds from here and the
    // result its hSeed.
    m_cData.Deserialize(reply);
    StartGame();
    m_BonusUI->Setup(m_Type, Bind(this, [this] { TogglePause(true); }));
}

void BattingBonus2016SceneBase::FadeEndCallback() {
    StartRoutine(AskChallenge());
}

Routine BattingBonus2016SceneBase::AskChallenge() {
    co_await Explain(m_TutorialId);
    const Answer<int> choice;
    Dialog<BonusChallengeDialog2016>()->Show("ボーナスステージ突入",
                                             "ホームランを打って報酬を獲得しよう！", choice, true);
    // Any answer but YES, closing included, leaves the stage without a pitch.
    if (co_await choice != UtilUIDialogBase::YES) co_return BackToSelectScene();
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
    AllowPitching();
}

// The pitch

void BattingBonus2016SceneBase::PreBallReleaseCallback() {
    SetClampedSpeed(WishSpecialBall({m_cData.stage.ballSpeedMin, m_cData.stage.ballSpeedMax}));
}

void BattingBonus2016SceneBase::BattingResultCallback(EBATTING_RESULT eResult,
                                                      EBATTING_RESULT_DIRECTION, bool) {
    // From here the result is on its way to the server, so the player can no longer pause or leave
    // through the menu.
    m_BonusUI->SetPauseButtonActiveState(false);
    m_BattingManager->SetTimeScale(1);
    StartRoutine(Finish(eResult));
}

Routine BattingBonus2016SceneBase::Finish(EBATTING_RESULT eResult) {
    // Awaited first, because both branches show rewards that come with this reply.
    co_await SendResult(BattingUtil::ConvertBattingResult(eResult), false);
    if (BattingManager::IsHR(eResult)) {
        ShowHomerun();
    } else {
        ShowReward<BonusFailureDialog2016>();
    }
}

Routine BattingBonus2016SceneBase::SendResult(int hitTiming, bool isLeaving) {
    const DBRequestBatting_Bonus_Result_2016::Result result{
        .areaId = MatchupPlayData::StageID, .hitTiming = hitTiming, .isLeaving = isLeaving};
    const ServerAnswer answer = Ask<DBRequestBatting_Bonus_Result_2016>(result, m_cData.hSeed)
                                    .DuringPlay()
                                    .OrElse(ForceBackToSelectScene);
    // The reply is applied only after the last ball has been shown. On leaving after a question no
    // ball is in flight, so there is nothing to wait for.
    if (!isLeaving) co_await ShowLastBall();
    m_cData.Deserialize(co_await answer);
}

// The reward

std::string BattingBonus2016SceneBase::RewardText() const {
    const auto& rewards = m_cData.playData.incentives;
    // Only the first reward is named, and an empty list gives an empty text.
    return rewards.empty() ? std::string()
                           : rewards[0].GetText(CommonData::IncentiveData::TEXTTYPE::GET);
}

template <class T>
void BattingBonus2016SceneBase::ShowReward() {
    // The choice is ignored: whichever way the dialog is closed, the stage is over.
    Dialog<T>()->Show(m_Title, RewardText(), Bind(this, [this](int) { BackToSelectScene(); }),
                      true);
}

void BattingBonus2016SceneBase::BackToSelectScene() {
    m_BonusUI->SetPauseButtonActiveState(false);
    QuestBattingScene::BackToSelectScene();
}

// The slot

BattingBonusSlot2016Scene::BattingBonusSlot2016Scene()
    : BattingBonus2016SceneBase(MatchupData::BONUSTYPE::SLOT, TutorialIds::BATTING_BONUS_SLOT,
                                "ボーナスエリアのスロット報酬です") {}

void BattingBonusSlot2016Scene::ShowHomerun() {
    const auto& rewards = m_cData.playData.incentives;
    // The slot needs a reward to show, so without one the success dialog comes at once.
    if (rewards.empty()) return ShowReward<BonusSuccessDialog2016>();
    m_Slot->Show(m_cData.bonusStage.bonusSlot.success, rewards[0], [this] {
        SoundCalls::PlaySE("32", 1);
        ShowReward<BonusSuccessDialog2016>();
    });
}

// The step up

BattingBonusStepup2016Scene::BattingBonusStepup2016Scene()
    : BattingBonus2016SceneBase(MatchupData::BONUSTYPE::STEPUP, TutorialIds::BATTING_BONUS_STEPUP,
                                "ボーナスエリアのチャンスアップ報酬です") {}

void BattingBonusStepup2016Scene::ShowHomerun() {
    // Reads and clears the flag in one step, so the question comes once. A home run after stepping
    // up goes straight to the reward.
    if (std::exchange(m_bStepCheck, false)) {
        StartRoutine(AskStepup());
        return;
    }
    SoundCalls::PlaySE("32", 1);
    ShowReward<BonusSuccessDialog2016>();
}

Routine BattingBonusStepup2016Scene::AskStepup() {
    const Answer<int> choice;
    Dialog<YesNoDialog2016>()->Show("ステップアップ",
                                    "ステップアップしますか？\n\n" +
                                        TextOf(m_cData.bonusStage.GetSuccessIncentive()) + "\n↓\n" +
                                        TextOf(m_cData.bonusStage.GetStepupIncentive()),
                                    choice, true);
    // Here only NO ends the stage; any other answer steps up, unlike in AskChallenge, where only
    // YES goes on.
    if (co_await choice == UtilUIDialogBase::NO) {
        // The second report tells the server that he leaves, and its reply brings the reward shown
        // next.
        co_await SendResult(1, true);
        ShowReward<InfomationDialog>();
        co_return;
    }
    // BattingResultCallback switched the button off; another pitch follows, so it is needed again.
    m_BonusUI->SetPauseButtonActiveState(true);
    AllowPitching();
}

}  // namespace game
