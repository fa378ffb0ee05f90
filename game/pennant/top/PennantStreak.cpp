/*
 * Shows the current winning streak, its bonus and a separate line of text.
 */
#include "game/pennant/top/PennantStreak.h"

namespace game {

COMPONENT(PennantStreak)

void PennantStreak::Show(const Pennant& pennant) {
    constexpr int LongStreak = 10;
    const int wins = pennant.currentWinNum;
    m_Meter2_Win->SetText(std::to_string(wins));
    m_Meter2_Rate->SetText(fmt::format("{}%UP", pennant.RisingForce(wins)));
    // Nine wins still give title1_1, ten give title2_1. Title and glow take the same sprite so
    // that they match.
    const char* mark = wins >= LongStreak ? "title2_1" : "title1_1";
    m_Meter2_Mark->SetSprite(mark);
    m_Meter2_AnimMark->SetSprite(mark);
    m_Meter2_Mark->Owner().SetActive(wins > 0);
}

void PennantStreak::ShowLine(const std::string& text) {
    m_Meter2_Label->SetText(text);
    m_Meter2_Label->Owner().SetActive(!text.empty());
}

}  // namespace game
