#pragma once

#include "game/dugout/data/TeamAbility.h"
#include "game/dugout/lists/CardPage.h"

namespace game {

class DugoutSubMenuScene;

/// Cards with which one may change places: a starting member with those on the bench, and the other
/// way round. Before it counts, the player sees what it would do.
class DugoutChangeOrderUI : public CardPage {
public:
    void Setup(const Ref<DugoutSubMenuScene>& scene) { m_MainScene = scene; }
    void Show(const Chara& charaData);

    void OnClickCharaDataList(const Row& row) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(CardPage, m_BaseChara, m_ChangeBasePos, m_TargetBasePos, m_CostAfter, m_CostBefore,
              m_TotalCapaAfter, m_TotalCapaBefore, m_PlusAbilityList, m_MinusAbilityList,
              m_SelectListUI, m_ChangeConfirmUI)

protected:
    void OnClickButton(const std::string& name) override;

private:
    static bool Fits(const Dugout::CharaData& starter, const Dugout::CharaData& bench);
    /// What it would do if that card and the base changed their places.
    Routine Preview(Chara card);
    void InitializeChangeConfirmUI(const Dugout::OrderChangeData& change);
    Routine Decide();
    void ShowDetail(const Chara& card) const;

    Need<Node> m_BaseChara;                       // holds the row of the card that it is about
    Need<Node> m_ChangeBasePos, m_TargetBasePos;  // those of who leaves the team, and who comes
    Need<Label> m_CostAfter, m_CostBefore, m_TotalCapaAfter, m_TotalCapaBefore;
    Need<Label> m_PlusAbilityList, m_MinusAbilityList;  // that the team would gain and lose
    Need<Node> m_SelectListUI, m_ChangeConfirmUI;
    Ref<DugoutSubMenuScene> m_MainScene;
    Chara m_base;  // that it is about
    // Of the change to confirm
    Chara m_leaver, m_comer;
};

}  // namespace game
