/*
 * Opens the top scene of the world event and works its dialogs: drawing prizes, using keys and
 * giving up. Server replies are set before the call that asks for them, and time has to pass
 * before a dialog is looked at, since it opens and closes over several frames.
 */
#include "game/events/challengeworld/EventWorldResumeDialog.h"
#include "game/events/challengeworld/EventWorldTopIncentiveUI.h"
#include "game/events/challengeworld/EventWorldTopItemResultDialog.h"
#include "game/events/challengeworld/EventWorldTopScene.h"
#include "game/events/challengeworld/EventWorldTopUI.h"
#include "game/events/challengeworld/EventWorldUseKeyDialog.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

class EventWorldTest : public SceneTest {
protected:
    // Needs scene to be set. Sort keys fall as the prize number rises, so the order shown is the
    // reverse of the list: with 11 prizes p10 has key -1 and comes first, p0 has 9 and comes last.
    void Draw(int prizes) {
        std::string list;
        for (int i = 0; i < prizes; ++i) {
            list += (i ? "," : "") +
                    fmt::format(R"({{"text":"p{}","sortKey":{},"rarity":1}})", i, 9 - i);
        }
        replies["challengeworld2016/lottery"] =
            R"({"userTobboTicket":7,"incentiveList":[)" + list + "]}";
        scene->DBRequestLotteryOne();
    }
    static std::string TextOf(const char* node) {
        return World::FindType<EventWorldTopUI>()->Owner().FindDeep(node)->Get<Label>()->Text();
    }

    Ref<EventWorldTopScene> scene;
};

}  // namespace

TEST_F(EventWorldTest, AnyNumberOfPrizesIsShownAndTheBoxPanelGoes) {
    scene = Open<EventWorldTopScene>("EVENT_WORLD_TOP_2016_open");
    Seconds(1);
    for (const int prizes : {1, 10, 3}) {
        Draw(prizes);
        Seconds(9);
        const auto results = Dialog<EventWorldTopItemResultDialog>();
        EXPECT_TRUE(results->bAcicve()) << prizes;
        EXPECT_FALSE(Dialog<EventWorldTopIncentiveUI>()->bAcicve()) << prizes;
        results->OnClickClose(nullptr);
        Seconds(1.5f);
        EXPECT_TRUE(EventWorldTopScene::IsEnabledTransition()) << prizes;
    }
    Draw(11);
    Seconds(2);
    // A dialog holds ten prizes, so eleven take two in a row, and closing the first brings up the
    // second.
    for (const char* prize : {"p10", "p0"}) {  // the last in order comes alone
        const auto results = Dialog<EventWorldTopItemResultDialog>();
        ASSERT_TRUE(results->bAcicve());
        const auto name = results->Owner().FindDeep([&](const Node& node) {
            const auto label = node.Get<Label>();
            // Inactive labels are passed over, as they could hold a text that the player does not
            // see.
            return label && node.ActiveInTree() && label->Text().find(prize) != std::string::npos;
        });
        EXPECT_TRUE(name) << prize;
        results->OnClickClose(nullptr);
        Seconds(1.5f);
    }
    EXPECT_FALSE(Dialog<EventWorldTopItemResultDialog>()->bAcicve());
    EXPECT_NE(TextOf("Tickets").find("7枚"), std::string::npos);
    // The character takes three bytes in UTF-8, hence the length of 3.
    EXPECT_EQ(TextOf("Info").substr(0, 3), "残");
}

TEST_F(EventWorldTest, TopWithoutAWorldOrABoxStillWorks) {
    // The reply names neither a world nor a box, and its 2 tickets are fewer than the 3 that a
    // draw takes. Asking for one has to end in a notice, with the rest of the screen still in
    // place.
    scene = Open<EventWorldTopScene>(
        "EVENT_WORLD_TOP_2016",
        R"({"user":{"name":"n"},"lotTerm":1,"tobboTicketPerLot":3,"userTobboTicket":2})");
    Seconds(1);
    scene->DBRequestLotteryOne();
    Seconds(1);
    EXPECT_TRUE(Dialog<InfomationDialog>()->bAcicve());
    EXPECT_TRUE(
        World::FindType<EventWorldTopUI>()->Owner().FindDeep("OpinionButton")->ActiveInTree());
}

TEST_F(EventWorldTest, KeysThatAreMarkedOpenTheWorldForTheirMinutes) {
    Open("EVENT_WORLD_TOP_2016");
    EventWorld::EventInfo world;
    // The empty entry in the middle is no key and adds no minutes. The others start out marked, 30
    // + 120 = 150, and a click on the first takes its 30 away.
    world.keyData = {{.type = 1, .min = 30}, {}, {.type = 3, .min = 120}};
    const auto dialog = Dialog<EventWorldUseKeyDialog>();
    int answer = 7;
    dialog->Show(world, [&](int choice) { answer = choice; });
    Seconds(1);
    EXPECT_EQ(dialog->GetUseTotalTime(), 150);
    dialog->OnClickSelect(nullptr, 0);
    EXPECT_FALSE(dialog->IsKeySelected(0));
    EXPECT_EQ(dialog->GetUseTotalTime(), 120);
    dialog->OnClick(dialog->Owner().FindDeep("UseKeyButton"));
    Seconds(1);
    EXPECT_EQ(answer, EventWorldUseKeyDialog::USE_KEY);
}

TEST_F(EventWorldTest, NobodyGivesUpInTheFirstMoment) {
    Open("EVENT_WORLD_TOP_2016");
    const auto dialog = Dialog<EventWorldResumeDialog>();
    dialog->Show(nullptr, true);
    const auto retire = dialog->Owner().FindDeep("Select2")->Get<Button>();
    // The button is still locked after 1.5 seconds and free after 2.5, so the delay has to end
    // between the two.
    Seconds(1.5f);
    EXPECT_FALSE(retire->Enabled());
    Seconds(1);
    EXPECT_TRUE(retire->Enabled());
}
