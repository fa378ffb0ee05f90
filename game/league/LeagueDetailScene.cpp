/*
 * Decides with which view the league's management opens. The scene type says what was asked for
 * and the user's role whether it is granted; whoever lacks the role lands on MAIN instead of being
 * refused. It also leads back from a management view to the settings dialog.
 */
#include "game/league/LeagueDetailScene.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/league/data/LeagueData.h"
#include "game/league/detail/LeagueDetailUI.h"

namespace game {

COMPONENT(LeagueDetailScene)

int LeagueDetailScene::FirstView() const {
    const League::UserInfo& user = League::LeagueData::Top().userInfo;
    const auto view = [&user] {
        switch (SceneManager::I()->sceneType()) {
            case SceneType::LEAGUE_TOP_JOIN_REQUEST_MEMBER:
            case SceneType::LEAGUE_TOP_MEMBER_MANAGEMENT:
                return user.IsLeader() ? MAIN_VIEW::MEMBER : MAIN_VIEW::MAIN;
            case SceneType::LEAGUE_TOP_SUB_LEADER_MANAGEMENT:
                return user.IsLeader() ? MAIN_VIEW::SUB_LEARDER_MANAGEMENT : MAIN_VIEW::MAIN;
            case SceneType::LEAGUE_TOP_AUTHORITY_MANAGEMENT:
                return user.IsLeader() ? MAIN_VIEW::AUTHORITY_TRANSFAR : MAIN_VIEW::MAIN;
            case SceneType::LEAGUE_TOP_SCOUT_MANAGEMENT:
                // Scouting asks for LeadsAlong, where the other management views ask for IsLeader.
                return user.LeadsAlong() ? MAIN_VIEW::SCOUT_LIST : MAIN_VIEW::MAIN;
            default:
                return MAIN_VIEW::MAIN;
        }
    };
    return static_cast<int>(view());
}

void LeagueDetailScene::BackToSettingDialog() {
    ChangeMainView(MAIN_VIEW::MAIN);
    // The front view is the one for MAIN, which is 0. The cast is unchecked, so a LeagueDetailUI
    // must stay first in m_Views.
    static_cast<LeagueDetailUI&>(*m_Views.front()).ShowWithDialog();
}

}  // namespace game
