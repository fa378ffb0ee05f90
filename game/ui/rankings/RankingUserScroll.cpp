#include "game/ui/rankings/RankingUserScroll.h"

#include "game/ui/rankings/RankingUser_Base.h"
#include "toolkit/SpringTo.h"

namespace game {

namespace {

constexpr float RowHeight = 110;
constexpr float MoreForTopThree = 35;  // their rows are higher
constexpr float WindowMiddle = -390;   // as the rows' parent sees it while the list is at its start
constexpr float TinyStep = 0.00001f;   // has the view look at its limits again

}  // namespace

COMPONENT(RankingUserScroll)

void RankingUserScroll::Show(int userRank, const std::string& time,
                             std::vector<CommonData::RankingSummaryData> lstSummary,
                             bool isCentering, bool IsJoinLeague) {
    m_UserRank = userRank;
    m_TimeData = time;
    m_RankingList = std::move(lstSummary);
    m_IsCentering = isCentering;
    m_IsJoinLeague = IsJoinLeague;
    Open();
    Setup();
}

void RankingUserScroll::Setup() {
    ShowPeriod(m_TimeData);
    HideRows();
    float below = 0;
    Ref<Node> ownRow;
    for (size_t i = 0; i < m_RankingList.size(); ++i) {
        const auto& summary = m_RankingList[i];
        const int rank = summary.ranking ? summary.ranking->rank : 0;
        if (rank <= RankMark::RankIconMax) below += MoreForTopThree;
        Node& row = TakeRow(i, below + static_cast<float>(i) * RowHeight);
        const bool isMe = m_UserRank == rank;
        if (isMe) ownRow = &row;
        row.Get<RankingUser_Base>()->Setup(summary, isMe);
    }
    if (ownRow && m_IsCentering && m_UserRank > RankMark::RankIconMax) SetCenterItem(*ownRow);

    m_NoRecord->SetText(m_IsJoinLeague ? "表示する項目がありません" : "リーグに所属していません");
    m_NoRecord->Owner().SetActive(m_RankingList.empty());
}

void RankingUserScroll::SetCenterItem(const Node& row) {
    const Vec3 target(0, WindowMiddle - row.LocalPosition().y, 0);
    SpringTo::Start(m_ScrollView->Owner(), target).onArrive.Add(this, [this] {
        m_ScrollView->Push(TinyStep);
    });
}

void RankingUserScroll::ReleaseListData() {
    for (const auto& row : m_Contents->GetAllBelow<RankingUser_Base>(Include::Inactive)) {
        if (&row->Owner() != m_Base.Get()) row->ReleaseThumbnail();
    }
}

}  // namespace game
