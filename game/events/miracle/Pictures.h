/*
 * Loads a texture by name from a bundle and puts it into a view, on request with the view resized
 * to match.
 */
#pragma once

#include <string>

#include "game/resources/AssetBundleManager.h"
#include "toolkit/PictureView.h"

/// Pictures of the events' bundles.
namespace game::Pictures {

inline void Show(toolkit::PictureView& view, AssetBundleId bundle, const std::string& name) {
    view.SetTexture(AssetBundleManager::order()->Load<Texture>(bundle, name));
}

inline void ShowInItsSize(toolkit::PictureView& view, AssetBundleId bundle,
                          const std::string& name) {
    Show(view, bundle, name);
    // The size comes from the texture, so that must be set first.
    view.SizeToTexture();
}

}  // namespace game::Pictures
