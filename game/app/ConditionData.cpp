/*
 * Reads the condition from a JSON object key by key and stops at the first required key that is
 * absent, so IsShow turns true after the last one. Anything but an object counts as success and
 * changes nothing.
 */
#include "game/app/ConditionData.h"

#include "game/app/RequiredKey.h"
#include "game/app/TimeHelper.h"

namespace game {

bool ConditionData::SetDataByJSON(const JSONElement& json) {
    if (!json.isObject()) return true;
    if (json.ContainsKey("class")) ClassId = json.getValueInt("class");
    if (!HasKey(json, "type")) return false;
    Type = json.getValueInt("type");
    if (!HasKey(json, "point")) return false;
    // Thousandths are cut off before the cap: 150999 gives 150, and 250000 gives 200.
    Point = std::min(CONDITION_MAX, json.getValueInt("point") / 1000);
    if (!HasKey(json, "nextBattle")) return false;
    NextBattle = json.getValueInt("nextBattle");
    if (!HasKey(json, "nextBattleTime")) return false;
    NextBattleTime = json.getValueLong("nextBattleTime");
    IsShow = true;
    return true;
}

int ConditionData::Hour() const {
    return TimeHelper::fromUnixTime(NextBattleTime).hour;
}

}  // namespace game
