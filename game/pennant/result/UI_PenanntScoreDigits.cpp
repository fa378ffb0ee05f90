/*
 * Draws a number with sprites on one of two sets of nodes: a lone digit below ten, a tens and
 * units pair from there on. ChangeActive picks the set, and ShowDigit puts each digit into its
 * sprite's name.
 */
#include "game/pennant/result/UI_PenanntScoreDigits.h"

#include <algorithm>

namespace game::Baseball::Pennant {

COMPONENT(UI_PenanntScoreDigits)

namespace {

// The name is a copy, so the caller's pattern survives for the next digit; a name without the
// placeholder is used as it is.
void ShowDigit(toolkit::SpriteView& sprite, std::string name, int digit) {
    constexpr std::string_view Place = "[num]";
    const size_t place = name.find(Place);
    if (place != name.npos) name.replace(place, Place.size(), std::to_string(digit));
    sprite.SetSprite(name);
    sprite.SizeToSprite();
}

}  // namespace

void UI_PenanntScoreDigits::SetScore(int nScore, const std::string& strSpriteName,
                                     const std::string& strSpriteName_1,
                                     const std::string& strspriteName_10) {
    m_nScore = nScore;
    // Only the drawn value is capped: 120 shows as 99, while GetScore still returns 120.
    const int shown = std::min(nScore, 99);
    ChangeActive(shown);
    if (shown < 10) return ShowDigit(*m_ScoreDigit_1, strSpriteName, shown);
    const auto nameOr = [&](const std::string& name) {
        return name.empty() ? strSpriteName : name;
    };
    ShowDigit(*m_ScoreDigit10, nameOr(strspriteName_10), shown / 10);
    ShowDigit(*m_ScoreDigit01, nameOr(strSpriteName_1), shown % 10);
}

void UI_PenanntScoreDigits::Clear() {
    m_nScore = 0;
    ChangeActive(0);
    m_ScoreDigit_1->SetSprite("");
}

void UI_PenanntScoreDigits::ChangeActive(int nScore) {
    m_ScoreDigit_1->Owner().SetActive(nScore < 10);
    m_ScoreDigit01->Owner().SetActive(nScore >= 10);
    m_ScoreDigit10->Owner().SetActive(nScore >= 10);
}

}  // namespace game::Baseball::Pennant
