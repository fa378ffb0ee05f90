/*
 * Runs the board screen from its opening to the start of play. OnBegin hands the scene to its
 * screens. Show displays the main screen and the header, then either tells a pending story first
 * or goes straight to StartGame, where the board and the tutorials begin.
 */
#include "game/events/boardgame/MainScene.h"

#include "game/events/boardgame/SceneRoot.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(SugorokuGame::MainScene)

}  // namespace game

namespace game::SugorokuGame {

void MainScene::OnBegin() {
    m_StageChangeUI->Init(*this);
    m_MainUI->Init(*this);
    m_HeaderUI->Init(*this);
}

/// He comes from elsewhere, not from the rankings.
bool MainScene::IsFirstShow() {
    return SceneRoot::I()->PrevScene() == SceneRoot::SUBSCENE::NONE;
}

void MainScene::Show() {
    SubScene::Show();
    const TopData& top = SugorokuGameData::Top();
    m_MainUI->Show();
    // Coming back from the rankings passes false even when an area change is due.
    m_HeaderUI->Show(IsFirstShow() && GameManager::IsAreaChangeDue());
    if (top.storyStageId != 0) {
        StartRoutine(ShowOPED());
    } else {
        StartGame();
    }
}

Routine MainScene::ShowOPED() {
    co_await PlayStory(SugorokuGameData::Top().storyStageId);
    // Cleared only once the story has been told, so the next Show goes straight to the board.
    SugorokuGameData::Top().storyStageId = 0;
    StartGame();
}

void MainScene::StartGame() {
    const TopData& top = SugorokuGameData::Top();
    m_GameManager->Init(*this, IsFirstShow());
    UtilTutorial::ShowTutorial(TutorialIds::SUGOROKU_GAME_TOP);
    // After a flight there the board shows it.
    if (SugorokuGameUtil::IsMoonMap(top.stage.stageId) && top.result.prevStage.stageId == 0) {
        UtilTutorial::ShowTutorial(TutorialIds::SUGOROKU_MOON_FIRST_ARRIVAL);
    }
}

}  // namespace game::SugorokuGame
