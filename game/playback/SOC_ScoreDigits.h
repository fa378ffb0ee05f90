#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A score in sprites. From ten on it has two digits in places of their own; 99 is the most that it
/// shows.
class SOC_ScoreDigits : public Component {
public:
    void OnWake() override { ChangeActive(m_nScore); }

    void SetScore(int score);
    /// `head` is the beginning of the sprites' names, before the digit.
    void SetScore(int score, const std::string& head);
    void ChangeActive(int score);  // the digits for that score

    int GetScore() const { return m_nScore; }  // as it was set, also above 99

    FIELDS(m_ScoreDigit_1, m_ScoreDigit01, m_ScoreDigit10, m_strSpriteName_head)

private:
    void ShowDigit(toolkit::SpriteView& sprite, int digit) const;

    Need<toolkit::SpriteView> m_ScoreDigit_1;                  // the only one
    Need<toolkit::SpriteView> m_ScoreDigit01, m_ScoreDigit10;  // units and tens
    std::string m_strSpriteName_head;
    int m_nScore = 0;
};

}  // namespace game
