/*
 * Keeps one shared copy of the player's roster, farm rooms, trade storage and abilities, and folds
 * server replies into it. The Deserialize methods replace whole parts, while the Override methods
 * swap single card records wherever they are kept: in the roster, an opened room or the trade
 * storage. Roster changes need topData and do nothing before it has been read. Since a reply puts
 * a new record in place of the old one, code that holds a card across a request gets the current
 * one through Newest.
 */
#include "game/dugout/data/DugoutData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::Dugout {

namespace {

CharaList ReadCards(const JSONElement& list) {
    CharaList cards;
    // An absent list reads as no cards.
    if (!list) return cards;
    for (const JSONElement card : list) cards.push_back(CharaData::Create(card));
    return cards;
}

template <class Record>
void ReadList(std::vector<Record>& records, const JSONElement& reply, const char* key) {
    // Without the key the old records stay. Callers that want an empty list in that case clear it
    // first.
    if (const JSONElement list = reply.getElement(key)) {
        records = UtilJSON::DeserializeArray<Record>(list);
    }
}

}  // namespace

std::string FarmData::GetNumberPerCapacity() const {
    return fmt::format("{}/{}", numberOfUserChara, CAPACITY);
}

void OrderChangeData::Deserialize(const JSONElement& object) {
    UtilJSON::Deserialize<OrderChangeData, TeamAbility>(*this, object);
}

void DugoutData::DeserializeTopData(const JSONElement& reply) {
    // An existing object is read into again rather than replaced, so others who share the pointer
    // see the new data.
    if (!topData) topData = std::make_shared<TopData>();
    topData->Deserialize(reply);
}

bool DugoutData::DeserializeFirstTopData(const JSONElement& reply) {
    // Tested before topData is made, so that a failed opening leaves it null and the other methods
    // still see that nothing was read.
    if (!reply) return false;
    if (!topData) topData = std::make_shared<TopData>();
    topData->DeserializeFirst(reply);
    return true;
}

bool DugoutData::DeserializeTopData(const std::string& text) {
    return DeserializeFirstTopData(JSONElement(text));
}

void DugoutData::DeserializeFarmList(const JSONElement& reply) {
    // The cards go along with the rooms, so a room has to be read again through
    // DeserializeFarmMember before its cards can be found.
    dicFarmMember.clear();
    lstFarm.clear();
    ReadList(lstFarm, reply, "rooms");
}

void DugoutData::DeserializeFarmMember(const FarmData& farm, const JSONElement& reply) {
    // The entry itself marks the room as opened, even when it holds no cards.
    dicFarmMember[farm.id] = ReadCards(reply.getElement("list"));
}

void DugoutData::DeserializeTradeStorageUserCharas(const JSONElement& reply) {
    lstTradeMember = ReadCards(reply.getElement("list"));
    // Reset first, so that nothing of an earlier status outlives a reply without one.
    tradeStatus = {};
    if (const JSONElement status = reply.getElement("status")) {
        UtilJSON::Deserialize(tradeStatus, status);
    }
}

void DugoutData::DeserializeTeamAbility(const JSONElement& reply) {
    ReadList(abilities, reply, "abilities");
    // Without the key, the abilities above are still the old ones, and the team's count is left
    // alone too.
    if (!topData || !reply.ContainsKey("abilities")) return;
    topData->teamAbCnt = int(std::ranges::count_if(abilities, &TeamAbility::active));
}

void DugoutData::DeserializeActiveSubAbility(const JSONElement& reply) {
    ReadList(activeSubAbilities, reply, "subabi");
}

void DugoutData::DeserializeUpDownTeamAbi(const JSONElement& reply) {
    // Cleared first because ReadList would keep the result of the previous preview when a key is
    // missing.
    downAbilities.clear();
    upAbilities.clear();
    ReadList(downAbilities, reply, "downAbilities");
    ReadList(upAbilities, reply, "upAbilities");
}

void DugoutData::DeserializeUpDownActiveSubAbility(const JSONElement& reply) {
    ReadList(upActiveSubAbilities, reply, "upActiveSubAbi");
    ReadList(downActiveSubAbilities, reply, "downActiveSubAbi");
}

void DugoutData::DeserializeChangeAfterTotalCapa(const JSONElement& reply) {
    if (topData && reply) UtilJSON::GetLong(topData->changeAfterTotalCapa, "totalCapa", reply);
}

void DugoutData::AddMemberChara(const CharaList& cards) {
    if (!topData) return;
    topData->memberData.AddMemberChara(cards);
    // Has to follow the adding, so that it sees the new cards.
    topData->memberData.UpdateMembers();
}

