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
#include "game/net/DBRequestUseItem.h"
#include "game/net/NetworkManager.h"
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
    for (const TutorialIds id : {BATTING_NOMAL, BATTING_NOMAL_MISSION, EVENTWORLD_USEBRIXABALL}) {
        const bool isWanted = id != EVENTWORLD_USEBRIXABALL ||
                              MatchupPlayData::battingTutorial == static_cast<int>(id);
        if (isWanted && UtilTutorial::HaveData(id)) return UtilTutorial::ShowTutorialForInGame(id);
    }
}

}  // namespace

// The start

void BattingNormal2016Scene::onEnterScene() {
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
    m_ItemInfo.SetExpItemInfo(reply.isObject() && reply.ContainsKey("itembonus"));
}

void BattingNormal2016Scene::FadeEndCallback() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
    m_StartInfo->ShowHide([this] {
        if (!IsBonusChllenge()) return AllowPitching();
        WhenNothingIsAsked([this] { AskComboChallenge([this] { AllowPitching(); }); });
    });
}

// The pitch

void BattingNormal2016Scene::PreBallReleaseCallback() {
    const int combo = m_cData.playData.comboCount;
    Speeds speeds =
        WishSpecialBall({m_cData.stage.ballSpeedMin,
                         m_cData.stage.ballSpeedMax + BattingController::GetExRangeSpeed(combo)});
    if (m_bComboBonus) {
        const float steps = static_cast<float>(combo) / ComboStep - 1;
        const bool isFaster = std::min(steps * 0.1f, 0.3f) >= Random::Value();
        speeds = isFaster ? Speeds{190, 201} : Speeds{160, 171};
    }
    m_BattingManager->SetBallSpeed(speeds.low, speeds.high);
}

void BattingNormal2016Scene::BattingResultCallback(EBATTING_RESULT eResult,
                                                   EBATTING_RESULT_DIRECTION eDir, bool) {
    m_curResult = eResult;
    if (eResult == EBATTING_RESULT::STRIKE) return AllowPitching();
    m_Footer->SetEnableBackButton(false);
    m_bEnableCheckResponse = false;
    // The game reports the end of a show only when there was one.
    DBRequestResult(eResult, eDir, eResult == EBATTING_RESULT::WHIFF);
    m_bComboBonus = false;
    m_bComboCheck = false;
}

void BattingNormal2016Scene::DBRequestResult(EBATTING_RESULT eResult,
                                             EBATTING_RESULT_DIRECTION eDir, bool bCheckResponse) {
    if (SceneManager::I()->IsSceneChanging()) return;
    m_bAwaitsResult = true;
    const auto onReply = [this, bCheckResponse](const std::string& json) {
        BattingResultAPICallback(json, bCheckResponse);
    };
    NetworkManager::order().request<DBRequestBatting_Normal_Play_2016>().run(
        {.stageId = MatchupPlayData::StageID,
         .result = eResult,
         .direction = eDir,
         .usesBrixaBall = m_bUseBrixaBall,
         .isComboBonus = m_bComboBonus},
        m_cData.hSeed, Bind(this, onReply), Bind(this, OnRecieveError));
}

void BattingNormal2016Scene::BattingEffectCallback() {
    if (!m_bAwaitsResult) return;  // of a strike, or of a whiff whose reply was quicker
    if (m_bEnableCheckResponse) {
        CheckResponse();
    } else {
        m_bEnableCheckResponse = true;
    }
}

void BattingNormal2016Scene::BattingResultAPICallback(const std::string& json,
                                                      bool bCheckResponse) {
    const int staminaBefore = m_cData.user.stamina() - m_cData.playData.requiredAction;
    ReadReply(JSONElement(json));
    m_bShowNormalResult = true;

    const bool isShown = bCheckResponse || m_bEnableCheckResponse;
    const bool isCured =
        m_cData.playData.GetComboBonusType() == BattingData2016::ComboBonusType::CUREALL;
    if (isShown && isCured) {  // the dialog tells of the cure; until then the cost shows
        m_Header->SetupWithoutStamina(m_cData);
        m_Header->SetStamina(staminaBefore, m_cData.user.staminaMax());
        CheckResponse(
            [this] { m_Header->SetStamina(m_cData.user.stamina(), m_cData.user.staminaMax()); });
    } else {
        if (isShown) CheckResponse();
        m_Header->Setup(m_cData);
    }
    if (m_bUseBrixaBall) {
        m_Footer->SetBrixaBallCount(m_cData.user.bc);
        if (m_cData.user.bc < 1) SetBrixaBallUse(false);
    }
    m_Footer->SetMissions(m_cData);
    m_bEnableCheckResponse = true;
}

