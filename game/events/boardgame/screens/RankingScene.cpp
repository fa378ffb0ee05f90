/*
 * Draws the ranking screen from one shared record, SugorokuGameData::rankingData. RankingScene
 * passes Show down to RankingTopUI, which fills in the player's own line and then lets
 * UserRankingUI show its first tab. Choosing another tab requests that ranking, waits, and
 * rebuilds the list from the same record, so the record must be loaded before the first Show.
 */
#include "game/events/boardgame/screens/RankingScene.h"

#include "game/events/boardgame/SceneRoot.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(SugorokuGame::UserRankingUI)
COMPONENT(SugorokuGame::RankingTopUI)
COMPONENT(SugorokuGame::RankingScene)

}  // namespace game

namespace game::SugorokuGame {

namespace {

RankingType TypeOf(UserRankingUI::TabView tab) {
    using enum UserRankingUI::TabView;
    // Whatever is neither TOP30 nor LEAGUE_INSIDE_RANK, NONE included, asks for the ranking around
    // the user.
    if (tab == TOP30) return RankingType::TOP30;
    return tab == LEAGUE_INSIDE_RANK ? RankingType::INSIDE_LEAGUE : RankingType::AROUND_USER;
}

std::vector<RankingLine> LinesOf(const RankingData& data) {
    std::vector<RankingLine> lines;
    for (const Ranking& user : data.rankingList) {
        lines.push_back({.picture = user.GetThumbnailUrl(),
                         .team = user.team,
                         .name = user.name,
                         .level = fmt::format("Lv.{}", user.lv),
                         .point = fmt::format("{}人", user.point),
                         .rank = user.rank,
                         .isMe = user.id == data.myRecord.id});
    }
    return lines;
}

}  // namespace

// The lists

void UserRankingUI::Show() {
    Owner().SetActive(true);
    // Sends no request: the record must already hold the ranking around the player, or this tab
    // would show another list.
    ShowTab(TabView::USER_RANK);
}

void UserRankingUI::ShowTab(TabView tab) {
    m_CurrentView = tab;
    const RankingData& data = *SugorokuGameData::rankingData;
    RankingScroll::Look look{.isCentering = tab == TabView::USER_RANK};
    if (tab == TabView::LEAGUE_INSIDE_RANK) look.whenEmpty = "リーグに所属していません";
    m_UserRankingScroll->ShowLines(data.time, look, LinesOf(data));
    // The tab's value is also its index among the buttons: USER_RANK is 0, TOP30 is 1.
    // OnClickSelect casts the button's number back in the same way.
    RankingTab::Choose(m_TabButton, static_cast<int>(tab));
}

/// Until the reply is here the old list stays; also when there is none.
Routine UserRankingUI::ChangeTabView(TabView tab) {
    // m_CurrentView changes in ShowTab, after the wait, so until then this compares with the list
    // still in sight.
    if (tab == m_CurrentView) co_return;
    co_await SugorokuGameUtil::DBRequsetRanking(TypeOf(tab));
    ShowTab(tab);
}

void UserRankingUI::OnClickSelect(const Ref<Node>&, int nNum) {
    StartRoutine(ChangeTabView(static_cast<TabView>(nNum)));
}

// The whole screen

void RankingTopUI::Show() {
    Open();
    UpdateUserstatus();
    m_UserRankingUI->Show();
}

void RankingTopUI::UpdateUserstatus() {
    const Ranking& my = SugorokuGameData::rankingData->myRecord;
    ShowPlayer(my.team, my.name);
    m_Point->SetText(fmt::format("{}人", my.point));
    // Rank 0 means no rank and shows as "--位"; rank 12 gives "12位".
    m_Rank->SetText(my.rank == 0 ? "--位" : fmt::format("{}位", my.rank));
}

void RankingTopUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    SceneRoot::I()->ChangeSubScene(SceneRoot::SUBSCENE::MAIN);
}

void RankingScene::Show() {
    SubScene::Show();
    m_RankingTopUI->Show();
}

}  // namespace game::SugorokuGame
