/*
 * Fills the camp's record from replies and looks after its list of camps. Deserialize takes a full
 * reply: it lets DeserializeEnergyRecover read the plain fields and the player's means, then
 * rebuilds the lists. Camps are found and replaced by region.
 */
#include "game/events/camp/data/TopData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::QuizBatting {

void TopData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    DeserializeEnergyRecover(reply);
    // A present counts for one full reply. Without this, the amount of an earlier reply would stay
    // and could be shown again.
    if (!reply.ContainsKey("battingTutorialMile")) battingTutorialMile = 0;
    campDatas = ReadCamps(reply, "campDatas");
    returnDialogList = UtilJSON::DeserializeMembers<MisMatchChara>(reply, "returnDialogList");
    mileIncentiveList = ReadIncentives(reply, "mileIncentiveList");
    nextMileIncentive.Deserialize(reply.getElement("nextMileIncentive"));
}

void TopData::DeserializeEnergyRecover(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    const auto read = [](const JSONElement& part, auto& record) {
        // A part that is there replaces the whole record with a newly built one; a missing part
        // leaves the old one.
        if (part) record = UtilJSON::Deserialize<std::remove_reference_t<decltype(record)>>(part);
    };
    read(UtilJSON::GetRecord(reply, "user"), user);
    read(reply.getElement("items"), items);
    read(UtilJSON::GetRecord(reply, "energy"), energy);
    read(reply.getElement("menuData"), menuData);
}

Camp TopData::FindCamp(int region) const {
    const auto found = std::ranges::find(campDatas, region, &CampData::region);
    return found == campDatas.end() ? nullptr : *found;
}

void TopData::UpdateCampList(const Camp& camp) {
    // The search follows each pointer, so neither camp nor an entry of the list may be null. An
    // unknown region changes nothing.
    const auto found = std::ranges::find(campDatas, camp->region, &CampData::region);
    if (found != campDatas.end()) *found = camp;
}

}  // namespace game::QuizBatting
