/*
 * Marks the dugout as the cup's before its data is preloaded, and swaps in another file for the
 * main screen.
 */
#include "game/cups/dugout/DugoutSOCSceneRoot.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/DugoutRequests.h"

namespace game {

COMPONENT(DugoutSOCSceneRoot)
PRELOAD_ACTION(DugoutSOCSceneRoot)

void DugoutSOCSceneRoot::PreloadAction() {
    // Has to be set ahead of the preload, so that the request is already made with the flag on.
    Dugout::DugoutData::bSOC = true;
    PreloadBy<Dugout::DBRequestDugout2016Top>();
}

std::string_view DugoutSOCSceneRoot::FileOf(int subScene) const {
    // Sub-scenes other than MAIN take the file of the ordinary dugout.
    return subScene == int(SUBSCENE::MAIN) ? "DugoutSOCMain"
                                           : Dugout2016SceneRoot::FileOf(subScene);
}

}  // namespace game
