#pragma once

#include "game/Game.h"
#include "game/matchup/MatchupData.h"
#include "game/matchup/MatchupStageListUI.h"

namespace game {

class MatchupSceneRoot;

/// The stages of an area. What is tapped opens a story, a trivia, the question whether the quest
/// shall begin anew, or a game.
class MatchupStageScene : public Component {
public:
    void OnBegin() override { m_List->SetStageScene(this); }

    void SetRoot(const Ref<MatchupSceneRoot>& root) { m_SceneRoot = root; }

    void Show(const MatchupData::Area& area, int teamId, bool isEventWorld);
    void Hide() { Owner().SetActive(false); }
    void SelectStage(const MatchupData::Stage& stage, MatchupData::DIFFICULTY difficulty);

    // To the list

    void RefreshStage(const MatchupData::Stage& stage) { m_List->RefreshStage(stage); }
    void RefreshDifficultyState(const MatchupData::Area::DifState& states) {
        m_List->RefreshDifficultyState(states);
    }
    void ReleaseTexture() { m_List->ReleaseTexture(); }
    void BackToArea() { m_List->ForceOnClickBack(); }

    void BackToAreaSelect();  // the list has closed

    FIELDS(m_List)

private:
    Routine ShowTrivia(MatchupData::Stage stage);
    Routine ShowMatchupResetDialog();

    Need<MatchupStageListUI> m_List;
    Ref<MatchupSceneRoot> m_SceneRoot;
};

}  // namespace game
