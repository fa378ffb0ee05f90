/*
 * Registers four widgets of the batting, and places and fills the one for a target's points.
 */
#include "game/events/leaguebattle/BrixaSeries_BattingWidgets.h"

namespace game {

COMPONENT(BrixaSeries_StartUI)
COMPONENT(BrixaSeries_EndUI)
COMPONENT(BrixaSeries_AddScore)
COMPONENT(BrixaSeries_GetScore)

void BrixaSeries_GetScore::SetOffset(Vec3 vPos) {
    m_cOffset->SetLocalPosition(vPos);
}

void BrixaSeries_GetScore::SetScore(int nScore, bool isGold) {
    constexpr Colour gold(1, 0.8509804f, 0, 1);
    m_cNumber->SetText(fmt::format("+{}", nScore));
    // White is set explicitly, since the same widget may have been golden before.
    for (const auto& label : {m_cNumber, m_cPt}) label->SetColour(isGold ? gold : Colour::White);
}

}  // namespace game
