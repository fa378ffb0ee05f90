/*
 * Turns the server's replies into the state of the event and answers questions about its areas and
 * leagues. SelectData::Deserialize reads the plain fields, hands the player's part to MyData, then
 * reads the lists and appends bonuses and results. Both note the local time of a change, so that a
 * count of seconds can go on between replies.
 */
#include "game/events/leaguebattle/SelectData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::BrixaSeries {

float FillOf(float rate, float least, float most) {
    // With bounds 0.1 and 0.9, a rate of 0.02 shows 0.1 and a rate of 1 shows 0.9.
    return rate == 0 ? 0 : std::clamp(rate, least, most);
}

// The player

void MyData::Deserialize(const JSONElement& reply) {
    const int seconds = energyRefreshSeconds, energy = energyCount;
    UtilJSON::Deserialize(*this, reply);
    // A reply that repeats both says nothing new: the energy goes on from the earlier one.
    const bool isRepeated = energyRefreshSeconds == seconds && energyCount == energy;
    // The first reply finds -1 here and sets the time; setting it again on a repeat would throw
    // away the seconds already counted.
    if (realtimeAtDeserialize < 0 || !isRepeated) realtimeAtDeserialize = Date::Now();
}

// The event

void SelectData::Deserialize(SelectData& data, const JSONElement& reply) {
    const int restSeconds = data.restSeconds;
    // A field the reply lacks keeps its value, so an earlier demand to choose would linger without
    // this.
    data.needLeagueSelect = false;
    UtilJSON::Deserialize(data, reply);
    if (data.restSeconds != restSeconds) data.realtimeAtDeserialize = Date::Now();

    if (const JSONElement my = reply.getElement("myData")) data.myData.Deserialize(my);
    const auto readList = [&reply](const char* key, auto& records) {
        const JSONElement list = reply.getElement(key);
        if (list.isList()) UtilJSON::DeserializeArray(records, list);
    };
    readList("leagueData", data.leagueData);
    readList("areaData", data.areaData);
    readList("effectiveCardData", data.effectiveCardData);

    const auto append = [](auto& records, const auto& more) {
        records.insert(records.end(), more.begin(), more.end());
        return !more.empty();
    };
    append(data.freneticBonus, UtilJSON::DeserializeMembers<FreneticBonus>(
                                   reply.getElement("incentives"), "freneticBonus"));
    // Rows pile up behind those of earlier replies, and the flag goes up only when new ones came.
    if (append(data.resultData,
               UtilJSON::DeserializeMembers<ResultData>(reply, "termResultData"))) {
        data.isShowResult = true;
    }
}

int SelectData::CountAreas(int league) const {
    return static_cast<int>(std::count_if(areaData.begin(), areaData.end(), [&](const auto& area) {
        return area.getLeague == league;
    }));
}

const AreaData* SelectData::GetAreaData(int id) const {
    const auto found = std::find_if(areaData.begin(), areaData.end(),
                                    [id](const AreaData& area) { return area.id == id; });
    return found == areaData.end() ? nullptr : &*found;
}

std::vector<int> SelectData::GetAreaIds() const {
    std::vector<int> ids;
    for (const AreaData& area : areaData) {
        if (area.id > 0 && area.IsInPlay()) ids.push_back(area.id);
    }
    return ids;
}

const std::vector<Ranker>* SelectData::GetRankers(int leagueId) const {
    for (const auto& list : ranker) {
        // The first row speaks for its whole list.
        if (!list.empty() && list.front().leagueId == leagueId) return &list;
    }
    return nullptr;
}

}  // namespace game::BrixaSeries
