#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// What the live-score panels load from bundles. They can open over any scene.
class PublicViewingPicture {
public:
    /// The small mark of a club; none for other teams, as in an all-star game.
    static void ShowMark(const Ref<toolkit::SpriteView>& mark, int teamId);
    /// The large logo of a club; the widget shows nothing until it is there.
    static void ShowLogo(const Ref<toolkit::PictureView>& view, int teamId);
};

}  // namespace game
