#pragma once

#include <vector>

#include "game/dugout/data/TeamAbility.h"
#include "game/dugout/lineup/AbilityPanel.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The name of a team ability, and whether the team has it.
class DugoutTeamAbilityListItem : public Component {
public:
    void Setup(const Dugout::TeamAbility& ability);

    FIELDS(m_AbilityName, m_ConditionButtonSprite, m_NewIcon)

private:
    Need<Label> m_AbilityName;
    Need<SpriteView> m_ConditionButtonSprite;
    Need<Node> m_NewIcon;
};

/// What the team can do as a whole. While cards are being changed, also what it would gain or lose.
class DugoutTeamAbilityUI : public AbilityPanel {
public:
    using Abilities = std::vector<Dugout::TeamAbility>;

    void OnEnable() override;
    void OnDisable() override;

    void Show(const Abilities& teamAbilities);

    /// A line for each.
    static std::string Names(const Abilities& abilities);

    FIELDS_OF(AbilityPanel, m_ActiveCount, m_DetailAbilityItem, m_DetailEffectText,
              m_DetailDescription, m_ProbabilityStarIcon, m_DiffGroup, m_PlusAbilities,
              m_MinusAbilities)

private:
    size_t Count() const override { return m_CachedTeamAbilitiesData.size(); }
    void FillDetail(size_t number) override;

    Need<Label> m_ActiveCount;
    Need<DugoutTeamAbilityListItem> m_DetailAbilityItem;
    Need<Label> m_DetailEffectText, m_DetailDescription;
    std::vector<Ref<Node>> m_ProbabilityStarIcon;
    Need<Node> m_DiffGroup;
    Need<Label> m_PlusAbilities, m_MinusAbilities;  // their names

    Abilities m_CachedTeamAbilitiesData;  // as listed
};

}  // namespace game
