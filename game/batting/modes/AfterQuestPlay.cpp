#include "game/batting/modes/AfterQuestPlay.h"

#include "game/app/GameData.h"
#include "game/app/RaidEntry.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/BattingRetryDialog.h"
#include "game/batting/modes/Levelup2016.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/net/NetworkManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/EventWorldGetKeyDialog.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

namespace {

void ChangeTo(SceneType scene) {
    SceneManager::I()->changeSceneToGame(scene, false, ScreenAnimation::Type::BLACK_FADE);
}

}  // namespace

void AfterQuestPlay::BackToSelectScene() {
    ChangeTo(SceneType::MATCHUP_2016);
}

void AfterQuestPlay::ForceBackToSelectScene() {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(SceneType::MATCHUP_2016));
}

// Notices

std::function<void()> AfterQuestPlay::Then(std::function<void()> release) {
    return Bind(&Scene(), [this, release = std::move(release)] {
        release();
        CheckResponse();
    });
}

std::function<void(int)> AfterQuestPlay::ThenAny(std::function<void()> release) {
    return [then = Then(std::move(release))](int) { then(); };
}

bool AfterQuestPlay::ShowGains(const Ref<BattingNormalIncentive>& popup,
                               const BattingData2016::PlayNotices& play,
                               std::function<void()> callback) {
    if (play.addMoney == 0 && play.addMate == 0 && play.addSpirits == 0) return false;
    SoundCalls::PlaySE("26", 1);
    popup->Show({play.addMoney, play.addBonusMoney()}, {play.addMate, play.addBonusMate()},
                {play.addSpirits, play.addBonusSpirits()}, Record().eventData.timebonus,
                std::move(callback));
    return true;
}

bool AfterQuestPlay::ShowNextReward(BattingData2016::PlayNotices& play) {
    if (play.IsMissionIncentive()) {
        ShowIncentives("お題達成報酬", play.missionIncentives,
                       ThenAny([&play] { play.ReleaseMissionIncentiveAll(); }));
    } else if (play.IsAchievedIncentives()) {
        ShowIncentives("チャレンジワールドの達成報酬", play.achievedIncentives,
                       ThenAny([&play] { play.ReleaseAchievedIncentivesAll(); }));
    } else if (play.IsAreaClearIncentives()) {
        ShowIncentives("チャレンジワールドのエリアクリア報酬", play.areaClearIncentives,
                       ThenAny([&play] { play.ReleaseAreaClearIncentivesAll(); }));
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

void AfterQuestPlay::ShowIncentives(const char* title, const BattingData2016::Incentives& rewards,
                                    std::function<void(int)> closed) {
    std::string texts;
    std::vector<std::string> pictures;
    for (const CommonData::IncentiveData& reward : rewards) {
        if (!texts.empty()) texts += "\n";
        texts += reward.GetText(CommonData::IncentiveData::TEXTTYPE::GET);
        pictures.push_back(reward.GetImgUrl());
    }
    SoundCalls::PlaySE("32", 1);
    GUIOverlayManager::I()->GetDialog<ItemGetDialogUI>()->Show(title, texts, pictures,
                                                               std::move(closed), true);
}

void AfterQuestPlay::ShowLevelUp(BattingData2016::PlayNotices& play) {
    const auto onReply = [this, &play](const std::string& json) {
        Record().DeserializeUserData(JSONElement(json));
        ShowUser();
        play.ReleaseLevelUp();
        CheckResponse();
    };
    const auto sendGrowth = [this, onReply](int cost, int stamina) {
        NetworkManager::order().request<DBRequestSendGrow>().run(
            stamina, cost, Bind(&Scene(), onReply),
            Bind(&Scene(), [this](int, const std::string&) { BackToSelectScene(); }));
    };
    const CommonData::User& user = Record().user;
    GUIOverlayManager::I()->GetDialog<Levelup2016>()->Show(
        true, play.levelup->grow, play.levelup->diff, user.costMax(), user.staminaMax(),
        Bind(&Scene(), sendGrowth));
}

bool AfterQuestPlay::ShowRaid() {
    const auto raid = Record().eventData.raid;
    if (!raid) return false;
    const auto onAnswer = [this](int choice) {
        if (choice == UtilUIDialogBase::YES) {
            Raid::RaidEntry::isMatchupEncount = true;
            ChangeTo(SceneType::RAID_TOP_2016);
        } else {
            Record().eventData.raid = nullptr;
            CheckResponse();
        }
    };
    GUIOverlayManager::I()->GetDialog<YesNoDialog2016>()->Show(raid->title, raid->message,
                                                               Bind(&Scene(), onAnswer), true);
    return true;
}

// The retry

bool AfterQuestPlay::IsRetry(const CommonData::Item& cost) {
    const CommonData::Item& items = Record().items;
    return items.potionCount >= cost.potionCount || items.potionLightCount >= cost.potionLightCount;
}

void AfterQuestPlay::ShowRetryDialog(const CommonData::Item& items, const CommonData::Item& cost,
                                     std::function<void(int itemId)> callback) {
    const auto onAnswer = [callback = std::move(callback)](int choice) {
        constexpr int light = 0, can = 1;
        callback(choice == can     ? GameData::ITEM_POTION_ID
                 : choice == light ? GameData::ITEM_POTION_LIGHT_ID
                                   : 0);
    };
    GUIOverlayManager::I()->GetDialog<BattingRetryDialog>()->Show(
        "リトライ", "[ffff00]回復缶Lightは２つ、回復缶は１つ[-]消費します。\nどちらを使いますか？",
        {items.potionCount, cost.potionCount}, {items.potionLightCount, cost.potionLightCount},
        onAnswer, true);
}

}  // namespace game
