/*
 * Clears outdated images from the cache, then moves on to the next scene. The callback from
 * SceneManager just sets a flag, and OnFrame consumes it, so the change happens once and from the
 * frame loop rather than inside the callback.
 */
#include "game/resources/AssetBundleLoadingRoot.h"

#include "game/app/SceneManager.h"

namespace game {

COMPONENT(AssetBundleLoadingRoot)

void AssetBundleLoadingRoot::onEnterScene() {
    SceneManager::I()->ClearImageCacheByVersion(Bind(this, [this] { m_bEnterScene = true; }));
    notifyEndPrepareScene();
}

void AssetBundleLoadingRoot::OnFrame() {
    if (std::exchange(m_bEnterScene, false)) ChangeScene();
}

void AssetBundleLoadingRoot::ChangeScene() {
    const auto& scenes = SceneManager::I();
    // When the next scene is this scene's own type, the way leads to the web page at the stored
    // back address instead.
    const SceneType next = scenes->SceneTypeAfterLoadingAssetBundle;
    const BootFrom bootFrom = scenes->BootFrom();
    auto request = next == SceneType::AssetBundleLoading
                       ? SceneManager::GetToWebArg(scenes->BackURLAfterLoadingAssetBundle)
                       : SceneManager::GetToGameArg(next);
    request.notLoadingAssetBundle = true;
    scenes->changeScene(request);
    scenes->SetBootFrom(bootFrom);  // the next scene was opened by whoever opened this one
}

}  // namespace game
