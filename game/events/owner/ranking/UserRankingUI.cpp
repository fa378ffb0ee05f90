/*
 * Requests the ranking for a tab and turns it into lines of text for the scroll. Show() begins
 * with the owners around the player, and a tap on the other tab runs the same ChangeTabView(). The
 * result arrives in ManagementData::rankingList, so it is read only after the request has been
 * awaited.
 */
#include "game/events/owner/ranking/UserRankingUI.h"

#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

COMPONENT(Management::UserRankingScroll)
COMPONENT(Management::UserRankingUI)

void UserRankingScroll::Show(const NewRankingList& list) {
    constexpr size_t DATE = 5;  // characters
    std::string time = list.userEventData.GetRankingDateTime();
    // While the event is open the whole time is shown. Otherwise the clock gives way to dashes:
    // "08/15 12:00" would become "08/15--:--". A text of five characters or fewer stays as it is.
    if (time.size() > DATE) {
        time =
            list.eventData.Is(EventStatus::OPEN) ? time + "時点" : time.substr(0, DATE) + "--:--";
    }
    const auto* mine = list.GetRankingForUserId(list.userEventData.userId);
    std::vector<RankingLine> lines;
    for (const NewRankingList::Ranking& entry : list.userRankingList) {
        const NewRankingList::User& user = entry.user;
        // A line is marked as the player's when its rank equals that of his own entry; without an
        // entry none is.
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
    StartRoutine(ChangeTabView(TabView::USER_RANK));
}

void UserRankingUI::OnClickSelect(const Ref<Node>&, int nNum) {
    if (TabView(nNum) != m_CurrentView) StartRoutine(ChangeTabView(TabView(nNum)));
}

/// The old list stays when there is no other.
Routine UserRankingUI::ChangeTabView(TabView view) {
    using enum DBRequestUserRanking::RequestType;
    const auto feature = view == TabView::USER_RANK ? PLAYER_AROUND_30 : TOP_30;
    co_await ManagementUtil::DBRequestUserRanking(feature).OrElse(nullptr);
    // Set only now, so that after a failed request the old tab still counts as current and the
    // other can be tapped again.
    m_CurrentView = view;
    m_UserRankingScroll->Show(ManagementData::rankingList);
    RankingTab::Choose(m_TabButton, int(view));
}

}  // namespace game::Management
