/*
 * Plays through the dictionary's screens as a user would: a scene is opened, buttons are clicked,
 * and seconds pass until the answers are in. Entries in replies override what a request path
 * answers until they are cleared, and TakeRequests hands over what was sent since it was last
 * called, so a test empties it before the step it wants to watch. The results are read from the
 * shared PlayersDictionaryData::Top() and from the dialogs. Lists come in pages of 20 counted from
 * 0, which the expected page numbers rest on.
 */
#include <set>

#include "game/dictionary/InfomationDialog.h"
#include "game/dictionary/MainUI.h"
#include "game/dictionary/PlayersDictionaryUtil.h"
#include "game/dictionary/SceneRoot.h"
#include "game/dictionary/SelectTabUI.h"
#include "game/dictionary/SortDialog.h"
#include "game/dictionary/TabViewUI.h"
#include "game/dictionary/data/TopData.h"
#include "game/dictionary/detail/CardDetailUI.h"
#include "game/dictionary/detail/CharaDetailUI.h"
#include "game/dictionary/detail/CommentListUI.h"
#include "game/dictionary/list/CharaListUI.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"
#include "toolkit/ScrollBar.h"

using namespace game;
using namespace game::PlayersDictionary;

namespace {

class DictionaryScreensTest : public SceneTest {
protected:
    template <class T>
    static Ref<T> The() {
        // Inactive nodes are searched too, so a screen can be reached before it is shown.
        return World::FindType<T>(Include::Inactive);
    }
    /// Presses a button below a screen, and waits for what follows.
    template <class T>
    void Click(const char* button, float seconds = 1.5f) {
        const Ref<Node> node = The<T>()->Owner().FindDeep(button);
        // A missing button ends only this helper; the test itself goes on after the failure.
        ASSERT_TRUE(node) << button;
        The<T>()->OnClick(node);
        Seconds(seconds);
    }
    /// All players, or those of the wheel's middle.
    void OpenList(const char* tab) {
        Click<SelectTabUI>(tab);
        // Select4 leads straight to the list, the other tabs to a wheel that has to be confirmed.
        // The string_view makes this compare characters, not pointers.
        if (std::string_view(tab) != "Select4") Click<TabViewUI>("DecideButton");
        Seconds(3);
    }
    /// As after a drag to the list's end.
    template <class T>
    void DragToEnd() {
        The<T>()->Owner().template GetBelow<ScrollView>()->SetPosition(0, 1);
        // The handler is called directly, so the next page does not depend on the moved position
        // raising it.
        The<T>()->OnScrollBottom();
        Seconds(3);
    }
    /// Reads the notice of a failed request.
    void CloseError() {
        // The dictionary has a dialog of the same name, so game:: picks the general one.
        const auto notice = Dialog<game::InfomationDialog>();
        ASSERT_TRUE(notice->bAcicve());
        notice->OnClick(notice->Owner().FindDeep("Select0"));
        Seconds(2);
    }
    static size_t Held() { return PlayersDictionaryData::Top().charaList.playerList.size(); }
};

}  // namespace

TEST_F(DictionaryScreensTest, PageThatFailedIsAskedForAgain) {
    Open("PLAYERS_DICTIONARY");
    OpenList("Select4");
    EXPECT_EQ(Held(), 20u);
    replies["mybook/category"] = R"({"error":"x"})";
    DragToEnd<CharaListUI>();
    CloseError();
    EXPECT_EQ(Held(), 20u);
    replies.clear();
    TakeRequests();
    DragToEnd<CharaListUI>();
    // The failed request must not count as page 1 having come; moving on to page 2 would leave a
    // gap of 20 players.
    EXPECT_NE(TakeRequests().find(R"("page":1)"), std::string::npos);
    EXPECT_EQ(Held(), 40u);
    DragToEnd<CharaListUI>();
    EXPECT_NE(TakeRequests().find(R"("page":2)"), std::string::npos);
}

