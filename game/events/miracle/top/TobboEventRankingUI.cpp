/*
 * Fills the ranking screen from a single reply, which Show copies into the object so that changing
 * tabs needs no further request. Show writes the player's own line once and opens the league tab.
 * From then on OnClickSelect leads to ChangeTabView, which turns the stored list into rows for a
 * scroll. Closing is left to the callback given to Show.
 */
#include "game/events/miracle/top/TobboEventRankingUI.h"

#include "game/app/UtilSystem.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(TobboEventRankingUI)

namespace {

std::string MedalText(int64_t medals) {
    return std::to_string(medals) + "枚";
}

// A row is marked as the player's own when its rank equals the rank the reply gives for him; names
// are not compared.
std::vector<RankingLine> LinesOf(const TobboEvent::GuildRankingList& leagues) {
    std::vector<RankingLine> lines;
    for (const auto& league : leagues.rankingList) {
        lines.push_back({.picture = league.emblemImgPath,
                         .name = league.name,
                         .point = MedalText(league.medal),
                         .rank = league.rank,
                         .isMe = league.rank == leagues.guildRank});
    }
    return lines;
}

std::vector<RankingLine> LinesOf(const TobboEvent::RankingUserRanking& players) {
    std::vector<RankingLine> lines;
    for (const auto& player : players.rankingList) {
        lines.push_back({.picture = player.user.GetThumbnailUrl(),
                         .team = player.user.team,
                         .name = player.user.GetPrefAndName(),
                         .level = fmt::format("Lv.{}", player.user.lv),
                         .point = MedalText(player.medal),
                         .rank = player.rank,
                         .isMe = player.rank == players.userRank});
    }
    return lines;
}

}  // namespace

void TobboEventRankingUI::Show(const TobboEvent::RankingData& ranking, bool bLeague,
                               Action callback) {
    m_Data = ranking;
    m_EndCallback = std::move(callback);
    Owner().SetActive(true);
    SetupUserData(bLeague);
    ChangeTabView(TabView::LEAGUE_RANKING);
}

void TobboEventRankingUI::SetupUserData(bool bLeague) {
    const auto& mine = m_Data.myRecord;
    // Rank 0 stands for no rank: with bLeague, rank 12 reads "12位" and rank 0 reads "-位". Without
    // bLeague both league figures are dashes, whatever the reply holds.
    const bool isRanked = bLeague && mine.guildRank != 0;
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, mine.user.team);
    m_Name->SetText(fmt::format("{} Lv.{}", mine.user.GetPrefAndName(), mine.user.lv));
    m_Medal->SetText(MedalText(mine.medal));
    m_LeagueMedal->SetText(bLeague ? MedalText(mine.guildRankMedal) : "-枚");
    m_LeagueRank->SetText((isRanked ? std::to_string(mine.guildRank) : "-") + "位");
}

void TobboEventRankingUI::ChangeTabView(TabView view) {
    m_CurrentView = view;
    RankingTab::Choose(m_TabButton, static_cast<int>(view));
    // All three scrolls are hidden first because two tabs share m_LeagueScroll; the chosen one is
    // then filled anew.
    m_LeagueScroll->Hide();
    m_UserScroll->Hide();
    m_RewardScroll->Hide();
    RankingScroll::Look look{.isCentering = view != TabView::TOP30};
    // Only a player without a league gets this text. It goes with the look to the three ranking
    // tabs; the rewards take no look.
    if (!m_Data.myRecord.isLeague) look.whenEmpty = "リーグに所属していません";
    switch (view) {
        case TabView::LEAGUE_RANKING:
            return m_LeagueScroll->ShowLines(m_Data.guildRanking.time, look,
                                             LinesOf(m_Data.guildRanking));
        case TabView::LEAGUE_INSIDE_RANKING:
            return m_UserScroll->ShowLines(m_Data.guildGroupRanking.time, look,
                                           LinesOf(m_Data.guildGroupRanking));
        case TabView::TOP30:
            return m_LeagueScroll->ShowLines(m_Data.topGuildRanking.time, look,
                                             LinesOf(m_Data.topGuildRanking));
        case TabView::RANKING_REWARD:
            return m_RewardScroll->Show(m_Data.rankingRewards);
    }
}

void TobboEventRankingUI::OnClickSelect(const Ref<Node>&, int nNum) {
    // Numbers outside the buttons and the tab already open are ignored. The cast relies on
    // m_TabButton holding no more entries than TabView has values.
    if (nNum >= 0 && nNum < static_cast<int>(m_TabButton.size()) &&
        static_cast<TabView>(nNum) != m_CurrentView) {
        ChangeTabView(static_cast<TabView>(nNum));
    }
}

void TobboEventRankingUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (m_EndCallback) m_EndCallback();
}

}  // namespace game
