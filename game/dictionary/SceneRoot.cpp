/*
 * Starts the dictionary from the reply to its first request and holds the card texture while the
 * scene is open.
 */
#include "game/dictionary/SceneRoot.h"

#include "game/app/SoundCalls.h"
#include "game/dictionary/data/TopData.h"
#include "game/ui/GUIOverlayManager.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::SceneRoot)
PRELOAD_ACTION(PlayersDictionary::SceneRoot)

void SceneRoot::onEnterScene() {
    GUIOverlayManager::I()->SetCardTexture();
    SubSceneRootBase::onEnterScene();
}

void SceneRoot::onLeaveScene() {
    // The reverse of the order on entering, so the base class runs both of its steps with the
    // texture set.
    SubSceneRootBase::onLeaveScene();
    GUIOverlayManager::I()->ReleaseCardTexture();
}

void SceneRoot::GameStart(const JSONElement& reply) {
    SoundCalls::PlayBGMById("players_dictionary_loop", 1);
    // Must come before the footer and the main screen, which both read this data.
    PlayersDictionaryData::DeserializeTopData(reply);
    ShowFooter(PlayersDictionaryData::Top().menuData);
    ChangeSubScene(SUBSCENE::MAIN);
}

}  // namespace game::PlayersDictionary
