#pragma once

#include "game/app/SceneBase.h"
#include "game/net/CommonData.h"
#include "game/resources/AtlasManager.h"

namespace game {

/// What the scenes of all exchanges have in common: pictures, bars and music.
class ExchangeSceneBase : public SceneBase {
public:
    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS(m_Atlases)

protected:
    /// Asks for the list, and ends in GameStart.
    virtual Routine Fetch() = 0;
    /// The screen is filled: it can be seen now.
    void GameStart(const std::optional<CommonData::MenuData>& badges = {});

private:
    Baseball::AtlasManager m_Atlases;
};

}  // namespace game
