/*
 * Gives the orders their names for display and writes lists of kinds as comma-separated texts for
 * the request.
 */
#include "game/dictionary/data/SortData.h"

#include <array>

namespace game::PlayersDictionary {

std::string_view SortData::GetSortName(int sortId) {
    constexpr std::array<std::string_view, 6> names = {"",           "登録順", "球団順",
                                                       "生年月日順", "身長順", "体重順"};
    // The last digit, in which WireId puts the direction, falls away: 40 and 41 both give 4, 身長順.
    // Ids below 10 or from 60 on get an empty text.
    const auto tens = static_cast<size_t>(sortId / 10);
    return tens < names.size() ? names[tens] : "";
}

std::string SortData::Join(const std::vector<int>& kinds) {
    return fmt::format("{}", fmt::join(kinds, ","));
}

}  // namespace game::PlayersDictionary
