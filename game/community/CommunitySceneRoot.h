#pragma once

#include "game/community/CommunityTopUI.h"
#include "game/net/RequestTo.h"
#include "game/ui/PreloadedScene.h"

namespace game {

enum class SceneType : int;

using DBRequesCommunity_2016 =
    RequestTo<RequestWith<DBRequestId::EVENT_INFO>, "/ajax/community/top">;

/// The community. Some of its scene types begin with one of its menus.
class CommunitySceneRoot : public PreloadedScene {
public:
    static void PreloadAction() { PreloadBy<DBRequesCommunity_2016>(); }

    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS_OF(PreloadedScene, m_CommunityTopUi)

private:
    void GameStart(const JSONElement& reply) override;
    static void OpenMenuOf(SceneType type);

    Need<CommunityTopUI> m_CommunityTopUi;
};

}  // namespace game
