/*
 * Holds the links to the board and its screens and lends them out through getters, so that a part
 * given the scene can reach the others. Show leads to StartGame, directly or by way of ShowOPED.
 */
#pragma once

#include "game/events/boardgame/board/GameManager.h"
#include "game/events/boardgame/screens/HeaderUI.h"
#include "game/events/boardgame/screens/MainUI.h"
#include "game/events/boardgame/screens/StageChangeUI.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/SubScene.h"

namespace game::SugorokuGame {

/// The board with the screens over it. A stage's story comes first, when the server wants it told.
class MainScene : public SubScene {
public:
    void OnBegin() override;
    // The atlas is loaded on demand by LoadTextureSugorokuBatting, but unloaded here whether or
    // not that was called.
    void OnDestroy() override { m_AtlasSugorokuBatting.UnloadAtlas(); }

    void Show() override;
    void StartGame();
    // Passes false, so that a mere redraw isn't taken for an area change.
    void UpdateHeaderSprite() { m_HeaderUI->Show(false); }
    /// The pictures that explain the batting.
    void LoadTextureSugorokuBatting() { m_AtlasSugorokuBatting.LoadAtlas(); }

    // Inside the class the getters hide the types of the same names, hence the qualified names in
    // these declarations.
    const Need<SugorokuGame::GameManager>& GameManager() const { return m_GameManager; }
    const Need<SugorokuGame::MainUI>& MainUI() const { return m_MainUI; }
    const Need<SugorokuGame::HeaderUI>& HeaderUI() const { return m_HeaderUI; }
    const Need<SugorokuGame::StageChangeUI>& StageChangeUI() const { return m_StageChangeUI; }

    FIELDS(m_GameManager, m_MainUI, m_HeaderUI, m_StageChangeUI, m_AtlasSugorokuBatting)

private:
    static bool IsFirstShow();
    Routine ShowOPED();

    Need<SugorokuGame::GameManager> m_GameManager;
    Need<SugorokuGame::MainUI> m_MainUI;
    Need<SugorokuGame::HeaderUI> m_HeaderUI;
    Need<SugorokuGame::StageChangeUI> m_StageChangeUI;
    Baseball::AtlasManager m_AtlasSugorokuBatting;
};

}  // namespace game::SugorokuGame
