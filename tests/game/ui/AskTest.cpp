/*
 * Checks how a routine asks the server or the player and goes on with the answer. A small
 * component runs routines that note in one shared text which way they took, while the test plays
 * the server through Reply and the player through the dialogs. On the way it watches whether
 * touches are blocked and whether the connection sign shows. A failure goes first to a notice, and
 * the routine's way out runs when that has been closed.
 */
#include "game/ui/Ask.h"

#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/gallery/GalleryListDialog.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/HostTest.h"
#include "toolkit/Picker.h"

using namespace game;

namespace {

ENUM(Kind, First = 1, Second)

struct AreaRequest : CheckedRequest {
    // The 7 is what Reply sends as "_type", which is how an answer finds its request. Both
    // requests use it, so a test can answer either in the same way.
    AreaRequest() : CheckedRequest(7) {}
};
using DBRequestList = RequestTo<AreaRequest, "/ajax/test/list", Arg<int, "pg">, Arg<Kind, "kind">>;

struct TextRequest : DBRequest {
    TextRequest() : DBRequest(7) {}
};
using DBRequestText = RequestTo<TextRequest, "/ajax/test/text">;

class Asker : public Component {
public:
    // The lines after co_await run only with an accepted reply. After a refusal the routine ends
    // there and the function given to OrElse runs in its place.
    Routine ShowList() {
        const std::function<void()> back = [] { told += "back from list "; };
        const JSONElement reply = co_await Ask<DBRequestList>(3, Kind::Second).OrElse(back);
        told += fmt::format("list {}", reply.getValueInt("a"));
    }
    Routine ShowText() {
        const std::function<void()> back = [] { told += "back"; };
        const JSONElement reply = co_await Ask<DBRequestText>().OrElse(back);
        told += fmt::format("text {}", reply.getValueInt("a"));
    }
    // Has two ways out: OrElse for a clear refusal, IfLost for when the payment may have gone
    // through unnoticed.
    Routine Pay() {
        const std::function<void()> back = [] { told += "back"; }, anew = [] { told += "anew"; };
        const JSONElement reply = co_await Ask<DBRequestText>().OrElse(back).IfLost(anew);
        told += fmt::format("paid {}", reply.getValueInt("a"));
    }
    // Into reads the reply as soon as it comes, and Tell then shows the server's message under the
    // given title. The last line waits until the player has closed that notice.
    Routine Expel() {
        co_await Ask<DBRequestText>()
            .Into([](const JSONElement& reply) {
                told += fmt::format("read {} ", reply.getValueInt("a"));
            })
            .Tell("メンバー除名");
        told += "gone";
    }
    // The answer is noted after the second notice, so a test has to close that one too before it
    // can read it.
    Routine Question() {
        const bool isAgreed = co_await AskYesNo("リタイア", "中断しますか？");
        co_await Tell("", "");
        told += isAgreed ? "yes " : "no ";
    }

    // Static, so the ways out can write to it without an asker and tests can read it after the
    // asker is destroyed. The fixture has to clear it for each test.
    static inline std::string told;
};
COMPONENT(Asker)

class AskTest : public HostTest {
protected:
    AskTest() {
        SceneManager::LoadRootScene();
        Frames(4);
        // Drops what loading the root scene asked of the host, so later checks see just the test's
        // own calls.
        TakeCalls();
        asker = &World::Create("Asker").Add<Asker>();
        Asker::told.clear();
    }

    // Takes the inside of a JSON object: "a":5 is sent as {"_type":7,"a":5}. The frames afterwards
    // let the waiting routine go on.
    void Reply(const std::string& members) {
        HostBridge::Send("SceneManager", "ReceiveJsonDataFromServer",
                         fmt::format(R"({{"_type":7,{}}})", members));
        Frames(2);
    }
    /// What the notice says; closes it.
    std::string ReadNotice() {
        const auto dialog = GUIOverlayManager::I()->GetDialog<InfomationDialog>();
        Seconds(1);
        const auto text = [&](const char* label) {
            return dialog->Owner().Find(label)->GetBelow<Label>()->Text();
        };
        const std::string read = text("Top/Title") + ": " + text("Text");
        dialog->OnClickClose(nullptr);
        Seconds(1);
        return read;
    }
    static bool IsBlocked() { return GUIOverlayManager::I()->IsActiveBlockTouch(); }
    static bool HasSign() { return GUIOverlayManager::I()->Connecting()->Owner().Active(); }

    Ref<Asker> asker;
};

}  // namespace

