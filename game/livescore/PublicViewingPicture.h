#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What the live-score panels load from bundles. They can open over any scene.
class PublicViewingPicture {
public:
    /// The small mark of a club, or of a league in an all-star game; none for other teams.
    static void ShowMark(const Ref<toolkit::SpriteView>& mark, int teamId);
    /// Its large logo; the widget shows nothing until it is there.
    static void ShowLogo(const Ref<toolkit::PictureView>& view, int teamId);
};

}  // namespace game
