/*
 * Shows the club's mark and the difficulty buttons above the stages, and turns a press on a button
 * into a difficulty. Setup gives each button its state and highlights the current one; later
 * presses go through SwitchDifficultyButton, which moves the highlight and returns the choice. The
 * header keeps no difficulty itself, so the caller has to store the returned one and pass it in
 * again.
 */
#include "game/matchup/MatchupStageHeaderUI.h"

#include <algorithm>

#include "game/app/Baseball_System.h"

namespace game {

COMPONENT(MatchupStageDifficultyButtonUI)
COMPONENT(MatchupStageHeaderUI)

using MatchupData::DIFFICULTY;
using MatchupData::STATE;

void MatchupStageDifficultyButtonUI::Init() {
    ShowChosen(false);
    ShowState(static_cast<int>(STATE::CLEARED));
}

void MatchupStageDifficultyButtonUI::ShowChosen(bool chosen) {
    m_Button->SetActive(!chosen);
    m_HighlightButton->SetActive(chosen);
}

void MatchupStageDifficultyButtonUI::ShowState(int state) {
    // A state other than these two hides both marks.
    m_Cleared->SetActive(state == static_cast<int>(STATE::CLEARED));
    m_Completed->SetActive(state == static_cast<int>(STATE::COMPLETED));
}

void MatchupStageHeaderUI::Setup(const MatchupData::Area& data, int nTeamId,
                                 DIFFICULTY difficulty) {
    m_StandardGroup->SetActive(true);
    SetupDifficultyState(data.difficultyState);
    for (const auto& button : m_DifficultyButtons) {
        button->ShowChosen(button->Difficulty() == difficulty);
    }
    SetTeamMark(nTeamId);
}

void MatchupStageHeaderUI::SetupDifficultyState(
    const MatchupData::Area::DifState& difficultyState) {
    for (const auto& button : m_DifficultyButtons) {
        button->ShowState(difficultyState.Of(button->Difficulty()));
    }
}

void MatchupStageHeaderUI::SetTeamMark(int teamId) {
    m_TeamMark->SetSprite(Baseball_System::Util::GetTeamSpriteName("TeamMark", teamId));
    m_TeamMark->Owner().SetActive(true);
}

void MatchupStageHeaderUI::OfferDifficulties(bool offered) {
    for (const auto& button : m_DifficultyButtons) button->Owner().SetActive(offered);
}

DIFFICULTY MatchupStageHeaderUI::SwitchDifficultyButton(const Node& obj,
                                                        DIFFICULTY currentDifficulty) {
    // The pressed node is a child of the button's own node, so its parent is compared. A node from
    // elsewhere, or one nested deeper, matches nothing, and the current difficulty comes back with
    // the highlight unchanged.
    const auto pressed = std::ranges::find_if(m_DifficultyButtons, [&](const auto& button) {
        return &button->Owner() == obj.Parent().Get();
    });
    if (pressed == m_DifficultyButtons.end()) return currentDifficulty;
    for (const auto& button : m_DifficultyButtons) button->ShowChosen(button == *pressed);
    return (*pressed)->Difficulty();
}

}  // namespace game
