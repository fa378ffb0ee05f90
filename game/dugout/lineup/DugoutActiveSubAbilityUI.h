#pragma once

#include <vector>

#include "game/dugout/data/TeamAbility.h"
#include "game/dugout/lineup/AbilityPanel.h"
#include "toolkit/Label.h"

namespace game {

/// The name of a sub ability, and how many cards of the team have it.
class DugoutActiveSubAbilityListItem : public Component {
public:
    void SetUp(const Dugout::ActiveSubAbilityData& data);

    FIELDS(m_SubAbilityName, m_SubAbilityActiveCount)

private:
    Need<Label> m_SubAbilityName, m_SubAbilityActiveCount;
};

/// The sub abilities that are in effect, also with changes that aren't saved yet.
class DugoutActiveSubAbilityUI : public AbilityPanel {
public:
    void Show();

    FIELDS_OF(AbilityPanel, m_DetailTargetItem, m_EffectDesc, m_Rarity, m_ActiveTrigger)

private:
    size_t Count() const override { return sortedSubAbilityData.size(); }
    void FillDetail(size_t number) override;

    Need<DugoutActiveSubAbilityListItem> m_DetailTargetItem;
    Need<Label> m_EffectDesc, m_Rarity, m_ActiveTrigger;

    std::vector<Dugout::ActiveSubAbilityData> sortedSubAbilityData;
};

}  // namespace game
