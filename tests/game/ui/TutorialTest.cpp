#include "engine/core/Text.h"
#include "game/app/SceneManager.h"
#include "game/batting/BattingController.h"
#include "game/gallery/GalleryListDialog.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"
#include "game/ui/tutorials/TutorialManager.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "tests/game/HostTest.h"
#include "toolkit/Label.h"
#include "toolkit/Picker.h"

using namespace game;

namespace {

constexpr auto First = TutorialIds::HMDB_SELECT_TOP_1;      // 117
constexpr auto Second = TutorialIds::HMDB_SELECT_TICKET_1;  // 118

std::string Page(const std::string& text) {
    return R"({"title":"","text":")" + text + R"(","arrowParam":{"x":12.7,"r":90}})";
}

std::string Record(int id, const std::string& pages, int next = 0) {
    return fmt::format(R"({{"id":{},"nextTutorialId":{},"param":120,"msgs":[{}]}})", id, next,
                       pages);
}

class AtBat : public BattingController {
public:
    void GameStart(const JSONElement&) override {}
    void GameSetup(const JSONElement&) override {}
    int GetBallSpeed() override { return 0; }
    int GetChangeUpBallSpeed() override { return 0; }
    void PostBattingResult(BattingResult, BattedBallDirection) override {}
    void OnPostedBattingData(const std::string&) override {}
    void PostUseItem(int) override {}
    void OnPostedUseItem(const std::string&) override {}
    void Grow(GrowType) override {}
    void OnGrew(const std::string&) override {}
    void CloseToBackUrl() override {}
};
COMPONENT(AtBat)

/// With the overlay and the managers of the whole game.
class TutorialTest : public HostTest {
protected:
    TutorialTest() {
        SceneManager::LoadRootScene();
        Frames(4);
        TakeCalls();
    }

    static void Set(const std::string& records) {
        const JSONElement json("{\"tutorials\":[" + records + "]}");
        TutorialManager::I()->Set(json.get("tutorials"));
    }
    void Reply(int type, const std::string& members = {}) {
        HostBridge::Send("SceneManager", "ReceiveJsonDataFromServer",
                         fmt::format(R"({{"_type":"{}"{}}})", type, members));
        Frames(1);
    }
    static std::string Shown() {
        const auto dialog = GUIOverlayManager::I()->FindDialog<AnnouncerTutorialDialog>();
        if (!dialog || !dialog->bAcicve()) return {};
        return dialog->Owner().Find("Dialog/Top/Text")->Get<Label>()->Text();
    }
    void Touch() {
        const auto dialog = GUIOverlayManager::I()->FindDialog<AnnouncerTutorialDialog>();
        dialog->OnClickClose(nullptr);
        Seconds(1.2f);
    }
    void Show(TutorialIds id) {
        UtilTutorial::ShowTutorial(id, [this] { ++ended; });
        Seconds(0.6f);
    }

    int ended = 0;
};

}  // namespace

TEST_F(TutorialTest, RecordsTellWhetherTheyCanBeShown) {
    using Status = TutorialData::Status;
    const std::pair<std::string, Status> cases[] = {
        {R"({"id":117,"msgs":[]})", Status::NOT_INITIALIZED},
        {R"({"id":117,"param":120,"msgs":[]})", Status::BROKEN},
        {R"({"id":117})", Status::BROKEN},
        {R"({"id":117,"msgs":[)" + Page("") + "]}", Status::BROKEN},
        {Record(117, Page("")), Status::VALID},
    };
    for (const auto& [record, status] : cases) {
        Set(record);
        EXPECT_EQ(UtilTutorial::GetTutorialData(First)->GetDataStatus(), status) << record;
    }
    EXPECT_EQ(UtilTutorial::GetTutorialData(First)->TutorialMessageDatas->at(0).ArrowPosition.x,
              12);
}

TEST_F(TutorialTest, RecordThatCannotBeReadLeavesTheOthers) {
    Set(R"({"id":117,"param":1,"msgs":[{"text":"no arrow"}]},)" + Record(118, Page("")));
    EXPECT_FALSE(UtilTutorial::HaveData(First));
    EXPECT_TRUE(UtilTutorial::HaveData(Second));
    EXPECT_NE(TakeErrors().find("tutorial 117"), std::string::npos);
}

TEST_F(TutorialTest, PagesAreFetchedTurnedAndFollowed) {
    Set(R"({"id":117,"msgs":[]},{"id":118,"msgs":[]})");
    Show(First);
    EXPECT_NE(TakeCalls().find("/ajax/gametutorial/get/"), std::string::npos);
    EXPECT_EQ(Shown(), "");
    Reply(80, R"(,"tutorials":[)" + Record(117, Page("a/b") + "," + Page("<5>/"), 118) + "]");
    Seconds(0.6f);
    EXPECT_EQ(Shown(), "a\nb");
    Touch();
    EXPECT_EQ(Shown(), "<color=red>5</color>");
    Touch();
    EXPECT_EQ(ended, 0) << "the follower's pages are awaited";
    EXPECT_TRUE(GUIOverlayManager::I()->IsActiveBlockTouch());
    Reply(36);
    Reply(80, R"(,"tutorials":[)" + Record(118, Page("next")) + "]");
    Seconds(0.6f);
    EXPECT_EQ(Shown(), "next");
    Touch();
    EXPECT_EQ(ended, 1);
    EXPECT_FALSE(UtilTutorial::HaveData(First) || UtilTutorial::HaveData(Second));
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
}

