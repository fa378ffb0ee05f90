/*
 * Leads the cup's scene: entering it sets up the UI, opens the top view and starts the music, and
 * later changes of view either go to the UI or leave the scene. The root passes the scene's events
 * on to the controller and takes over the back key in between.
 */
#include "game/cups/soc/RegularTournament_Controller.h"

#include "engine/core/Time.h"
#include "game/app/Common.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"

namespace game {

COMPONENT(RegularTournament_Controller)
COMPONENT(RegularTournament_Root)

void RegularTournament_Controller::OnEnterScene(const std::string&) {
    m_UIController->Initialize();
    ChangeView(RT_VIEWTYPE::TOP);
    PlayBGM("soc_top");
    if (m_Callback_FinishEnterScene) m_Callback_FinishEnterScene();
}

void RegularTournament_Controller::ChangeView(RT_VIEWTYPE viewType) {
    switch (viewType) {
        case RT_VIEWTYPE::DUGOUT:
            return SetChangeScene_ToGame(SceneType::DUGOUT_SOC_2016);
        case RT_VIEWTYPE::BULLETIN_BOARD:
            return SetChangeScene_ToWeb(Common::Url(UrlListEnum::SOC_BOARD));
        case RT_VIEWTYPE::HELP:
            return SetChangeScene_ToWeb(Common::Url(UrlListEnum::SOC_HELP));
        default:
            m_UIController->ChangeView(viewType);
    }
}

void RegularTournament_Root::onEnterScene() {
    Time::SetScale(1);
    m_Controller->EnterScene("", [] {});
}

void RegularTournament_Root::onCloseScreenAnim() {
    // Takes whatever arguments come and does nothing with them. onLeaveScene has to clear it, or
    // the key would stay dead in the next scene.
    SceneManager::I()->CallbackOnPushedBackButton = [](auto&&...) {};
}

void RegularTournament_Root::onLeaveScene() {
    SceneManager::I()->CallbackOnPushedBackButton = nullptr;
    m_Controller->LeaveScene();
}

}  // namespace game
