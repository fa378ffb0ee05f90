#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game::Baseball::Pennant {

/// The runs of an inning in sprites. From ten on its two digits have pictures of their own.
class UI_PenanntScoreDigits : public Component {
public:
    void OnWake() override { ChangeActive(m_nScore); }

    /// Names of sprites, with "[num]" for the digit: of one digit, of units and tens when there are
    /// two. Empty ones are like the first. Above 99 it shows 99.
    void SetScore(int nScore, const std::string& strSpriteName, const std::string& strSpriteName_1,
                  const std::string& strspriteName_10);
    void Clear();                              // the inning wasn't played
    int GetScore() const { return m_nScore; }  // as it was set
    void ChangeActive(int nScore);

    FIELDS(m_ScoreDigit_1, m_ScoreDigit01, m_ScoreDigit10)

private:
    Need<toolkit::SpriteView> m_ScoreDigit_1;                  // the only one
    Need<toolkit::SpriteView> m_ScoreDigit01, m_ScoreDigit10;  // units and tens
    int m_nScore = 0;
};

}  // namespace game::Baseball::Pennant
