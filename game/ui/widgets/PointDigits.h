#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "toolkit/DigitRow.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A number like 12.5 in sprites, for the fields of a screen.
struct PointDigits {
    FIELDS(m_strNameTop, m_Parent, m_Digits)

    /// 0 and less hides it. What the sprites have no room for is left out, from the front.
    void Setup(float value);

    std::string m_strNameTop;  // sprites are named so, and then by the digit or "period"
    Need<DigitRow> m_Parent;
    std::vector<Ref<SpriteView>> m_Digits;  // from the last digit to the first
};

struct PointData2 {
    void FromJSON() const;
};

}  // namespace game
