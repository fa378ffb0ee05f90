/*
 * Draws a streak of wins as a row of cells with a meter and flames. Show writes the texts and the
 * real streak, while ShowWins alone changes only the marks, which suits examples.
 */
#include "game/pennant/top/PennantWinMeter.h"

#include "game/pennant/PennantColor.h"

namespace game {

COMPONENT(PennantWinMeter)

void PennantWinMeter::Show(const Pennant& pennant) {
    for (size_t i = 0; i < m_WinObj.size(); ++i) {
        const bool isKnown = i < pennant.risingForce.size();
        m_WinObj[i].TextLabel->SetText(isKnown ? fmt::format("{}%UP", pennant.risingForce[i]) : "");
    }
    ShowWins(pennant.currentWinNum);
    // ShowWins has just shown the flames and turned the effect off, so both are set after it. The
    // effect stays for a streak that is begun but not full.
    m_Flames->Hide();
    m_MeterEffect->SetActive(pennant.currentWinNum > 0 &&
                             pennant.currentWinNum < static_cast<int>(m_WinObj.size()));
}

void PennantWinMeter::ShowWins(int wins) {
    using Baseball::Pennant::PennantColor;
    const int count = static_cast<int>(m_WinObj.size());
    for (int i = 0; i < count; ++i) {
        // Only the last win's cell is active: with ten cells, 3 wins mark index 2, 12 wins mark
        // index 9, and 0 gives -1, which matches none.
        const bool isActive = i == std::min(wins, count) - 1;
        m_WinObj[i].bg->SetSprite(isActive ? "win_active" : "win_inactive");
        m_WinObj[i].NumLabel->SetColour(isActive ? PennantColor::White : PennantColor::Gray);
        m_WinObj[i].TextLabel->SetColour(isActive ? PennantColor::Yellow : PennantColor::Gray);
    }
    const bool isFull = wins >= count;
    m_Meter->SetSprite(isFull ? "max" : "normal");
    m_MeterMark->SetSprite(isFull ? "powerMAX" : wins > 0 ? "powerup1" : "powerup0");
    m_MeterEffect->SetActive(false);
    m_Flames->Show(wins);
}

}  // namespace game
