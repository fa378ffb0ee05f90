#pragma once

#include <functional>
#include <vector>

#include "game/resources/AssetBundleManager.h"

namespace game {

/// Opened by its file, a scene has no boot document that lists its bundles: fetches these.
void LoadBundles(const std::vector<AssetBundleId>& ids, std::function<void()> onLoaded);

}  // namespace game