TEST_F(DictionaryScreensTest, AMouseWheelBringsEachPageOnceAndABarShowsHowFarItIs) {
    Open("PLAYERS_DICTIONARY");
    OpenList("Select4");
    const auto view = The<CharaListUI>()->Owner().GetBelow<ScrollView>();
    const auto track = view->verticalBar->Get<Widget>();
    EXPECT_GT(track->Alpha(), 0);
    for (const size_t held : {40u, 60u}) {
        view->Push(-100);
        Seconds(4);
        // One push brings one page of 20 and no more, even with 4 seconds to wait.
        EXPECT_EQ(Held(), held);
        EXPECT_LT(view->verticalBar->Value(), 0.9f);
    }
}

TEST_F(DictionaryScreensTest, ListThatDidNotComeLeavesTheOldOneAsItWas) {
    Open("PLAYERS_DICTIONARY");
    OpenList("Select1");
    const int team = The<SelectTabUI>()->GetTeamId();
    EXPECT_EQ(team, 9);
    auto state = Dialog<SortDialog>()->GetState();
    state.applied.m_PositionFilter = {1};
    Dialog<SortDialog>()->SetState(state);
    replies["mybook/category"] = R"({"error":"x"})";
    // Select4 asks for all players; as the answer is an error, the team and the filter of the list
    // that is still held must stay in force.
    Click<SelectTabUI>("Select4", 2);
    CloseError();
    EXPECT_EQ(The<SelectTabUI>()->GetTeamId(), team);
    EXPECT_EQ(Dialog<SortDialog>()->Applied().m_PositionFilter, std::vector{1});
}

TEST_F(DictionaryScreensTest, MarksCountWhenTheyAreApplied) {
    Open("PLAYERS_DICTIONARY");
    OpenList("Select4");
    Click<CharaListUI>("SortButton");
    TakeRequests();
    Click<SortDialog>("PositionAllOnButton", 0);
    Click<SortDialog>("PositionMark04", 0);
    Click<SortDialog>("UpDownButton", 0);
    Click<SortDialog>("Close");
    // Close sends nothing but keeps the marks, which go out once the dialog is opened again and
    // its own SortButton is pressed.
    EXPECT_EQ(TakeRequests(), "");
    Click<CharaListUI>("SortButton");
    Click<SortDialog>("SortButton", 2);
    const std::string request = TakeRequests();
    EXPECT_NE(request.find(R"("position":"4")"), std::string::npos) << request;
    EXPECT_NE(request.find(R"("sortId":11)"), std::string::npos) << request;
}

TEST_F(DictionaryScreensTest, OrderThatFailedDoesNotMixTheNextPage) {
    Open("PLAYERS_DICTIONARY");
    OpenList("Select4");
    Click<CharaListUI>("SortButton");
    Click<SortDialog>("UpDownButton", 0);
    replies["mybook/category"] = R"({"error":"x"})";
    Click<SortDialog>("SortButton", 2);
    CloseError();
    replies.clear();
    TakeRequests();
    DragToEnd<CharaListUI>();
    const std::string request = TakeRequests();
    EXPECT_NE(request.find(R"("page":1)"), std::string::npos) << request;
    // The 20 players held are in the old order, 10, so page 1 has to follow in it; with the
    // refused 11 some could come twice and others not at all.
    EXPECT_NE(request.find(R"("sortId":10)"), std::string::npos) << request;
    EXPECT_FALSE(Dialog<SortDialog>()->GetState().marked.m_IsAscending);  // to be tried again
}

