#include "game/events/owner/ranking/UserRankingUI.h"

#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

COMPONENT(Management::UserRankingScroll)
COMPONENT(Management::UserRankingUI)

void UserRankingScroll::Show(const NewRankingList& list) {
    constexpr size_t DATE = 5;  // characters
    std::string time = list.userEventData.GetRankingDateTime();
    if (time.size() > DATE) {
        time =
            list.eventData.Is(EventStatus::OPEN) ? time + "時点" : time.substr(0, DATE) + "--:--";
    }
    const auto* mine = list.GetRankingForUserId(list.userEventData.userId);
    std::vector<RankingLine> lines;
    for (const NewRankingList::Ranking& entry : list.userRankingList) {
        const NewRankingList::User& user = entry.user;
        lines.push_back({.picture = user.GetLeaderCharaImgPath(),
                         .team = user.teamId,
                         .name = user.name,
                         .level = fmt::format("Lv.{}", user.level),
                         .point = ManagementUtil::GetMoneyConvertToString(user.totalFund) + "pt",
                         .rank = entry.rank,
                         .isMe = mine && mine->rank == entry.rank});
    }
    ShowLines(time, {.isCentering = true}, lines);
}

void UserRankingUI::Show() {
    Owner().SetActive(true);
    m_UserRankingScroll->Hide();
    m_CurrentView = TabView::NONE;
    ChangeTabView(TabView::USER_RANK);
}

void UserRankingUI::OnClickSelect(const Ref<Node>&, int nNum) {
    ChangeTabView(TabView(nNum));
}

void UserRankingUI::ChangeTabView(TabView view) {
    if (view == m_CurrentView) return;
    const auto show = [this, view] {
        m_CurrentView = view;
        m_UserRankingScroll->Show(ManagementData::rankingList);
        RankingTab::Choose(m_TabButton, int(view));
    };
    using enum DBRequestUserRanking::RequestType;
    ManagementUtil::DBRequestUserRanking(view == TabView::USER_RANK ? PLAYER_AROUND_30 : TOP_30,
                                         Bind(this, show), nullptr);
}

}  // namespace game::Management
