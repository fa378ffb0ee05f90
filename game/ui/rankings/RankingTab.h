#pragma once

#include <vector>

#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A tab above a ranking, on the template ui/Tab.
struct RankingTab {
    /// Makes one of them stand out.
    static void Choose(const std::vector<RankingTab>& tabs, int chosen);

    FIELDS(m_ButtonSprite, m_TitleName)

    Need<SpriteView> m_ButtonSprite;
    Need<Label> m_TitleName;
};

}  // namespace game
