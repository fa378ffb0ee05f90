/*
 * Turns the sky a little each frame and adds rain or thunder from templates on request.
 */
#include "game/play/stadium/Globe.h"

#include "engine/core/SceneFile.h"
#include "engine/data/Random.h"

namespace game {

COMPONENT(Globe)

void Globe::OnFrame() {
    // The step is per frame, not per second: 0.01 degrees at 60 frames a second makes 0.6 degrees
    // a second.
    Owner().SetLocalEuler({0, Owner().LocalEuler().y + rotationY, 0});
}

void Globe::SetRain() {
    World::Copy(Template::Load("Prefabs/StadiumEnv/Rain"), &Owner()).SetLocalPosition(Vec3(0));
}

void Globe::SetThunder() {
    const Ref<Node> stadium = World::Find("StadiumController");
    Node& thunder = World::Copy(Template::Load("Prefabs/StadiumEnv/Thunder"), stadium.Get());
    thunder.SetLocalPosition({static_cast<float>(Random::Range(-30, 30)), 15, 160});
    thunder.SetLocalScale({5, 20, 10});
}

}  // namespace game
