#include "game/batting/modes/BattingNormal2016Scene.h"

#include "engine/data/Random.h"
#include "game/app/App.h"
#include "game/app/Common.h"
#include "game/app/GameData.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/BatterController.h"
#include "game/batting/BatterModel.h"
#include "game/batting/PitcherController.h"
#include "game/batting/PitcherModelBase.h"
#include "game/batting/modes/BattingComboBonusDialog.h"
#include "game/batting/modes/BattingInterLeagueBattleDialog.h"
#include "game/batting/modes/BattingMascotDialog.h"
#include "game/batting/modes/BattingRetryDialog.h"
#include "game/batting/modes/DBRequestBatting_Normal_2016.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/events/challengeworld/EventWorldGetKeyDialog.h"
#include "game/events/raid/RaidTopData.h"
#include "game/matchup/MatchupPlayData.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/net/DBRequestUseItem.h"
#include "game/net/NetworkManager.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/InfomationDialog.h"
#include "game/ui/ItemGetDialogUI.h"
#include "game/ui/UtilTutorial.h"

namespace game {

COMPONENT(BattingNormal2016Scene)

namespace {

constexpr int ComboStep = 10;  // so many hits in a row earn a challenge

template <class T>
Ref<T> Dialog() {
    return GUIOverlayManager::I()->GetDialog<T>();
}

void ChangeTo(SceneType scene) {
    SceneManager::I()->changeSceneToGame(scene, false, ScreenAnimation::Type::BLACK_FADE);
}

}  // namespace

void BattingNormal2016Scene::OnBegin() {
    if (!m_Atlas || m_Atlas->texture) return;
    m_Atlas->texture = AssetBundleManager::order()->Load<Texture>(
        AssetBundleManager::AssetBundleId::BATTING2016, "Batting");
}

void BattingNormal2016Scene::onEnterScene() {
    NetworkManager::order().request<DBRequestBatting_Normal_Ready_2016>().run(
        MatchupPlayData::StageID, Bind(this, &BattingNormal2016Scene::GameStart),
        Bind(this, &BattingNormal2016Scene::OnRecieveError));
    using enum TutorialIds;
    for (const TutorialIds id : {BATTING_NOMAL, BATTING_NOMAL_MISSION, EVENTWORLD_USEBRIXABALL}) {
        const bool isAsked = id != EVENTWORLD_USEBRIXABALL ||
                             MatchupPlayData::battingTutorial == static_cast<int>(id);
        if (!isAsked || !UtilTutorial::HaveData(id)) continue;
        UtilTutorial::ShowTutorialForInGame(id);
        break;
    }
}

void BattingNormal2016Scene::onLeaveScene() {
    Time::SetScale(1);
    if (m_Atlas) m_Atlas->texture = nullptr;
    Resources::DestroyUnused();
    m_cData.IncrementCurrentBatterIndex();
}

void BattingNormal2016Scene::GameStart(const std::string& strJson) {
    const JSONElement reply(strJson);
    m_cData.Deserialize(reply);
    m_ItemInfo.SetExpItemInfo(reply.isObject() && reply.ContainsKey("itembonus"));
    if (m_cData.playData.IsStageClear()) m_cData.playData.ReleaseStageClear();

    const auto pitcher =
        m_cData.pitcher ? m_cData.pitcher : std::make_shared<PitcherParam>(m_cData.user.team);
    m_BattingManager->Load(std::make_shared<BatterParam>(m_cData.GetCurBatter()), pitcher,
                           GameData::StadiumDataModel, m_cData.stage.GetGlobeId(),
                           Bind(this, &BattingNormal2016Scene::LoadedCallBack));
    SetSkip(m_bSkip);  // loading switches it on
    m_BattingManager->SetBeginPitchingCallback(
        Bind(this, &BattingNormal2016Scene::BeginPitchingCallback));
    m_BattingManager->SetPreBallReleaseCallback(
        Bind(this, &BattingNormal2016Scene::PreBallReleaseCallback));
    m_BattingManager->SetBallReleaseCallback(
        Bind(this, &BattingNormal2016Scene::BallReleaseCallback));
    m_BattingManager->SetBattingResultCallback(
        Bind(this, [this](EBATTING_RESULT result, EBATTING_RESULT_DIRECTION direction, bool) {
            BattingResultCallback(result, direction);
        }));
    m_BattingManager->SetHomerunEffectCallback(
        Bind(this, &BattingNormal2016Scene::BattingEffectCallback));

    m_Header->Setup(m_cData);
    m_Footer->Setup(m_cData, *this);
    m_Footer->SetUseBrixaBall(m_bUseBrixaBall);
    m_Footer->SetSkip(m_bSkip);
    m_Combo->SetCount(m_cData.playData.comboCount);
    m_BattingManager->EnableRandomHanabi(MatchupPlayData::WorldType ==
                                             MatchupData::WORLDTYPE::EVENTWORLD &&
                                         m_cData.stage.IsNight());
}

void BattingNormal2016Scene::LoadedCallBack() {
    m_BattingManager->SetStopPitching(true);
    notifyEndPrepareScene(Bind(this, &BattingNormal2016Scene::FadeEndCallback));
    SoundCalls::PlayBGMById("batting2016", 1);
}

void BattingNormal2016Scene::FadeEndCallback() {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
    m_StartInfo->ShowHide([this] {
        if (IsBonusChllenge()) AskComboChallenge([this] { AllowPitching(); });
        else AllowPitching();
    });
}

void BattingNormal2016Scene::AllowPitching() {
    m_BattingManager->SetStopPitching(false);
}

// The pitch

void BattingNormal2016Scene::BeginPitchingCallback() {
    m_eBallType = m_cData.stage.GetRandomSpecialBallType();
}

void BattingNormal2016Scene::PreBallReleaseCallback() {
    constexpr int slowest = 20;  // km/h; slower balls never arrive
    int low = m_cData.stage.ballSpeedMin;
    int high = m_cData.stage.ballSpeedMax +
               BattingController::GetExRangeSpeed(m_cData.playData.comboCount);
    using enum ETHROW_BALL_TYPE;
    const auto isOneOf = [this](auto... types) { return ((m_eBallType == types) || ...); };
    const bool isFast = isOneOf(HISPEED, HIDE_HISPEED, FLASH_HISPEED);
    if (isFast) low = high = high + HISPEED_RANGE;
    if (isOneOf(LOWSPEED, HIDE_LOWSPEED, FLASH_LOWSPEED)) {
        low = std::max(slowest, m_cData.stage.ballSpeedMin + LOWSPEED_RANGE);
        high = std::max(slowest, m_cData.stage.ballSpeedMin + 2 * LOWSPEED_RANGE);
    }
    // All three, each time: a challenge pitch leaves them as they were.
    m_BattingManager->SetHideBall(isOneOf(HIDE, HIDE_HISPEED, HIDE_LOWSPEED));
    m_BattingManager->SetFlashBall(isOneOf(FLASH, FLASH_HISPEED, FLASH_LOWSPEED));
    m_BattingManager->SetHiSpeedBall(isFast);
    if (m_bComboBonus) {
        const float steps = static_cast<float>(m_cData.playData.comboCount) / ComboStep - 1;
        const bool isFaster = std::min(steps * 0.1f, 0.3f) >= Random::Value();
        low = isFaster ? 190 : 160;
        high = isFaster ? 201 : 171;
    }
    m_BattingManager->SetBallSpeed(low, high);
}

void BattingNormal2016Scene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    m_BattingManager->SetStopPitching(true);
    StartRoutine(ShowPitch(nBallSpeed, ePitchType));
}

