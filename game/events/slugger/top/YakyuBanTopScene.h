/*
 * Declares the scene around YakyuBanTopController: it owns the atlases from OnBegin to OnDestroy
 * and leaves the rest to the controller.
 */
#pragma once

#include "game/app/SceneBase.h"
#include "game/events/slugger/top/YakyuBanTopController.h"

namespace game {

class YakyuBanTopScene : public SceneBase {
public:
    void OnBegin() override;
    void OnDestroy() override;
    void onEnterScene() override;
    void onLeaveScene() override;
    // False from a tap taken by YakyuBanTopTaps until touch is given back.
    bool GrowsOld() const override { return m_Controller->bTouchEnable(); }

    FIELDS(m_Controller, m_TopAtlas, m_TeamLogoAtlas)

private:
    Need<YakyuBanTopController> m_Controller;
    Ref<Atlas> m_TopAtlas, m_TeamLogoAtlas;
};

}  // namespace game
