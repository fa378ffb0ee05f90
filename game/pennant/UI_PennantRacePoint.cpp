/*
 * Writes a number with one sprite per digit, putting each digit into a sprite name pattern and
 * hiding the places that the number doesn't need.
 */
#include "game/pennant/UI_PennantRacePoint.h"

#include <algorithm>

namespace game {

COMPONENT(UI_PennantRacePoint)

void UI_PennantRacePoint::SetParam(int racePoint, const std::string& strSpriteName) {
    constexpr std::string_view Place = "[NUM]";
    if (!strSpriteName.empty()) m_SpriteName = strSpriteName;
    const std::string text = std::to_string(std::clamp(racePoint, 0, 9999));
    const auto digits = Digits();
    for (size_t place = 0; place < digits.size(); ++place) {
        const bool isShown = place < text.size();
        digits[place]->Owner().SetActive(isShown);
        if (!isShown) continue;
        // Places count from the units, the text from the left: for 250, place 0 takes index 2, the
        // "0", and sits two digit widths to the right.
        const size_t index = text.size() - 1 - place;
        std::string name = m_SpriteName;
        const size_t at = name.find(Place);
        if (at != name.npos) name.replace(at, Place.size(), 1, text[index]);
        digits[place]->SetSprite(name);
        digits[place]->Owner().SetLocalPosition({static_cast<float>(index) * m_DigitWidth, 0, 0});
    }
}

}  // namespace game
