#include "game/batting/modes/QuestBattingScene.h"

#include "game/app/RaidTopData.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/net/NetworkManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/EventWorldGetKeyDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

void QuestBattingScene::OnRecieveError(int, const std::string&) {
    ForceChangeTo(SceneType::MATCHUP_2016);
}

void QuestBattingScene::StartGame() {
    const BattingData2016::BaseData& record = Record();
    AtBatScene::StartGame(
        std::make_shared<BatterParam>(record.GetCurBatter()),
        record.pitcher ? record.pitcher : std::make_shared<PitcherParam>(record.user.team),
        record.stage.GetGlobeId());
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

// Notices

void QuestBattingScene::WhenNothingIsAsked(Action action) {
    if (!GUIOverlayManager::I()->IsDialogOpen()) return action();
    StartRoutine(AfterDialogs(std::move(action)));
}

Routine QuestBattingScene::AfterDialogs(Action action) {
    co_await NothingIsAsked();
    action();
}

Wait QuestBattingScene::NothingIsAsked() {
    return Until([] { return !GUIOverlayManager::I()->IsDialogOpen(); });
}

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
