#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// What many of the league's screens show or do in the same way.
struct LeagueWidgets {
    /// A picture by its path in the league's records; nothing until it is there.
    static void ShowPicture(const Ref<PictureView>& view, const std::string& path);
    /// The first two digits of at least two, each in a sprite: "07".
    static void ShowLevel(const std::vector<Ref<SpriteView>>& digits, int level,
                          std::string_view prefix = "");
    /// The chosen one gets the sprite with an "A".
    static void ShowChoice(const std::vector<Ref<SpriteView>>& buttons, int chosen);
    /// Bright and to be pressed, or neither.
    static void ShowPressable(Node& button, bool pressable);

    /// White, or red for what the league hasn't got.
    static Colour HasEnough(bool enough) {
        return enough ? Colour::White : Colour(1, 0.45f, 0.4f, 1);
    }

    /// The member's own page, from where the host comes back to that scene type. The player's own
    /// isn't opened.
    static void OpenMember(const std::string& userId, std::string_view situation = {});
    static bool IsPlayer(const std::string& userId);

    // Buttons in rows. Each has the number of its row behind its name, so that a click comes to the
    // screen's OnClickSelect.

    /// Names all buttons of the row that begin with "Select_".
    static void NumberButtons(const Node& row, size_t number);
    /// "Select_Cansel" of "Select_Cansel03".
    static std::string_view ActionOf(const Node& button);
};

}  // namespace game
