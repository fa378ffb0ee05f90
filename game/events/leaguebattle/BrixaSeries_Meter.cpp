/*
 * Paints the meter of one area. Set fills both league gauges, colours the cursor and picks the
 * holder's icon, then lets SetActive fade the parts according to whether the area is in play.
 */
#include "game/events/leaguebattle/BrixaSeries_Meter.h"

namespace game {

COMPONENT(BrixaSeries_Meter)

using BrixaSeries::LEAGUE;

void BrixaSeries_Meter::Set(const BrixaSeries::AreaData& area, int league, bool isNow) {
    // A contested area has 0.8 as its upper limit instead of 1, so a full bar is left to areas
    // that are decided.
    constexpr float least = 0.1f, mostWhileContested = 0.8f;
    const float most = area.IsContested() ? mostWhileContested : 1;
    // For a player without a league the gauges keep their former fill.
    if (league == LEAGUE::CENTRAL || league == LEAGUE::PACIPIC) {
        const auto fill = [&](int side) {
            return BrixaSeries::FillOf(area.RateOf(side, league), least, most);
        };
        m_CentralGauge->SetFill(fill(LEAGUE::CENTRAL));
        m_PacificGauge->SetFill(fill(LEAGUE::PACIPIC));
    }
    m_CursorFrame->Owner().SetActive(isNow);
    m_CursorFrame->SetColour(area.isExcite == 1 ? Colour(1, 0, 0, 1) : Colour::White);
    m_Icon->SetSprite(area.getLeague == LEAGUE::CENTRAL   ? "icon_crntral"
                      : area.getLeague == LEAGUE::PACIPIC ? "icon_pacific_map"
                                                          : "icon_notopen");
    SetActive(area.IsInPlay());
    m_Hot->Owner().SetActive(area.isExcite != 0);
}

// Works through alpha alone, so the nodes stay active; the key and the inactive frame appear just
// when the gauges vanish.
void BrixaSeries_Meter::SetActive(bool isActive) {
    for (const auto& sprite : {m_CentralGauge, m_PacificGauge, m_Icon, m_Base, m_Frame}) {
        sprite->SetAlpha(isActive ? 1 : 0);
    }
    m_AreaName->SetAlpha(isActive ? 1 : 0.5f);
    m_InActiveFrame->SetAlpha(isActive ? 0 : 1);
    m_Key->SetAlpha(isActive ? 0 : 1);
}

}  // namespace game
