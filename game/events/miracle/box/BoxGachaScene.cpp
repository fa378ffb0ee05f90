/*
 * Opens the box screen for one event: onEnterScene finds the event's number, and GameStart asks
 * the server for the boxes and passes the reply to m_UI.
 */
#include "game/events/miracle/box/BoxGachaScene.h"

#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/data/UtilJSON.h"
#include "game/events/miracle/box/EventLottery2Requests.h"
#include "game/pennant/PennantData.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game::MiracleSlot {

COMPONENT(BoxGachaScene)

void BoxGachaScene::onEnterScene() {
    m_EventType = PennantData::incentiveEventType;
    // The number set in PennantData goes first, and the boot parameters count only when it is 0.
    // If it stays 0, the request leaves it out.
    if (m_EventType == 0) {
        UtilJSON::GetInt(m_EventType, "eventType", SceneManager::I()->BootJsonParam());
    }
    StartRoutine(GameStart());
}

Routine BoxGachaScene::GameStart() {
    // The scene is reported ready only after the reply, so Setup has its data. A failed request
    // goes to CloseBoxScene instead.
    const JSONElement top =
        co_await Ask<DBRequestEventLottery2Top>(m_EventType).OrElse(&BoxGachaUI::CloseBoxScene);
    notifyEndPrepareScene(nullptr);
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    SoundCalls::PlayBGMById("soc_top", 1);
    m_UI->Setup(top, m_EventType);
}

void BoxGachaScene::onLeaveScene() {
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

}  // namespace game::MiracleSlot
