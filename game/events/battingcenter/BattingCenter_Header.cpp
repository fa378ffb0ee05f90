/*
 * Writes the values it is given into the top of the screen and hides the marks that don't apply;
 * it keeps no numbers of its own.
 */
#include "game/events/battingcenter/BattingCenter_Header.h"

#include "toolkit/RowList.h"

namespace game {

COMPONENT(BattingCenter_Header)

void BattingCenter_Header::SetBallNum(int number) {
    m_BallNum->SetText(std::to_string(number));
    for (size_t i = 0; i < m_arrBall.size(); ++i) {
        // For 3 balls, icons 0 to 2 are lit and the rest go dark.
        m_arrBall[i]->SetEnabled(static_cast<int>(i) < number);
    }
}

void BattingCenter_Header::SetSenkyuGanLv(int level) {
    m_SenkyuGan->SetActive(level > 0);
    SetText(*m_SenkyuGan, "Text", fmt::format("選球眼 Lv.{}", level));
}

void BattingCenter_Header::SetPointUp(int percent) {
    m_PointUp->SetActive(percent != 0);
    SetText(*m_PointUp, "Text", fmt::format("+{}%", percent));
    // The hidden bonus mark would leave a gap, so the other mark moves there.
    if (percent == 0) m_SenkyuGan->SetLocalPosition(m_PointUp->LocalPosition());
}

void BattingCenter_Header::SetEventPoint(int points) {
    m_EventPoint->SetText(fmt::format("{}Pt", points));
}

void BattingCenter_Header::SetLimitMissionVisible(bool visible) {
    m_LimitMission->SetActive(visible);
}

}  // namespace game
