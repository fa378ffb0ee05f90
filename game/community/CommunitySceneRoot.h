#pragma once

#include "game/app/SceneBase.h"
#include "game/app/SceneType.h"
#include "game/community/CommunityTopUI.h"
#include "game/net/DBRequest.h"
#include "game/resources/AtlasManager.h"

namespace game {

class DBRequesCommunity_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/community/top";

    DBRequesCommunity_2016() : DBRequest(DBRequestId::EVENT_INFO) {}
    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

/// The community. Some of its scene types begin with one of its menus.
class CommunitySceneRoot : public SceneBase {
public:
    static void PreloadAction();

    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS(m_CommunityTopUi, m_Atlases)

private:
    void GameStart(const std::string& jsonText);
    static void OpenMenuOf(SceneType type);

    Need<CommunityTopUI> m_CommunityTopUi;
    Baseball::AtlasManager m_Atlases;
};

}  // namespace game
