#pragma once

#include <cstdint>
#include <string>

#include "game/Game.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Shows a rank in a row: a medal and a ribbon for the first three, else a text. A rank below 1
/// shows nothing.
struct RankMark {
    static constexpr int RankIconMax = 3;
    /// "goldranker" and so on; empty for ranks without one.
    static std::string RibbonOf(int64_t rank);
    static std::string MedalOf(int64_t rank);
    /// "-" for who has no rank yet.
    static std::string NumberOf(int64_t rank) { return rank < 1 ? "-" : std::to_string(rank); }
    /// "12位"; "-位" for who has no rank yet.
    static std::string PlaceOf(int64_t rank);

    static void Show(int64_t rank, SpriteView& medal, SpriteView& ribbon, Label& text);
    static void ShowText(const std::string& shown, SpriteView& medal, SpriteView& ribbon,
                         Label& text);
};

}  // namespace game
