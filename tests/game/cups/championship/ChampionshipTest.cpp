/*
 * Checks the championship from its JSON up to its pages. The model tests call the deserializers
 * directly and show which fields may be missing, and when that throws. The scene tests open whole
 * documents and look at the view chosen for the player, the bracket's page, a vote from the button
 * to the thanks, and the page a player is sent to when there is nothing to show.
 */
#include "game/cups/championship/TournamentChart.h"
#include "game/cups/championship/TournamentController.h"
#include "game/cups/championship/TournamentExpect_UI.h"
#include "game/ui/Screens.h"
#include "tests/game/SceneTest.h"

using namespace game;
using namespace game::Baseball::Tournament;

namespace {

TournamentModel Read(const std::string& json) {
    return TournamentModelDeserializer::GetInstance().GetModelFromJson(JSONElement(json));
}

class ChampionshipTest : public SceneTest {
protected:
    // A reply given here is used for the scene in place of the document's own data; the second
    // that passes lets the scene read it.
    Ref<TournamentController> OpenTournament(const std::string& document, std::string reply = {}) {
        const auto scene = Open<TournamentController>(document, std::move(reply));
        Seconds(1);
        return scene;
    }
};

}  // namespace

TEST(TournamentModelTest, NothingIsNeededBehindAnEarlyEnd) {
    // A loser's vote or an ended event stops the reading early, so the missing rest does no harm.
    // With status 1 the rest is needed, and its absence throws.
    EXPECT_TRUE(Read(R"({"isLoserVote": true, "backUrl": "/menu"})").IsLoserVote);
    EXPECT_EQ(Read(R"({"isLoserVote": false, "eventStatus": 0})").EventStatus, EventStatus::End);
    EXPECT_ANY_THROW(Read(R"({"isLoserVote": false, "eventStatus": 1})"));
    EXPECT_ANY_THROW(Read(R"({"isLoserVote": false, "eventStatus": 7})"));
}

TEST(TournamentModelTest, RanksOfTheBracketFollowItsUsers) {
    ChartModel chart;
    for (const auto& [users, ranks] :
         std::map<int, int>{{1, 2}, {2, 3}, {4, 4}, {5, 4}, {8, 5}, {16, 6}}) {
        // Only the number of users matters. Each doubling adds a rank, and numbers between round
        // down: 5 users count like 4 and give 4 ranks, 8 give 5.
        chart.ChartUsers.resize(size_t(users));
        EXPECT_EQ(chart.RankNum(), ranks) << users;
    }
}

TEST(TournamentModelTest, SpecialTeamsAreClubsToo) {
    // Team ids aren't one unbroken range: 30 is accepted while the smaller 15 throws.
    const auto read = [](int team) {
        return TeamDeserializer::GetInstance().GetModelFromJson(
            JSONElement(fmt::format(R"({{"userId": "1", "name": "a", "teamId": {}}})", team)));
    };
    EXPECT_EQ(int(read(30).TeamId), 30);
    EXPECT_ANY_THROW(read(15));
}

TEST(TournamentModelTest, AVoteIsKnownByItsTeam) {
    const auto read = [](const char* json) {
        return VoteDeserializer::GetInstance().GetModelFromJson(JSONElement(json));
    };
    EXPECT_TRUE(read(R"({"myTeam": {"voteNumber": "2002"}})").isVote);
    // A title and an empty myTeam don't make a vote; the voteNumber does.
    EXPECT_FALSE(read(R"({"title": "優勝予想", "myTeam": {}})").isVote);
}

TEST_F(ChampionshipTest, TheTopSuitsThePlayer) {
    using enum TournamentController::ETopViewType;
    // Somebody who has voted already still gets the same top as somebody who hasn't.
    const std::vector<std::pair<std::string, TournamentController::ETopViewType>> tops = {
        {"Tournament", BATTLE},
        {"Tournament_won", WIN},
        {"Tournament_lost", LOSE},
        {"Tournament_vote", EXPECT},
        {"Tournament_voter", EXPECT}};
    for (const auto& [document, top] : tops) {
        const auto scene = OpenTournament(document);
        ASSERT_TRUE(scene) << document;
        EXPECT_EQ(scene->TopViewType(), top) << document;
    }
}

TEST_F(ChampionshipTest, TheBracketOpensOnTheNearestPage) {
    const auto scene = OpenTournament("Tournament");
    const auto chart = scene->Owner().Find("Chart")->Get<TournamentChart>();
    // Page 9 doesn't exist, so the chart settles on 2 instead of failing.
    chart->Show(scene->Data(), 9);
    EXPECT_EQ(chart->NowPage(), 2);
    // Without pages there is no nearest one either; the call just has to return.
    chart->Show(TournamentChart::Pages(), 1);  // an empty one
}

// Votes for the second row and checks that its button is dead afterwards. As the list can't be
// fetched again, the page has to disable the button by itself.
TEST_F(ChampionshipTest, NobodyVotesTwice) {
    const auto scene = OpenTournament("Tournament_vote");
    scene->ChangeUI(TournamentController::EState::ViewExpect);
    Seconds(1);
    const auto vote = World::FindType<TournamentExpect_UI>();
    const auto list = vote->Owner().Find("UserList/List")->Get<RowList>();
    // An ASSERT, because the next step reaches for the second row.
    ASSERT_EQ(list->Count(), 5u);
    const Ref<Node> button = list->contents->Owner().Children()[1]->Find("btn_select");
    vote->OnClick(button);
    Seconds(1);
    const auto dialog = Dialog<UI_VoteDialog>();
    ASSERT_TRUE(dialog->bAcicve());
    // Drops the requests made so far, so the vote is looked for among those of the button press.
    TakeRequests();
    replies["tournament/expect"] = R"({"error": "停止中"})";  // the list doesn't come again
    dialog->OnClickMisc(dialog->Owner().Find("Bottom/button_vote"));
    Seconds(1);
    const std::string requests = TakeRequests();
    EXPECT_NE(requests.find("\"voteUserId\":\"2003\""), std::string::npos) << requests;
    const auto thanks = Dialog<UI_VoteDecisionDialog>();
    ASSERT_TRUE(thanks->bAcicve());
    thanks->OnClickClose(&thanks->Owner());
    Seconds(1);
    // This is the node pressed at the start, not one from a rebuilt list.
    EXPECT_FALSE(button->Get<Button>()->Enabled());
}

TEST_F(ChampionshipTest, WhatCantBeShownLeadsAway) {
    // An ended event leads to its own backUrl. A running one without its data, and a reply without
    // a tournament, lead to the news.
    const std::map<std::string, std::string> ways = {
        {R"({"ver": "1", "tournament": {"isLoserVote": false, "eventStatus": 0, "backUrl": "/menu"}})",
         "/menu"},
        {R"({"ver": "1", "tournament": {"isLoserVote": false, "eventStatus": 1}})", "/news"},
        {R"({"ver": "1"})", "/news"}};
    for (const auto& [reply, page] : ways) {
        OpenTournament("Tournament", reply);
        Seconds(2);
        const std::string calls = TakeCalls();
        EXPECT_NE(calls.find(page), std::string::npos) << reply << "\n" << calls;
        // The broken replies are expected to cause errors; they are taken away before the next
        // round.
        TakeErrors();
    }
}
