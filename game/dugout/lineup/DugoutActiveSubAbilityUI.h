#pragma once

#include <vector>

#include "game/dugout/data/TeamAbility.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"

namespace game {

class DugoutPanelOwner;

/// The name of a sub ability, and how many cards of the team have it.
class DugoutActiveSubAbilityListItem : public Component {
public:
    void SetUp(const Dugout::ActiveSubAbilityData& data);

    FIELDS(m_SubAbilityName, m_SubAbilityActiveCount)

private:
    Need<Label> m_SubAbilityName, m_SubAbilityActiveCount;
};

/// The sub abilities that are in effect, also with changes that aren't saved yet.
class DugoutActiveSubAbilityUI : public UtilUIBase {
public:
    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    void Show();
    void Hide() { Owner().SetActive(false); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_ListView, m_DetailView, m_List, m_DetailTargetItem, m_EffectDesc, m_Rarity,
           m_ActiveTrigger, m_PrevBtn, m_NextBtn)

private:
    void SwitchView(bool isList);
    void SetupDetailView(int number);  // stays where it is past the ends

    Need<Node> m_ListView, m_DetailView;
    Need<RowList> m_List;
    Need<DugoutActiveSubAbilityListItem> m_DetailTargetItem;
    Need<Label> m_EffectDesc, m_Rarity, m_ActiveTrigger;
    Need<Node> m_PrevBtn, m_NextBtn;

    std::vector<Dugout::ActiveSubAbilityData> sortedSubAbilityData;
    int m_ShowDetailIndex = 0;
    DugoutPanelOwner* m_owner = nullptr;  // holds this panel
};

}  // namespace game