TEST_F(TutorialTest, DialogBelowALessonIsOutOfReachButNoDarkerThanBefore) {
    const auto below = Dialog<GalleryListDialog>();
    below->Show(nullptr);
    Seconds(1);
    const Ref<Node> close = below->Owner().FindDeep("Close");
    const auto touched = [&] {
        const auto& eye = GUIOverlayManager::I()->OverlayCamera();
        return World::Get<Picker>().At(Vec2(eye->WorldToScreen(close->Position())));
    };
    ASSERT_EQ(touched(), close);
    Set(Record(117, Page("")));
    Show(First);
    EXPECT_NE(touched(), close);
    const auto placeOf = [](const Node& node) {
        const auto panel = node.Get<Panel>();
        return std::pair(panel->sortingOrder, panel->depth);
    };
    EXPECT_LT(placeOf(*GUIOverlayManager::I()->Owner().Find("BackScreen")),
              placeOf(below->Owner()));
    Touch();
    EXPECT_EQ(touched(), close);
}

TEST_F(TutorialTest, WhateverGoesWrongEndsTheTutorialOnce) {
    Show(First);
    EXPECT_EQ(ended, 1) << "read before";

    Set(R"({"id":117})");
    Show(First);
    EXPECT_EQ(ended, 2) << "inconsistent";
    EXPECT_FALSE(UtilTutorial::HaveData(First));

    Set(R"({"id":117,"msgs":[]})");
    Show(First);
    Reply(80);
    EXPECT_EQ(ended, 3) << "the answer doesn't have it";
    EXPECT_FALSE(UtilTutorial::HaveData(First));

    Set(Record(117, Page("one"), 118) + R"(,{"id":118})");
    Show(First);
    Touch();
    EXPECT_EQ(ended, 4) << "the follower is inconsistent";
    EXPECT_EQ(Shown(), "");

    Set(Record(117, Page("one")) + "," + Record(0, Page("nobody's follower")));
    Show(First);
    Touch();
    EXPECT_EQ(ended, 5);
    EXPECT_EQ(Shown(), "");
}

TEST_F(TutorialTest, TutorialsWaitForEachOther) {
    Set(Record(117, Page("one")) + "," + Record(118, Page("two")) + "," +
        Record(119, Page("three")));
    UtilTutorial::ShowTutorialQueue({First, TutorialIds::RAID_TOP_STAR_RUSH, Second},
                                    [this] { ++ended; });
    Show(TutorialIds::HMDB_SELECT_VERYHARD_1);
    EXPECT_EQ(Shown(), "one");
    Touch();
    EXPECT_EQ(Shown(), "two");
    Touch();
    EXPECT_EQ(Shown(), "three");
    EXPECT_EQ(ended, 1);
    Touch();
    EXPECT_EQ(ended, 2);
}

TEST_F(TutorialTest, BattingGameWaitsUntilItsTutorialsAreRead) {
    Set(Record(117, Page("one")) + "," + Record(118, Page("two")));
    auto& game = World::Create("game").Add<AtBat>();
    UtilTutorial::ShowTutorialForInGame(First);
    UtilTutorial::ShowTutorialForPitching(Second);
    EXPECT_EQ(Shown(), "");
    game.StartPauseAction([this] { ++ended; }, 100);
    Seconds(1);
    EXPECT_EQ(Shown(), "one");
    Touch();
    EXPECT_EQ(Shown(), "two");
    EXPECT_EQ(ended, 0);
    Touch();
    EXPECT_EQ(ended, 1);
}

TEST_F(TutorialTest, ForcedCloseTakesTheDialogAway) {
    Set(Record(117, Page("one"), 118) + R"(,{"id":118,"msgs":[]})");
    Show(First);
    Touch();
    GUIOverlayManager::DialogForceClose();
    Reply(36);
    Reply(80, R"(,"tutorials":[)" + Record(118, Page("late")) + "]");
    EXPECT_EQ(Shown(), "");
    EXPECT_FALSE(GUIOverlayManager::I()->FindDialog<AnnouncerTutorialDialog>());
    EXPECT_EQ(ended, 0);
}

TEST_F(TutorialTest, ArrowTouchesTheEdgeOfItsWidget) {
    auto& widget = World::Create("widget").Add<Widget>();
    widget.SetSize(200, 100);
    auto place = [&](float degrees) {
        return UIWidgetExtensions::CalcDiffGameObectToTutorialArrowPosition(
            widget, FromEuler({0, 0, degrees}));
    };
    EXPECT_LT(glm::distance(place(0), Vec3(0, -100, 0)), 0.01f);
    EXPECT_LT(glm::distance(place(90), Vec3(150, 0, 0)), 0.01f);
}
