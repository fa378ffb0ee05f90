/*
 * Writes count and runs to the present stadium's board as text with colour tags, or does nothing
 * without a board.
 */
#include "game/play/stadium/StadiumBoard.h"

#include <fmt/format.h>

namespace game {

COMPONENT(StadiumBoard)

namespace {

std::string Lamps(char name, int lit, int count, std::string_view colour) {
    // With 2 lit of 3, two dots take the colour, then the tag changes and the third is dark.
    std::string text = fmt::format("{} <color={}>", name, colour);
    for (int i = 0; i < count; ++i) text += i == lit ? "</color><color=#2A3A48>●" : "●";
    return text + "</color>";
}

}  // namespace

void StadiumBoard::Show(int balls, int strikes, int outs, std::string_view runs) {
    const Ref<Node> node = World::Find("/GameLayer/BackScreen/Board");
    if (!node) return;
    const auto board = node->Get<StadiumBoard>();
    board->m_Count->text = Lamps('B', balls, 3, "#60CE70") + "  " +
                           Lamps('S', strikes, 2, "#FACE4A") + "  " +
                           Lamps('O', outs, 2, "#EC5848");
    board->m_Runs->text = runs;
}

}  // namespace game
