/*
 * Shows the sub scene itself and then its RankingUI, which fills in the rest.
 */
#include "game/events/owner/ranking/RankingScene.h"

#include "game/events/owner/ranking/RankingUI.h"

namespace game::Management {

COMPONENT(Management::RankingScene)

void RankingScene::Show() {
    SubScene::Show();
    m_MainUI->Show();
}

}  // namespace game::Management
