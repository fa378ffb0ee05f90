/*
 * Picks the view the league-less screen opens with from the scene type; LeagueSubScene then shows
 * it and swaps views later.
 */
#include "game/league/LeagueNotJoinedMenuScene.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"

namespace game {

COMPONENT(LeagueNotJoinedMenuScene)

int LeagueNotJoinedMenuScene::FirstView() const {
    // Any scene type but these two opens MAIN; CREATE is not reachable from here.
    const SceneType type = SceneManager::I()->sceneType();
    return static_cast<int>(type == SceneType::LEAGUE_TOP_SCOUT_LIST      ? MAIN_VIEW::SCOUT
                            : type == SceneType::LEAGUE_TOP_LEAGUE_SEARCH ? MAIN_VIEW::SEARCH
                                                                          : MAIN_VIEW::MAIN);
}

}  // namespace game
