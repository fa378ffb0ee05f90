/*
 * Runs normal batting as a loop of pitch, swing, server request and dialogs. Entering asks the
 * server for the stage, and after the fade PlayBall lets the first pitch come. A result other than
 * a strike goes through DBRequestResult, which sends it, takes in the reply, waits for the show on
 * the field and hands over to CheckResponse. That works through the notices, the raid and the
 * stamina, and restarts the pitching at its end. The steps share m_cData, which holds what the
 * server last said, and NothingIsAsked keeps their dialogs from covering each other.
 */
#include "game/batting/modes/BattingNormal2016Scene.h"

#include "engine/data/Random.h"
#include "game/app/Common.h"
#include "game/app/GameData.h"
#include "game/app/MatchupPlayData.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/BattingComboBonusDialog.h"
#include "game/batting/modes/BattingInterLeagueBattleDialog.h"
#include "game/batting/modes/BattingMascotDialog.h"
#include "game/batting/modes/BattingRetryDialog.h"
#include "game/batting/modes/DBRequestBatting_Normal_2016.h"
#include "game/data/UtilJSON.h"
#include "game/net/DBRequestUseItem.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(BattingNormal2016Scene)

namespace {

constexpr int ComboStep = 10;  // so many hits in a row earn a challenge

/// The first tutorial that the player hasn't read.
void ShowTutorial() {
    using enum TutorialIds;
    // The order is the priority: the first match returns, so one visit opens at most one lesson.
    for (const TutorialIds id : {BATTING_NOMAL, BATTING_NOMAL_MISSION, EVENTWORLD_USEBRIXABALL}) {
        // The third lesson also needs battingTutorial to hold its id; the first two need only
        // their data.
        const bool isWanted = id != EVENTWORLD_USEBRIXABALL ||
                              MatchupPlayData::battingTutorial == static_cast<int>(id);
        if (isWanted && UtilTutorial::HaveData(id)) return UtilTutorial::ShowTutorialForInGame(id);
    }
}

}  // namespace

// The start

void BattingNormal2016Scene::onEnterScene() {
    // The request runs as a routine, so the lesson can open while the reply is still on its way.
    StartRoutine(GameStart());
    ShowTutorial();
}

void BattingNormal2016Scene::onLeaveScene() {
    m_cData.IncrementCurrentBatterIndex();
    QuestBattingScene::onLeaveScene();
}

Routine BattingNormal2016Scene::GameStart() {
    const JSONElement reply =
        co_await Ask<DBRequestBatting_Normal_Ready_2016>(MatchupPlayData::StageID)
            .OrElse(ForceBackToSelectScene);
    ReadReply(reply);
    // Drops a clear mark that comes with the stage itself. CheckResponse could otherwise announce
    // it after a refused play, which brings no new play data.
    if (m_cData.playData.IsStageClear()) m_cData.playData.ReleaseStageClear();
    StartGame();
    SetSkip(m_bSkip);  // loading switches it on

    m_Header->Setup(m_cData);
    m_Footer->Setup(m_cData, *this);
    m_Footer->SetUseBrixaBall(m_bUseBrixaBall);
    m_Combo->SetCount(m_cData.playData.comboCount);
    m_BattingManager->EnableRandomHanabi(MatchupPlayData::WorldType ==
                                             MatchupData::WORLDTYPE::EVENTWORLD &&
                                         m_cData.stage.IsNight());
}

void BattingNormal2016Scene::ReadReply(const JSONElement& reply) {
    m_cData.Deserialize(reply);
    // Only whether the reply has a value under this key is passed on, not the value. CheckResponse
    // later asks m_ItemInfo whether the expiry notice is due.
    m_ItemInfo.SetExpItemInfo(UtilJSON::HasValue(reply, "itembonus"));
}

void BattingNormal2016Scene::FadeEndCallback() {
    StartRoutine(PlayBall());
}

Routine BattingNormal2016Scene::PlayBall() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
    co_await m_StartInfo->ShowHide();
    co_await Until([this] {  // a lesson comes first
        return m_BattingManager->IsFinishedPauseAction() &&
               m_BattingManager->GetCurrentStateNo() != BattingState::Pause;
    });
    // The combo comes from the server, so a visit can begin at a multiple of ten. The question
    // then has to come before the first pitch.
    co_await AskComboChallenge();
    AllowPitching();
}

// The pitch

