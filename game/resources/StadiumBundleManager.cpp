/*
 * Gets a stadium's template out of the bundle of the same name. RequestPrefab runs as a routine
 * over several frames and hands over a copy; RequestPrefabNotWait answers within the call, with
 * null when there is no loader yet.
 */
#include "game/resources/StadiumBundleManager.h"

#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(StadiumBundleManager)

void StadiumBundleManager::RequestPrefab(const std::string& name, Callback callback) {
    StartRoutine(_RequestPrefab(name, std::move(callback)));
}

// Takes its arguments by value, because it outlives the call that started it.
Routine StadiumBundleManager::_RequestPrefab(std::string name, Callback callback) {
    co_await Until([] { return bool(AssetBundleManager::order()); });
    const auto& loader = AssetBundleManager::order();
    co_await loader->WaitForBundle(name);
    const auto original = loader->Load<Node>(name, name);
    if (!original) {
        Log::Error("the bundle {0} has no template {0}", name);
        callback(nullptr);
        co_return;
    }
    const Ref<Node> stadium = &World::Copy(*original, Vec3(0), Quat(1, 0, 0, 0));
    AssetBundleManager::UpdateUnlitMaterial(stadium);
    callback(stadium);
}

void StadiumBundleManager::RequestPrefabNotWait(const std::string& name, Callback callback) {
    const auto& loader = AssetBundleManager::order();
    callback(loader ? loader->Load<Node>(name, name) : nullptr);
}

}  // namespace game
