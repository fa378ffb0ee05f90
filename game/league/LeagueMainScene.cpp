/*
 * Chooses the view with which the members' part of the league opens, by the scene type, and falls
 * back to MAIN for any other type. The pressure home run has an entry of its own among the views,
 * but is shown by a LeagueMainUI that is told where to start.
 */
#include "game/league/LeagueMainScene.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/league/LeagueMainUI.h"

namespace game {

COMPONENT(LeagueMainScene)

void LeagueMainScene::Hide() {
    ChangeMainView(MAIN_VIEW::NONE);
    LeagueSubScene::Hide();
}

int LeagueMainScene::FirstView() const {
    const auto view = [] {
        switch (SceneManager::I()->sceneType()) {
            case SceneType::LEAGUE_TOP_PAST_RANKING:
                return MAIN_VIEW::PAST_RANKING_LIST;
            case SceneType::LEAGUE_TOP_NOW_RANKING:
                return MAIN_VIEW::RANKING_LIST;
            case SceneType::LEAGUE_TOP_MEMBER_LIST:
                return MAIN_VIEW::MEMBER_LIST;
            case SceneType::LEAGUE_TOP_PRESSURE_HOME_RUN:
                return MAIN_VIEW::MAIN_PRESSURE_HOME_RUN;
            default:
                return MAIN_VIEW::MAIN;
        }
    };
    return static_cast<int>(view());
}

void LeagueMainScene::ShowView(int view) {
    if (view == static_cast<int>(MAIN_VIEW::MAIN_PRESSURE_HOME_RUN)) {
        // The entry at this index must be a LeagueMainUI, since the cast is unchecked. Its Show
        // with an argument is needed here to pass on the wanted view.
        static_cast<LeagueMainUI&>(*m_Views[view]).Show(LeagueMainUI::MAIN_VIEW::PRESSURE_HOME_RUN);
    } else {
        LeagueSubScene::ShowView(view);
    }
}

}  // namespace game
