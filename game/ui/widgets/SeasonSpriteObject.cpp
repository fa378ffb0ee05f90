/*
 * Shows a season number as sprites for a four-digit year and a season, with the year's first two
 * digits fixed.
 */
#include "game/ui/widgets/SeasonSpriteObject.h"

namespace game {

COMPONENT(SeasonSpriteObject)

void SeasonSpriteObject::OnEnable() {
    m_Year03->SizeToSprite();
    m_Year04->SizeToSprite();
    m_SeasonNumber->SizeToSprite();
}

void SeasonSpriteObject::Setup(int season) {
    auto show = [](SpriteView& sprite, std::string_view digit) {
        sprite.SetSprite(digit.empty() ? "" : fmt::format("season{}", digit));
        sprite.SizeToSprite();
    };
    const std::string digits = fmt::format("{}", season);
    const std::string_view text = digits;
    show(*m_Year01, "2");
    show(*m_Year02, "0");
    // 191 gives 1 and 9 for the year and 1 for the season. A single digit leaves the second piece
    // empty, which `show` turns into an empty sprite name.
    show(*m_Year03, text.substr(0, 1));
    show(*m_Year04, text.substr(1, 1));
    show(*m_SeasonNumber, text.substr(text.size() - 1));
}

}  // namespace game
