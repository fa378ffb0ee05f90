/*
 * Turns a rank into sprite names or text and switches a row between the two. Each way through Show
 * sets all three widgets, so a reused row keeps nothing of its former rank.
 */
#include "game/ui/rankings/RankMark.h"

namespace game {

std::string RankMark::RibbonOf(int64_t rank) {
    constexpr const char* Ribbons[] = {"goldranker", "silverranker", "bronzeranker"};
    // The range is checked first, so 0 or 4 never reaches the array; rank 1 takes index 0.
    return rank >= 1 && rank <= RankIconMax ? Ribbons[rank - 1] : "";
}

std::string RankMark::MedalOf(int64_t rank) {
    return rank >= 1 && rank <= RankIconMax ? fmt::format("no{}", rank) : "";
}

std::string RankMark::PlaceOf(int64_t rank) {
    return NumberOf(rank) + "位";
}

void RankMark::Show(int64_t rank, SpriteView& medal, SpriteView& ribbon, Label& text) {
    if (rank < 1 || rank > RankIconMax) {
        // Rank 12 gives "12位", while 0 gives an empty text.
        ShowText(rank < 1 ? "" : fmt::format("{}位", rank), medal, ribbon, text);
        return;
    }
    medal.SetEnabled(true);
    medal.SetSprite(MedalOf(rank));
    ribbon.SetEnabled(true);
    ribbon.SetSprite(RibbonOf(rank));
    text.Owner().SetActive(false);
}

void RankMark::ShowText(const std::string& shown, SpriteView& medal, SpriteView& ribbon,
                        Label& text) {
    medal.SetEnabled(false);
    ribbon.SetEnabled(false);
    text.Owner().SetActive(true);
    text.SetText(shown);
}

}  // namespace game
