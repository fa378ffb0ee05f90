#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/dugout/data/DugoutSlots.h"

namespace game {

class JSONElement;

}

namespace game::Management {

using Dugout::DUGOUT_GRADE;
using Dugout::DUGOUT_LINEUP;
using Dugout::DUGOUT_POSITION;
using Dugout::DUGOUT_POSLINEUP;

struct CharaData;
using Chara = std::shared_ptr<CharaData>;  // null: an empty slot
using CharaList = std::vector<Chara>;

/// A player under contract, or one who could be: much less than a card of the dugout. Each reply
/// brings new records, so who keeps one over a request looks it up again by `charaId`.
struct CharaData {
    static constexpr int WORST_CONDITION = 1, BEST_CONDITION = 5;

    FIELDS(userEMCId, charaId, pforileId, name, teamId, level, levelRate, seasonId, photoVersion,
           salary, paramList, lineup, pos, condition, popular, mainPos, rarityRank)

    static Chara Create(const JSONElement& json);
    /// The records of a list that the reply may lack: none then.
    static CharaList CreateList(const JSONElement& reply, const char* key);
    void Deserialize(const JSONElement& json);

    bool IsPitcher() const;
    bool IsBatter() const { return !IsPitcher(); }
    bool isFlashEffect() const { return rarityRank == 10 || rarityRank == 11; }
    bool isGloriousEffect() const { return rarityRank >= 12; }

    // Where he stands, and how well he does there

    bool IsStartMember() const { return lineup != 0; }
    DUGOUT_LINEUP GetLineup() const { return DUGOUT_LINEUP(lineup); }
    DUGOUT_POSLINEUP GetPosLineup() const;
    /// Who has no list of positions does all of them.
    DUGOUT_GRADE GetProperPosition(DUGOUT_POSITION position) const;
    DUGOUT_GRADE GetProperPosition(DUGOUT_POSLINEUP slot) const;
    DUGOUT_GRADE GetProperLineup(DUGOUT_LINEUP slot) const;
    /// Whether he may stand in that slot, and whether he can play there.
    bool IsEnableSet(DUGOUT_POSLINEUP slot) const;
    bool IsProper(DUGOUT_POSLINEUP slot) const;
    bool IsAvailableInfieldDeffence() const;
    bool IsAvailableOutfieldDeffence() const;

    int GetParam(size_t index) const { return index < paramList.size() ? paramList[index] : 0; }
    /// In a team: 0 without a place on the field.
    int GetCapa(DUGOUT_POSLINEUP setpos) const;

    std::string GetThumbnailUrl() const { return GetPictureUrl("thumb"); }
    std::string GetLeaderThumbnailUrl() const { return GetPictureUrl("leader"); }

    int64_t userEMCId = 0;  // his contract, or the offer
    int64_t charaId = 0;    // the card: who he is in line-ups
    int64_t pforileId = 0;  // the real player
    std::string name;
    int teamId = 0;
    int level = 0;
    int levelRate = 0;  // how far he is trained, in percent
    int seasonId = 0;
    int photoVersion = 0;
    Dugout::GradeMap<DUGOUT_POSITION> Positions;
    Dugout::GradeMap<DUGOUT_LINEUP> Lineups;
    int64_t salary = 0;
    std::vector<int> paramList;  // the first three make his strength
    int lineup = 0;              // DUGOUT_LINEUP
    int pos = 0;                 // where he plays, if he bats
    int condition = 0;           // 1 to 5, the best
    int popular = 0;
    int mainPos = 0;  // DUGOUT_POSITION
    int rarityRank = 0;

private:
    std::string GetPictureUrl(const char* kind) const;
    bool PlaysAny(DUGOUT_POSITION first, DUGOUT_POSITION last) const;
};

inline bool IsSameCard(const CharaData& card, const CharaData& other) {
    return card.charaId == other.charaId;
}

/// The players of slots 1 to 27, empty slots too, in that order.
template <class Slot>
class SlotMap {
public:
    SlotMap() { Clear(); }

    /// Null also for what is no slot.
    const Chara& operator[](Slot slot) const {
        static const Chara none;
        const auto found = m_slots.find(slot);
        return found == m_slots.end() ? none : found->second;
    }
    /// Does nothing for what is no slot.
    void Set(Slot slot, const Chara& card) {
        if (m_slots.contains(slot)) m_slots[slot] = card;
    }
    void Clear() {
        for (int slot = 1; slot < int(Slot::MAX); ++slot) m_slots[Slot(slot)] = nullptr;
    }
    /// Where that player stands; L_NONE when he doesn't.
    Slot Find(const CharaData& card) const {
        for (const auto& [slot, other] : m_slots) {
            if (other && other->charaId == card.charaId) return slot;
        }
        return Slot::L_NONE;
    }

    auto begin() const { return m_slots.begin(); }
    auto end() const { return m_slots.end(); }

private:
    std::map<Slot, Chara> m_slots;
};

using LineupMap = SlotMap<DUGOUT_LINEUP>;
using PositionMap = SlotMap<DUGOUT_POSLINEUP>;

/// A team as the server is told of it.
struct Order {
    LineupMap lineup;
    PositionMap positions;
};

}  // namespace game::Management
