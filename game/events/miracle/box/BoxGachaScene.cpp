#include "game/events/miracle/box/BoxGachaScene.h"

#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/data/UtilJSON.h"
#include "game/events/miracle/box/EventLottery2Requests.h"
#include "game/pennant/PennantData.h"
#include "game/ui/Screens.h"

namespace game::MiracleSlot {

COMPONENT(BoxGachaScene)

void BoxGachaScene::onEnterScene() {
    m_EventType = PennantData::incentiveEventType;
    if (m_EventType == 0) {
        UtilJSON::GetInt(m_EventType, "eventType", SceneManager::I()->BootJsonParam());
    }
    NetworkManager::order().request<DBRequestEventLottery2Top>().run(
        m_EventType, Bind(this, &BoxGachaScene::GameStart),
        Bind(this, &BoxGachaScene::OnRecieveError));
}

void BoxGachaScene::GameStart(const std::string& json) {
    notifyEndPrepareScene(nullptr);
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    SoundCalls::PlayBGMById("soc_top", 1);
    m_UI->Setup(JSONElement(json), m_EventType);
}

void BoxGachaScene::OnRecieveError(int errorId, const std::string& message) {
    Debug::LogWarning("{} {}", errorId, message);
    BoxGachaUI::CloseBoxScene();
}

void BoxGachaScene::onLeaveScene() {
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
}

}  // namespace game::MiracleSlot