void BattingNormal2016Scene::PreBallReleaseCallback() {
    const int combo = m_cData.playData.comboCount;
    // The combo raises only the upper end of the range; the lower end stays that of the stage.
    Speeds speeds =
        WishSpecialBall({m_cData.stage.ballSpeedMin,
                         m_cData.stage.ballSpeedMax + BattingController::GetExRangeSpeed(combo)});
    if (m_bComboBonus) {
        // A challenge replaces the range worked out above. The bound held against the random value
        // grows with the combo: 0 at 10 hits, 0.1 at 20, 0.2 at 30, and 0.3 from 40 on, where it
        // is capped.
        const float steps = static_cast<float>(combo) / ComboStep - 1;
        const bool isFaster = std::min(steps * 0.1f, 0.3f) >= Random::Value();
        speeds = isFaster ? Speeds{190, 201} : Speeds{160, 171};
    }
    m_BattingManager->SetBallSpeed(speeds.low, speeds.high);
}

void BattingNormal2016Scene::BattingResultCallback(EBATTING_RESULT eResult,
                                                   EBATTING_RESULT_DIRECTION eDir, bool) {
    // A strike costs no request: the next pitch may come at once, and an accepted challenge stays
    // open.
    if (eResult == EBATTING_RESULT::STRIKE) return AllowPitching();
    if (SceneManager::I()->IsSceneChanging()) return;
    // The game reports the end of a show only when there was one.
    m_IsResultShown = eResult == EBATTING_RESULT::WHIFF;
    // The flag has to be set before the routine starts, as the routine waits for it. After a whiff
    // nothing else would set it; for other results BattingEffectCallback does.
    StartRoutine(DBRequestResult(eResult, eDir));
}

Routine BattingNormal2016Scene::DBRequestResult(EBATTING_RESULT eResult,
                                                EBATTING_RESULT_DIRECTION eDir) {
    // The way back stays shut while the play is being settled; CheckResponse opens it again just
    // before the next pitch.
    m_Footer->SetEnableBackButton(false);
    // The exchange clears the challenge while reading it, so one accepted challenge goes out with
    // one play only.
    const DBRequestBatting_Normal_Play_2016::Result play{
        .stageId = MatchupPlayData::StageID,
        .result = eResult,
        .direction = eDir,
        .usesBrixaBall = m_bUseBrixaBall,
        .isComboBonus = std::exchange(m_bComboBonus, false)};
    // Two failures are kept apart: a lost request ends the visit, while a refused one goes to
    // OnRefused, where a can may still save it.
    const JSONElement reply = co_await Ask<DBRequestBatting_Normal_Play_2016>(play, m_cData.hSeed)
                                  .DuringPlay()
                                  .IfLost(ForceBackToSelectScene)
                                  .OrElse([this] { OnRefused(); });
    // Header and footer take the new numbers at once, even during the show. The result and the
    // gains below wait for its end and for open dialogs.
    ShowReply(reply);
    while (!m_IsResultShown) co_await NextFrame();
    co_await NothingIsAsked();
    m_ResultUI->ShowHide(eResult, nullptr);
    m_Combo->SetCount(m_cData.playData.comboCount);
    co_await ShowGains(m_cData.playData);
    co_await CheckResponse();
}

/// The clock of a phone that is ahead brings stamina back too soon. Then a can helps on.
void BattingNormal2016Scene::OnRefused() {
    m_cData.user.refActSec = 0;  // it counts from the server's last number
    // If the server's own number covers the cost, missing stamina can't be the reason for the
    // refusal and a can wouldn't help, so the visit ends.
    if (HasStamina()) return ForceBackToSelectScene();
    m_Header->ShowStamina(m_cData.user);
    // The dialogs need a routine of their own, since this is a plain callback and the show may
    // still be running.
    StartRoutine(HealAfterShow());
}

void BattingNormal2016Scene::ShowReply(const JSONElement& reply) {
    // Must be worked out before ReadReply overwrites both numbers. With 50 stamina and a cost of
    // 10 it keeps 40, even if the reply already holds the full gauge.
    const int staminaLeft = m_cData.user.stamina() - m_cData.playData.requiredAction;
    ReadReply(reply);
    m_Header->Setup(m_cData);
    const bool isCured =
        m_cData.playData.GetComboBonusType() == BattingData2016::ComboBonusType::CUREALL;
    if (isCured && m_IsResultShown) {  // the dialog tells of the cure; until then the cost shows
        // SetStamina also stops the header from following the user, so this number stands until
        // ShowComboNotices calls ShowStamina.
        m_Header->SetStamina(staminaLeft, m_cData.user.staminaMax());
    }
    m_Footer->SetBrixaBallCount(m_cData.user.bc);
    // Once the last ball is gone the switch must go off, or the next play would be sent as one
    // with a ball.
    if (m_bUseBrixaBall && m_cData.user.bc < 1) SetBrixaBallUse(false);
    m_Footer->SetMissions(m_cData);
}

// What the reply brought

