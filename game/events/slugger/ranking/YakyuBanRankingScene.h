#pragma once

#include "game/app/SceneBase.h"
#include "game/events/slugger/ranking/YakyuBanRankingViews.h"
#include "game/events/slugger/top/YakyubanMapController.h"
#include "toolkit/Atlas.h"

namespace game {

/// The rankings of the event, over the map of the clubs.
class YakyuBanRankingScene : public SceneBase {
public:
    void OnBegin() override;
    void OnDestroy() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    /// The only way to another view.
    void ChangeState(const YakyuBanRankingState& state);
    void MoveToTop() { ChangeState({}); }
    const YakyuBanRankingState& State() const { return m_State; }
    /// Flies to the home of that club.
    void ChangeMap(int teamId);
    void ChangeSceneToEventTop();

    FIELDS(m_RankingAtlas, m_TeamLogoAtlas, m_Map, m_DetailView, m_TopView)

private:
    Ref<Atlas> m_RankingAtlas, m_TeamLogoAtlas;
    Need<YakyubanMapController> m_Map;
    Need<YakyuBanRankingDetailView> m_DetailView;
    Need<YakyuBanRankingTopView> m_TopView;
    YakyuBanRankingState m_State;
    int m_CurrentMapTeamId = -1;
};

}  // namespace game
