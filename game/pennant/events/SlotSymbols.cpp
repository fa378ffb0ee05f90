/*
 * Maps a symbol's number to its picture, title and sound, and draws it on a reel. ShowReel takes
 * the picture's name from the same table through NameOf.
 */
#include "game/pennant/events/SlotSymbols.h"

#include <array>

#include "game/Game.h"

namespace game::SlotSymbols {

const Symbol& Of(int symbol) {
    static const std::array<Symbol, 5> symbols{{{"", "", ""},
                                                {"muscat", "＜マスカット＞", "getMuscat"},
                                                {"apple", "＜リンゴ＞", "getApple"},
                                                {"pineapple", "＜パイナップル＞", "getPineapple"},
                                                {"dia", "＜ダイアモンド＞", "getDiamond"}}};
    // A number outside 0 to 4, such as -1 or 5, falls back to the empty entry. The table is
    // static, so the returned reference stays valid.
    return symbols[symbol >= 0 && symbol < static_cast<int>(symbols.size()) ? symbol : 0];
}

void ShowReel(toolkit::SpriteView& item, toolkit::SpriteView& base, int symbol) {
    constexpr int pineapple = 3;
    // The field is set before the test for an empty reel, so it is updated even when the symbol is
    // hidden.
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