Routine BattingNormal2016Scene::ShowPitch(int nBallSpeed, EPITCHTYPE ePitchType) {
    co_await Seconds(m_BattingManager->GetSpeedToTime(nBallSpeed) / 2);
    m_PitchingInfo->SetInfo(static_cast<float>(nBallSpeed), ePitchType, false);
}

// Its result

void BattingNormal2016Scene::BattingResultCallback(EBATTING_RESULT eResult,
                                                   EBATTING_RESULT_DIRECTION eDir) {
    m_curResult = eResult;
    if (eResult == EBATTING_RESULT::STRIKE) return AllowPitching();
    m_Footer->SetEnableBackButton(false);
    m_bEnableCheckResponse = false;
    if (!SceneManager::I()->IsSceneChanging()) {
        m_bAwaitsResult = true;
        const bool isWhiff = eResult == EBATTING_RESULT::WHIFF;  // nothing of it is shown
        NetworkManager::order().request<DBRequestBatting_Normal_Play_2016>().run(
            MatchupPlayData::StageID, eResult, eDir, m_bUseBrixaBall, m_bComboBonus, m_cData.hSeed,
            Bind(this,
                 [this, isWhiff](const std::string& json) {
                     BattingResultAPICallback(json, isWhiff);
                 }),
            Bind(this, &BattingNormal2016Scene::OnRecieveError));
    }
    m_bComboBonus = false;
    m_bComboCheck = false;
}