Routine BattingNormal2016Scene::CheckResponse() {
    // A reference into m_cData, so the marks that the steps below release are gone for good. This
    // matters because the method calls itself after healing: a notice already released isn't shown
    // a second time.
    BattingData2016::NormalPlayData& play = m_cData.playData;
    co_await NothingIsAsked();
    co_await ShowComboNotices();
    co_await ShowRewards(&play);
    if (play.IsStageClear()) co_await ShowStageClear();
    if (m_cData.eventData.doesStartGuildBattle) co_await ShowInterLeagueBattle();
    // A raid ends the chain here: no pitch follows, and the back button stays off.
    if (co_await AskRaid()) co_return OpenRaid();
    // After Heal the checks start over, because it can return without having healed, for instance
    // when it has opened the shop. If the scene is changing by then, the first NothingIsAsked ends
    // the routine.
    if (!HasStamina()) {
        co_await Heal();
        co_await CheckResponse();
        co_return;
    }
    if (m_ItemInfo.IsExpItemDialog()) {
        m_ItemInfo.SetExpItemInfo(false);
        co_await Tell("経験値アイテム", "経験値アイテムの有効期限が切れました");
    }
    co_await AskComboChallenge();
    m_Footer->SetEnableBackButton(true);
    // Comes last, so that no ball is thrown while one of the questions above is still open.
    m_BattingManager->PitchingRestart();
}

Routine BattingNormal2016Scene::ShowComboNotices() {
    BattingData2016::NormalPlayData& play = m_cData.playData;
    const Answer<> closed;
    if (play.IsMascotBonus()) {
        Dialog<BattingMascotDialog>()->Show(play.mascot, play.GetMascotImgUrl(), closed);
        co_await closed;
        play.ReleaseMascotBonus();
    }
    if (play.IsComboBonus()) {
        Dialog<BattingComboBonusDialog>()->Show(play.GetComboBonusType(), play.comboBonus, closed,
                                                false);
        co_await closed;
        // Ends the state in which ShowReply may have left the header: it shows the real stamina
        // again and follows it.
        m_Header->ShowStamina(m_cData.user);
        play.ReleaseComboBonus();
    }
}

Routine BattingNormal2016Scene::ShowStageClear() {
    SoundCalls::PlaySE("51", 1);
    co_await m_ClearInfo->ShowHide();
    co_await NothingIsAsked();
    if (co_await AskYesNo("ステージクリア！！", "ステージ選択へ戻りますか？")) BackToSelectScene();
    m_cData.playData.ReleaseStageClear();
    // If the answer has started a scene change, the routine ends here; otherwise play goes on with
    // the clear mark gone.
    co_await NothingIsAsked();
}

Routine BattingNormal2016Scene::ShowInterLeagueBattle() {
    const Answer<> stays;
    Dialog<BattingInterLeagueBattleDialog>()->Show(
        [] { OpenPage(Common::Url(UrlListEnum::GUILD_BATTLE)); }, stays);
    co_await stays;
    // Without this the dialog would come again when CheckResponse repeats after healing.
    m_cData.eventData.doesStartGuildBattle = false;
}

Routine BattingNormal2016Scene::AskComboChallenge() {
    const int combo = m_cData.playData.comboCount;
    // Zero needs its own test, since 0 % 10 is 0 as well. A combo of 10 or 20 asks, 11 doesn't.
    if (combo == 0 || combo % ComboStep != 0) co_return;
    co_await NothingIsAsked();
    const Answer<int> choice;
    Dialog<YesNoDialog2016>()->Show("10コンボ毎にチャンス到来！",
                                    "超豪速球をHRにできれば報酬GET！\nチャレンジしますか？", choice,
                                    false);
    m_bComboBonus = co_await choice == UtilUIDialogBase::YES;
    // The flag outlasts this routine: PreBallReleaseCallback takes the speeds of the challenge
    // from it, and DBRequestResult reports it with the play.
    if (m_bComboBonus) m_BattingManager->SetComboChallengeMode(true);
}

/// Also until a question has been answered that the player has opened himself: the next one would
/// take its place. Once he leaves, nothing more is shown.
Wait BattingNormal2016Scene::NothingIsAsked() {
    return Until([] {
        // Tested before the dialogs, so an open one can't keep a routine waiting in a scene that
        // is being left.
        if (SceneManager::I()->IsSceneChanging()) throw engine::Dropped();
        return !GUIOverlayManager::I()->IsDialogOpen();
    });
}

// Stamina

/// It comes back by itself, also while he is asked whether he spends a can on it.
bool BattingNormal2016Scene::HasStamina() const {
    // An exact match is enough: 10 stamina pay for a cost of 10. The number is asked anew on each
    // call, so two calls in a row can differ.
    return m_cData.user.stamina() >= m_cData.playData.requiredAction;
}

