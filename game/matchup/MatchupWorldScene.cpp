/*
 * Shows the list of worlds and turns the choice of a world into a call of SelectWorld on the scene
 * root.
 */
#include "game/matchup/MatchupWorldScene.h"

#include "game/matchup/MatchupSceneRoot.h"

namespace game {

COMPONENT(MatchupWorldScene)

void MatchupWorldScene::Show(const MatchupData::Top& top) {
    Owner().SetActive(true);
    // The lambda copies the root reference now, so SetRoot has to come before Show.
    m_WorldListUi->Show(top.world, top.eventWorld,
                        [root = m_SceneRoot](const MatchupData::World& world,
                                             const std::optional<EventWorld::EventInfo>&) {
                            root->SelectWorld(world.id);
                        });
}

}  // namespace game
