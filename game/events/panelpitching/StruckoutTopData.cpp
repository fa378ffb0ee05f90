/*
 * Reads the reply for the event's top and answers what follows from it: the energy by now, whether
 * pitching is open, and which stages and characters can be used. Energy is worked out afresh on
 * each call from the stored figures and the time elapsed. Deserialize appends to its lists, so it
 * expects a fresh object.
 */
#include "game/events/panelpitching/StruckoutTopData.h"

#include <algorithm>

#include "game/app/TimeHelper.h"

namespace game::Struckout {

// Energy

int StruckoutEnergy::GetEnergyCount() const {
    const int64_t since = Elapsed() - refreshEnergySec;
    if (since < 0) return energy;
    const int64_t more = maxRefreshEnergySec > 0 ? since / maxRefreshEnergySec : 0;
    // One energy comes at refreshEnergySec and one more after each further interval. With 2 of 5,
    // a refresh at 100 and an interval of 60, second 170 gives 2 + 1 + 1 = 4. The outer max keeps
    // a stock above the maximum, such as 7 of 5, from being cut.
    return static_cast<int>(
        std::max<int64_t>(energy, std::min<int64_t>(maxEnergy, energy + more + 1)));
}

int StruckoutEnergy::GetNextEnergyRefreshSeconds() const {
    if (GetEnergyCount() >= maxEnergy) return 0;
    const int64_t rest = refreshEnergySec - Elapsed();
    if (rest >= 0) return static_cast<int>(rest);
    if (maxRefreshEnergySec <= 0) return 0;
    // In the same example, second 170 is 70 late; 70 % 60 is 10, so 50 seconds remain.
    const int64_t late = -rest % maxRefreshEnergySec;
    return static_cast<int>(late == 0 ? 0 : maxRefreshEnergySec - late);
}

// The reply

void StruckoutTopData::Deserialize(const JSONElement& json) {
    UtilJSON::Deserialize(*this, json);
    RecoveryEnergy(json);
    UtilJSON::Deserialize(menu, json.getElement("menuData"));
    nextIncentives = UtilJSON::DeserializeMembers<StruckoutIncentive>(json, "nextIncentives");
    for (const JSONElement one : json.getElement("pitchers")) lstPitcherParams.emplace_back(one);
    for (const JSONElement one : json.getElement("stages")) stages.emplace_back().Deserialize(one);
    const JSONElement ids = json.getElement("unPlayableIds");
    for (int i = 0; ids && i < ids.getCount(); ++i) unPlayableIds.push_back(ids.getValueLong(i));
}

void StruckoutTopData::RecoveryEnergy(const JSONElement& json) {
    // A reply without one of these parts leaves the stored value as it is.
    if (json.ContainsKey("items")) UtilJSON::Deserialize(items, json.getElement("items"));
    if (UtilJSON::HasValue(json, "energy"))
        UtilJSON::Deserialize(energy.emplace(), json.getElement("energy"));
}

// What follows from it

bool StruckoutTopData::PitchingEnable() const {
    return isPitching || (eventStatus == 1 && !TimeHelper::HasEnded(endDailyUTime, readAt));
}

int StruckoutTopData::unlockRank() const {
    int rank = -1;
    for (const StruckoutStage& stage : stages) {
        // The last unlocked stage in the list decides, even if an earlier one has a higher rank;
        // with none unlocked the answer is -1.
        if (stage.unlock) rank = stage.rank;
    }
    return rank;
}

bool StruckoutTopData::CheckPlayableChara(int64_t id) const {
    return std::ranges::find(unPlayableIds, id) == unPlayableIds.end();
}

const StruckoutStage* StruckoutTopData::StageAt(int position) const {
    // Positions count from 1. Position 0 turns into a huge index, fails the check and gives
    // nullptr.
    const auto index = static_cast<size_t>(position - 1);
    return index < stages.size() ? &stages[index] : nullptr;
}

}  // namespace game::Struckout
