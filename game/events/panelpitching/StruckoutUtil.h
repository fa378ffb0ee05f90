#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game::Struckout {

struct StruckoutUtil {
    /// The end of a game in which a request has failed: back to the top of the event. That would at
    /// once resume an interrupted game again, so one that can't even begin ends at the news page.
    static void OnRecieveError();
    /// A picture of the image server, by its path there.
    static void ShowPicture(const Ref<PictureView>& view, const std::string& path);
    /// One that the event's bundle has.
    static Ref<Texture> BundledPicture(const std::string& name);
};

}  // namespace game::Struckout
