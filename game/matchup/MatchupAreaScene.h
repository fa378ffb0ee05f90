#pragma once

#include "game/matchup/MatchupTop.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game {

class MatchupSceneRoot;

/// The way from the map back to the list of worlds.
class MatchupAreaUI : public UtilUIBase {
public:
    void Show(bool isEventWorld);
    void SetBackButtonCallback(Action callback) { m_BackCallback = std::move(callback); }
    void OnClickBack(const Ref<Node>& button) override;

    FIELDS(m_WorldButton)

private:
    Need<SpriteView> m_WorldButton;
    Action m_BackCallback;
};

/// What lies over the map of a world's areas.
class MatchupAreaScene : public Component {
public:
    void OnBegin() override;

    void SetRoot(const Ref<MatchupSceneRoot>& root) { m_SceneRoot = root; }

    void Show(const MatchupData::Top& top, int worldId);
    void Hide() { Owner().SetActive(false); }
    void ReleaseTexture() {}  // it has none of its own
    void OnClickBack();

    FIELDS(m_AreaUI)

private:
    Need<MatchupAreaUI> m_AreaUI;
    Ref<MatchupSceneRoot> m_SceneRoot;
};

}  // namespace game
