/*
 * Declares the scene around the list of worlds, which switches its own node on and off and
 * forwards the release of textures to the list.
 */
#pragma once

#include "game/Game.h"
#include "game/matchup/MatchupTop.h"
#include "game/matchup/MatchupWorldListUI.h"

namespace game {

class MatchupSceneRoot;

/// The list of worlds.
class MatchupWorldScene : public Component {
public:
    void SetRoot(const Ref<MatchupSceneRoot>& root) { m_SceneRoot = root; }

    void Show(const MatchupData::Top& top);
    void Hide() { Owner().SetActive(false); }
    void Setup(const MatchupData::Top&) {}  // Show does all
    void ReleaseTexture() { m_WorldListUi->ReleaseTexture(); }

    FIELDS(m_WorldListUi)

private:
    Need<MatchupWorldListUI> m_WorldListUi;
    // Comes through SetRoot and isn't among the FIELDS, so it is null until then.
    Ref<MatchupSceneRoot> m_SceneRoot;
};

}  // namespace game
