#pragma once

#include <optional>
#include <string>
#include <string_view>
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

    /// The moment that a local time of the server names, in Unix seconds; none for any other text.
    static std::optional<int64_t> MomentOf(std::string_view localTime);
    /// "1:02:03" or "02:03" until then. Whole days don't show, and what is past is "00:00".
    static std::string TimeUntil(int64_t moment);
};

}  // namespace game