Routine BattingNormal2016Scene::Heal() {
    m_BattingManager->SetStopPitching(true);
    const Answer<int> heals;
    Dialog<YesNoDialog2016>()->Show("スタミナ回復", "回復缶を使用してスタミナを回復しますか", heals,
                                    false);
    if (co_await heals != UtilUIDialogBase::YES) co_return BackToSelectScene();
    // Asked again after each wait for an answer, so no can is spent if the stamina has come back
    // meanwhile.
    if (HasStamina()) co_return;

    const CommonData::Item& items = m_cData.items;
    if (items.potionCount <= 0 && items.potionLightCount <= 0) {
        const bool buys =
            co_await AskYesNo("スタミナ回復", "回復缶がありません！\nショップへ行きますか？");
        if (!buys) co_return BackToSelectScene();
        co_return OpenPage(Common::Url(UrlListEnum::SHOP_TOP));
    }
    const Answer<int> choice;
    Dialog<BattingRetryDialog>()->Show(
        "スタミナ回復", "アイテムを使用しますか？\n回復缶Lightは半分回復、\n回復缶は全回復します。",
        {items.potionCount, 1}, {items.potionLightCount, 1}, choice, true);
    const int item = co_await choice;
    // An answer other than the two cans counts as a no and ends the visit.
    if (item != 0 && item != 1) co_return BackToSelectScene();
    if (HasStamina()) co_return;

    // Answer 1 is the full can, 0 the light one.
    const int itemId = item == 1 ? GameData::ITEM_POTION_ID : GameData::ITEM_POTION_LIGHT_ID;
    const JSONElement reply =
        co_await Ask<DBRequestUseItem>(itemId, "questPlay").OrElse(ForceBackToSelectScene);
    // Read straight into m_cData and not through ReadReply, so m_ItemInfo keeps what the last play
    // or start reply said.
    m_cData.Deserialize(reply);
    m_Header->Setup(m_cData);
    const Answer<int> read;
    Dialog<InfomationDialog>()->Show("スタミナ回復", Common::Msg(MsgListEnum::DONE_HEAL), read,
                                     false);
    co_await read;
}

// A refused play brings no new reply, but its show may still run. Only afterwards may
// CheckResponse find the stamina short and offer a can.
Routine BattingNormal2016Scene::HealAfterShow() {
    while (!m_IsResultShown) co_await NextFrame();
    co_await CheckResponse();
}

// Buttons, and the ways out

void BattingNormal2016Scene::OnClickContinue() {
    GuiSoundHelper::PlayOKSound();
    TogglePause(false);
}

// The one place that changes the skip mode, so flag, manager and footer button stay in step.
// Skipping means no effect and no replay, hence the negation.
void BattingNormal2016Scene::SetSkip(bool bSkip) {
    m_bSkip = bSkip;
    m_BattingManager->SetHomerunEffect(!bSkip);
    m_BattingManager->SetHomerunReplay(!bSkip);
    m_Footer->SetSkip(bSkip);
}

// The scene, the manager and the footer each hold this state and have to change together. The
// animation plays only when the ball is switched on.
void BattingNormal2016Scene::SetBrixaBallUse(bool bUse) {
    m_bUseBrixaBall = bUse;
    m_BattingManager->IsUseBrixaBall = bUse;
    m_Footer->SetUseBrixaBall(bUse);
    if (bUse) m_UsedBrixaBall->ShowAnim(nullptr, 0);
}

void BattingNormal2016Scene::ShowResistPositionDialog() {
    // The hold on the time begins when this lambda is made and lives in it. Every answer lets it
    // go, not just a yes.
    const auto onAnswer = [time = Hold::Time()](int choice) {
        time.LetGo();
        if (choice == UtilUIDialogBase::YES) OpenPage(Common::Url(UrlListEnum::LOCATE));
    };
    Dialog<YesNoDialog2016>()->Show(
        "BRIXAボールがありません",
        "位置登録をしてBRIXAボールをGETしますか？\n\nBRIXAボールを使うと以下の効果が得られます\n"
        "①獲得マネー x 5倍\n②獲得達成率 x 2倍\n③お題の進行数 x 2倍",
        onAnswer, false);
}

void BattingNormal2016Scene::BackToSelectScene() {
    // Pitching stops and open dialogs close before the base class leaves, so neither a ball nor a
    // question gets in the way of the change.
    m_BattingManager->SetStopPitching(true);
    GUIOverlayManager::DialogForceClose();
    QuestBattingScene::BackToSelectScene();
}

}  // namespace game
