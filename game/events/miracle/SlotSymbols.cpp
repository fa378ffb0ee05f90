/*
 * Maps a symbol's number to its picture name and dresses one reel with it: the base is set for
 * each symbol, the item only when there is one.
 */
#include "game/events/miracle/SlotSymbols.h"

#include <array>

#include "game/Game.h"

namespace game::SlotSymbols {

const std::string& NameOf(int symbol) {
    static const std::array<std::string, 5> names{"", "muscat", "apple", "pineapple", "dia"};
    // Numbers outside 0 to 4, such as -1 or 5, give the empty name.
    return names[symbol >= 0 && symbol < static_cast<int>(names.size()) ? symbol : 0];
}

void ShowReel(toolkit::SpriteView& item, toolkit::SpriteView& base, int symbol) {
    constexpr int pineapple = 3;
    base.SetSprite(symbol == Diamond     ? "slot_base_dia"
                   : symbol == pineapple ? "slot_base_paineapple"
                                         : "slot_base");
    base.SizeToSprite();
    item.Owner().SetActive(symbol != 0);
    if (symbol == 0) return;
    item.SetSprite(NameOf(symbol));
    item.SizeToSprite();
    item.Owner().SetLocalScale(Vec3(Scale));
}

}  // namespace game::SlotSymbols
