#pragma once

#include <string>

#include "game/app/SceneBase.h"
#include "game/events/miracle/top/TobboEventRankingUI.h"
#include "game/net/DBRequest.h"
#include "game/resources/AtlasManager.h"
#include "toolkit/PictureView.h"

namespace game {

/// The rankings of a mascot event by themselves, opened from a web page and left for it.
class MascotRankingScene : public SceneBase {
public:
    void OnBegin() override;
    void OnDestroy() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS(m_BG, m_AtlasManager, m_RankingUI)

protected:
    virtual void DBRequest() = 0;
    void GameStart(const std::string& reply);
    void OnRecieveError(int errorId, const std::string& message);

private:
    void ChangeSceneToInfo();

    Ref<PictureView> m_BG;
    Baseball::AtlasManager m_AtlasManager;
    Need<TobboEventRankingUI> m_RankingUI;
    std::string backUrl;
};

/// Of the home-run event.
class TobboEventSceneRoot : public MascotRankingScene {
    void DBRequest() override;
};

/// Of the slot event.
class MiracleSlotSceneRoot : public MascotRankingScene {
    void DBRequest() override;
};

}  // namespace game
