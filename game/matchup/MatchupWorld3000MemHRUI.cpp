/*
 * Shows either the shared home run count or the sign that the goal is reached, and Show does
 * nothing until Setup has received data.
 */
#include "game/matchup/MatchupWorld3000MemHRUI.h"

#include "game/data/NumberText.h"

namespace game {

COMPONENT(MatchupWorld3000MemHRUI)

void MatchupWorld3000MemHRUI::Setup(const std::optional<HRCountData>& hrData) {
    if (!hrData) return;
    m_HRCountData = hrData;
    // Hidden until Show switches it on again.
    m_Background->Owner().SetActive(false);
    m_CountObject->Owner().SetActive(!hrData->isCompleted);
    m_Complete->Owner().SetActive(hrData->isCompleted);
    if (!hrData->isCompleted) m_HRCountText->SetText(NumberText::Grouped(hrData->count));
}

void MatchupWorld3000MemHRUI::Show() {
    if (!m_HRCountData) return;
    Owner().SetActive(true);
    m_Background->Owner().SetActive(true);
}

}  // namespace game