void BattingNormal2016Scene::BattingEffectCallback() {
    if (!m_bAwaitsResult) return;  // of a strike, or of a whiff whose reply was quicker
    if (m_bEnableCheckResponse) CheckResponse();
    else m_bEnableCheckResponse = true;
}

void BattingNormal2016Scene::BattingResultAPICallback(const std::string& json,
                                                      bool bCheckResponse) {
    const int staminaBefore = m_cData.user.stamina() - m_cData.playData.requiredAction;
    const JSONElement reply(json);
    m_cData.Deserialize(reply);
    m_ItemInfo.SetExpItemInfo(reply.isObject() && reply.ContainsKey("itembonus"));
    m_bShowNormalResult = true;

    const bool isShown = bCheckResponse || m_bEnableCheckResponse;
    const bool isCured =
        m_cData.playData.GetComboBonusType() == BattingData2016::ComboBonusType::CUREALL;
    if (isShown && isCured) {  // the dialog tells of the cure; until then the cost shows
        m_Header->SetupWithoutStamina(m_cData);
        m_Header->SetStamina(staminaBefore, m_cData.user.staminaMax());
        CheckResponse([this] {
            m_Header->SetStamina(m_cData.user.stamina(), m_cData.user.staminaMax());
        });
    } else {
        if (isShown) CheckResponse();
        m_Header->Setup(m_cData);
    }
    if (m_bUseBrixaBall) {
        m_Footer->SetBrixaBallCount(m_cData.user.bc);
        if (m_cData.user.bc < 1) SetBrixaBallUse(false);
    }
    for (int i = 0; i < 2; ++i) m_Footer->SetMission(i, m_cData.playData.missions[i]);
    m_bEnableCheckResponse = true;
}

// What the reply brought

BattingNormal2016Scene::Action BattingNormal2016Scene::Then(Action release) {
    return Bind(this, [this, release = std::move(release)] {
        release();
        CheckResponse();
    });
}

std::function<void(int)> BattingNormal2016Scene::ThenAny(Action release) {
    return [then = Then(std::move(release))](int) { then(); };
}

void BattingNormal2016Scene::CheckResponse(Action callback) {
    if (SceneManager::I()->IsSceneChanging()) return;
    m_bAwaitsResult = false;
    if (ShowNotice(callback)) return;
    m_Footer->SetEnableBackButton(true);
    m_BattingManager->PitchingRestart();
}

