#pragma once

#include <string>

#include "game/app/SceneBase.h"
#include "game/events/miracle/top/TobboEventRankingUI.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/Ask.h"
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
    virtual ServerAnswer DBRequest() = 0;

private:
    Routine GameStart();
    void ChangeSceneToInfo();

    Ref<PictureView> m_BG;
    Baseball::AtlasManager m_AtlasManager;
    Need<TobboEventRankingUI> m_RankingUI;
    std::string backUrl;
};

/// Of the home-run event.
class TobboEventSceneRoot : public MascotRankingScene {
    ServerAnswer DBRequest() override;
};

/// Of the slot event.
class MiracleSlotSceneRoot : public MascotRankingScene {
    ServerAnswer DBRequest() override;
};

}  // namespace game
