#pragma once

#include <string>
#include <string_view>

#include "game/playback/Lineup.h"
#include "toolkit/PictureView.h"

namespace game {

/// What the screens of a replay show alike.
struct ReplayArt {
    using Lineup = Baseball::Pennant::Lineup;

    static std::string FamilyName(const std::string& name);  // up to the first space
    static void ShowPicture(const Ref<toolkit::PictureView>& view, const Lineup& player);
    /// Two bars in a frame: the strength without what rules add, and all of it. `scale` fills it.
    static void ShowStrength(const toolkit::Widget& frame, toolkit::Widget& base,
                             toolkit::Widget& all, const Lineup& player, int scale);
    /// From the bundle of the replays, unless it shows one already.
    static void ShowBackground(const Ref<toolkit::PictureView>& view, std::string_view picture);
};

}  // namespace game
