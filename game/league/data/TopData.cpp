/*
 * Turns the server's replies into the league data that the screens read, and looks things up in
 * it. TopData::Deserialize() takes a full reply and passes it to the narrower methods, which can
 * also be called alone for a reply about one part. Lists go through ReadList(), single records are
 * read only when the reply has them, and the feed has its own merging in DeserializeActivity().
 * The lookups below search what was read last, and ActivityInfo::FormatText() joins an entry of
 * the feed to the wording held for its type.
 */
#include "game/league/data/TopData.h"

#include <algorithm>
#include <charconv>

#include "engine/data/Date.h"
#include "game/data/UtilJSON.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueText.h"

namespace game::League {

namespace {

/// The records of that list of a reply take the place of those that are held, or follow them.
template <class Record>
void ReadList(std::vector<Record>& held, const JSONElement& reply, std::string_view key,
              bool isAppend = false) {
    // Emptied before the key is looked up, so a reply without that list leaves no records unless
    // isAppend is set.
    if (!isAppend) held.clear();
    for (Record& record : UtilJSON::DeserializeMembers<Record>(reply, key)) {
        held.push_back(std::move(record));
    }
}

// Gives the first record that fits, or null. The pointer leads into the vector itself, so it must
// not be kept across the next reply that refills or extends that list.
template <class Record, class Fits>
const Record* Find(const std::vector<Record>& records, Fits fits) {
    const auto found = std::ranges::find_if(records, fits);
    return found == records.end() ? nullptr : &*found;
}

}  // namespace

// Parts of the reply

std::string PerformInfo::Text() const {
    // Only the first string of pm is shown; an empty pm gives an empty text.
    return pm.empty() ? "" : LeagueText::WithLineFeeds(pm.front());
}

void AdInfo::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
    items = UtilJSON::DeserializeMembers<AdItem>(element, "items");
    // Periods are added to those held already, so this relies on DeserializeAdInfo() putting a
    // fresh AdInfo in place first.
    if (const JSONElement periods = element.getElement("openHms")) {
        for (const JSONElement period : periods) {
            // A period of [930, 1200] becomes openAt 930 and closeAt 1200; one with fewer than two
            // values is passed over.
            if (period.isList() && period.getCount() >= 2) {
                openHms.push_back({period.getValueInt(0), period.getValueInt(1)});
            }
        }
    }
    // Stamped on arrival, so that the time that has passed since can be taken off remainSec.
    deserializeTime = Date::Now();
}

// The wording comes from LeagueData::Top(), not from the entry, so activityMessageMaster must have
// been read before the text is asked for.
std::string ActivityInfo::FormatText() const {
    const ActivityMessageMaster* message = LeagueData::Top().GetActivityMessageMaster(ty);
    if (!message) return "";
    constexpr int facilityWork[] = {19, 20};  // their first value is a kind of facility
    std::string text = message->fm;
    for (size_t i = 0; i < dl.size(); ++i) {
        std::string value = PlayerName(dl[i]);  // most of them are names
        if (i == 0 && std::ranges::find(facilityWork, ty) != std::end(facilityWork)) {
            // A first value of "3" is read as 3 and looked up as facility type 2, as the enum lies
            // one below the number that is sent.
            int kind = 0;
            std::from_chars(value.data(), value.data() + value.size(), kind);
            value = LookOf(static_cast<TrainingFacilityType>(kind - 1)).name;
        }
        // The gaps count from 1 while dl counts from 0: dl[0] goes into %PARAM1%, dl[1] into
        // %PARAM2%.
        text = LeagueText::Replace(text, fmt::format("%PARAM{}%", i + 1), value);
    }
    return text;
}

void ActivityCharaJsonList::Deserialize(const JSONElement& list) {
    charaDatas.clear();
    for (const JSONElement card : list) charaDatas.push_back(Dugout::CharaData::Create(card));
}

// Replies

void TopData::Deserialize(const JSONElement& reply) {
    // Has to come before everything else: with no reply, the ReadList() calls below would still
    // empty their lists.
    if (!reply) return;
    UtilJSON::Deserialize<TopData, UserInfo, GuildInfo, BattleInfo, BaseUrlInfo, PerformInfo,
                          BadgeInfo>(*this, reply);
    // DeserializeRankingCreate() makes the same call for another key. Each checks for its own
    // record first, so either one is enough to have the rankings read.
    if (UtilJSON::GetRecord(reply, "performRankingCreateInfo")) {
        UtilJSON::Deserialize<TopData, RankingCreateInfo>(*this, reply);
    }
    if (UtilJSON::GetRecord(reply, "peformRankingCreateRanker")) {
        UtilJSON::Deserialize<TopData, RankingCreateRankingInfo>(*this, reply);
    }
    ReadList(emblemPartsUrlInfo, reply, "emblemPartsUrlInfo");
    DeserializeRankingCreate(reply);
    DeserializeFacilityInfo(reply);
    DeserializeStadiumMaster(reply);
    DeserializeFacilityMaster(reply);
    DeserializeRankingCreateIncentiveInfo(reply);
    DeserializeActivity(reply, false);
    DeserializeAdInfo(reply);
    const auto readImages = [&reply](ImageData& images, std::string_view key) {
        if (const JSONElement found = reply.getElement(key)) UtilJSON::Deserialize(images, found);
    };
    readImages(RankingCreateRewardImg, "RankingCreateRewardImg");
    readImages(GuildBattleImg, "GuildBattleImg");
    readImages(GuildBattleImg, "GuildBattleAdCampaignImg");  // over the usual ones
    if (const JSONElement cards = reply.getElement("activityCharaJsonList")) {
        activityCharaJsonList.Deserialize(cards);
    }
}

