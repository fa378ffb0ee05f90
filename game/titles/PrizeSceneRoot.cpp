/*
 * Starts the title screens with the reply of the preloaded request, putting the records in place
 * before the first screen opens.
 */
#include "game/titles/PrizeSceneRoot.h"

#include "game/app/SoundCalls.h"
#include "game/titles/PrizeData.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(PrizeSceneRoot)
PRELOAD_ACTION(PrizeSceneRoot)

void PrizeSceneRoot::GameStart(const JSONElement& reply) {
    // Drops what an earlier visit left, which an empty reply wouldn't overwrite.
    Prize::PrizeData::ReleaseAllData();
    Prize::PrizeData::DeserializeTopData(reply);
    SoundCalls::PlayBGMById("community", 1);
    const auto& overlay = GUIOverlayManager::I();
    overlay->GetHeaderUI()->Hide();  // the application may open this over another screen
    overlay->GetFooterUI()->Show(FooterUI::BUTTON::NONE, false);
    // Comes last, because PrizeMainUI::Show draws from topData without asking the server.
    ChangeSubScene(SUBSCENE::MAIN);
}

}  // namespace game
