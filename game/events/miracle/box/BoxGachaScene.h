/*
 * Keeps the atlas loaded from OnBegin to OnDestroy, so it is there before the screen is set up,
 * and holds the event's number that GameStart uses after onEnterScene.
 */
#pragma once

#include "game/app/SceneBase.h"
#include "game/events/miracle/box/BoxGachaUI.h"
#include "game/resources/AtlasManager.h"

namespace game::MiracleSlot {

class BoxGachaScene : public SceneBase {
public:
    void OnBegin() override { m_AtlasManager.LoadAtlas(); }
    void OnDestroy() override { m_AtlasManager.UnloadAtlas(); }
    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS(m_UI, m_AtlasManager)

private:
    Routine GameStart();

    Need<BoxGachaUI> m_UI;
    Baseball::AtlasManager m_AtlasManager;
    int m_EventType = 0;
};

}  // namespace game::MiracleSlot
