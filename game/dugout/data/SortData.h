#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/dugout/data/DugoutSlots.h"

namespace game::Dugout {

/// What a list of cards is sorted by.
ENUM(SortPattern, NONE = 0, ACQUISITION, RARITY, LEVEL, COST, TOTAL, SEASON, STAMEM, ORDER, PARAM1,
     PARAM2, PARAM3, TEAM)

/// Cards pass by one of the first three or the last, and by one of the two about trade.
ENUM(SortMiscFilter, Stamem = 0, Bench, TradePossible, TradeImpossible, Servant)

/// How the player wants to see his cards: four presets, one of them selected. A copy is one of its
/// own.
struct SortData {
    static constexpr int DETAILCOUNT = 4;

    struct Detail {
        bool operator==(const Detail&) const = default;

        bool IsAscending1 = true, IsAscending2 = true;
        SortPattern sort1 = SortPattern::STAMEM, sort2 = SortPattern::NONE;
        std::vector<int> teamFilter = GetTeamFilterAll();  // 1 to 12, the clubs that are shown
        std::vector<DUGOUT_POSITION> positionFilter = GetPositionFilterAll();
        std::vector<SortMiscFilter> miscFilter = GetMiscFilterAll();
    };

    // With everything on, in the order in which they are saved.

    static std::vector<int> GetTeamFilterAll();
    static std::vector<DUGOUT_POSITION> GetPositionFilterAll();
    static std::vector<SortMiscFilter> GetMiscFilterAll();

    /// "スタメン" for STAMEM.
    static std::string GetSortName(SortPattern pattern);

    SortData Clone() const { return *this; }
    bool operator==(const SortData&) const = default;

    // Of the selected preset

    Detail& Selected() { return m_Detail[m_curSelect]; }
    const Detail& Selected() const { return m_Detail[m_curSelect]; }
    bool& IsAscending1() { return Selected().IsAscending1; }
    bool& IsAscending2() { return Selected().IsAscending2; }
    SortPattern& sort1() { return Selected().sort1; }
    SortPattern& sort2() { return Selected().sort2; }
    std::vector<int>& teamFilter() { return Selected().teamFilter; }
    std::vector<DUGOUT_POSITION>& positionFilter() { return Selected().positionFilter; }
    std::vector<SortMiscFilter>& miscFilter() { return Selected().miscFilter; }

    std::array<Detail, DETAILCOUNT> m_Detail;
    int m_curSelect = 0;  // 0 to 3
};

}  // namespace game::Dugout
