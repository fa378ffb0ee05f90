#pragma once

#include <optional>
#include <utility>
#include <vector>

#include "game/data/JSONElement.h"

namespace game {

/// Up to which level a trainable card grows, by its rarity rank, in the server's order.
class RarityMaxLevels {
public:
    /// From the server's limits by rarity. A card that may still rise goes one level beyond its
    /// own.
    void Deserialize(const JSONElement& byRarity);
    void Set(int rank, int level);

    std::optional<int> Of(int rank) const;
    /// The first rank with the highest level; none while nothing is known.
    std::optional<int> HighestRank() const;

private:
    std::vector<std::pair<int, int>> m_levels;
};

}  // namespace game