TEST_F(AskTest, TheRoutineGoesOnWithTheReplyAndTouchesAreFree) {
    asker->StartRoutine(asker->ShowList());
    Frames(1);
    EXPECT_TRUE(IsBlocked());
    const std::string sent = TakeCalls();
    EXPECT_NE(sent.find(R"("kind":2)"), std::string::npos) << sent;
    EXPECT_NE(sent.find(R"("pg":3)"), std::string::npos) << sent;
    Reply(R"("a":5)");
    EXPECT_EQ(Asker::told, "list 5");
    EXPECT_FALSE(IsBlocked());
}

TEST_F(AskTest, TheSignStaysUntilAllHaveTheirAnswers) {
    // Wrapped in optional so that reset can end each request at a chosen moment. The sign has to
    // outlast the first and go with the second.
    const auto ask = [] { return std::optional(Ask<DBRequestText>().WithSign()); };
    auto poll = ask(), next = ask();
    poll.reset();
    EXPECT_TRUE(HasSign());
    next.reset();
    EXPECT_FALSE(HasSign());
}

TEST_F(AskTest, TheSignMakesWayForAQuestionThatCanBeAnswered) {
    // A free request leaves touches alone, so the question can be answered and the sign would be
    // in its way. The next request blocks the question and brings the sign back, until a notice
    // opens above the block.
    const auto poll = Ask<DBRequestText>().Freely().WithSign();
    AskYesNo("", "");
    EXPECT_FALSE(HasSign());
    const auto needed = Ask<DBRequestText>().WithSign();
    EXPECT_TRUE(HasSign()) << "the question is out of reach";
    Tell("", "");
    EXPECT_FALSE(HasSign());
    ReadNotice();
    EXPECT_TRUE(HasSign());
}

TEST_F(AskTest, NoSignOutlivesItsVisit) {
    // With the indicator on, the sign shows at once instead of after a wait. It is switched off
    // again at the end because it isn't part of the fixture.
    NetworkManager::order().setIndicatorEnable(true);
    asker->StartRoutine(asker->ShowText());
    EXPECT_TRUE(HasSign());
    Seconds(3);
    App::Close("/news");
    Frames(3);
    EXPECT_FALSE(HasSign());
    NetworkManager::order().setIndicatorEnable(false);
}

TEST_F(AskTest, WhoCanDoNothingForAMomentSeesTheSign) {
    asker->StartRoutine(asker->ShowText());
    // The sign is late on purpose: absent after 1.5 seconds, there after 2.5, so quick answers
    // don't make it flash.
    Seconds(1.5f);
    EXPECT_FALSE(HasSign());
    Seconds(1);
    EXPECT_TRUE(HasSign());
    Reply(R"("a":5)");
    EXPECT_FALSE(HasSign());
    // The request object lives on after its answer, but an answered one must not bring up the
    // sign.
    const auto early = Ask<DBRequestText>();  // its routine still plays something
    Frames(1);
    Reply(R"("a":5)");
    Seconds(3);
    EXPECT_FALSE(HasSign());
    // A player who reads why it failed waits for nothing, and then for the next one.
    asker->StartRoutine(asker->ShowText());
    Frames(1);
    Reply(R"("error":"だめ")");
    asker->StartRoutine(asker->ShowList());
    Seconds(3);
    EXPECT_FALSE(HasSign());
    ReadNotice();
    Seconds(3);
    EXPECT_TRUE(HasSign());
}

TEST_F(AskTest, ARefusalEndsTheRoutineAndTakesTheWayOut) {
    // A checked request knows two forms of refusal. When both texts are there, errorMsg is the one
    // the player reads.
    for (const char* refusal : {R"("errorMsg":"だめ","failedMsg":"x")", R"("failedMsg":"だめ")"}) {
        Asker::told.clear();
        asker->StartRoutine(asker->ShowList());
        Frames(1);
        Reply(refusal);
        EXPECT_EQ(Asker::told, "");
        EXPECT_EQ(ReadNotice(), "エラー: だめ");
        EXPECT_EQ(Asker::told, "back from list ");
        EXPECT_FALSE(IsBlocked());
    }

    asker->StartRoutine(asker->ShowText());
    Frames(1);
    Reply(R"("error":"だめ")");
    ReadNotice();
    // The text was not cleared since the loop, so it still begins with the way out of the last
    // list.
    EXPECT_EQ(Asker::told, "back from list back");
    EXPECT_FALSE(IsBlocked());
}

TEST_F(AskTest, AReplyThatTheRoutineCannotReadTakesTheWayOut) {
    asker->StartRoutine(asker->ShowText());
    Frames(1);
    // The reply is no refusal, but it lacks the "a" that the routine reads. That failure inside
    // the routine has to end like a refused request, with touches free again.
    Reply(R"("b":5)");
    ReadNotice();
    EXPECT_EQ(Asker::told, "back");
    EXPECT_FALSE(IsBlocked());
    EXPECT_NE(TakeErrors(), "");
}

