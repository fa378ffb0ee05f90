#pragma once

#include <array>
#include <memory>
#include <utility>
#include <vector>

#include "game/Game.h"

/// Where the cards of a team stand. Each starting card has a slot in the order, and one by
/// position: they differ only for those who bat.
namespace game::Dugout {

struct CharaData;
using Chara = std::shared_ptr<CharaData>;  // null: an empty slot
using CharaList = std::vector<Chara>;

ENUM(DUGOUT_LINEUP, L_NONE = 0, L_1, L_2, L_3, L_4, L_5, L_6, L_7, L_8, L_9, L_PH1, L_PH2, L_P1_1,
     L_P1_2, L_P1_3, L_P2_1, L_P2_2, L_P3, L_MASCOT1, L_MASCOT2, L_P1_4, L_P1_5, L_P2_3, L_P2_4,
     L_DI, L_DO, L_SC1, L_SC2, MAX)
ENUM(DUGOUT_POSLINEUP, L_NONE = 0, L_1B, L_2B, L_3B, L_C, L_SS, L_LF, L_CF, L_RF, L_DH, L_PH, L_PR,
     L_P1_1, L_P1_2, L_P1_3, L_P2_1, L_P2_2, L_P3, L_MASCOT1, L_MASCOT2, L_P1_4, L_P1_5, L_P2_3,
     L_P2_4, L_DI, L_DO, L_SC1, L_SC2, MAX)

/// What a card can play, whichever slot that is; UtilDugout::ConvertToDugoutPosition leads there.
ENUM(DUGOUT_POSITION, P_NONE = 0, P_1B, P_2B, P_3B, P_C, P_SS, P_LF, P_CF, P_RF, P_DH, P_PH, P_P1,
     P_P2, P_P3, P_MASCOT1, P_MASCOT2, P_DI, P_DO, P_SC, P_COACHING_FIELD = 28, P_COACHING_PITCH,
     P_HEADCOACH, P_COACH)

/// How well it does there.
ENUM(DUGOUT_GRADE, NONE = 0, WEAK, NORMAL, STRONG)

/// The cards of slots 1 to 27, empty slots too, in that order:
///     for (const auto& [slot, card] : members.LineupOrder) ...
template <class Slot>
class SlotMap {
public:
    SlotMap() {
        for (size_t i = 0; i < m_slots.size(); ++i) m_slots[i].first = Slot(int(i) + 1);
    }

    static bool Has(Slot slot) { return slot > Slot::L_NONE && slot < Slot::MAX; }
    /// Null also for what is no slot.
    const Chara& operator[](Slot slot) const {
        static const Chara none;
        return Has(slot) ? m_slots[size_t(slot) - 1].second : none;
    }
    /// Does nothing for what is no slot.
    void Set(Slot slot, Chara card) {
        if (Has(slot)) m_slots[size_t(slot) - 1].second = std::move(card);
    }
    void Clear() { *this = {}; }

    /// Where the card of that id stands; L_NONE when it doesn't.
    Slot Find(const CharaData& card) const;
    CharaList Cards() const;  // without the empty slots

    auto begin() const { return m_slots.begin(); }
    auto end() const { return m_slots.end(); }
    auto begin() { return m_slots.begin(); }
    auto end() { return m_slots.end(); }

private:
    std::array<std::pair<Slot, Chara>, size_t(Slot::MAX) - 1> m_slots;
};

using LineupMap = SlotMap<DUGOUT_LINEUP>;
using PositionMap = SlotMap<DUGOUT_POSLINEUP>;

/// Who plays where, as the server is told of it.
struct Order {
    LineupMap lineup;
    PositionMap positions;
    Chara leader;
};

/// A card's grades by position or place in the order, as the server lists them.
template <class Key>
class GradeMap {
public:
    /// A repeated key keeps its place.
    void Set(Key key, DUGOUT_GRADE grade) {
        for (auto& entry : m_grades) {
            if (entry.first == key) return void(entry.second = grade);
        }
        m_grades.emplace_back(key, grade);
    }
    DUGOUT_GRADE Get(Key key, DUGOUT_GRADE otherwise) const {
        for (const auto& entry : m_grades) {
            if (entry.first == key) return entry.second;
        }
        return otherwise;
    }
    bool Has(Key key) const {
        for (const auto& entry : m_grades) {
            if (entry.first == key) return true;
        }
        return false;
    }

    bool empty() const { return m_grades.empty(); }
    size_t size() const { return m_grades.size(); }
    auto begin() const { return m_grades.begin(); }
    auto end() const { return m_grades.end(); }

private:
    std::vector<std::pair<Key, DUGOUT_GRADE>> m_grades;
};

}  // namespace game::Dugout