bool BattingNormal2016Scene::ShowNotice(const Action& callback) {
    BattingData2016::NormalPlayData& play = m_cData.playData;
    if (m_bShowNormalResult) {
        ShowNormalResult(callback);
    } else if (play.IsMascotBonus()) {
        Dialog<BattingMascotDialog>()->Show(play.mascot, play.GetMascotImgUrl(),
                                            ThenAny([&play] { play.ReleaseMascotBonus(); }));
    } else if (play.IsComboBonus()) {
        Dialog<BattingComboBonusDialog>()->Show(play.GetComboBonusType(), play.comboBonus,
                                                ThenAny([&play, callback] {
                                                    if (callback) callback();
                                                    play.ReleaseComboBonus();
                                                }),
                                                false);
    } else if (play.IsMissionIncentive()) {
        SoundCalls::PlaySE("32", 1);
        ShowRewards("お題達成報酬", play.missionIncentives,
                    [&play] { play.ReleaseMissionIncentiveAll(); });
    } else if (play.IsAchievedIncentives()) {
        ShowRewards("チャレンジワールドの達成報酬", play.achievedIncentives,
                    [&play] { play.ReleaseAchievedIncentivesAll(); });
    } else if (play.IsAreaClearIncentives()) {
        ShowRewards("チャレンジワールドのエリアクリア報酬", play.areaClearIncentives,
                    [&play] { play.ReleaseAreaClearIncentivesAll(); });
    } else if (play.IsLevelUp()) {
        ShowLevelUp();
    } else if (m_cData.IsGetEventWorldKey()) {
        Dialog<EventWorldGetKeyDialog>()->Show(
            *m_cData.getKey, ThenAny([this] { m_cData.ReleaseEventWorldKey(); }));
    } else if (play.IsStageClear()) {
        ShowStageClear();
    } else if (m_cData.eventData.doesStartGuildBattle) {
        Dialog<BattingInterLeagueBattleDialog>()->Show(
            Bind(this, [this] { LeaveToWeb(UrlListEnum::GUILD_BATTLE); }),
            Then([this] { m_cData.eventData.doesStartGuildBattle = false; }));
    } else if (m_cData.eventData.raid) {
        const auto raid = m_cData.eventData.raid;
        Dialog<YesNoDialog2016>()->Show(raid->title, raid->message,
                                        Bind(this,
                                             [this](int choice) {
                                                 if (choice == UtilUIDialogBase::YES) {
                                                     Raid::RaidTopData::isMatchupEncount = true;
                                                     ChangeTo(SceneType::RAID_TOP_2016);
                                                 } else {
                                                     m_cData.eventData.raid = nullptr;
                                                     CheckResponse();
                                                 }
                                             }),
                                        true);
    } else if (m_cData.user.stamina() < play.requiredAction) {
        ShowStaminaDialog();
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
    const BattingData2016::NormalPlayData& play = m_cData.playData;
    m_ResultUI->ShowHide(m_curResult, nullptr);
    m_Combo->SetCount(play.comboCount);
    auto goOn = Bind(this, [this, callback = std::move(callback)] {
        m_bShowNormalResult = false;
        CheckResponse(callback);
    });
    if (play.addMoney == 0 && play.addMate == 0 && play.addSpirits == 0) return goOn();
    SoundCalls::PlaySE("26", 1);
    const CommonData::TimeBonusInfo& bonus = m_cData.eventData.timebonus;
    m_IncentiveUI->Show(play.addMoney, play.addBonusMoney(), play.addMate, play.addBonusMate(),
                        play.addSpirits, play.addBonusSpirits(), bonus.GetTimeBonusType(),
                        static_cast<float>(bonus.Rate()), goOn);
}

void BattingNormal2016Scene::ShowRewards(const char* title,
                                         const BattingData2016::Incentives& rewards,
                                         Action release) {
    std::string texts;
    std::vector<std::string> pictures;
    for (const CommonData::IncentiveData& reward : rewards) {
        if (!texts.empty()) texts += "\n";
        texts += reward.GetText(CommonData::IncentiveData::TEXTTYPE::GET);
        pictures.push_back(reward.GetImgUrl());
    }
    Dialog<ItemGetDialogUI>()->Show(title, texts, pictures, ThenAny(std::move(release)), true);
}

void BattingNormal2016Scene::ShowLevelUp() {
    const BattingData2016::LevelupData& levelup = *m_cData.playData.levelup;
    Dialog<Levelup2016>()->Show(true, levelup.grow, levelup.diff, m_cData.user.costMax(),
                                m_cData.user.staminaMax(),
                                Bind(this, &BattingNormal2016Scene::LevelupDialogCallback));
}

void BattingNormal2016Scene::LevelupDialogCallback(int nAddCost, int nAddStamina) {
    NetworkManager::order().request<DBRequestSendGrow>().run(
        nAddStamina, nAddCost,
        Bind(this,
             [this](const std::string& json) {
                 m_cData.DeserializeUserData(JSONElement(json));
                 m_Header->Setup(m_cData);
                 m_cData.playData.ReleaseLevelUp();
                 CheckResponse();
             }),
        Bind(this, [this](int, const std::string&) { BackToSelectScene(); }));
}

void BattingNormal2016Scene::ShowStageClear() {
    SoundCalls::PlaySE("51", 1);
    m_ClearInfo->ShowHide([this] {
        Dialog<YesNoDialog2016>()->Show("ステージクリア！！", "ステージ選択へ戻りますか？",
                                        Bind(this,
                                             [this](int choice) {
                                                 if (choice == UtilUIDialogBase::YES) {
                                                     return BackToSelectScene();
                                                 }
                                                 m_cData.playData.ReleaseStageClear();
                                                 CheckResponse();
                                             }),
                                        true);
    });
}

bool BattingNormal2016Scene::IsBonusChllenge() const {
    const int combo = m_cData.playData.comboCount;
    return combo > 0 && combo % ComboStep == 0;
}

void BattingNormal2016Scene::AskComboChallenge(Action callback) {
    if (SceneManager::I()->IsSceneChanging()) return;
    m_bComboCheck = true;
    Dialog<YesNoDialog2016>()->Show(
        "10コンボ毎にチャンス到来！", "超豪速球をHRにできれば報酬GET！\nチャレンジしますか？",
        Bind(this,
             [this, callback = std::move(callback)](int choice) {
                 m_bComboBonus = choice == UtilUIDialogBase::YES;
                 if (m_bComboBonus) m_BattingManager->SetComboChallengeMode(true);
                 callback();
             }),
        false);
}

// Stamina

void BattingNormal2016Scene::ShowStaminaDialog() {
    if (m_bStaminaCheck) return;
    m_bStaminaCheck = true;
    m_BattingManager->SetStopPitching(true);
    Dialog<YesNoDialog2016>()->Show("スタミナ回復", "回復缶を使用してスタミナを回復しますか",
                                    Bind(this,
                                         [this](int choice) {
                                             if (choice == UtilUIDialogBase::YES) ShowCureDialog();
                                             else BackToSelectScene();
                                         }),
                                    false);
}

void BattingNormal2016Scene::ShowCureDialog() {
    const CommonData::Item& items = m_cData.items;
    if (items.potionCount > 0 || items.potionLightCount > 0) {
        Dialog<BattingRetryDialog>()->Show(
            "スタミナ回復",
            "アイテムを使用しますか？\n回復缶Lightは半分回復、\n回復缶は全回復します。",
            items.potionCount, 1, items.potionLightCount, 1,
            Bind(this, &BattingNormal2016Scene::ShowCureDialogCallback), true);
        return;
    }
    Dialog<YesNoDialog2016>()->Show("スタミナ回復", "回復缶がありません！\nショップへ行きますか？",
                                    Bind(this,
                                         [this](int choice) {
                                             if (choice == UtilUIDialogBase::YES) {
                                                 LeaveToWeb(UrlListEnum::SHOP_TOP);
                                             } else {
                                                 BackToSelectScene();
                                             }
                                         }),
                                    true);
}

void BattingNormal2016Scene::ShowCureDialogCallback(int nSelect) {
    const auto block = [](bool active) { GUIOverlayManager::I()->SetActiveBlockTouch(active); };
    if (nSelect != 0 && nSelect != 1) {
        BackToSelectScene();
        return block(false);
    }
    block(true);
    NetworkManager::order().request<DBRequestUseItem>().run(
        nSelect == 1 ? GameData::ITEM_POTION_ID : GameData::ITEM_POTION_LIGHT_ID, "questPlay",
        Bind(this,
             [this, block](const std::string& json) {
                 m_cData.Deserialize(JSONElement(json));
                 m_Header->Setup(m_cData);
                 Dialog<InfomationDialog>()->Show(
                     "スタミナ回復", Common::Msg(MsgListEnum::DONE_HEAL),
                     ThenAny([this, block] {
                         block(false);
                         m_bStaminaCheck = false;
                     }),
                     false);
             }),
        Bind(this, [this, block](int errorId, const std::string& message) {
            block(false);
            OnRecieveError(errorId, message);
        }));
}

// Buttons, and the ways out

void BattingNormal2016Scene::OnClickContinue() {
    SoundCalls::PlayOKSound();
    TogglePause();
}

void BattingNormal2016Scene::TogglePause() {
    m_BattingManager->SetPause(!m_BattingManager->GetPause());
}

void BattingNormal2016Scene::SetSkip(bool bSkip) {
    m_bSkip = bSkip;
    m_BattingManager->SetHomerunEffect(!bSkip);
    m_BattingManager->SetHomerunReplay(!bSkip);
    m_Footer->SetSkip(bSkip);
}

void BattingNormal2016Scene::SetBrixaBallUse(bool bUse) {
    m_bUseBrixaBall = bUse;
    m_Footer->SetUseBrixaBall(bUse);
}

void BattingNormal2016Scene::ShowResistPositionDialog() {
    const float timeScale = Time::Scale();
    Time::SetScale(0);
    Dialog<YesNoDialog2016>()->Show(
        "BRIXAボールがありません",
        "位置登録をしてBRIXAボールをGETしますか？\n\nBRIXAボールを使うと以下の効果が得られます\n"
        "①獲得マネー x 5倍\n②獲得達成率 x 2倍\n③お題の進行数 x 2倍",
        Bind(this,
             [this, timeScale](int choice) {
                 Time::SetScale(timeScale);
                 if (choice == UtilUIDialogBase::YES) LeaveToWeb(UrlListEnum::LOCATE);
             }),
        false);
}

void BattingNormal2016Scene::BackToSelectScene() {
    m_BattingManager->SetStopPitching(true);
    GUIOverlayManager::DialogForceClose();
    ChangeTo(SceneType::MATCHUP_2016);
}

void BattingNormal2016Scene::LeaveToWeb(UrlListEnum page) {
    SceneManager::I()->changeSceneToWeb(Common::Url(page), false,
                                        ScreenAnimation::Type::BLACK_FADE);
}

void BattingNormal2016Scene::OnRecieveError(int, const std::string&) {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(SceneType::MATCHUP_2016));
}

}  // namespace game
