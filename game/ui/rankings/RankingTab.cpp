/*
 * Goes through all the tabs at each choice, so the one chosen before falls back to the plain
 * sprite and half opacity.
 */
#include "game/ui/rankings/RankingTab.h"

namespace game {

void RankingTab::Choose(const std::vector<RankingTab>& tabs, int chosen) {
    for (size_t i = 0; i < tabs.size(); ++i) {
        const bool isChosen = static_cast<int>(i) == chosen;
        tabs[i].m_ButtonSprite->SetSprite(isChosen ? "tab_A" : "tab");
        tabs[i].m_TitleName->SetColour(Colour::White.WithAlpha(isChosen ? 1 : 0.5f));
    }
}

}  // namespace game