void TopData::DeserializeActivity(const JSONElement& reply, bool isAppend) {
    if (!isAppend) activityInfo.clear();
    auto entries = UtilJSON::DeserializeMembers<ActivityInfo>(reply, "activityInfo");
    // Compared by id with the entries held before this reply. With 5 and 4 held, a reply of 4 and
    // 3 adds only 3. When isAppend is false nothing is held by now, so nothing is dropped.
    std::erase_if(entries, [this](const ActivityInfo& entry) {
        return Find(activityInfo, [&](const auto& held) { return held.id == entry.id; });
    });
    std::ranges::move(entries, std::back_inserter(activityInfo));
    // Unlike the entries, these are appended without a check for duplicates. If a type or id comes
    // twice, Find() gives the one that was held first.
    ReadList(activityMessageMaster, reply, "activityMessageMaster", isAppend);
    ReadList(activityCharaMaster, reply, "activityCharaMaster", isAppend);
}

void TopData::DeserializeAdInfo(const JSONElement& reply) {
    const JSONElement element = UtilJSON::GetRecord(reply, "adInfo");
    if (!element) return;
    // Starts from the defaults, so that neither old periods nor values that the new record lacks
    // are carried over.
    adInfo = {};
    adInfo.Deserialize(element);
}

void TopData::DeserializeMemberInfo(const JSONElement& reply) {
    ReadList(memberInfoList, reply, "memberInfoList");
}

void TopData::DeserializeRankingCreate(const JSONElement& reply) {
    if (!UtilJSON::GetRecord(reply, "rankingCreateInfo")) return;
    UtilJSON::Deserialize<TopData, RankingCreateInfo>(*this, reply);
}

void TopData::DeserializeRankingCreateIncentiveInfo(const JSONElement& reply) {
    if (!UtilJSON::GetRecord(reply, "rankingCreateIncentiveInfo")) return;
    UtilJSON::Deserialize<TopData, RankingCreateIncentiveInfo>(*this, reply);
}

void TopData::DeserializeRankingCreateList(const JSONElement& reply, bool isAppend) {
    ReadList(rankingCreateList, reply, "rankingCreateList", isAppend);
}

void TopData::DeserializeRankingCreateRankingList(const JSONElement& reply, bool isAppend) {
    ReadList(rankingCreateRanker, reply, "rankingCreateRanker", isAppend);
}

void TopData::DeserializeFacilityInfo(const JSONElement& reply) {
    ReadList(facilityInfo, reply, "facilityInfo");
}

void TopData::DeserializeStadiumMaster(const JSONElement& reply) {
    ReadList(stadiumMaster, reply, "stadiumMaster");
}

void TopData::DeserializeFacilityMaster(const JSONElement& reply) {
    ReadList(facilityMaster, reply, "facilityMaster");
}

// Looking up

const FacilityInfo* TopData::GetFacilityInfo(TrainingFacilityType type) const {
    return Find(facilityInfo, [&](const auto& each) { return each.Type() == type; });
}

const FacilityMaster* TopData::GetFacilityMaster(int rank, TrainingFacilityType type) const {
    return Find(facilityMaster,
                [&](const auto& each) { return each.rk == rank && each.Type() == type; });
}

const StadiumMaster* TopData::GetStadiumMaster(int id) const {
    return Find(stadiumMaster, [&](const auto& each) { return each.id == id; });
}

const EmblemPartsInfo* TopData::GetEmblemPartsInfo(EmblemPartsType type) const {
    // The place in the list is the type: three records serve the types 0 to 2. A negative type
    // turns into a huge index here and so gives null as well.
    const auto index = static_cast<size_t>(type);
    return index < emblemPartsUrlInfo.size() ? &emblemPartsUrlInfo[index] : nullptr;
}

const ActivityMessageMaster* TopData::GetActivityMessageMaster(int type) const {
    return Find(activityMessageMaster, [&](const auto& each) { return each.ty == type; });
}

const ActivityCharaMaster* TopData::GetActivityCharaMaster(const std::string& id) const {
    return Find(activityCharaMaster, [&](const auto& each) { return each.id == id; });
}

MemberInfo* TopData::FindMember(const std::string& id) {
    // Casting const away is allowed because this method isn't const and the list is its own. A
    // change through the pointer alters the held member.
    return const_cast<MemberInfo*>(
        Find(memberInfoList, [&](const auto& each) { return each.id == id; }));
}

// A facility of rank 0 has a record but doesn't count as installed.
int TopData::GetInstalledFacilityCount() const {
    return static_cast<int>(
        std::ranges::count_if(facilityInfo, [](const auto& each) { return each.rk != 0; }));
}

std::vector<MemberInfo> TopData::GetTeamMemberList() const {
    // Works on a copy, so the order and contents of memberInfoList stay as the server sent them.
    std::vector<MemberInfo> members = memberInfoList;
    std::erase_if(members, [](const MemberInfo& member) {
        using enum MemberType;
        const MemberType type = member.MemberType();
        return type != LEADER && type != MEMBER && type != SUB_LEADER;
    });
    // Members that Compare() holds equal keep the order in which they were sent.
    std::ranges::stable_sort(members, [](const MemberInfo& x, const MemberInfo& y) {
        return MemberInfo::Compare(x, y) < 0;
    });
    return members;
}

void TopData::RemoveMember(const std::string& id) {
    std::erase_if(memberInfoList, [&](const MemberInfo& member) { return member.id == id; });
}

}  // namespace game::League
