/*
 * Puts team pictures on widgets, the small mark through UtilSystem and the large logo from a
 * bundle.
 */
#include "game/livescore/PublicViewingPicture.h"

#include "game/app/UtilSystem.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

namespace {

/// The twelve clubs, and the two leagues in an all-star game.
bool HasLogo(int teamId) {
    return teamId >= 1 && teamId <= 14;
}

}  // namespace

void PublicViewingPicture::ShowMark(const Ref<toolkit::SpriteView>& mark, int teamId) {
    UtilSystem::SetMiniTeamIcom(mark, HasLogo(teamId) ? teamId : 0);
}

void PublicViewingPicture::ShowLogo(const Ref<toolkit::PictureView>& view, int teamId) {
    // Cleared before the checks, so a reused widget loses the former team's logo even when no new
    // one follows.
    view->SetTexture(nullptr);
    const auto& bundles = AssetBundleManager::order();
    if (!bundles || !HasLogo(teamId)) return;
    // The id is padded to two digits: team 3 loads TeamLogo03b.
    bundles->Load<Texture>(AssetBundleId::COMMON2016, fmt::format("TeamLogo{:02}b", teamId),
                           [view](const Ref<Texture>& texture) {
                               if (view) view->SetTexture(texture);
                           });
}

}  // namespace game
