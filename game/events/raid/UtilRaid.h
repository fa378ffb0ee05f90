#pragma once

#include <vector>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

class UtilRaid {
public:
    using Stars = std::vector<Ref<toolkit::SpriteView>>;

    /// Shows how strong a boss is; cards of the special ranks have a row of their own.
    static void SetUpStar(Node& normalParent, const Stars& normalStars, Node& specialParent,
                          const Stars& specialStars, int bossRank, int bossRarityRank);
};

}  // namespace game
