/*
 * Reads the state of the raid's top screen and works out energy, rush times and the screen's state
 * from it. Deserialize can run on an object that is already filled, and most parts that a reply
 * lacks then keep their old value. Times are stored as moments and compared with the clock at each
 * call, so the getters give new results without a new reply.
 */
#include "game/events/raid/RaidTopData.h"

#include <algorithm>

#include "game/app/GameData.h"
#include "game/app/TimeHelper.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/ui/dialogs/EnergyClock.h"

namespace game::Raid {

namespace {

/// From an object whose keys are numbers: `use` gets each with a new record; other keys are left
/// out.
template <class Record, class Number, class Use>
std::vector<Record> ReadNumbered(const JSONElement& object, Use use) {
    std::vector<Record> records;
    if (!object) return records;
    for (const std::string& key : object.getKeys()) {
        // The key itself is data: "3" becomes the number 3 and is passed on with the object below
        // it.
        const auto number = NumberText::ReadInteger<Number>(key);
        const JSONElement item = object.getElement(key);
        // The record is already in the vector when it is filled. The reference is good only during
        // the call, since the next record may move the others.
        if (number && item) use(records.emplace_back(), *number, item);
    }
    return records;
}

void ReadIncentives(std::optional<RaidTopData::Incentives>& list, const JSONElement& elem,
                    std::string_view key) {
    const JSONElement found = elem.getElement(key);
    // A missing key leaves the list alone, while an empty one in the reply replaces it.
    if (found) list = UtilJSON::DeserializeArray<CommonData::IncentiveData>(found);
}

std::shared_ptr<StarRush> ReadRush(const JSONElement& elem, std::string_view key,
                                   const std::shared_ptr<StarRush>& before) {
    const JSONElement rush = UtilJSON::GetRecord(elem, key);
    // A new rush gets an object of its own, so whoever holds the earlier one does not see it
    // change. Without one the earlier pointer goes on.
    return rush ? std::make_shared<StarRush>(UtilJSON::Deserialize<StarRush>(rush)) : before;
}

/// The server calls it the current one. If it seems to come yet, or to be over, the phone has
/// another clock: then it begins now.
void Open(StarRush& rush) {
    const int64_t now = Date::Now();
    if (rush.IsOpen() || TimeHelper::HasEnded(rush.endUTime, now)) return;
    // The end moves by as much as the start, so the length is kept: at 1000, a rush from 1060 to
    // 1660 becomes one from 1000 to 1600. This line must come first, as it needs the old start.
    rush.endUTime += now - rush.startUTime;
    rush.startUTime = now;
}

EnergyClock ClockOf(const UserEventRaid& player) {
    return {.count = player.cost,
            .secondsToNext = player.restRefreshCostMinute * 60,
            .readAt = player.realtimeAtDeserialize,
            .period = UserEventRaid::NEXTREFRESHSEMINITS * 60,
            .most = UserEventRaid::ENEYGYMAX};
}

}  // namespace

// Energy

int UserEventRaid::GetEnergy() const {
    return ClockOf(*this).Count();
}

std::string UserEventRaid::GetEnergyMaxTime() const {
    const EnergyClock clock = ClockOf(*this);
    if (clock.Count() >= ENEYGYMAX) return "00:00";
    constexpr int aboutAMinute = 59;  // a started one counts
    // The next unit comes after secondsToNext, and the others take a full period each. With a
    // maximum of 5, a cost of 2, 120 seconds to the next and a period of 600, that is 120 + 2 *
    // 600 + 59 = 1379, shown as 00:22. It uses the cost as it was read, because the time since
    // then is subtracted at the end.
    const int seconds = clock.secondsToNext + (ENEYGYMAX - 1 - cost) * clock.period + aboutAMinute -
                        static_cast<int>(Date::Now() - realtimeAtDeserialize);
    return fmt::format("{:02}:{:02}", seconds / 3600, seconds / 60 % 60);
}

// A rush

bool StarRush::IsOpen() const {
    const int64_t now = Date::Now();
    // The second of the start belongs to the rush, the second of the end does not.
    return startUTime <= now && now < endUTime;
}

int64_t StarRush::OpenSeconds() const {
    return IsOpen() ? endUTime - Date::Now() : 0;
}

int64_t StarRush::SecondsUntilStart() const {
    // Gives 0 for a running rush and also for one that is over, since a negative wait is raised to
    // 0.
    return IsOpen() ? 0 : std::max<int64_t>(startUTime - Date::Now(), 0);
}

// Rewards

std::string achievesData::GetRewardUrl() const {
    return rewardpath;
}

void ResultBoss::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    UtilJSON::Deserialize(*this, elem);
    boss.Deserialize(elem.getElement("boss"));
    if (const JSONElement rewards = elem.getElement("bossIncentive")) {
        bossIncentive = ReadNumbered<BossIncentive, int32_t>(
            rewards, [](BossIncentive& reward, int32_t type, const JSONElement& item) {
                UtilJSON::Deserialize(reward, item);
                // The key is the type. Set after the fields, it holds whatever they contain.
                reward.type = type;
            });
    }
    if (const JSONElement reward = UtilJSON::GetRecord(elem, "specialIncentive")) {
        specialIncentive =
            std::make_shared<BossIncentive>(UtilJSON::Deserialize<BossIncentive>(reward));
    }
}

