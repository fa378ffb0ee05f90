/*
 * Lists the stages of a battle in a dialog, a row for each, with the sum of their points below.
 * Show takes its rows from m_rows through TakeCopy and lets each row's BrixaSeries_BattleResult
 * write its own labels.
 */
#include "game/events/leaguebattle/BrixaSeries_BattleResultDialog.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(BrixaSeries_BattleResult)
COMPONENT(BrixaSeries_BattleResultDialog)

void BrixaSeries_BattleResult::Setup(const BrixaSeries::ResultData& result) {
    constexpr const char* lstResultTitle[] = {
        "＜第１エリア　北海道、中部(1)、九州(2)＞", "＜第２エリア　東北(1)、中部(2)、九州(1)＞",
        "＜第３エリア　東北(2)、中部(3)、四国＞", "＜最終エリア　関東(1)、関東(2)、近畿、中国＞"};
    const int stage = result.sequenceId;
    // Stages 1 to 4 map to entries 0 to 3; any other number gets a blank title.
    m_Title->SetText(stage >= 1 && stage <= 4 ? lstResultTitle[stage - 1] : "");
    m_Title_Target_Red->SetText(fmt::format("x{}枚", result.redHitCount));
    m_Title_Target_Gold->SetText(fmt::format("x{}枚", result.goldHitCount));
    m_Point_Base->SetText(fmt::format("{}pt", result.point));
    m_Point_Frentic->SetText(fmt::format("{}pt", result.bonusPoint));
    m_Point_Total->SetText(fmt::format("{}pt", result.totalPoint));
}

void BrixaSeries_BattleResultDialog::Show(BrixaSeries::SelectData& cData) {
    constexpr size_t rowsThatFit = 3;
    // Reads and clears the flag in one step, so a second call with the same data shows nothing.
    if (!std::exchange(cData.isShowResult, false)) return;
    m_DialogTitle->SetText(fmt::format("第{}戦目 リザルト", cData.vsCount));
    // Rows of an earlier showing are reused, so all are hidden first: after four rows, two results
    // leave the other two hidden.
    for (const Ref<Node>& row : m_rows) row->SetActive(false);
    int sum = 0;
    size_t count = 0;
    for (const BrixaSeries::ResultData& result : cData.resultData) {
        Node& row = TakeCopy(m_rows, count++, m_ListBattleResult->Owner(), m_grid->Owner());
        row.Get<BrixaSeries_BattleResult>()->Setup(result);
        row.SetActive(true);
        sum += result.totalPoint;
    }
    // Scrolling is on from the fourth row.
    m_ScrollView->SetEnabled(count > rowsThatFit);
    m_TotalScore->SetText(fmt::format("{}pt", sum));
    PlayInAnimation(nullptr);
    m_grid->Layout();
    m_ScrollView->ResetPosition();
}

void BrixaSeries_BattleResultDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
