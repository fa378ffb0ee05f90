/*
 * Wraps a radar chart of team values with a level label and remembers whether it is open; Setup
 * supplies the values before Show.
 */
#include "game/cups/soc/StatusRadarChart.h"

namespace game {

COMPONENT(StatusRadarChart)

void StatusRadarChart::Setup(const SOCTop_Data::PickUp& values) {
    m_Chart->Setup(values.statusRange, values.playerStatus, values.playerStatusReinforce,
                   values.opponentStatus);
    // Whole division: ranges of 100 and 110 both give Lv.5.
    m_ChartLevel->SetText(fmt::format("Lv.{}", values.statusRange / LevelStep));
}

void StatusRadarChart::Show() {
    m_bShow = true;
    Owner().SetActive(true);
    m_Chart->Show();
}

void StatusRadarChart::Hide() {
    if (!m_bShow) return;
    m_bShow = false;
    m_Chart->Hide();
    Owner().SetActive(false);
}

void StatusRadarChart::Leave() {
    Hide();
    // Reached even if the chart was already hidden.
    m_Chart->Leave();
}

void StatusRadarChart::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "button_dugout_close") Hide();
}

}  // namespace game
