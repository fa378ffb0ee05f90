/*
 * Opens the tournament's top view with a prepared reply and taps its arrow to see which part is
 * shown next. Each test first lets the scene run until the result is up, then taps through the
 * helpers, which look nodes up by name below the opened view; m_top therefore has to be set before
 * they are used.
 */
#include "game/cups/soc/RegularTournament_TopView.h"

#include "tests/game/SceneTest.h"

using namespace game;

namespace {

class RegularTournament_TopViewTest : public SceneTest {
protected:
    void Tap(const char* button) {
        const Ref<Node> node = m_top->Owner().FindDeep(button);
        // The handler is called directly, so no touch is simulated; the node has to exist. The
        // seconds afterwards let the view change.
        node->Get<Button>()->onClick(*node);
        Seconds(2);
    }
    bool Shows(const char* name) const {
        const Ref<Node> node = m_top->Owner().FindDeep(name);
        // A node that can't be found counts as not shown.
        return node && node->ActiveInTree();
    }

    Ref<RegularTournament_TopView> m_top;
};

}  // namespace

TEST_F(RegularTournament_TopViewTest, OnADayWithoutBattlesTheNextOneFollowsTheResult) {
    m_top = Open<RegularTournament_TopView>(
        "SOC_TOP", R"({"cupName":"c","rankingResult":{"isWin":true},"nextBattle":{"id":5,)"
                   R"("startDate":"2025/04/16","startTime":"13:00","player":{},"opponent":{}}})");
    Seconds(4);
    ASSERT_TRUE(Shows("Result"));
    Tap("alwaystournament_match_arrow2");
    EXPECT_FALSE(Shows("Result"));
    EXPECT_TRUE(Shows("Wait"));
}

TEST_F(RegularTournament_TopViewTest, ABattleThatCantBeFetchedLeavesTheResult) {
    m_top = Open<RegularTournament_TopView>(
        "SOC_TOP", R"({"cupName":"c","battleIds":[7,6],"rankingResult":{"isWin":true}})");
    Seconds(4);
    // The reply holds no battle. The second round shows that a failed attempt leaves the arrow
    // usable and the result in place.
    replies["specialordercup/battleresultid/"] = "{}";
    for (int tries = 0; tries < 2; ++tries) {
        Tap("alwaystournament_match_arrow2");
        EXPECT_TRUE(Shows("Result"));
    }
}
