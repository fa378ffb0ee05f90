#pragma once

#include <string>
#include <vector>

#include "game/events/leaguebattle/SelectData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"

namespace game {

/// What the player did in one stage of a battle.
class BrixaSeries_BattleResult : public Component {
public:
    void Setup(const BrixaSeries::ResultData& result);

    FIELDS(m_Title, m_Title_Target_Red, m_Title_Target_Gold, m_Point_Base, m_Point_Frentic,
           m_Point_Total)

private:
    Need<Label> m_Title, m_Title_Target_Red, m_Title_Target_Gold, m_Point_Base, m_Point_Frentic,
        m_Point_Total;
};

/// The stages of the battle that is over, once for each reply that brings any.
class BrixaSeries_BattleResultDialog : public UtilUIDialogBase {
public:
    void Show(BrixaSeries::SelectData& cData);
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_DialogTitle, m_ScrollView, m_grid, m_TotalScore,
              m_ListBattleResult)

private:
    Need<Label> m_DialogTitle;
    Need<ScrollView> m_ScrollView;
    Need<Grid> m_grid;
    Need<Label> m_TotalScore;
    Need<BrixaSeries_BattleResult> m_ListBattleResult;  // to copy
    std::vector<Ref<Node>> m_rows;
};

}  // namespace game
