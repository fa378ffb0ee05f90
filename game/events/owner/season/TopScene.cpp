/*
 * Opens the event's top screen, after a story if the top data names a stage. The UI stays hidden
 * until the story has ended; both ways then meet in Open().
 */
#include "game/events/owner/season/TopScene.h"

#include <utility>

#include "game/app/SoundCalls.h"
#include "game/events/owner/SceneRoot.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/season/TopUI.h"
#include "game/ui/Screens.h"

namespace game::Management {

COMPONENT(Management::TopScene)

void TopScene::Show() {
    SubScene::Show();
    // Taking the id also clears it in ManagementData, so a return with the same data doesn't play
    // the story again.
    const int stageId = std::exchange(ManagementData::topData->userEventData.stageId, 0);
    if (stageId == 0) return Open();
    m_TopUI->Owner().SetActive(false);
    StartRoutine(TellStory(stageId));
}

Routine TopScene::TellStory(int stageId) {
    co_await PlayStory(stageId);
    Open();
}

void TopScene::Open() {
    SoundCalls::PlayBGMById("V707-03", 1);
    SceneRoot::I()->Background()->ChangeBackground(BackgroundChanger::BackgroundType::NORMAL);
    SceneRoot::ShowFooterUI();
    m_TopUI->Show();
}

}  // namespace game::Management
