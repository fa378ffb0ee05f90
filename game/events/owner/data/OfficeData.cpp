/*
 * Turns server replies into the state of the owner's office and answers questions about it. A full
 * reply goes through Deserialize, which leaves the shared part to DeserializeRecoverData, so the
 * reply to a recovery can renew energy and items while the week and the table stay as they were.
 * The getters then search the stored lists by day index or team id, and energy is worked out at
 * each question from the last counts and the time they were read.
 */
#include "game/events/owner/data/OfficeData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::Management {

std::string ScheduleGameScoreData::ResultScoreText() const {
    return IsBattled() ? fmt::format("{} - {}", userScore, opponentScore) : "---";
}

void OfficeData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    DeserializeRecoverData(reply);
    if (const auto menu = reply.getElement("menuData")) {
        menuData = UtilJSON::Deserialize<CommonData::MenuData>(menu);
    }
    weeklySchedule =
        UtilJSON::DeserializeMembers<DailyScheduleData, CalendarData, ScheduleGameScoreData>(
            reply, "weeklySchedule");
    teamScores = UtilJSON::DeserializeMembers<TeamScoreData>(reply, "teamScores");
    reachedTotalFundIncentives = ReadIncentives(reply, "reachedTotalFundIncentives");
    nextTotalFundIncentives = ReadIncentives(reply, "nextTotalFundIncentiveViews");
}

void OfficeData::DeserializeRecoverData(const JSONElement& reply) {
    if (const auto event = UtilJSON::GetRecord(reply, "eventData")) {
        eventData = UtilJSON::Deserialize<EventData>(event);
    }
    if (const auto item = reply.getElement("items")) {
        items = UtilJSON::Deserialize<CommonData::Item>(item);
    }
    userEventData.Deserialize(reply.getElement("userEventData"));
    if (const auto status = UtilJSON::GetRecord(reply, "userStatus")) {
        UtilJSON::Deserialize(userStatusData, status);
        // Stamped only together with new counts: GetEnergyStock reckons the rest since this
        // moment, so a newer time beside old counts would lose what has grown in between.
        userStatusData.readAt = Date::Now();
    }
}

const DailyScheduleData* OfficeData::GetDailyScheduleData(int dayIndex) const {
    const auto day = std::ranges::find_if(weeklySchedule, [dayIndex](const auto& each) {
        return each.calender.dayIndex == dayIndex;
    });
    // Points into weeklySchedule, so it holds only until the next Deserialize replaces the week.
    return day == weeklySchedule.end() ? nullptr : &*day;
}

DailyScheduleData OfficeData::Today() const {
    const DailyScheduleData* today = GetDailyScheduleData(userEventData.currentCalender.dayIndex);
    // A default day has actionStatus 0, which is NORMAL_REST.
    return today ? *today : DailyScheduleData();
}

int OfficeData::GetMyTeamPennantRank() const {
    const auto mine = std::ranges::find(teamScores, userEventData.teamId, &TeamScoreData::teamId);
    // The rank is the place in the list, so it relies on the reply's order: a club at index 2 is
    // third.
    return mine == teamScores.end() ? 0 : int(mine - teamScores.begin()) + 1;
}

const IncentiveList* OfficeData::GetDispIncentiveData() const {
    return nextTotalFundIncentives.empty() ? nullptr : &nextTotalFundIncentives.front();
}

EnergyStock OfficeData::GetEnergyStock() const {
    const EnergyStock read{.energy = userEventData.GetEnergyCount(),
                           .greetings = userEventData.remainingGreetingCount,
                           .balls = userStatusData.bc,
                           .stamina = userStatusData.act,
                           .maxStamina = userStatusData.maxAct,
                           .cost = userStatusData.atk,
                           .maxCost = userStatusData.maxAtk,
                           .cans = items.potionCount,
                           .lightCans = items.potionLightCount};
    return read.RestedSince(userStatusData.readAt);
}

void AnimationFlagData::Deserialize(const JSONElement& reply) {
    // Emptied first, so that flags of an earlier reply don't outlive it.
    animationStateList.clear();
    UtilJSON::GetIntArray(animationStateList, "animationStateList", reply);
}

bool AnimationFlagData::HasValue(AnimationFlag flag) const {
    return std::ranges::find(animationStateList, int(flag)) != animationStateList.end();
}

}  // namespace game::Management