TEST_F(AskTest, TheScreenAsksAnewWhenNobodyKnowsWhetherTheServerHasHeard) {
    // A plain error means that the server refused, so the way back is right. With noAnswer, or a
    // reply that can't be read, the payment may have been made, and the screen has to ask for the
    // state anew.
    const std::pair<const char*, const char*> cases[] = {
        {R"("a":5)", "paid 5"},
        {R"("error":"残高不足")", "back"},
        {R"("error":"通信が途中で切れました。","noAnswer":true)", "anew"},
        {R"("b":5)", "anew"},
    };
    for (const auto& [reply, way] : cases) {
        Asker::told.clear();
        asker->StartRoutine(asker->Pay());
        Frames(1);
        Reply(reply);
        // The accepted reply fills the text at once and opens no notice, so there is none to
        // close.
        if (Asker::told.empty()) ReadNotice();
        EXPECT_EQ(Asker::told, way) << reply;
        EXPECT_FALSE(IsBlocked());
    }
    // Clears the errors that the unreadable reply has left behind.
    TakeErrors();
}

TEST_F(AskTest, WhatIsOpenIsOutOfReachMeanwhileAndWhatOpensLaterIsNot) {
    // Finds the node's place on the screen and asks which node a touch there would hit, so
    // anything lying in front makes it false.
    const auto reaches = [](const Ref<Node>& node) {
        const auto& eye = GUIOverlayManager::I()->OverlayCamera();
        return World::Get<Picker>().At(Vec2(eye->WorldToScreen(node->Position()))) == node;
    };
    const auto open = Dialog<GalleryListDialog>();
    // Opened before the request and so below the block, while the notice that opens later lies
    // above it and can be closed.
    open->Show(nullptr);
    Seconds(1);
    const Ref<Node> close = open->Owner().FindDeep("Close");
    ASSERT_TRUE(reaches(close));
    asker->StartRoutine(asker->ShowText());
    Frames(1);
    EXPECT_FALSE(reaches(close));
    Tell("お知らせ", "");
    Seconds(1);
    EXPECT_TRUE(reaches(Dialog<InfomationDialog>()->Owner().FindDeep("Select0")));
    ReadNotice();
    EXPECT_FALSE(reaches(close));
    Reply(R"("a":5)");
    EXPECT_TRUE(reaches(close));
}

TEST_F(AskTest, NobodyIsKeptWaitingForAnAskerWhoIsGone) {
    asker->StartRoutine(asker->ShowText());
    Frames(1);
    World::Destroy(&asker->Owner());
    Frames(2);
    EXPECT_FALSE(IsBlocked());
    // Destroying the asker frees the touches but doesn't call back the request. Its failure is
    // still shown to the player, while the way out, which belonged to the asker, must not run.
    EXPECT_NE(TakeCalls().find("/ajax/test/text"), std::string::npos);
    Reply(R"("error":"だめ")");
    ReadNotice();
    EXPECT_EQ(Asker::told, "");
}

TEST_F(AskTest, TheRecordsHoldTheReplyBeforeThePlayerReadsOfIt) {
    asker->StartRoutine(asker->Expel());
    Frames(1);
    Reply(R"("a":5,"message":"除名しました")");
    EXPECT_EQ(Asker::told, "read 5 ");
    EXPECT_EQ(ReadNotice(), "メンバー除名: 除名しました");
    EXPECT_EQ(Asker::told, "read 5 gone");
    EXPECT_FALSE(IsBlocked());
}

TEST_F(AskTest, TheRecordsHoldTheReplyAlsoWhenNobodyWaits) {
    int held = 0;
    // The result isn't awaited and ends with this statement, yet the request is still sent and the
    // reply is still read. The function refers to a local variable, so the answer has to come
    // before the test ends.
    Ask<DBRequestText>().Into([&](const JSONElement& reply) { held = reply.getValueInt("a"); });
    Frames(1);
    EXPECT_FALSE(IsBlocked());
    Reply(R"("a":5)");
    EXPECT_EQ(held, 5);
}

TEST_F(AskTest, AQuestionIsAnsweredInTheRoutineThatAsks) {
    for (const int choice : {0, 1}) {
        asker->StartRoutine(asker->Question());
        Seconds(1);
        // Choice 0 is yes and choice 1 is no, which gives "yes no " over both rounds.
        Dialog<YesNoDialog2016>()->OnClickSelect(nullptr, choice);
        Seconds(1);
        ReadNotice();
    }
    EXPECT_EQ(Asker::told, "yes no ");
}
