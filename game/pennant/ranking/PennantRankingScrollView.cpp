/*
 * Fills a scrolling list with one page of players, or shows a notice in its place. Each refresh
 * hides the rows, fills as many as the page needs, scrolls to the player's own row if asked and
 * then loads the pictures one a frame. Rows are kept for later pages, so their number only grows.
 */
#include "game/pennant/ranking/PennantRankingScrollView.h"

#include "game/resources/Utility_ObjectPool.h"
#include "game/ui/rankings/RankingScroll.h"
#include "toolkit/SpringTo.h"

namespace game {

COMPONENT(PennantRankingScrollView)

void PennantRankingScrollView::Reflesh(const PennantRankingData::PageList* currentPageListData,
                                       int64_t userId, bool isFocusPlayer) {
    constexpr float FirstY = 305;
    // The running routine walks the rows by the former page's count, so it has to end before they
    // are filled anew.
    StopRoutines("Thumbnails");
    const auto* page = currentPageListData;
    const bool isEmpty = !page || page->ranking.empty();
    const std::string notice = page && !page->notice.empty() ? page->notice
                               : isEmpty                     ? RankingScroll::Look().whenEmpty
                                                             : "";
    m_Notice->SetActive(!notice.empty());
    m_NoticeLabel->SetText(notice);
    for (const auto& row : lstCreateChild) row->Owner().SetActive(false);
    m_ScrollView->ResetPosition();
    if (!notice.empty()) return;

    size_t own = 0;
    float y = FirstY;
    for (size_t i = 0; i < page->ranking.size(); ++i) {
        const auto& user = page->ranking[i];
        // The step depends on the lower row's rank: ranks 1 to 4 stand at 305, 160, 15 and -95.
        if (i > 0) y -= user.rankInfo.rank < 4 ? RankerHeight : NormalHeight;
        Pennant_RankingPlayer& row = TakeRow(i);
        row.Owner().SetActive(true);
        row.Owner().SetLocalPosition({0, y, 0});
        row.SetParam(user, user.userSummary.id == userId);
        if (isFocusPlayer && row.IsPlayer()) own = i;
    }
    m_ScrollView->ResetPosition();
    // 0 stands for the first row as well as for no row of his own; both leave the list at its top.
    if (own > 0) SetCenterItem(lstCreateChild[own]->Owner());
    StartRoutine(LoadThumbnails(page->ranking.size(), own), "Thumbnails");
}

Pennant_RankingPlayer& PennantRankingScrollView::TakeRow(size_t index) {
    // Callers ask for rows in order from 0, so at most one is lacking.
    if (index == lstCreateChild.size()) {
        const auto row = Utility_ObjectPool::I()->SetObjectByName("RANKING_PARTS", m_Contents);
        row->SetName(fmt::format("RANKING_PARTS_{}", index + 1));
        lstCreateChild.push_back(row->Get<Pennant_RankingPlayer>());
    }
    return *lstCreateChild[index];
}

void PennantRankingScrollView::SetCenterItem(const Node& row) {
    constexpr float Middle = -30;
    // Counted from the list's start: a row at -95 gives 65, one at 160 gives -190 and needs no
    // scrolling.
    const float way = Middle - row.LocalPosition().y;
    if (way < 0) return;
    auto& spring = toolkit::SpringTo::StartInside(*m_ScrollView, way);
    spring.onArrive.Add(m_ScrollView.Get(), &toolkit::ScrollView::Refresh);
}

Routine PennantRankingScrollView::LoadThumbnails(size_t count, size_t from) {
    // Five rows from row 3 load as 3, 2, 4, 1, 0. Twice the count reaches both ends from any
    // start, and steps outside the page take no frame.
    for (size_t step = 0; step < 2 * count; ++step) {
        // Above the first row the difference is a large number.
        const size_t row = step % 2 == 0 ? from + step / 2 : from - (step + 1) / 2;
        if (row >= count) continue;
        lstCreateChild[row]->LasyLoadTexture();
        co_await NextFrame();
    }
}

}  // namespace game
