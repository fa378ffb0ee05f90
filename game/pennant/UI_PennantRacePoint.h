#pragma once

#include <array>
#include <string>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A number of race points in sprites, up to 9999, that begins at its node and runs to the right.
class UI_PennantRacePoint : public Component {
public:
    /// `strSpriteName` has "[NUM]" for the digit; an empty one keeps the last.
    void SetParam(int racePoint, const std::string& strSpriteName);

    FIELDS(m_Digit_1, m_Digit_10, m_Digit_100, m_Digit_1000, m_Digit_10000, m_SpriteName,
           m_DigitWidth)

private:
    std::array<Ref<toolkit::SpriteView>, 5> Digits() const {
        return {m_Digit_1, m_Digit_10, m_Digit_100, m_Digit_1000, m_Digit_10000};
    }

    Need<toolkit::SpriteView> m_Digit_1, m_Digit_10, m_Digit_100, m_Digit_1000, m_Digit_10000;
    std::string m_SpriteName = "[NUM]";
    float m_DigitWidth = 0;
};

}  // namespace game
