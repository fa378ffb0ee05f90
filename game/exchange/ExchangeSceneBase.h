#pragma once

#include "game/app/SceneBase.h"
#include "game/net/CommonData.h"
#include "game/resources/AtlasManager.h"

namespace game {

/// What the scenes of all exchanges have in common: pictures, bars, music, and the way out when
/// their list doesn't come.
class ExchangeSceneBase : public SceneBase {
public:
    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS(m_Atlases)

protected:
    /// Asks for the list, and ends in GameStart or in OnRecieveError.
    virtual void DBRequest() = 0;
    /// The screen is filled: it can be seen now.
    void GameStart(const std::optional<CommonData::MenuData>& badges = {});
    void OnRecieveError();

private:
    Baseball::AtlasManager m_Atlases;
};

}  // namespace game
