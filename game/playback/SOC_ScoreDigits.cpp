/*
 * Shows a score as sprites named by a head and a digit, in one place below ten and in two from ten
 * on.
 */
#include "game/playback/SOC_ScoreDigits.h"

#include <algorithm>

namespace game {

COMPONENT(SOC_ScoreDigits)

void SOC_ScoreDigits::SetScore(int score, const std::string& head) {
    // Stored first, as the call below already builds sprite names from it.
    m_strSpriteName_head = head;
    SetScore(score);
}

void SOC_ScoreDigits::SetScore(int score) {
    m_nScore = score;
    ChangeActive(score);
    // Limits only what is drawn: 120 shows as 99, -3 as 0.
    const int shown = std::clamp(score, 0, 99);
    if (shown < 10) return ShowDigit(*m_ScoreDigit_1, shown);
    ShowDigit(*m_ScoreDigit10, shown / 10);
    ShowDigit(*m_ScoreDigit01, shown % 10);
}

void SOC_ScoreDigits::ChangeActive(int score) {
    m_ScoreDigit_1->Owner().SetActive(score < 10);
    m_ScoreDigit01->Owner().SetActive(score >= 10);
    m_ScoreDigit10->Owner().SetActive(score >= 10);
}

void SOC_ScoreDigits::ShowDigit(toolkit::SpriteView& sprite, int digit) const {
    sprite.SetSprite(m_strSpriteName_head + std::to_string(digit));
    sprite.SizeToSprite();
}

}  // namespace game
