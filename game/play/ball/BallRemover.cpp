/*
 * Gives whatever enters the trigger to the PoolManager, and for names containing "Ball" first
 * hides the shadow, a node of its own that is looked up by path.
 */
#include "game/play/ball/BallRemover.h"

#include "engine/physics/Contact.h"
#include "game/resources/PoolManager.h"

namespace game {

COMPONENT(BallRemover)

void BallRemover::OnTriggerEnter(const Contact& contact) {
    if (contact.other.Name().find("Ball") != std::string::npos) {
        const Ref<Node> shadow = World::Find("/GameLayer/Ball/SimpleShadow");
        if (shadow) shadow->SetActive(false);
    }
    PoolManager::Remove(contact.other);
}

}  // namespace game
