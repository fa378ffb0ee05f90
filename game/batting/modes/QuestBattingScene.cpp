#include "game/batting/modes/QuestBattingScene.h"

#include "game/app/GameData.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/GuiTop.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/events/challengeworld/EventWorldGetKeyDialog.h"
#include "game/events/raid/RaidTopData.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/net/NetworkManager.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/ItemGetDialogUI.h"
#include "game/ui/TextDialog.h"

namespace game {

void QuestBattingScene::OnBegin() {
    if (const auto& widgets = GuiTop::I()) widgets->Init(*m_BattingManager);
    if (!m_AtlasBatting || m_AtlasBatting->SpriteMaterial()->mainTexture) return;
    m_AtlasBatting->SpriteMaterial()->mainTexture =
        AssetBundleManager::order()->Load<Texture>(AssetBundleId::BATTING2016, "Batting");
}

void QuestBattingScene::onLeaveScene() {
    Time::SetScale(1);
    if (m_AtlasBatting) m_AtlasBatting->SpriteMaterial()->mainTexture = nullptr;
    Resources::DestroyUnused();
}

void QuestBattingScene::ChangeTo(SceneType scene) {
    SceneManager::I()->changeSceneToGame(scene, false, ScreenAnimation::Type::BLACK_FADE);
}

void QuestBattingScene::BackToSelectScene() {
    ChangeTo(SceneType::MATCHUP_2016);
}

void QuestBattingScene::OnRecieveError(int, const std::string&) {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(SceneType::MATCHUP_2016));
}

// The start

void QuestBattingScene::StartGame() {
    const BattingData2016::BaseData& record = Record();
    StartGame(std::make_shared<BatterParam>(record.GetCurBatter()),
              record.pitcher ? record.pitcher : std::make_shared<PitcherParam>(record.user.team),
              record.stage.GetGlobeId());
}

void QuestBattingScene::StartGame(std::shared_ptr<BatterParam> batter,
                                  std::shared_ptr<PitcherParam> pitcher, GlobeId globe) {
    BattingManager& game = *m_BattingManager;
    game.SetBeginPitchingCallback(Bind(this, &QuestBattingScene::BeginPitchingCallback));
    game.SetPreBallReleaseCallback(Bind(this, &QuestBattingScene::PreBallReleaseCallback));
    game.SetBallReleaseCallback(Bind(this, &QuestBattingScene::BallReleaseCallback));
    game.SetBattingResultCallback(Bind(this, &QuestBattingScene::BattingResultCallback));
    game.SetHomerunEffectCallback(Bind(this, &QuestBattingScene::BattingEffectCallback));
    game.Load(std::move(batter), std::move(pitcher), GameData::StadiumDataModel, globe,
              Bind(this, &QuestBattingScene::LoadedCallBack));
}

void QuestBattingScene::LoadedCallBack() {
    m_BattingManager->SetStopPitching(true);
    notifyEndPrepareScene(Bind(this, &QuestBattingScene::FadeEndCallback));
    SoundCalls::PlayBGMById("batting2016", 1);
}

// The pitch

void QuestBattingScene::BeginPitchingCallback() {
    m_eBallType = Record().stage.GetRandomSpecialBallType();
}

QuestBattingScene::Speeds QuestBattingScene::WishSpecialBall(Speeds usual) {
    using enum ETHROW_BALL_TYPE;
    const auto isOneOf = [this](auto... types) { return ((m_eBallType == types) || ...); };
    const bool isFast = isOneOf(HISPEED, HIDE_HISPEED, FLASH_HISPEED);
    // All three, each time: a challenge pitch leaves them as they were.
    m_BattingManager->SetHideBall(isOneOf(HIDE, HIDE_HISPEED, HIDE_LOWSPEED));
    m_BattingManager->SetFlashBall(isOneOf(FLASH, FLASH_HISPEED, FLASH_LOWSPEED));
    m_BattingManager->SetHiSpeedBall(isFast);
    if (isFast) return {usual.high + HISPEED_RANGE, usual.high + HISPEED_RANGE};
    if (isOneOf(LOWSPEED, HIDE_LOWSPEED, FLASH_LOWSPEED)) {
        return {std::max(SlowestBall, usual.low + LOWSPEED_RANGE),
                std::max(SlowestBall, usual.low + 2 * LOWSPEED_RANGE)};
    }
    return usual;
}

void QuestBattingScene::SetClampedSpeed(Speeds speeds) {
    constexpr int slowest = 60, fastest = 220;
    m_BattingManager->SetBallSpeed(std::clamp(speeds.low, slowest, fastest),
                                   std::clamp(speeds.high, slowest, fastest));
}

