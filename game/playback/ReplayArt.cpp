/*
 * Small helpers that put a player's name, thumbnail, strength bars and a background on widgets
 * which the caller owns. They keep no state. Pictures are only asked for here and are skipped when
 * their manager isn't there.
 */
#include "game/playback/ReplayArt.h"

#include "game/app/App.h"
#include "game/app/Baseball_System.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"

namespace game {

std::string ReplayArt::FamilyName(const std::string& name) {
    // Without a space, find gives npos and substr returns the whole name.
    return name.substr(0, name.find(' '));
}

void ReplayArt::ShowPicture(const Ref<toolkit::PictureView>& view, const Lineup& player) {
    const std::string path = Baseball_System::Util::GetThumbnailUrl(player.charaData);
    if (const auto& pictures = App::Texture()) {
        pictures->load(view, path);
    }
}

void ReplayArt::ShowStrength(const toolkit::Widget& frame, toolkit::Widget& base,
                             toolkit::Widget& all, const Lineup& player, int scale) {
    // In a frame 200 wide with a scale of 4000, a value of 3000 gives 150. A scale of 0 or less
    // gives an empty bar instead of a division by zero.
    const auto share = [&](int value) { return scale > 0 ? frame.Width() * value / scale : 0; };
    base.SetWidth(share(player.GetBaseValue()));
    all.SetWidth(share(player.GetTotalValue()));
}

void ReplayArt::ShowBackground(const Ref<toolkit::PictureView>& view, std::string_view picture) {
    const auto& bundles = AssetBundleManager::order();
    if (bundles && !view->GetTexture()) {
        bundles->LoadTexture(view, AssetBundleId::SOC, picture, nullptr);
    }
}

}  // namespace game
