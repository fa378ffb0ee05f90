/*
 * Prepares the main screen and the sort dialog once, then shows the main screen and hands the
 * showing of its cards to the tutorial as a callback.
 */
#include "game/dictionary/MainScene.h"

#include "game/dictionary/MainUI.h"
#include "game/dictionary/SortDialog.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::MainScene)

void MainScene::OnBegin() {
    m_MainUI->Init();
    // Needed before the first list request, which reads the applied sorting from this dialog.
    Dialog<SortDialog>()->Init();
}

void MainScene::Show() {
    Owner().SetActive(true);
    m_MainUI->EnterScene();
    // First: the cards of the carousel lie over all dialogs.
    UtilTutorial::ShowTutorial(TutorialIds::PLAYERS_DICTIONARY_TOP,
                               Bind(m_MainUI.Get(), &MainUI::ShowCards));
}

}  // namespace game::PlayersDictionary
