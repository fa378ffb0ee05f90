/*
 * Shows who takes part in a ranking, with a shared base for the present ranking and a past one.
 * Each Show() first calls ShowRanking(), which stores the ranking and empties the list, and then
 * starts the first page; the requests and rows rely on that stored ranking. A click on a member
 * records the ranking in LeagueData before his page opens.
 */
#include "game/league/rankings/LeagueRankerView.h"

#include "game/league/LeagueMainScene.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/rankings/LeaguePastRankingUI.h"
#include "game/league/rankings/LeagueRankerListUI.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueRankingCreateRankList)
COMPONENT(LeaguePastRankingDetailUI)

using namespace League;

void LeagueRankerView::ShowRanking(const RankingCreateInfo& ranking) {
    // A copy, so the view keeps its ranking when the data it came from changes.
    m_Ranking = ranking;
    m_Title->SetText(ranking.ColouredName());
    m_TitleBack->SetSprite(ranking.TitleSprite());
    // Clears the rows of the ranking shown before, which would otherwise stay until the reply.
    m_List->Show(std::vector<int>(), [](Node&, int) {});
    // Whether it is empty is known when the reply is there.
    if (m_List->empty) m_List->empty->SetActive(ranking.ID() == 0);
    LeagueView::Show();
}

ServerAnswer LeagueRankerView::RequestPage(int page) {
    return LeagueUtil::DBRequestLeagueRankingCreateRankerList(m_Ranking.ID(), page);
}

size_t LeagueRankerView::EntryCount() const {
    return LeagueData::Top().rankingCreateRanker.size();
}

void LeagueRankerView::ShowEntries(bool isAppend) {
    const auto& rankers = LeagueData::Top().rankingCreateRanker;
    // Captures the ranking by value, so the function stays valid however long the list keeps it.
    const auto fill = [ranking = m_Ranking](Node& row, const RankingCreateRankingInfo& ranker,
                                            size_t number) {
        row.Get<LeagueRankerListUI>()->Setup(ranker, ranking);
        LeagueWidgets::NumberButtons(row, number);
    };
    isAppend ? m_List->Update(rankers, fill) : m_List->Show(rankers, fill);
}

void LeagueRankerView::OnClickSelect(const Ref<Node>& obj, int) {
    GuiSoundHelper::PlayOKSound();
    // Must be set before the member's page opens. LeaguePastRankingUI looks for this id in its
    // first page, and falls back on the stored copy if it isn't there. From the present ranking
    // the id is 0, which reopens nothing.
    LeagueData::tempRankingID = RankingToReturnTo();
    LeagueData::tempRanking = m_Ranking;
    obj->GetAbove<LeagueRankerListUI>()->OnClickUserThunbnailButton();
}

// The present ranking

void LeagueRankingCreateRankList::Show() {
    ShowRanking(LeagueData::Top().rankingCreateInfo);
    m_Kind->SetText(m_Ranking.Look().name);
    ShowTime();
    // Id 0 means that there is no ranking, so nothing is requested.
    if (m_Ranking.ID() == 0) return m_Pages.Close();
    StartRoutine(ShowFirstPage());
}

void LeagueRankingCreateRankList::ShowTime() {
    const int64_t seconds = m_Ranking.SecondsToEnd();
    m_Date->SetText(seconds > 0 ? "開催終了まで[ffff00]" + LeagueText::Countdown(seconds) + "[-]"
                                : "開催終了");
}

void LeagueRankingCreateRankList::OnFrame() {
    m_Second += Time::Delta();
    if (m_Second < 1) return;
    m_Second = 0;
    ShowTime();
}

void LeagueRankingCreateRankList::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    SceneOf<LeagueMainScene>()->ChangeMainView(LeagueMainScene::MAIN_VIEW::MAIN);
}

// A past one

void LeaguePastRankingDetailUI::Show(LeaguePastRankingUI& pastRankingUI,
                                     const RankingCreateInfo& ranking) {
    m_PastRankingUI = &pastRankingUI;
    ShowRanking(ranking);
    m_Kind->SetText("過去の" + std::string(ranking.Look().name));
    m_Date->SetText("開催期間: " + LeagueText::DateAndTime(ranking.StartTime()) + "~" +
                    LeagueText::DateAndTime(ranking.EndTime()));
    StartRoutine(ShowFirstPage());
}

void LeaguePastRankingDetailUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    // Only the node of the list is switched on again. Its Show() isn't called, so the list isn't
    // requested anew.
    Hide();
    m_PastRankingUI->Owner().SetActive(true);
}

}  // namespace game
