#pragma once

#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/dugout/lists/CardPage.h"
#include "toolkit/Grid.h"

namespace game {

/// The cup's rules, and the player's cards that meet them: on one tab those that do their part for
/// the team's rule, on the other those that gain by themselves.
class DugoutSOCRuleUI : public CardPage {
public:
    using Scene = DugoutPanelOwner::Scene;

    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    void Show(Scene ePrevScene);

    void OnClickCharaDataList(const Row&) override {}
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(CardPage, m_TeamButton, m_SoloButton, m_TeamCount, m_SoloCount, m_TeamViewParent,
              m_SoloViewParent, m_TeamRule, m_SoloRule, m_RuleTeam, m_TeamLogo, m_RuleCost,
              m_CostLabel)

protected:
    void ShowCount() override;
    void OnClickButton(const std::string& name) override;

private:
    void RefreshList();
    void ShowTab(bool bViewTeam);
    void ShowRules();
    void ShowClubs();

    Need<SpriteView> m_TeamButton, m_SoloButton;
    Need<Label> m_TeamCount, m_SoloCount;  // how many of them stand in the team
    Need<Node> m_TeamViewParent, m_SoloViewParent;
    Need<Label> m_TeamRule;
    std::vector<Ref<Label>> m_SoloRule;
    Need<Grid> m_RuleTeam;  // for a rule of clubs
    std::vector<Ref<SpriteView>> m_TeamLogo;
    Need<Node> m_RuleCost;  // for a rule of costs
    Need<Label> m_CostLabel;

    CharaList m_lstTeam, m_lstSolo;
    bool m_bViewTeam = true;
    DugoutPanelOwner* m_owner = nullptr;  // holds this panel
    Scene m_PrevMainScene = Scene::Field;
};

}  // namespace game
