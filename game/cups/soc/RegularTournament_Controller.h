/*
 * Joins the scene to the cup's UI. The controller passes calls for header, footer, touch and
 * background on to the UI, so that a view needs to know only the controller. The root receives the
 * scene's events and hands them to the controller.
 */
#pragma once

#include "game/app/SceneBase.h"
#include "game/app/SceneControllerBase.h"
#include "game/cups/soc/RegularTournament_UI.h"
#include "game/resources/AtlasManager.h"

namespace game {

/// Leads the cup's views, and out of them.
class RegularTournament_Controller : public SceneControllerBase {
public:
    using RT_VIEWTYPE = Baseball::RegularTournament::RT_VIEWTYPE;

    // The dugout, the bulletin board and the help lead out of this scene; every other type is
    // handed to the UI.
    void ChangeView(RT_VIEWTYPE viewType);
    void SetUIParam(const std::string& title, const std::string& date) {
        m_UIController->SetHeaderParam(title, date);
    }
    void SetHeaderActive(bool active) { m_UIController->SetHeaderActive(active); }
    void SetFooterActive(bool active) { m_UIController->SetFooterActive(active); }
    bool GrowsOld() const { return m_UIController->GrowsOld(); }
    // Whoever turns touch off has to turn it on again, as the record view does once its tutorial
    // is closed.
    void SetTouchEnable(bool enable) { m_UIController->SetTouchEnable(enable); }
    void ShowBackground(const char* picture) { m_UIController->ShowBackground(picture); }

    FIELDS(m_UIController, m_AtlasManager)

protected:
    void OnEnterScene(const std::string& bootText) override;
    void LoadAllAtlas() override { m_AtlasManager.LoadAtlas(); }
    void UnloadAllAtlas() override { m_AtlasManager.UnloadAtlas(); }

private:
    Need<RegularTournament_UI> m_UIController;
    Baseball::AtlasManager m_AtlasManager;
};

/// The special order cup. The back key does nothing here.
class RegularTournament_Root : public SceneBase {
public:
    void onEnterScene() override;
    void onCloseScreenAnim() override;
    void onLeaveScene() override;
    bool GrowsOld() const override { return m_Controller->GrowsOld(); }

    FIELDS(m_Controller)

private:
    Need<RegularTournament_Controller> m_Controller;
};

}  // namespace game
