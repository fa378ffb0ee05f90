/*
 * Keeps what the server's replies tell in shared records for all league screens. The first reply
 * of a kind creates its record and later ones fill the same object, until ReleaseDataAll drops
 * them all. From then on Top and Menu throw until a new reply has come.
 */
#include "game/league/data/LeagueData.h"

#include <algorithm>
#include <stdexcept>

#include "game/data/UtilJSON.h"

namespace game::League {

namespace {

// Makes the record only when there is none, so references got from Top() or Menu() stay valid
// across replies, until the release.
template <class Record>
Record& Held(std::shared_ptr<Record>& record) {
    if (!record) record = std::make_shared<Record>();
    return *record;
}

template <class Record>
Record& Needed(const std::shared_ptr<Record>& record) {
    if (!record) throw std::logic_error("the league's records were released");
    return *record;
}

}  // namespace

void NotJoinedInfo::Deserialize(const JSONElement& reply) {
    // An empty reply leaves the old values, though Held has by then created the record.
    if (!reply) return;
    UtilJSON::Deserialize<NotJoinedInfo, CommonData::MenuData, UserInfo, ImageData, BaseUrlInfo>(
        *this, reply);
    // This list isn't among the FIELDS, so it is read by itself. guildInfoList isn't read here at
    // all; DeserializeSearchData fills it.
    emblemPartsUrlInfo = UtilJSON::DeserializeMembers<EmblemPartsInfo>(reply, "emblemPartsUrlInfo");
}

void NotJoinedInfo::DeserializeSearchData(const JSONElement& reply, bool isAppend) {
    // A further page is added behind the earlier ones, while a new search starts from an empty
    // list.
    if (!isAppend) guildInfoList.clear();
    for (GuildInfo& guild : UtilJSON::DeserializeMembers<GuildInfo>(reply, "guildInfoList")) {
        guildInfoList.push_back(std::move(guild));
    }
}

void LeagueDetailData::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize<LeagueDetailData, GuildInfo, BattleInfo>(*this, reply);
    stadiumMaster = UtilJSON::DeserializeMembers<StadiumMaster>(reply, "stadiumMaster");
    facilityMaster = UtilJSON::DeserializeMembers<FacilityMaster>(reply, "facilityMaster");
    facilityInfo = UtilJSON::DeserializeMembers<FacilityInfo>(reply, "facilityInfo");
}

// The pointer leads into facilityMaster and is good only until the next Deserialize replaces that
// list.
const FacilityMaster* LeagueDetailData::GetFacilityMaster(int rank,
                                                          TrainingFacilityType type) const {
    const auto found = std::ranges::find_if(facilityMaster, [&](const FacilityMaster& each) {
        return each.rk == rank && each.Type() == type;
    });
    return found == facilityMaster.end() ? nullptr : &*found;
}

void LeagueData::ReleaseDataAll() {
    // Requests under way watch this record through a weak pointer, and drop their replies once it
    // is gone.
    topData.reset();
    menuData.reset();
    detailData.reset();
    pressureHomeRunTopData.reset();
}

TopData& LeagueData::Top() {
    return Needed(topData);
}

NotJoinedInfo& LeagueData::Menu() {
    return Needed(menuData);
}

void LeagueData::DeserializeTopData(const JSONElement& reply) {
    Held(topData).Deserialize(reply);
}

void LeagueData::DeserializeMenuData(const JSONElement& reply) {
    Held(menuData).Deserialize(reply);
}

void LeagueData::DeserializeDetailData(const JSONElement& reply) {
    Held(detailData).Deserialize(reply);
}

void LeagueData::DeserializePressureHomeRunTopData(const JSONElement& reply) {
    Held(pressureHomeRunTopData).Deserialize(reply);
}

void LeagueData::DeserializePressureHomeRunBattingHistoryData(const JSONElement& reply) {
    // Without the record the reply is dropped; a history alone doesn't create one.
    if (pressureHomeRunTopData) pressureHomeRunTopData->DeserializeBattingHistory(reply);
}

void LeagueData::DeserializePressureHomeRunBattingAvailable(const JSONElement& reply) {
    // A reply without the key keeps the last known answer.
    if (reply.ContainsKey("canBatting")) canBatting = reply.getValueBool("canBatting");
}

}  // namespace game::League
