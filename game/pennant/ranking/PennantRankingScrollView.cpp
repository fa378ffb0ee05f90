#include "game/pennant/ranking/PennantRankingScrollView.h"

#include "game/resources/Utility_ObjectPool.h"
#include "toolkit/SpringTo.h"

namespace game {

COMPONENT(PennantRankingScrollView)

void PennantRankingScrollView::Reflesh(const PennantRankingData::PageList* currentPageListData,
                                       int64_t userId, bool isFocusPlayer) {
    constexpr float FirstY = 305;
    StopRoutines("Thumbnails");
    const auto* page = currentPageListData;
    const bool hasNotice = page && !page->notice.empty();
    m_Notice->SetActive(hasNotice);
    m_NoticeLabel->SetText(hasNotice ? page->notice : "");
    for (const auto& row : lstCreateChild) row->Owner().SetActive(false);
    m_ScrollView->ResetPosition();
    if (!page || hasNotice) return;

    Ref<Node> own;
    float y = FirstY;
    for (size_t i = 0; i < page->ranking.size(); ++i) {
        const auto& user = page->ranking[i];
        if (i > 0) y -= user.rankInfo.rank < 4 ? RankerHeight : NormalHeight;
        Pennant_RankingPlayer& row = TakeRow(i);
        row.Owner().SetActive(true);
        row.Owner().SetLocalPosition({0, y, 0});
        row.SetParam(user, user.userSummary.id == userId);
        if (row.IsPlayer()) own = &row.Owner();
    }
    m_ScrollView->ResetPosition();
    if (isFocusPlayer && own) SetCenterItem(*own);
    StartRoutine(LoadThumbnails(page->ranking.size()), "Thumbnails");
}

Pennant_RankingPlayer& PennantRankingScrollView::TakeRow(size_t index) {
    if (index == lstCreateChild.size()) {
        const auto row = Utility_ObjectPool::I()->SetObjectByName("RANKING_PARTS", m_Contents);
        row->SetName(fmt::format("RANKING_PARTS_{}", index + 1));
        lstCreateChild.push_back(row->Get<Pennant_RankingPlayer>());
    }
    return *lstCreateChild[index];
}

void PennantRankingScrollView::SetCenterItem(const Node& row) {
    constexpr float Middle = -30;
    const float way = Middle - row.LocalPosition().y;
    if (way < 0) return;
    auto& spring = toolkit::SpringTo::Start(m_ScrollView->Owner(), {0, way, 0});
    spring.onArrive.Add(m_ScrollView.Get(), &toolkit::ScrollView::Refresh);
}

Routine PennantRankingScrollView::LoadThumbnails(size_t count) {
    for (size_t i = 0; i < count; ++i) {
        lstCreateChild[i]->LasyLoadTexture();
        co_await NextFrame();
    }
}

}  // namespace game
