/*
 * Lists past rankings page by page and opens one of them in a detail view. Show() starts the first
 * page; the paging calls RequestPage(), EntryCount() and ShowEntries(), which work on the list in
 * LeagueData. Opening a ranking switches this view's node off, and the detail view switches it on
 * again when the player goes back.
 */
#include "game/league/rankings/LeaguePastRankingUI.h"

#include <algorithm>

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/league/LeagueMainScene.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeaguePastRankingUI)
COMPONENT(LeaguePastRankingListUI)

using namespace League;

void LeaguePastRankingUI::OnWake() {
    LeaguePagedView::OnWake();
    // Read once at waking; ShowEntries() uses it up.
    m_IsFromWeb = SceneManager::I()->sceneType() == SceneType::LEAGUE_TOP_PAST_RANKING;
}

void LeaguePastRankingUI::Show() {
    LeaguePagedView::Show();
    StartRoutine(ShowFirstPage());
}

void LeaguePastRankingUI::Hide() {
    LeaguePagedView::Hide();
    // The detail view may be standing in place of the list, so it has to go as well.
    m_Detail->Hide();
}

ServerAnswer LeaguePastRankingUI::RequestPage(int page) {
    return LeagueUtil::DBRequestLeaguePastRanking(page);
}

size_t LeaguePastRankingUI::EntryCount() const {
    return LeagueData::Top().rankingCreateList.size();
}

void LeaguePastRankingUI::ShowEntries(bool isAppend) {
    const auto& rankings = LeagueData::Top().rankingCreateList;
    isAppend ? m_List->Update(rankings, &LeaguePastRankingListUI::Setup)
             : m_List->Show(rankings, &LeaguePastRankingListUI::Setup);
    // The exchange clears the flag, so only the first filling after waking tries to reopen a
    // ranking. Later pages leave the player where he is.
    if (!std::exchange(m_IsFromWeb, false)) return;
    const int id = LeagueData::tempRankingID;
    const auto left = std::ranges::find(rankings, id, &RankingCreateInfo::id);
    if (left != rankings.end()) return ShowRankingDetail(*left);
    // It may stand on a further page.
    if (id != 0 && LeagueData::tempRanking.id == id) ShowRankingDetail(LeagueData::tempRanking);
}

void LeaguePastRankingUI::ShowRankingDetail(const RankingCreateInfo& ranking) {
    Owner().SetActive(false);
    m_Detail->Show(*this, ranking);
}

void LeaguePastRankingUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // The number is used as an index from 0 into the whole list, not into one page; at() throws if
    // it is out of range.
    ShowRankingDetail(LeagueData::Top().rankingCreateList.at(nNum));
}

void LeaguePastRankingUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    SceneOf<LeagueMainScene>()->ChangeMainView(LeagueMainScene::MAIN_VIEW::MAIN);
}

void LeaguePastRankingListUI::Setup(const RankingCreateInfo& ranking) {
    m_Icon->SetSprite(fmt::format("icon_{}", ranking.Look().sprite));
    m_Title->SetText(ranking.ColouredName());
    m_TopRanker->SetText(ranking.TopRankerName().empty() ? "なし" : ranking.TopRankerName());
    // Rank 0 stands for no rank and is shown as "--".
    m_MyRank->SetText(
        fmt::format("{} 位", ranking.MyRank() == 0 ? "--" : std::to_string(ranking.MyRank())));
    m_Period->SetText(LeagueText::DateAndTime(ranking.StartTime()) + "~" +
                      LeagueText::DateAndTime(ranking.EndTime()));
}

}  // namespace game