// What the reply brought

void BattingNormal2016Scene::CheckResponse(Action callback) {
    m_bAwaitsResult = false;
    WhenNothingIsAsked([this, callback = std::move(callback)] { ShowNext(callback); });
}

void BattingNormal2016Scene::ShowNext(const Action& callback) {
    if (SceneManager::I()->IsSceneChanging()) return;
    if (ShowNotice(callback)) return;
    m_Footer->SetEnableBackButton(true);
    m_BattingManager->PitchingRestart();
}

bool BattingNormal2016Scene::ShowNotice(const Action& callback) {
    BattingData2016::NormalPlayData& play = m_cData.playData;
    if (m_bShowNormalResult) {
        ShowNormalResult(callback);
        return true;
    }
    if (ShowComboNotice(callback) || ShowNextReward(play)) return true;
    if (play.IsStageClear()) {
        StartRoutine(ShowStageClear());
    } else if (m_cData.eventData.doesStartGuildBattle) {
        ShowInterLeagueBattle();
    } else if (ShowRaid()) {
        return true;
    } else if (m_cData.user.stamina() < play.requiredAction) {
        if (std::exchange(m_bStaminaCheck, true)) return true;
        m_BattingManager->SetStopPitching(true);
        StartRoutine(Heal());
    } else if (m_ItemInfo.IsExpItemDialog()) {
        m_ItemInfo.SetExpItemInfo(false);
        Dialog<InfomationDialog>()->Show("経験値アイテム", "経験値アイテムの有効期限が切れました",
                                         ThenAny([] {}), true);
    } else if (!m_bComboCheck && IsBonusChllenge()) {
        AskComboChallenge([this] { CheckResponse(); });
    } else {
        return false;
    }
    return true;
}

void BattingNormal2016Scene::ShowNormalResult(Action callback) {
    m_ResultUI->ShowHide(m_curResult, nullptr);
    m_Combo->SetCount(m_cData.playData.comboCount);
    const Action goOn = Bind(this, [this, callback = std::move(callback)] {
        m_bShowNormalResult = false;
        CheckResponse(callback);
    });
    if (!ShowGains(m_cData.playData, goOn)) goOn();
}

bool BattingNormal2016Scene::ShowComboNotice(const Action& callback) {
    BattingData2016::NormalPlayData& play = m_cData.playData;
    if (play.IsMascotBonus()) {
        Dialog<BattingMascotDialog>()->Show(play.mascot, play.GetMascotImgUrl(),
                                            ThenAny([&play] { play.ReleaseMascotBonus(); }));
        return true;
    }
    if (!play.IsComboBonus()) return false;
    const auto release = [&play, callback] {
        if (callback) callback();
        play.ReleaseComboBonus();
    };
    Dialog<BattingComboBonusDialog>()->Show(play.GetComboBonusType(), play.comboBonus,
                                            ThenAny(release), false);
    return true;
}

Routine BattingNormal2016Scene::ShowStageClear() {
    SoundCalls::PlaySE("51", 1);
    const Answer<> shown;
    m_ClearInfo->ShowHide(shown);
    co_await shown;
    co_await NothingIsAsked();

    const bool isLeaving = co_await AskYesNo("ステージクリア！！", "ステージ選択へ戻りますか？");
    if (isLeaving) co_return BackToSelectScene();
    m_cData.playData.ReleaseStageClear();
    CheckResponse();
}

void BattingNormal2016Scene::ShowInterLeagueBattle() {
    Dialog<BattingInterLeagueBattleDialog>()->Show(
        [] { LeaveToWeb(UrlListEnum::GUILD_BATTLE); },
        Then([this] { m_cData.eventData.doesStartGuildBattle = false; }));
}

bool BattingNormal2016Scene::IsBonusChllenge() const {
    const int combo = m_cData.playData.comboCount;
    return combo > 0 && combo % ComboStep == 0;
}

