/*
 * Writes a number in digit sprites, taking its characters from the back so that the last one stays
 * in place whatever the length.
 */
#include "game/ui/widgets/PointDigits.h"

#include <cmath>

#include "game/app/Debug.h"

namespace game {

namespace {

/// Up to one decimal, and no zero before the point: "3", "12.5", ".5".
std::string ShortNumber(float value) {
    // Whole tenths keep float noise out of the text: 12.5 becomes 125, then "12" and ".5".
    const auto tenths = static_cast<int64_t>(std::round(value * 10.0f));
    std::string text = tenths < 10 ? "" : fmt::format("{}", tenths / 10);
    if (tenths % 10 != 0) text += fmt::format(".{}", tenths % 10);
    return text;
}

}  // namespace

void PointDigits::Setup(float value) {
    m_Parent->Owner().SetActive(value > 0);
    if (value <= 0) return;
    std::string text = ShortNumber(value);
    for (const auto& digit : m_Digits) {
        digit->Owner().SetActive(!text.empty());
        // Sprites left over once the text is used up have just been hidden.
        if (text.empty()) continue;
        const char last = text.back();
        text.pop_back();
        digit->SetSprite(m_strNameTop + (last == '.' ? "period" : std::string(1, last)));
        digit->SizeToSprite();
    }
    // Comes last, when the sprites have their new sizes.
    m_Parent->LayoutNextUpdate();
}

void PointData2::FromJSON() const {
    Debug::Log("POINT_DATA ***************** ");
}

}  // namespace game
