#pragma once

#include <string>

#include "toolkit/SpriteView.h"

/// What the slot's reels can show: 0 nothing, 1 to 3 fruits, 4 a diamond.
namespace game::SlotSymbols {

struct Symbol {
    std::string picture;  // the part of the names of its pictures
    const char* title;    // for the player
    const char* sound;    // when it comes out of its box
};

constexpr int Diamond = 4;
constexpr float Scale = 0.35f;  // of their sprites on a reel

/// Empty texts for nothing, and for what isn't known.
const Symbol& Of(int symbol);
inline const std::string& NameOf(int symbol) {
    return Of(symbol).picture;
}
/// A reel: the symbol, and the field below it.
void ShowReel(toolkit::SpriteView& item, toolkit::SpriteView& base, int symbol);

}  // namespace game::SlotSymbols
