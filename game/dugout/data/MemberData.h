#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "game/dugout/data/CharaData.h"

namespace game::Dugout {

/// Cards by their id, in the order in which they came.
class CharaMap {
public:
    /// In the place of the card with the same id, if there is one.
    void Put(const Chara& card);
    void Remove(const CharaList& cards);
    void Clear();
    Chara Find(const std::string& id) const;  // null when it isn't there
    bool Has(const std::string& id) const { return m_places.contains(id); }
    const CharaList& Cards() const { return m_cards; }

private:
    CharaList m_cards;
    std::unordered_map<std::string, size_t> m_places;
};

/// The player's cards, but for those in farm rooms and in the trade storage.
struct MemberData {
    /// All cards of a reply, in place of those that are here.
    void Deserialize(const JSONElement& cards);
    /// The same for the dugout's top reply.
    void DeserializeFromTop(const JSONElement& cards);

    /// Sorts the cards anew into slots and bench. Of two that claim a slot, the later one has it.
    void UpdateMembers();
    void CalcCost();
    /// They show after the next UpdateMembers.
    void AddMemberChara(const CharaList& cards);
    /// The slots where they stood are empty then.
    void RemoveMemberChara(const CharaList& cards);
    /// New versions of cards, each in the old one's place. One that is new to the roster shows
    /// after the next UpdateMembers, and so does a card that has moved.
    void OverrideCharaData(const CharaList& cards);
    void SetLeader(const std::string& id);  // ids that aren't in the roster change nothing
    void SetSubDugoutLeader(const std::string& id);

    Chara GetCharaData(const std::string& id) const { return dicMember.Find(id); }

    CharaMap dicMember;
    CharaList lstMember;
    CharaList Bench;
    Order GetOrder() const { return {LineupOrder, PositionOrder, Leader}; }

    LineupMap LineupOrder;
    PositionMap PositionOrder;
    int m_TotalCost = 0;  // of those in a slot
    Chara Leader, SubDugoutLeader;

private:
    void Take(const JSONElement& cards, void (CharaData::*read)(const JSONElement&));
};

}  // namespace game::Dugout