// The whole

RAIDSTATE RaidTopData::GetTopState() const {
    // The server's state counts unless an open attack has been left out. In that case the boss
    // decides: with an id above 0 the battle goes on, else the event is just running.
    if (!HasOpenAttack() || !isAttackLeftOut) return static_cast<RAIDSTATE>(eventTopState);
    return boss.id > 0 ? RAIDSTATE::IN_BATTLE : RAIDSTATE::RUNNING;
}

void RaidTopData::Deserialize(const JSONElement& elem) {
    if (!elem) return;
    UtilJSON::Deserialize<RaidTopData, UserEventRaid, CommonData::Item, achievesData,
                          Raid::achieveInfo, CommonData::IncentiveData>(*this, elem);
    ReadIncentives(rankingIncentives, elem, "rankingIncentives");
    ReadIncentives(achieveIncentives, elem, "achieveIncentives");
    if (const JSONElement player = elem.getElement("user")) user.Deserialize(player);
    boss.Deserialize(elem.getElement("boss"));
    resultBoss.Deserialize(elem.getElement("resultBoss"));
    // Assigned in any case: a reply without this key empties the list, whereas the boss's rewards
    // above stay when theirs is missing.
    pointIncentive = ReadNumbered<PointIncentive, int64_t>(
        elem.getElement("pointIncentive"),
        [](PointIncentive& reward, int64_t point, const JSONElement& item) {
            reward.point = point;
            UtilJSON::Deserialize(reward, item);
        });
    // Goes into the same object as "user" above and comes later, so its values win where both give
    // one.
    if (const JSONElement player = elem.getElement("my")) user.Deserialize(player);
    if (const JSONElement item = elem.getElement("item")) {
        int id = 0, count = 0;
        UtilJSON::GetInt(id, "id", item);
        UtilJSON::GetInt(count, "cnt", item);
        // The reply names one item by its id; only these two potions are taken over, and the other
        // count stays.
        if (id == GameData::ITEM_POTION_LIGHT_ID) items.potionLightCount = count;
        if (id == GameData::ITEM_POTION_ID) items.potionCount = count;
    }
    starRush = ReadRush(elem, "starRush", starRush);
    // Asks the reply again, so that a rush kept from an earlier one is not moved a second time. It
    // also makes sure that starRush is set before it is used. The next rush is left as announced.
    if (UtilJSON::GetRecord(elem, "starRush")) Open(*starRush);
    nextStarRush = ReadRush(elem, "nextStarRush", nextStarRush);
}

}  // namespace game::Raid
