/*
 * Runs a screen of three tabs, each with its own list: the league's members, the one-time ranking
 * and the total ranking. Show fills the members at once, while a ranking is requested through a
 * callback when its tab is first pressed. Its data comes back through ChangeOneTimeRanking or
 * ChangeTotalRanking, which turn to the page and fill it. ChangeTab only repaints the tabs and
 * ShowPage only switches the lists, so a tab can be marked before its page is there.
 */
#include "game/events/challengeworld/EventWorldLeague.h"

#include <array>

#include "game/app/UtilSystem.h"
#include "game/data/UtilCommonString.h"
#include "game/events/challengeworld/EventWorldRows.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

using namespace EventWorld;

COMPONENT(EventWorldLeague)

void EventWorldLeague::Show(const League& league, const TopData& topData, Action backAction,
                            Action oneTimeRequest, Action totalRequest) {
    m_EndCallback = std::move(backAction);
    // Each Show puts both requests in place again, so the rankings are fetched anew after the
    // screen is reopened.
    m_OneTimeRequest = std::move(oneTimeRequest);
    m_TotalRequest = std::move(totalRequest);
    Owner().SetLocalPosition({0, 0, 0});
    Owner().SetActive(true);
    SetupUserData(topData);
    ChangeTab(VIEW_TYPE::VIEW_TYPE_MEMBER);
    ChangeLeague(&league);
}

void EventWorldLeague::SetupUserData(const TopData& topData) {
    const CommonData::User& user = topData.user;
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, user.team);
    m_Name->SetText(
        fmt::format("{} {} Lv.{}", UtilCommonString::GetPrefName(user.prefId), user.name, user.lv));
    const auto& mine = topData.myRanking;
    // Gives "12 位" for a known number and "-位" for an unknown one or when there is no ranking data
    // at all.
    const auto show = [&mine](const Ref<Label>& label, bool isKnown, int number, const char* unit) {
        label->SetText(mine && isKnown ? fmt::format("{} {}", number, unit)
                                       : fmt::format("-{}", unit));
    };
    // Stands in for missing data so that the members below can be read; the lambda still writes
    // dashes, as it looks at the pointer itself.
    const MyRanking ranking = mine ? *mine : MyRanking();
    show(m_TotalTicket, true, ranking.totalCount, "枚");
    show(m_OneTimeTicket, true, ranking.onceCount, "枚");
    // The total rank counts as known once there are tickets, the one-time rank once it is above 0.
    show(m_TotalRank, ranking.totalCount > 0, ranking.totalRank, "位");
    show(m_OneTimeRank, ranking.onceRank > 0, ranking.onceRank, "位");
}

void EventWorldLeague::ChangeTab(VIEW_TYPE view) {
    // In the order of VIEW_TYPE. The chosen tab gets the suffix A: for the one-time ranking the
    // sprites are tab_member, tab_onetimeA and tab_ticket.
    constexpr std::array names{"tab_member", "tab_onetime", "tab_ticket"};
    for (size_t i = 0; i < m_Tabs.size(); ++i) {
        const bool isShown = i == static_cast<size_t>(view);
        m_Tabs[i]->SetSprite(fmt::format("{}{}", names.at(i), isShown ? "A" : ""));
    }
}

void EventWorldLeague::ShowPage(VIEW_TYPE view) {
    // Hidden lists are reset too, so no page reopens at an old position.
    for (const auto& list : {m_LeagueList, m_OneTimeList, m_TotalList}) list->view->ResetPosition();
    m_LeagueList->Owner().SetActive(view == VIEW_TYPE::VIEW_TYPE_MEMBER);
    m_OneTimeList->Owner().SetActive(view == VIEW_TYPE::VIEW_TYPE_ONECE);
    m_TotalList->Owner().SetActive(view == VIEW_TYPE::VIEW_TYPE_TOTAL);
}

void EventWorldLeague::ChangeLeague(const League* league) {
    ShowPage(VIEW_TYPE::VIEW_TYPE_MEMBER);
    // The member button passes null: the rows and notices from Show stay as they are.
    if (!league) return;
    const bool isMember = league->IsLeagueMember();
    // A member without progress data and a player without a league get different notices. Both
    // also get an empty list, which clears older rows. Progress that is there but has no rows
    // brings up neither notice.
    m_NoRecord->SetActive(isMember && !league->guildMemberProgress);
    m_NotInLeague->SetActive(!isMember);
    m_LeagueList->Show(isMember ? league->guildMemberProgress.value_or(std::vector<LeagueList>())
                                : std::vector<LeagueList>(),
                       &EventWorldLeagueList::Setup);
}

void EventWorldLeague::ChangeOneTimeRanking(const Ranking* ranking) {
    ShowPage(VIEW_TYPE::VIEW_TYPE_ONECE);
    if (ranking) m_OneTimeList->Show(ranking->rankingList, &EventWorldRankingList::SetupOneTime);
}

void EventWorldLeague::ChangeTotalRanking(const Ranking* ranking) {
    ShowPage(VIEW_TYPE::VIEW_TYPE_TOTAL);
    if (ranking) m_TotalList->Show(ranking->rankingList, &EventWorldRankingList::SetupTotal);
}

void EventWorldLeague::OpenRanking(VIEW_TYPE view, Action& request) {
    ChangeTab(view);
    // The request is taken out before it runs, so it runs once per Show. Until the reply arrives
    // the old page stays under the newly marked tab; a further press goes straight to ShowPage.
    if (const Action first = std::exchange(request, nullptr)) return first();
    ShowPage(view);
}

void EventWorldLeague::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (m_EndCallback) m_EndCallback();
}

void EventWorldLeague::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "MemberButton") {
        ChangeTab(VIEW_TYPE::VIEW_TYPE_MEMBER);
        ChangeLeague(nullptr);
    } else if (obj->Name() == "OneTimeButton") {
        OpenRanking(VIEW_TYPE::VIEW_TYPE_ONECE, m_OneTimeRequest);
    } else if (obj->Name() == "TotalButton") {
        OpenRanking(VIEW_TYPE::VIEW_TYPE_TOTAL, m_TotalRequest);
    }
}

}  // namespace game
