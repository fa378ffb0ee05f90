/*
 * Reads a mission from the server and follows its count from play to play. SetDataByJSON lays down
 * the starting count, against which the first UpdateDataByJSON compares; each later update
 * compares with the one before.
 */
#include "game/batting/modes/MissionData.h"

#include "game/app/QuestCalls.h"
#include "game/app/RequiredKey.h"
#include "game/batting/modes/QuestData.h"

namespace game {

FILL_CALLS(QuestCalls::MissionSucceeded = [](const MissionData& mission) {
    return mission.Success();
})

bool MissionData::SetDataByJSON(const JSONElement& json) {
    RequiredKeys keys(json);
    keys("bS", BallSpeedBase)("rS", BallSpeedRange)("stadiumId", Stadium)("missionTitle", Title)(
        "missionType", MissionType)("comboBatting", ComboBattingType)("ballCount", BallCount)(
        "needCount", NeedCount)("currentCount", CurrentCount);
    if (!keys) return false;
    m_OldCurrent = CurrentCount;
    m_SuccessFlag = false;
    // The players are read only once both pages are known, so a false return leaves the former
    // ones in place.
    if (!keys("backUrl", BackUrl)("resultUrl", PostUrl)) return false;
    Pitcher = std::make_shared<PitcherParam>(json.getElement("pitcher"), "prof");
    Batter =
        BatterParam(json.getElement("batter"), 0, PitcherParam::PitcherType::RIGHT_HAND, "prof");
    return true;
}

bool MissionData::UpdateDataByJSON(const JSONElement& json) {
    RequiredKeys keys(json);
    if (!keys("ballCount", BallCount)("needCount", NeedCount)("currentCount", CurrentCount)) {
        return false;
    }
    Debug::LogWarning("Current= {} / Old= {}", CurrentCount, m_OldCurrent);
    // Needs the old count, so it stands before the next line: from 2 to 3 the play counted, from 3
    // to 3 it didn't.
    m_SuccessFlag = m_OldCurrent < CurrentCount;
    m_OldCurrent = CurrentCount;
    // Read last: without these keys the counts are already up to date although the call returns
    // false.
    return bool(keys("result", Result)("seed", Seed));
}

void MissionData::SetDataForSpecialBatting(int teamId) {
    BallSpeedBase = 150;
    BallSpeedRange = 20;
    Pitcher = std::make_shared<PitcherParam>(QuestData::PreviousTeam(teamId));
}

std::shared_ptr<MissionResult> MissionResult::Parse(const JSONElement& jsonParam) {
    return MissionResultParser::Parse(jsonParam);
}

}  // namespace game