void BattingNormal2016Scene::AskComboChallenge(Action callback) {
    if (SceneManager::I()->IsSceneChanging()) return;
    m_bComboCheck = true;
    const auto onAnswer = [this, callback = std::move(callback)](int choice) {
        m_bComboBonus = choice == UtilUIDialogBase::YES;
        if (m_bComboBonus) m_BattingManager->SetComboChallengeMode(true);
        callback();
    };
    Dialog<YesNoDialog2016>()->Show("10コンボ毎にチャンス到来！",
                                    "超豪速球をHRにできれば報酬GET！\nチャレンジしますか？",
                                    Bind(this, onAnswer), false);
}

// Stamina

Routine BattingNormal2016Scene::Heal() {
    const Answer<int> heals;
    Dialog<YesNoDialog2016>()->Show("スタミナ回復", "回復缶を使用してスタミナを回復しますか", heals,
                                    false);
    if (co_await heals != UtilUIDialogBase::YES) co_return BackToSelectScene();

    const CommonData::Item& items = m_cData.items;
    if (items.potionCount <= 0 && items.potionLightCount <= 0) {
        const bool buys =
            co_await AskYesNo("スタミナ回復", "回復缶がありません！\nショップへ行きますか？");
        if (!buys) co_return BackToSelectScene();
        co_return LeaveToWeb(UrlListEnum::SHOP_TOP);
    }
    const Answer<int> choice;
    Dialog<BattingRetryDialog>()->Show(
        "スタミナ回復", "アイテムを使用しますか？\n回復缶Lightは半分回復、\n回復缶は全回復します。",
        {items.potionCount, 1}, {items.potionLightCount, 1}, choice, true);
    const int item = co_await choice;
    if (item != 0 && item != 1) co_return BackToSelectScene();

    const int itemId = item == 1 ? GameData::ITEM_POTION_ID : GameData::ITEM_POTION_LIGHT_ID;
    const JSONElement reply =
        co_await Ask<DBRequestUseItem>(itemId, "questPlay").OrElse(ForceBackToSelectScene);
    m_cData.Deserialize(reply);
    m_Header->Setup(m_cData);
    const Answer<int> read;
    Dialog<InfomationDialog>()->Show("スタミナ回復", Common::Msg(MsgListEnum::DONE_HEAL), read,
                                     false);
    co_await read;
    m_bStaminaCheck = false;
    CheckResponse();
}

// Buttons, and the ways out

void BattingNormal2016Scene::OnClickContinue() {
    SoundCalls::PlayOKSound();
    TogglePause(false);
}

void BattingNormal2016Scene::SetSkip(bool bSkip) {
    m_bSkip = bSkip;
    m_BattingManager->SetHomerunEffect(!bSkip);
    m_BattingManager->SetHomerunReplay(!bSkip);
    m_Footer->SetSkip(bSkip);
}

void BattingNormal2016Scene::SetBrixaBallUse(bool bUse) {
    m_bUseBrixaBall = bUse;
    m_BattingManager->IsUseBrixaBall = bUse;
    m_Footer->SetUseBrixaBall(bUse);
    if (bUse) m_UsedBrixaBall->ShowAnim(nullptr, 0);
}

void BattingNormal2016Scene::ShowResistPositionDialog() {
    const auto onAnswer = [time = Hold::Time()](int choice) {
        time.LetGo();
        if (choice == UtilUIDialogBase::YES) LeaveToWeb(UrlListEnum::LOCATE);
    };
    Dialog<YesNoDialog2016>()->Show(
        "BRIXAボールがありません",
        "位置登録をしてBRIXAボールをGETしますか？\n\nBRIXAボールを使うと以下の効果が得られます\n"
        "①獲得マネー x 5倍\n②獲得達成率 x 2倍\n③お題の進行数 x 2倍",
        onAnswer, false);
}

void BattingNormal2016Scene::BackToSelectScene() {
    m_BattingManager->SetStopPitching(true);
    GUIOverlayManager::DialogForceClose();
    QuestBattingScene::BackToSelectScene();
}

void BattingNormal2016Scene::LeaveToWeb(UrlListEnum page) {
    SceneManager::I()->changeSceneToWeb(Common::Url(page), false,
                                        ScreenAnimation::Type::BLACK_FADE);
}

}  // namespace game