void DugoutData::RemoveMemberChara(const CharaList& cards) {
    if (topData) topData->memberData.RemoveMemberChara(cards);
}

void DugoutData::RemoveFarmMemberChara(const CharaList& cards, int farmID) {
    const auto room = dicFarmMember.find(farmID);
    if (room == dicFarmMember.end()) return;
    // Compared by id, since the caller may hold another record of the same card. The room's count
    // falls by what was really removed: if two of three given cards are in the room, it falls by
    // 2.
    const auto gone = std::erase_if(room->second, [&cards](const Chara& member) {
        return std::ranges::any_of(cards,
                                   [&](const Chara& card) { return card->id == member->id; });
    });
    AddFarmCount(farmID, -int(gone));
}

void DugoutData::AddFarmCount(int farmID, int more) {
    const auto farm = std::ranges::find(lstFarm, farmID, &FarmData::id);
    // A room that isn't in the list is passed over.
    if (farm != lstFarm.end()) farm->numberOfUserChara += more;
}

void DugoutData::OverrideMemberData(const JSONElement& reply) {
    if (!topData || !reply) return;
    CharaList cards;
    const JSONElement effect = reply.getElement("effectParam");
    const JSONElement growth = UtilJSON::GetRecord(effect, "addExpEffectParam");
    // The grown card comes in one of two records, depending on the kind of development; the first
    // is preferred when present.
    const JSONElement grown = growth ? growth : effect.getElement("evolutionEffectParam");
    if (const JSONElement card = grown.getElement("afterBase")) {
        cards.push_back(CharaData::Create(card));
    }
    if (const JSONElement list = reply.getElement("userCharas"))
        std::ranges::move(ReadCards(list), std::back_inserter(cards));
    // Done before the fields below, so that the cup's rules at the end meet the new cards as well
    // as the new player data.
    Override(cards);
    // Those replies don't tell how many abilities the team has now.
    if (std::ranges::any_of(cards, &CharaData::IsStartMember)) topData->isTeamAbCntOld = true;
    UtilJSON::GetLong(topData->totalCapa, "totalCapa", reply);
    if (const JSONElement my = reply.getElement("My")) UtilJSON::Deserialize(topData->myData, my);
    if (bSOC) topData->ApplyCupRules();
}

void DugoutData::OverrideCharaData(const JSONElement& card) {
    // Override uses topData without a test, so it is checked here.
    if (topData && card) Override({CharaData::Create(card)});
}

// Points into the list itself, so that Override can replace the record in place. The pointer holds
// just until that list changes. Opened rooms are searched before the trade storage.
Chara* DugoutData::FindStored(const std::string& id) {
    const auto find = [&id](CharaList& cards) {
        const auto card = std::ranges::find(cards, id, [](const Chara& one) { return one->id; });
        return card == cards.end() ? nullptr : &*card;
    };
    for (auto& room : dicFarmMember) {
        if (Chara* card = find(room.second)) return card;
    }
    return find(lstTradeMember);
}

/// Replies also name cards that aren't among the members.
void DugoutData::Override(const CharaList& cards) {
    CharaList members;
    for (const Chara& card : cards) {
        // The roster comes first: a card found there isn't looked for elsewhere. One that is found
        // nowhere is handed to the roster as well.
        Chara* stored = topData->memberData.GetCharaData(card->id) ? nullptr : FindStored(card->id);
        if (stored) {
            *stored = card;
        } else {
            members.push_back(card);
        }
    }
    topData->memberData.OverrideCharaData(members);
}

Chara DugoutData::FindCard(const std::string& id) {
    const Chara member = topData ? topData->memberData.GetCharaData(id) : nullptr;
    // The wider search is spared when the roster has the card.
    const Chara* stored = member ? nullptr : FindStored(id);
    return stored ? *stored : member;
}

Chara DugoutData::Newest(const Chara& card) {
    const Chara now = FindCard(card->id);
    // A card that is no longer kept, such as one just sold, comes back as the caller's own record.
    return now ? now : card;
}

void DugoutData::ReleaseDataAll() {
    // This drops just the shared reference; whoever still holds the pointer keeps the old data
    // alive.
    topData = nullptr;
    lstFarm.clear();
    dicFarmMember.clear();
    for (auto* list : {&abilities, &downAbilities, &upAbilities}) list->clear();
    for (auto* list : {&activeSubAbilities, &upActiveSubAbilities, &downActiveSubAbilities}) {
        list->clear();
    }
    sortData = {};
    lstTradeMember.clear();
    tradeStatus = {};
    countGC = 0;
}

}  // namespace game::Dugout
