#pragma once

#include <vector>

#include "game/dugout/data/TeamAbility.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

class DugoutPanelOwner;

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
class DugoutTeamAbilityUI : public UtilUIBase {
public:
    using Abilities = std::vector<Dugout::TeamAbility>;

    void OnEnable() override;
    void OnDisable() override;

    void Show(const Abilities& teamAbilities, DugoutPanelOwner& owner);
    void Hide() { Owner().SetActive(false); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_ActiveCount, m_ListGroup, m_DetailGroup, m_List, m_DetailAbilityItem,
           m_DetailEffectText, m_DetailDescription, m_ProbabilityStarIcon, m_NextArrow, m_PrevArrow,
           m_DiffGroup, m_PlusAbilities, m_MinusAbilities)

private:
    void ShowList(bool isList);
    void ShowDetail(int number);  // stays where it is past the ends

    Need<Label> m_ActiveCount;
    Need<Node> m_ListGroup, m_DetailGroup;
    Need<RowList> m_List;
    Need<DugoutTeamAbilityListItem> m_DetailAbilityItem;
    Need<Label> m_DetailEffectText, m_DetailDescription;
    std::vector<Ref<Node>> m_ProbabilityStarIcon;
    Need<Node> m_NextArrow, m_PrevArrow;
    Need<Node> m_DiffGroup;
    Need<Label> m_PlusAbilities, m_MinusAbilities;  // their names

    Abilities m_CachedTeamAbilitiesData;  // as listed
    int m_DetailAbilityNum = 0;
    DugoutPanelOwner* m_owner = nullptr;  // holds this panel
};

}  // namespace game
