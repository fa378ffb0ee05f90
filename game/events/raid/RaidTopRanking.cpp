/*
 * Shows the raid's rankings as two views, players and leagues, of which one is open at a time.
 * RaidTopRanking passes the scene's RankingData to the open view, where ChangeTabView hides the
 * lists and lets the subclass fill the one for the chosen tab. Changing the view goes through the
 * server: RequestOtherView asks for the other side, and ShowOtherView reads the reply into the
 * same object before it opens that side.
 */
#include "game/events/raid/RaidTopRanking.h"

#include "game/app/CommonLog.h"
#include "game/events/raid/DBRequestRaid.h"
#include "game/events/raid/RaidTopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/rankings/RankMark.h"

namespace game {

COMPONENT(RaidTopRankUserRankingUI)
COMPONENT(RaidTopRankingLeagueRankingUI)
COMPONENT(RaidTopRanking)

// Tabs

void RaidRankingView::Show(const Raid::RankingData& data) {
    m_Data = &data;
    Owner().SetActive(true);
    // Not by way of OnClickSelect, which ignores the current tab and would leave the old lists
    // standing.
    ChangeTabView(0);
}

void RaidRankingView::ChangeTabView(int view) {
    m_CurrentView = view;
    // Hiding has to come before showing, because tabs share lists: USER_RANK and TOP30 both fill
    // m_UserRankingScroll, and hiding it afterwards would take away the new lines.
    HideTabView();
    m_RankingRewardScroll->Hide();
    m_UserRankingScroll->Hide();
    ShowTabView(view);
    RankingTab::Choose(m_TabButton, view);
}

void RaidRankingView::OnClickSelect(const Ref<Node>&, int nNum) {
    if (nNum != m_CurrentView) ChangeTabView(nNum);
}

// Players

void RaidTopRankUserRankingUI::HideTabView() {
    m_PointRewardUI->Hide();
}

void RaidTopRankUserRankingUI::ShowTabView(int tab) {
    const auto view = static_cast<TabView>(tab);
    const Raid::RankingData& data = *m_Data;
    const auto showPlayers = [this](const Raid::RankingUserRanking& players, bool isCentering) {
        m_UserRankingScroll->ShowLines(players.time, {.isCentering = isCentering}, players.Lines());
    };
    if (view == TabView::USER_RANK) showPlayers(data.userRanking, true);
    if (view == TabView::TOP30) showPlayers(data.topUserRanking, false);
    if (view == TabView::RANK_REWARD) m_RankingRewardScroll->Show(data.rankingRewards);
    if (view == TabView::POINT_REWARD) {
        m_PointRewardUI->Show(data.pointRewards, data.myRecord.point);
    }
}

// Leagues

void RaidTopRankingLeagueRankingUI::HideTabView() {
    m_LeagueRankingScroll->Hide();
}

void RaidTopRankingLeagueRankingUI::ShowTabView(int tab) {
    const auto view = static_cast<TabView>(tab);
    const Raid::RankingData& data = *m_Data;
    RankingScroll::Look look{.isCentering = view != TabView::TOP30};
    // A guildId of 0 stands for no league; an empty list then says so.
    if (data.myRecord.guildId == 0) look.whenEmpty = "リーグに所属していません";
    const auto showLeagues = [&](const Raid::GuildRankingList& leagues) {
        m_LeagueRankingScroll->ShowLines(leagues.time, look, leagues.Lines());
    };
    if (view == TabView::LEAGUE_RANKING) showLeagues(data.guildRanking);
    if (view == TabView::TOP30) showLeagues(data.topGuildRanking);
    if (view == TabView::RANKING_REWARD) m_RankingRewardScroll->Show(data.rankingRewards);
    if (view == TabView::LEAGUE_INSIDE_RANKING) {
        // The members of a league are players, so they go into the scroll of the base class and
        // not into m_LeagueRankingScroll.
        const Raid::RankingUserRanking& members = data.guildGroupRanking;
        m_UserRankingScroll->ShowLines(members.time, look, members.Lines());
    }
}

// The screen

void RaidTopRanking::Show(Raid::RankingData& data, RaidTopScene& scene) {
    Open();
    m_Scene = &scene;
    m_CachedData = &data;
    UpdateUserstatus();
    ChangeMainView(VIEW::PLAYER);
}

void RaidTopRanking::Hide() {
    Owner().SetActive(false);
    // NONE hides both views and returns before m_CachedData is used, so this needs no earlier
    // Show.
    ChangeMainView(VIEW::NONE);
}

void RaidTopRanking::UpdateUserstatus() {
    const Raid::RankingMyData& my = m_CachedData->myRecord;
    const std::string noLeague = "[666666]未所属[-]";
    // Places count from 1. With a guildRank of 0 both league texts tell that there is no league,
    // instead of 0pt and place 0.
    const bool isMember = my.guildRank >= 1;
    ShowPlayer(my.user ? my.user->team : 0, my.user ? my.user->name : "");
    m_Point->SetText(fmt::format("{}pt", my.point));
    m_Rank->SetText(RankMark::PlaceOf(my.rank));
    m_LeaguePoint->SetText(isMember ? fmt::format("[99ff00]{}pt", my.guildRankPoint) : noLeague);
    m_LeagueRank->SetText(isMember ? fmt::format("[d0b84a]{}位", my.guildRank) : noLeague);
}

void RaidTopRanking::ChangeMainView(VIEW view) {
    m_eCurrentViewType = view;
    m_UserRankingUI->Hide();
    m_LeagueRankingUI->Hide();
    if (view == VIEW::NONE) return;
    const bool isLeague = view == VIEW::LEAGUE;
    SetChangeViewSprite(isLeague ? "btn_ranking_player" : "btn_ranking_league");  // the other one
    if (isLeague) {
        m_LeagueRankingUI->Show(*m_CachedData);
    } else {
        m_UserRankingUI->Show(*m_CachedData);
    }
}

ServerAnswer RaidTopRanking::RequestOtherView() {
    // 0 asks for the players, 1 for the leagues.
    return Ask<Raid::DBRequesRaidRanking>(m_eCurrentViewType == VIEW::LEAGUE ? 0 : 1);
}

void RaidTopRanking::ShowOtherView(const JSONElement& reply) {
    // Has to choose the same side as RequestOtherView did, so m_eCurrentViewType must not change
    // between the request and its reply.
    const VIEW other = m_eCurrentViewType == VIEW::LEAGUE ? VIEW::PLAYER : VIEW::LEAGUE;
    CommonLog::WriteFile(reply.ToString(), true, "RaidRanking");
    // Fills the scene's object in place, so the pointers to it stay good. The texts and lists are
    // drawn from it again right after.
    m_CachedData->Deserialize(reply);
    UpdateUserstatus();
    ChangeMainView(other);
}

void RaidTopRanking::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_Scene->BackFromRanking();
}

}  // namespace game
