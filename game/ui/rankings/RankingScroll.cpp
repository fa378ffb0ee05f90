/*
 * Lays out finished lines as the rows of a ranking and remembers the own row on the way. Once all
 * rows stand and the bars are updated, the view moves to that row if this is wanted.
 */
#include "game/ui/rankings/RankingScroll.h"

#include "toolkit/Panel.h"
#include "toolkit/SpringTo.h"

namespace game {

namespace {

constexpr float RowHeight = 110;
constexpr float MoreForTopThree = 35;  // their rows are higher
constexpr float TinyStep = 0.00001f;   // has the view look at its limits again

}  // namespace

COMPONENT(RankingScroll)

void RankingScroll::ShowLines(const std::string& time, const Look& look,
                              const std::vector<RankingLine>& lines) {
    Open();
    ShowPeriod(time);
    float below = 0;
    Ref<Node> ownRow;
    for (size_t i = 0; i < lines.size(); ++i) {
        // Lines of rank 1, 2, 3 and 4 stand at 35, 180, 325 and 435.
        if (lines[i].rank <= RankMark::RankIconMax) below += MoreForTopThree;
        Node& row = TakeRow(i, below + static_cast<float>(i) * RowHeight);
        // An own row among the first three is not remembered, so nothing is centred for it.
        if (lines[i].isMe) ownRow = lines[i].rank > RankMark::RankIconMax ? &row : nullptr;
        row.Get<RankingUser_Base>()->Setup(lines[i]);
    }
    m_ScrollView->UpdateBars();
    if (ownRow && look.isCentering) SetCenterItem(*ownRow);
    m_NoRecord->SetText(look.whenEmpty);
    m_NoRecord->Owner().SetActive(lines.empty());
}

void RankingScroll::SetCenterItem(const Node& row) {
    // The window's middle as seen from the contents; less the row's own place, it is where the
    // contents have to go.
    const float middle = m_ScrollView->GetPanel().centre.y - m_Contents->LocalPosition().y;
    auto& spring = SpringTo::StartInside(*m_ScrollView, middle - row.LocalPosition().y);
    spring.onArrive.Add(this, [this] { m_ScrollView->Push(TinyStep); });
}

void RankingScroll::ReleaseListData() {
    // Hidden rows are included, as they may still hold a picture from a longer list.
    for (const auto& row : m_Contents->GetAllBelow<RankingUser_Base>(Include::Inactive)) {
        if (&row->Owner() != m_Base.Get()) row->ReleaseThumbnail();
    }
}

}  // namespace game
