/*
 * Plays the particle systems from NeedPlayMedalNum on: with 100, a count of 99 plays none.
 */
#include "game/exchange/OsatuScatterController.h"

namespace game {

COMPONENT(OsatuScatterController)

void OsatuScatterController::Setup(int currentMedalNum) {
    if (currentMedalNum < NeedPlayMedalNum) return;
    for (const auto& notes : m_ParticleSystems) notes->Play();
}

}  // namespace game
