/*
 * Supplies the filters that a new preset starts with, and the labels of the sort patterns. Presets
 * are compared as vectors, so the order of these lists counts as well as their content.
 */
#include "game/dugout/data/SortData.h"

#include <numeric>

namespace game::Dugout {

std::vector<int> SortData::GetTeamFilterAll() {
    std::vector<int> clubs(12);
    std::iota(clubs.begin(), clubs.end(), 1);
    return clubs;
}

std::vector<DUGOUT_POSITION> SortData::GetPositionFilterAll() {
    using enum DUGOUT_POSITION;
    // P_PH, P_DI, P_DO and P_SC aren't among them.
    return {P_1B,
            P_2B,
            P_3B,
            P_C,
            P_SS,
            P_LF,
            P_CF,
            P_RF,
            P_DH,
            P_P1,
            P_P2,
            P_P3,
            P_MASCOT1,
            P_MASCOT2,
            P_HEADCOACH,
            P_COACH,
            P_COACHING_FIELD,
            P_COACHING_PITCH};
}

std::vector<SortMiscFilter> SortData::GetMiscFilterAll() {
    using enum SortMiscFilter;
    return {Stamem, Bench, TradePossible, TradeImpossible, Servant};
}

std::string SortData::GetSortName(SortPattern pattern) {
    static constexpr std::array Names = {
        "無し",     "入手", "レア度",    "レベル",    "コスト",    "総合能力", "シーズン",
        "スタメン", "打順", "打撃/速球", "守備/制球", "走力/変化", "球団"};
    // The pattern is the index, so Names must follow the order of SortPattern: COST is 4, "コスト". A
    // negative value becomes huge as size_t and gives "" too.
    const size_t number = static_cast<size_t>(pattern);
    return number < Names.size() ? Names[number] : "";
}

}  // namespace game::Dugout
