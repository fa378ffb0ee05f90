#include "game/livescore/PublicViewingPicture.h"

#include "game/resources/AssetBundleManager.h"

namespace game {

void PublicViewingPicture::FillAtlas(const Ref<toolkit::Atlas>& atlas) {
    const auto& bundles = AssetBundleManager::order();
    if (!atlas || !bundles || atlas->SpriteMaterial()->mainTexture) return;
    bundles->Load<Texture>(AssetBundleId::RAID2016, "Raid", [atlas](const Ref<Texture>& texture) {
        if (atlas) atlas->SpriteMaterial()->mainTexture = texture;
    });
}

void PublicViewingPicture::ShowLogo(const Ref<toolkit::PictureView>& view, int teamId) {
    view->SetTexture(nullptr);
    const auto& bundles = AssetBundleManager::order();
    if (!bundles || teamId < 1 || teamId > 12) return;
    bundles->Load<Texture>(AssetBundleId::COMMON2016, fmt::format("TeamLogo{:02}b", teamId),
                           [view](const Ref<Texture>& texture) {
                               if (view) view->SetTexture(texture);
                           });
}

}  // namespace game
