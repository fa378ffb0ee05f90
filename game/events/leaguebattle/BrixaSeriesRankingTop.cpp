/*
 * Switches one screen between the term ranking and the total ranking, both drawn from a data
 * object that the caller of Show owns. Show opens the term list. To switch, RequestOtherView asks
 * for the list that isn't showing, and ShowOtherView takes in the reply. Both work out the other
 * list from m_eCurrentViewType, so it must not change between them.
 */
#include "game/events/leaguebattle/BrixaSeriesRankingTop.h"

#include "game/app/CommonLog.h"
#include "game/events/leaguebattle/BrixaSeries_TopScene.h"
#include "game/events/leaguebattle/DBRequestBrixaSeries.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/rankings/RankMark.h"

namespace game {

COMPONENT(BrixaSeriesRankingTop)

void BrixaSeriesRankingTop::Show(BrixaSeriesRankingData& data, BrixaSeries_TopScene& scene) {
    Open();
    m_Scene = &scene;
    m_CachedData = &data;
    ShowTitle(VIEW::TERM);
    UpdateUserstatus();
    ChangeMainView(VIEW::TERM);
}

void BrixaSeriesRankingTop::Hide() {
    Owner().SetActive(false);
    // Going back to NONE matters for the next Show: if TERM were still current, ChangeMainView
    // would return early and the list would stay hidden.
    ChangeMainView(VIEW::NONE);
}

void BrixaSeriesRankingTop::UpdateUserstatus() {
    const BrixaSeriesRankingMyData& my = m_CachedData->myData;
    ShowPlayer(my.teamId, my.teamName);
    m_TotalPoint->SetText(fmt::format("{}pt", my.totalPoint));
    m_TotalRank->SetText(RankMark::PlaceOf(my.totalRank));
    m_TermPoint->SetText(fmt::format("{}pt", my.termPoint));
    m_TermRank->SetText(RankMark::PlaceOf(my.termRank));
}

/// The button shows the other one.
void BrixaSeriesRankingTop::ShowTitle(VIEW view) {
    const bool isTerm = view == VIEW::TERM;
    m_RankingTitle->SetText(isTerm ? "１戦の熱狂ptランキング" : "通算の熱狂ptランキング");
    SetChangeViewSprite(isTerm ? "btn_tuusan" : "btn_issen");
}

void BrixaSeriesRankingTop::ChangeMainView(VIEW view) {
    if (view == m_eCurrentViewType) return;
    if (m_eCurrentViewType == VIEW::TERM) m_TermRankingUI->Hide();
    if (m_eCurrentViewType == VIEW::TOTAL) m_TotalRankingUI->Hide();
    // The old list is hidden by now, so just one shows at a time.
    m_eCurrentViewType = view;
    if (view == VIEW::NONE) return;
    const BrixaSeriesRankingData& data = *m_CachedData;
    if (view == VIEW::TERM) m_TermRankingUI->Show(data, data.myData.termRank, data.time);
    if (view == VIEW::TOTAL) m_TotalRankingUI->Show(data, data.myData.totalRank, data.time);
}

ServerAnswer BrixaSeriesRankingTop::RequestOtherView() {
    return Ask<DBRequestBrixaSeriesRanking>(m_eCurrentViewType == VIEW::TERM ? 1 : 0);
}

void BrixaSeriesRankingTop::ShowOtherView(const JSONElement& reply) {
    // Worked out before ChangeMainView moves the current view on; afterwards it would name the
    // wrong list.
    const VIEW other = m_eCurrentViewType == VIEW::TERM ? VIEW::TOTAL : VIEW::TERM;
    CommonLog::WriteFile(reply.ToString(), true, "brixaSeriesRanking");
    // The flag tells which ranking the reply holds. The data must be updated before the calls
    // below, which read it.
    m_CachedData->Deserialize(reply, other == VIEW::TERM);
    ShowTitle(other);
    UpdateUserstatus();
    ChangeMainView(other);
}

void BrixaSeriesRankingTop::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_Scene->BackFromRanking();
}

}  // namespace game
