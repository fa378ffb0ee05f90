#pragma once

#include <string>

#include "toolkit/SpriteView.h"

/// What the slot's reels can show: 0 nothing, 1 to 3 fruits, 4 a diamond.
namespace game::SlotSymbols {

constexpr int Diamond = 4;
constexpr float Scale = 0.35f;  // of their sprites on a reel

/// The part of the names of its pictures; empty for nothing.
const std::string& NameOf(int symbol);
/// A reel: the symbol, and the field below it.
void ShowReel(toolkit::SpriteView& item, toolkit::SpriteView& base, int symbol);

}  // namespace game::SlotSymbols
