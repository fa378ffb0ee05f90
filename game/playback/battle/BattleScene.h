#pragma once

#include "game/app/SceneBase.h"
#include "game/playback/battle/BattleManager.h"
#include "game/resources/AtlasManager.h"
#include "toolkit/PictureView.h"

namespace game::Playback {

/// A match of the season on the 3D field. The boot document brings the whole match.
class BattleScene : public SceneBase {
public:
    void OnWake() override;
    void OnDestroy() override { m_AtlasManager.UnloadAtlas(); }
    void onEnterScene() override { m_battleMananger->Init(); }

    FIELDS(m_AtlasManager, m_battleBG, m_battleMananger)

private:
    Baseball::AtlasManager m_AtlasManager;
    Need<toolkit::PictureView> m_battleBG;
    Need<BattleManager> m_battleMananger;
};

}  // namespace game::Playback
