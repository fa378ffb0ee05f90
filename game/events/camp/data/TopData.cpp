#include "game/events/camp/data/TopData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::QuizBatting {

void TopData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    DeserializeEnergyRecover(reply);
    if (!reply.ContainsKey("battingTutorialMile")) battingTutorialMile = 0;
    campDatas = ReadCamps(reply, "campDatas");
    returnDialogList = UtilJSON::DeserializeMembers<MisMatchChara>(reply, "returnDialogList");
    mileIncentiveList = ReadIncentives(reply, "mileIncentiveList");
    nextMileIncentive.Deserialize(reply.getElement("nextMileIncentive"));
}

void TopData::DeserializeEnergyRecover(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    const auto read = [&reply](const char* key, auto& record) {
        if (const JSONElement part = reply.getElement(key)) {
            record = UtilJSON::Deserialize<std::remove_reference_t<decltype(record)>>(part);
        }
    };
    read("user", user);
    read("items", items);
    read("energy", energy);
    read("menuData", menuData);
}

Camp TopData::FindCamp(int region) const {
    const auto found = std::ranges::find(campDatas, region, &CampData::region);
    return found == campDatas.end() ? nullptr : *found;
}

void TopData::UpdateCampList(const Camp& camp) {
    const auto found = std::ranges::find(campDatas, camp->region, &CampData::region);
    if (found != campDatas.end()) *found = camp;
}

}  // namespace game::QuizBatting
