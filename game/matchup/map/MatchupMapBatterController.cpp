/*
 * Copies the batter model under its parent node, poses it and gives it the club's parameters.
 */
#include "game/matchup/map/MatchupMapBatterController.h"

#include "engine/core/SceneFile.h"

namespace game {

COMPONENT(MatchupMapBatterController)

void MatchupMapBatterController::Init(TeamId eTeamId) {
    const Ref<Node> original = Template::Load("Models/MatchUp/BatterModel");
    Node& model = World::Copy(original, m_BatterParent.Get());
    model.SetName(original->Name());
    model.SetLocalPosition(Vec3(0));
    model.SetLocalEuler({-4, -1, 3});
    model.SetLocalScale(Vec3(0.1f));
    m_BatterModel = model.Get<BatterModel>();
    m_BatterModel->InitParam_Map(BatterParam(static_cast<int>(eTeamId), 1));
    m_BatterModel->HideShadow();
    // The model starts hidden; until Init has run, Show and Hide have nothing to switch and do
    // nothing.
    Hide();
}

}  // namespace game
