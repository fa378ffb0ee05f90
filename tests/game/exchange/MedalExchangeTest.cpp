/*
 * Covers how many items a player may take at once, and the two medal exchange screens. The screens
 * are opened on prepared replies and operated by the paths of their nodes, so renaming a node in
 * the layout breaks these tests.
 */
#include "game/exchange/AnniversaryMedalExchangeTopScene.h"
#include "game/exchange/AnniversaryMedalExchangeTopUI.h"
#include "game/exchange/ExchangeCount.h"
#include "game/exchange/MedalExchangeTopScene.h"
#include "tests/game/SceneTest.h"

using namespace game;

TEST(ExchangeCountTest, GoesRoundWhatThePlayerCanTake) {
    struct Case {
        ExchangeCount choice;
        int largest;
    };
    // The largest count is held / price rounded down: 10 / 3 gives 3. A ceiling lowers it, 999 is
    // the upper limit, and a price of 0 goes straight to that limit instead of dividing. With too
    // few medals, 2 for a price of 3, the choice stays at 1.
    const std::vector<Case> cases{{{.held = 10, .price = 3}, 3},
                                  {{.held = 10, .price = 2, .ceiling = 2}, 2},
                                  {{.held = 5000, .price = 1}, 999},
                                  {{.held = 5, .price = 0}, 999},
                                  {{.held = 2, .price = 3}, 1}};
    for (const auto& [choice, largest] : cases) {
        EXPECT_EQ(choice.Before(1), largest) << choice.held;
        EXPECT_EQ(choice.After(largest), 1) << choice.held;
    }
    EXPECT_EQ(cases[0].choice.After(1), 2);
}

class MedalExchangeTest : public SceneTest {
protected:
    /// Presses a button by its path, and waits for what follows.
    static void Click(UtilUIBase& screen, std::string_view path) {
        const Ref<Node> node = screen.Owner().Find(path);
        // A failed assertion leaves this helper but not the test that called it, which carries on
        // with its next line.
        ASSERT_TRUE(node) << path;
        screen.OnClick(node);
    }
};

TEST_F(MedalExchangeTest, PagePaysWithItsOwnMedals) {
    // The first feature of the schedule has no page.
    replies["itemexchange/list"] = R"({"exchangeData":{"5":{"title":"b","userExcStatus":{"medal":9},
        "itemList":[{"excItemId":51,"requirement":4,"items":[{"text":"n"}]}]}}})";
    Open("ANNIVERSARY_MEDAL_EXCHANGE");
    const auto screen = World::FindType<AnniversaryMedalExchangeTopUI>();
    Click(*screen, "List/Scroll/Contents/Select0/ExchangeButton");
    Seconds(1);
    const auto dialog = GUIOverlayManager::I()->GetDialog<MedalExchangeDialogForMultipleVersion>();
    Click(*dialog, "Count/ButtonPlus");
    Click(*dialog, "Bottom/OK");
    // The exchange is not sent by the click itself but a little later. Emptying the list here
    // leaves that one request to compare, with the count of 2 from the plus button and the page's
    // key 5 as featureId.
    TakeRequests();
    Seconds(1);
    EXPECT_EQ(
        TakeRequests(),
        R"(itemexchange/exchange {"_type":-1,"count":2,"excItemId":51,"excType":501,"featureId":5})"
        "\n");
}

TEST_F(MedalExchangeTest, WithoutPagesThereIsANotice) {
    replies["itemexchange/list"] = "{}";
    Open("ANNIVERSARY_MEDAL_EXCHANGE");
    const auto screen = World::FindType<AnniversaryMedalExchangeTopUI>();
    ASSERT_TRUE(screen);
    EXPECT_TRUE(screen->Owner().Find("List/Empty")->ActiveInTree());
    EXPECT_FALSE(screen->Owner().Find("Page/LeftButton")->ActiveInTree());
}

TEST_F(MedalExchangeTest, OnlyParticipantsOfTheCupSeeItsPowers) {
    const auto countPowers = [this](const char* isJoined) {
        // The argument is pasted in as raw JSON, so it has to be true or false. Each call opens
        // the scene again to make it fetch the new reply.
        replies["specialordercup/medalitemlist"] = fmt::format(
            R"({{"medal":3,"isJoinedSOC":{},"items":[{{"medalCount":3,"status":1}},{{"name":"x"}}],
                "powers":[{{"status":3}},{{"status":2}},{{"status":1}}]}})",
            isJoined);
        Open("MEDAL_EXCHANGE");
        const auto screen = World::FindType<MedalExchangeTopUI>();
        Click(*screen, "TabButton_Select1");
        return screen->Owner().Find("List")->Get<RowList>()->Count();
    };
    EXPECT_EQ(countPowers("true"), 2u);
    EXPECT_EQ(countPowers("false"), 1u);
}
