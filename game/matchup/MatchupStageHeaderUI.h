#pragma once

#include <vector>

#include "game/Game.h"
#include "game/matchup/MatchupData.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The button of a difficulty, with the mark of how far the area is there.
class MatchupStageDifficultyButtonUI : public Component {
public:
    void OnWake() override { Init(); }

    MatchupData::DIFFICULTY Difficulty() const { return m_Difficulty; }

    void Init();
    void ShowChosen(bool chosen);
    void ShowState(int state);

    FIELDS(m_Difficulty, m_Button, m_HighlightButton, m_Cleared, m_Completed)

private:
    MatchupData::DIFFICULTY m_Difficulty{};
    Need<Node> m_Button;           // while another one is chosen
    Need<Node> m_HighlightButton;  // while this one is
    Need<Node> m_Cleared, m_Completed;
};

/// The head of the stage list: the club and the difficulties.
class MatchupStageHeaderUI : public Component {
public:
    void Setup(const MatchupData::Area& data, int nTeamId, MatchupData::DIFFICULTY difficulty);
    void SetupDifficultyState(const MatchupData::Area::DifState& difficultyState);
    void SetTeamMark(int teamId);
    void OfferDifficulties(bool offered);
    /// The difficulty of the button that holds the pressed node, which is chosen now.
    MatchupData::DIFFICULTY SwitchDifficultyButton(const Node& obj,
                                                   MatchupData::DIFFICULTY currentDifficulty);

    FIELDS(m_StandardGroup, m_TeamMark, m_DifficultyButtons)

private:
    Need<Node> m_StandardGroup;
    Need<SpriteView> m_TeamMark;
    std::vector<Ref<MatchupStageDifficultyButtonUI>> m_DifficultyButtons;
};

}  // namespace game
