/*
 * Fetches the season's record into the root's copy, hands that to the top screen, and then sets
 * the music, the background and the footer.
 */
#include "game/pennant/top/Pennant_TopScene.h"

#include "game/app/SceneManager.h"
#include "game/net/DBRequestUseItem.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(Pennant_TopScene)

Routine Pennant_TopScene::Initialize() {
    Initialize(co_await PennantRoot::DBRequest(PennantRoot::DBRequestType::TOP));
}

void Pennant_TopScene::Initialize(const JSONElement& reply) {
    SceneManager::I()->KeepScene();
    // The screen holds a pointer to this same record, so it is hidden before the record is
    // overwritten and shown once it is whole.
    m_TopUI->Hide();
    m_Data().Deserialize(reply);
    m_TopUI->Show(m_Data());
    m_cPennantRoot->PlayBGM(PennantViewType::TOP);
    m_cPennantRoot->ChangeBackImage(PennantViewType::TOP);
    FooterUI& footer = *GUIOverlayManager::I()->GetFooterUI();
    footer.Setup(m_Data().menuData);
    footer.CheckDailyChallenge();
}

void Pennant_TopScene::ShowOpening(int stageId, std::function<void()> onRead) {
    Owner().SetActive(false);
    // The root runs the story because this scene's own node is inactive meanwhile.
    m_cPennantRoot->StartRoutine(TellStory(stageId, std::move(onRead)));
}

Routine Pennant_TopScene::TellStory(int stageId, std::function<void()> onRead) {
    co_await PlayStory(stageId);
    // Active again before onRead, which fills the screen and starts its welcome.
    Owner().SetActive(true);
    m_cPennantRoot->PlayBGM(PennantViewType::TOP);  // the story had its own
    onRead();
}

ServerAnswer Pennant_TopScene::RecoveryPitcher(int itemId, int useCount) {
    // The reply is read into the shared record, without fetching the whole top again.
    return AskToChange<DBRequestUseItem>(itemId, useCount, "pennant")
        .WithSign()
        .Into(
            Bind(this, [this](const JSONElement& reply) { m_Data().ReceiveRecoveryJson(reply); }));
}

}  // namespace game
