/*
 * Keeps the answer to a scene's first request until the scene is ready for it. Preload clears the
 * shared static fields and sends, the callbacks fill them, and AwaitPreload waits for the end
 * flag, then starts the scene or leaves for the news. A registry finds the preload action by the
 * name of the root class.
 */
#include "game/app/SceneBase.h"

#include <map>

#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"

namespace game {

void SceneBase::notifyEndPrepareScene(std::function<void()> callbackOnCloseScreenAnim) {
    SceneManager::I()->notifyEndPrepareScene(std::move(callbackOnCloseScreenAnim));
}

void SceneBase::onLeaveScenePrev() {
    SoundCalls::StopAll();
}

void SceneBase::Preload(const std::function<void(ReplyCallback, ErrorCallback)>& send) {
    ClearPreloadData();
    // Both callbacks hold this number: an answer of round 4 that arrives in round 5 is dropped.
    const int round = s_preloadRound;
    send(
        [round](std::string& reply) {
            if (round == s_preloadRound) SuccessPreload(reply);
        },
        [round](int errorId, const std::string& message) {
            if (round == s_preloadRound) FailurePreload(errorId, message);
        });
}

Routine SceneBase::AwaitPreload(ReplyCallback start) {
    co_await Until([] { return preloadDBRequestEnd; });
    const bool failed = preloadError;
    // Copied out first, because ClearPreloadData empties the fields.
    std::string reply = preloadJson.value_or("");
    ClearPreloadData();
    if (failed) {
        SceneManager::I()->ForceChangeSceneToNews();
    } else {
        start(reply);
    }
}

void SceneBase::ClearPreloadData() {
    // Makes answers still on their way count as old.
    ++s_preloadRound;
    preloadJson.reset();
    preloadError = false;
    preloadDBRequestEnd = false;
}

void SceneBase::SuccessPreload(const std::string& json) {
    preloadDBRequestEnd = true;
    preloadJson = json;
}

void SceneBase::FailurePreload(int /*errorno*/, const std::string& /*errormsg*/) {
    preloadError = true;
    preloadDBRequestEnd = true;
}

namespace {

std::map<std::string_view, PreloadAction>& PreloadActions() {
    // Made on first use, since registrations run during static initialisation, in no fixed order
    // between .cpp files.
    static auto& actions = *new std::map<std::string_view, PreloadAction>;
    return actions;
}

}  // namespace

PreloadAction FindPreloadAction(std::string_view sceneRoot) {
    const auto found = PreloadActions().find(sceneRoot);
    return found == PreloadActions().end() ? nullptr : found->second;
}

PreloadActionRegistration::PreloadActionRegistration(std::string_view sceneRoot,
                                                     PreloadAction action) {
    // The key is only a view, so the name must outlive the map, as the macro's literal does.
    PreloadActions()[sceneRoot] = action;
}

}  // namespace game
