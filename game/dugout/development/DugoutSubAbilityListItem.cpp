/*
 * Writes a sub ability into three labels, and swaps a sprite to show whether its row is chosen.
 */
#include "game/dugout/development/DugoutSubAbilityListItem.h"

namespace game {

COMPONENT(DugoutSubAbilityForgetListItem)
COMPONENT(DugoutSubAbilityListItem)

void DugoutSubAbilityForgetListItem::Show(const Dugout::SubAbility& subAbility) {
    // An empty text drops its heading too, so that no "効果:" is left standing alone.
    const auto line = [](const char* head, const std::string& text) {
        return text.empty() ? "" : head + text;
    };
    m_SubAbilityName->SetText(subAbility.name);
    m_Efficacy->SetText(line("効果:", subAbility.effectText));
    m_Conditions->SetText(line("発動条件:", subAbility.triggerText));
}

void DugoutSubAbilityListItem::SetSelected(bool selected) {
    m_CheckMark->SetSprite(selected ? "ability_selectA" : "ability_select");
}

}  // namespace game