TEST_F(DictionaryScreensTest, RemovedCommentDoesNotDoubleTheOthers) {
    Open("PLAYERS_DICTIONARY");
    PlayersDictionaryUtil::DBRequsetCardList(301);
    Seconds(1);
    The<CharaDetailUI>()->Show();
    Seconds(1);
    Click<CharaDetailUI>("Select_Footer3", 4);
    const auto& comments = PlayersDictionaryData::Top().board.commentList;
    EXPECT_EQ(comments.size(), 20u);
    DragToEnd<CommentListUI>();
    const size_t all = comments.size();
    EXPECT_GT(all, 20u);

    const int64_t gone = comments[3].id;
    The<CommentListUI>()->RemoveComment(gone);
    Seconds(6);
    TakeRequests();
    DragToEnd<CommentListUI>();
    EXPECT_NE(TakeRequests().find(R"("page":1)"), std::string::npos);
    std::set<int64_t> ids;
    // A set drops repeated ids, so equal sizes prove that page 1, asked for a second time, doubled
    // no comment.
    for (const Comment& each : comments) ids.insert(each.id);
    EXPECT_EQ(comments.size(), all - 1);
    EXPECT_EQ(ids.size(), all - 1);
    EXPECT_FALSE(ids.contains(gone));
}

TEST_F(DictionaryScreensTest, APlayerShowsNothingOfTheLastOne) {
    Open("PLAYERS_DICTIONARY");
    const auto ask = [this](int player) {
        PlayersDictionaryUtil::DBRequsetCardList(player);
        PlayersDictionaryUtil::DBRequsetCommentList(player, 0);
        Seconds(1);
    };
    const TopData& top = PlayersDictionaryData::Top();
    for (const char* none : {"[]", "{}", "null"}) {
        replies.clear();
        ask(301);
        // Player 301 has to leave something behind, or the empty values of 302 below would prove
        // nothing.
        ASSERT_FALSE(top.board.commentList.empty());
        ASSERT_NE(top.charaDetail.playerInfo.likeCount, 0);
        replies["mybook/cardlist"] = fmt::format(R"({{"player":{0},"playerInfo":{0}}})", none);
        replies["mybook/commentlist"] = fmt::format(R"({{"board":{}}})", none);
        ask(302);
        // The replies name no player, so 302 can come only from the request.
        EXPECT_EQ(top.charaDetail.player.profileId, 302) << "whom the user likes now, " << none;
        EXPECT_EQ(top.charaDetail.player.name, "") << none;
        EXPECT_EQ(top.charaDetail.playerInfo.likeCount, 0) << none;
        EXPECT_TRUE(top.board.commentList.empty()) << none;
        EXPECT_EQ(top.board.totalComment, 0) << none;
        EXPECT_TRUE(top.board.IsPostComment()) << "once a day, whoever it is about; " << none;
    }
}

TEST_F(DictionaryScreensTest, RefusalIsReadAndTheDictionaryStartsAfresh) {
    const auto before = Open<SceneRoot>("PLAYERS_DICTIONARY");
    replies["mybook/category"] = R"({"failedMsg":"x"})";
    Click<SelectTabUI>("Select4", 0.5f);
    EXPECT_TRUE(Dialog<PlayersDictionary::InfomationDialog>()->bAcicve());
    // No button is pressed: the notice passes on its own, and the emptied reference then shows
    // that the old scene is gone.
    Seconds(6);
    EXPECT_FALSE(before);
    EXPECT_TRUE(World::FindType<SceneRoot>());
}

TEST_F(DictionaryScreensTest, SecondCardTakesThePlaceOfTheFirst) {
    Open("PLAYERS_DICTIONARY");
    const auto dialog = Dialog<CardDetailUI>();
    const auto card = PlayersDictionaryData::Top().topCardList.at(0).chara;
    dialog->Show(card, 0, true);
    // After 0.3 seconds the first Show still blocks touches, so the second one comes in the middle
    // of it; the cover must outlast both.
    Seconds(0.3f);
    EXPECT_TRUE(GUIOverlayManager::I()->IsActiveBlockTouch());
    dialog->Show(card, 0, true);
    Seconds(2);
    const Ref<Node> cover = dialog->Owner().FindDeep("Blind");
    ASSERT_TRUE(cover);
    EXPECT_TRUE(cover->Active());
}
