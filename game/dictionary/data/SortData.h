#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"

namespace game::PlayersDictionary {

// The numbers are the server's.
ENUM(SortId, NONE = 0, RECORD = 10, TEAM = 20, BIRTHDAY = 30, HEIGHT = 40, WEIGHT = 50)
ENUM(SortCollection, COMPLETED = 1, NOT_COMPLETED, NOT_RECORDED)
ENUM(SortPosition, NONE = 0, FIRST, SECOND, THIRD, CATCHER, SHORT, LEFT, CENTER, RIGHT,
     STARTER = 11, SETUPPER, CLOSER)
ENUM(SortHands, NONE = 0, RIGHT_HAND_BATTER = 11, LEFT_HAND_BATTER, SWITCH_HITTER,
     RIGHT_HAND_PITCHER = 21, LEFT_HAND_PITCHER)

/// Which players of a category the server sends, and in what order. It wants the kinds in the order
/// in which the player has chosen them.
struct SortData {
    void SetAllPositionFilter() { m_PositionFilter = {1, 2, 3, 4, 5, 6, 7, 8, 11, 12, 13}; }
    void SetAllHandsFilter() { m_HandFilter = {11, 12, 13, 21, 22}; }

    /// Of the order with that id or, downwards, the next one.
    static std::string_view GetSortName(int sortId);
    static std::string Join(const std::vector<int>& kinds);  // "1,2,3"
    int WireId() const { return static_cast<int>(m_Sort) + (m_IsAscending ? 0 : 1); }

    bool m_IsAscending = true;
    SortId m_Sort = SortId::RECORD;
    std::vector<int> m_CollectionFilter{1, 2, 3};  // SortCollection
    std::vector<int> m_PositionFilter{1, 2, 3, 4, 5, 6, 7, 8, 11, 12, 13};
    std::vector<int> m_HandFilter{11, 12, 13, 21, 22};
};

}  // namespace game::PlayersDictionary
