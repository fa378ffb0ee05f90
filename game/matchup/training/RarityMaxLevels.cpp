/*
 * Keeps the level limit for each rarity rank as a list of pairs, searched linearly. Deserialize
 * rebuilds it from the server's limits, and Set replaces a known rank instead of adding it twice.
 */
#include "game/matchup/training/RarityMaxLevels.h"

#include <algorithm>
#include <charconv>

#include "game/cards/data/MemberParam.h"

namespace game {

void RarityMaxLevels::Deserialize(const JSONElement& byRarity) {
    m_levels.clear();
    if (!byRarity) return;
    for (const std::string& key : byRarity.getKeys()) {
        int rarity = 0;
        // A key that is no number leaves rarity at 0.
        std::from_chars(key.data(), key.data() + key.size(), rarity);
        Set(MemberParam::RarityToRarityRankForRA(rarity), byRarity.getValueInt(key) + 1);
    }
    // Takes the extra level back from the top rank: limits of 60 and 70 are stored as 61 and 71,
    // then the 71 becomes 70.
    if (const auto highest = HighestRank()) Set(*highest, *Of(*highest) - 1);
}

void RarityMaxLevels::Set(int rank, int level) {
    const auto known = std::ranges::find(m_levels, rank, &std::pair<int, int>::first);
    if (known == m_levels.end()) {
        m_levels.emplace_back(rank, level);
    } else {
        known->second = level;
    }
}

std::optional<int> RarityMaxLevels::Of(int rank) const {
    const auto known = std::ranges::find(m_levels, rank, &std::pair<int, int>::first);
    if (known == m_levels.end()) return {};
    return known->second;
}

std::optional<int> RarityMaxLevels::HighestRank() const {
    const auto highest = std::ranges::max_element(m_levels, {}, &std::pair<int, int>::second);
    if (highest == m_levels.end()) return {};
    return highest->first;
}

}  // namespace game
