/*
 * Helpers without state for the raid's screens: they set a boss's stars and turn the server's
 * local times into moments and countdown texts.
 */
#include "game/events/raid/UtilRaid.h"

#include <algorithm>

#include "engine/data/Date.h"

namespace game {

void UtilRaid::SetUpStar(Node& normalParent, const Stars& normalStars, Node& specialParent,
                         const Stars& specialStars, int bossRank, int bossRarityRank) {
    constexpr int lastNormalRank = 16;
    // Rank 16 still uses the normal row, 17 the special one.
    const bool isSpecial = bossRarityRank > lastNormalRank;
    // The shorter row sets the limit, so the index is valid in both.
    const size_t count = std::min(normalStars.size(), specialStars.size());
    for (size_t i = 0; i < count; ++i) {
        const bool isShown = static_cast<int>(i) < bossRank;
        normalStars[i]->Owner().SetActive(isShown);
        specialStars[i]->Owner().SetActive(isShown);
        if (!isSpecial) continue;
        specialStars[i]->SetSprite("star_SKW1");
        const Ref<Node> flash = specialStars[i]->Owner().Find("Flash");
        if (flash) flash->Get<toolkit::SpriteView>()->SetSprite("star_SKW2");
    }
    normalParent.SetActive(!isSpecial);
    specialParent.SetActive(isSpecial);
}

std::optional<int64_t> UtilRaid::MomentOf(std::string_view localTime) {
    const auto date = Date::Parse(localTime);
    return date ? std::optional(date->FromLocal()) : std::nullopt;
}

std::string UtilRaid::TimeUntil(int64_t moment) {
    const int64_t seconds = std::max<int64_t>(moment - Date::Now(), 0);
    // The remainder drops whole days: 90061 seconds are 25 hours, 1 minute and 1 second, and show
    // as "1:01:01". Below one hour the hours are left out.
    const int64_t hours = seconds / 3600 % 24;
    const std::string rest = fmt::format("{:02}:{:02}", seconds / 60 % 60, seconds % 60);
    return hours < 1 ? rest : fmt::format("{}:{}", hours, rest);
}

}  // namespace game
