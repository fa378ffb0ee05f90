#pragma once

#include "game/Game.h"
#include "toolkit/Atlas.h"
#include "toolkit/PictureView.h"

namespace game {

/// What the live-score panels load from bundles. They can open over any scene.
class PublicViewingPicture {
public:
    /// Fills the atlas unless somebody else has: the scene below may have emptied it.
    static void FillAtlas(const Ref<toolkit::Atlas>& atlas);
    /// The large logo of a club; the widget shows nothing until it is there.
    static void ShowLogo(const Ref<toolkit::PictureView>& view, int teamId);
};

}  // namespace game