void QuestBattingScene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    if (m_PitchingInfo) StartRoutine(ShowPitch(nBallSpeed, ePitchType));
    m_BattingManager->SetStopPitching(true);
}

Routine QuestBattingScene::ShowPitch(int nBallSpeed, EPITCHTYPE ePitchType) {
    co_await Seconds(m_BattingManager->GetSpeedToTime(nBallSpeed) / 2);
    m_PitchingInfo->SetInfo(static_cast<float>(nBallSpeed), ePitchType, false);
}

// Notices

QuestBattingScene::Action QuestBattingScene::Then(Action release) {
    return Bind(this, [this, release = std::move(release)] {
        release();
        CheckResponse();
    });
}

std::function<void(int)> QuestBattingScene::ThenAny(Action release) {
    return [then = Then(std::move(release))](int) { then(); };
}

bool QuestBattingScene::ShowGains(const BattingData2016::PlayNotices& play, Action callback) {
    if (play.addMoney == 0 && play.addMate == 0 && play.addSpirits == 0) return false;
    SoundCalls::PlaySE("26", 1);
    const CommonData::TimeBonusInfo& bonus = Record().eventData.timebonus;
    m_BattingIncentive->Show(play.addMoney, play.addBonusMoney(), play.addMate, play.addBonusMate(),
                             play.addSpirits, play.addBonusSpirits(), bonus.GetTimeBonusType(),
                             static_cast<float>(bonus.Rate()), std::move(callback));
    return true;
}

bool QuestBattingScene::ShowNextReward(BattingData2016::PlayNotices& play) {
    if (play.IsMissionIncentive()) {
        ShowIncentives("お題達成報酬", play.missionIncentives,
                       [&play] { play.ReleaseMissionIncentiveAll(); });
    } else if (play.IsAchievedIncentives()) {
        ShowIncentives("チャレンジワールドの達成報酬", play.achievedIncentives,
                       [&play] { play.ReleaseAchievedIncentivesAll(); });
    } else if (play.IsAreaClearIncentives()) {
        ShowIncentives("チャレンジワールドのエリアクリア報酬", play.areaClearIncentives,
                       [&play] { play.ReleaseAreaClearIncentivesAll(); });
    } else if (play.IsLevelUp()) {
        ShowLevelUp(play);
    } else if (Record().IsGetEventWorldKey()) {
        GUIOverlayManager::I()->GetDialog<EventWorldGetKeyDialog>()->Show(
            *Record().getKey, ThenAny([this] { Record().ReleaseEventWorldKey(); }));
    } else {
        return false;
    }
    return true;
}

void QuestBattingScene::ShowIncentives(const char* title,
                                       const BattingData2016::Incentives& rewards, Action release) {
    std::string texts;
    std::vector<std::string> pictures;
    for (const CommonData::IncentiveData& reward : rewards) {
        if (!texts.empty()) texts += "\n";
        texts += reward.GetText(CommonData::IncentiveData::TEXTTYPE::GET);
        pictures.push_back(reward.GetImgUrl());
    }
    SoundCalls::PlaySE("32", 1);
    GUIOverlayManager::I()->GetDialog<ItemGetDialogUI>()->Show(title, texts, pictures,
                                                               ThenAny(std::move(release)), true);
}

void QuestBattingScene::ShowLevelUp(BattingData2016::PlayNotices& play) {
    const auto onReply = [this, &play](const std::string& json) {
        Record().DeserializeUserData(JSONElement(json));
        ShowUser();
        play.ReleaseLevelUp();
        CheckResponse();
    };
    const auto sendGrowth = [this, onReply](int cost, int stamina) {
        NetworkManager::order().request<DBRequestSendGrow>().run(
            stamina, cost, Bind(this, onReply),
            Bind(this, [this](int, const std::string&) { BackToSelectScene(); }));
    };
    const CommonData::User& user = Record().user;
    GUIOverlayManager::I()->GetDialog<Levelup2016>()->Show(
        true, play.levelup->grow, play.levelup->diff, user.costMax(), user.staminaMax(),
        Bind(this, sendGrowth));
}

bool QuestBattingScene::ShowRaid() {
    const auto raid = Record().eventData.raid;
    if (!raid) return false;
    const auto onAnswer = [this](int choice) {
        if (choice == UtilUIDialogBase::YES) {
            Raid::RaidTopData::isMatchupEncount = true;
            ChangeTo(SceneType::RAID_TOP_2016);
        } else {
            Record().eventData.raid = nullptr;
            CheckResponse();
        }
    };
    GUIOverlayManager::I()->GetDialog<YesNoDialog2016>()->Show(raid->title, raid->message,
                                                               Bind(this, onAnswer), true);
    return true;
}

}  // namespace game
