/*
 * Turns the server's record into an at-bat and shows what a play has brought. Each Show or Ask
 * method hands back something to wait for, and where there is nothing to ask or show it is
 * answered at once, so callers can wait the same way in both cases. Rewards, level-up, key and
 * raid are taken out of the record or the notices once they are dealt with, which keeps them from
 * coming up twice.
 */
#include "game/batting/modes/QuestBattingScene.h"

#include "game/app/RaidEntry.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/ui/Ask.h"
#include "game/ui/dialogs/EventWorldGetKeyDialog.h"

namespace game {

void QuestBattingScene::StartGame() {
    const BattingData2016::BaseData& record = Record();
    // Without a pitcher in the record, one is made from the user's own team.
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
    const Speeds wished = AtBatScene::WishSpecialBall(m_eBallType, usual);
    // Both ends are raised, so a wish of 15 to 18 becomes 20 to 20 and the range never turns
    // round.
    return {std::max(SlowestBall, wished.low), std::max(SlowestBall, wished.high)};
}

// What a play brings

Answer<> QuestBattingScene::ShowGains(const BattingData2016::PlayNotices& play) {
    const Answer<> shown;
    if (play.HasGains()) {
        SoundCalls::PlaySE("26", 1);
        m_BattingIncentive->Show(play, Record().eventData.timebonus, shown);
    } else {
        shown();
    }
    return shown;
}

// Works on the caller's notices across several waits, so they must outlive the routine.
Routine QuestBattingScene::ShowRewards(BattingData2016::PlayNotices* play) {
    const std::pair<const char*, BattingData2016::Incentives*> lists[] = {
        {"お題達成報酬", &play->missionIncentives},
        {"チャレンジワールドの達成報酬", &play->achievedIncentives},
        {"チャレンジワールドのエリアクリア報酬", &play->areaClearIncentives}};
    for (const auto& [title, rewards] : lists) {
        if (rewards->empty()) continue;
        co_await ShowIncentives(title, *rewards);
        rewards->clear();
    }
    if (play->IsLevelUp()) {
        const Levelup2016::Points points = co_await ShowLevelUp(*play->levelup, Record().user);
        const auto leave = [this] { BackToSelectScene(); };
        const JSONElement reply =
            co_await Ask<DBRequestSendGrow>(points.stamina, points.cost).OrElse(leave);
        // The reply goes into the record before ShowUser, which would otherwise show the user as
        // he was before the new level.
        Record().DeserializeUserData(reply);
        play->ReleaseLevelUp();
        ShowUser();
    }
    if (Record().IsGetEventWorldKey()) {
        const Answer<> closed;
        Dialog<EventWorldGetKeyDialog>()->Show(*Record().getKey, closed);
        co_await closed;
        Record().ReleaseEventWorldKey();
    }
}

YesOrNo QuestBattingScene::AskRaid() {
    // Taking the raid out of the record makes this ask once for each raid; the local pointer keeps
    // its texts alive for the question.
    if (const auto raid = std::exchange(Record().eventData.raid, nullptr)) {
        return AskYesNo(raid->title, raid->message);
    }
    const YesOrNo none;
    none(UtilUIDialogBase::NO);
    return none;
}

void QuestBattingScene::OpenRaid() {
    Raid::RaidEntry::isMatchupEncount = true;
    OpenScene(SceneType::RAID_TOP_2016);
}

Answer<int> QuestBattingScene::AskRetry(const CommonData::Item& cost) {
    const CommonData::Item& items = Record().items;
    // Either kind of potion will do: at a cost of 1 potion or 2 light ones, a user with 0 and 2 is
    // still asked.
    if (items.potionCount >= cost.potionCount || items.potionLightCount >= cost.potionLightCount) {
        return ShowRetryDialog(items, cost);
    }
    const Answer<int> none;
    none(0);
    return none;
}

}  // namespace game
