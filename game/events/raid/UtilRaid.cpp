#include "game/events/raid/UtilRaid.h"

namespace game {

void UtilRaid::SetUpStar(Node& normalParent, const Stars& normalStars, Node& specialParent,
                         const Stars& specialStars, int bossRank, int bossRarityRank) {
    constexpr int lastNormalRank = 16;
    const bool isSpecial = bossRarityRank > lastNormalRank;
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

}  // namespace game
