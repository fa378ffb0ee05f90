/*
 * Drives an Exchange from sending a request to the callbacks that end it, with the host's side
 * played by the test. Send() starts the request and checks that touches are blocked, Reply() hands
 * back JSON as the host would, and ReadNotice() reads and closes the notice. The callbacks write
 * to one string, told, so their order can be compared as text.
 */
#include "game/ui/Exchange.h"

#include "game/app/SceneManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

class TestRequest : public CheckedRequest {
public:
    // The 7 has to agree with the "_type" in Reply(), which is how the answer names its request.
    TestRequest() : CheckedRequest(7) {}
    void run(int page, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/test/list", {{"pg", page}}, onReply, onError);
    }
};

class ExchangeTest : public HostTest {
protected:
    ExchangeTest() {
        SceneManager::LoadRootScene();
        Frames(4);
        // Drops the calls made while starting, so that Send() looks at those of its own request.
        TakeCalls();
    }

    void Send(const std::string& notice = {}) {
        // A "!" after the name records that touches were still blocked when the callback ran; a
        // space means they were free.
        const auto tell = [this](const char* what) {
            return [this, what] { told += what + std::string(IsBlocked() ? "! " : " "); };
        };
        Exchange{.read = tell("read"),
                 .notice = notice,
                 .success = tell("success"),
                 .failure = tell("failure")}
            .Send<TestRequest>(3);
        Frames(1);
        EXPECT_TRUE(IsBlocked());
        EXPECT_NE(TakeCalls().find(R"("pg":3)"), std::string::npos);
    }
    void Reply(const std::string& members) {
        // Members come without outer braces, because the format adds them beside "_type"; doubled
        // braces stand for single ones.
        HostBridge::Send("SceneManager", "ReceiveJsonDataFromServer",
                         fmt::format(R"({{"_type":7,{}}})", members));
        Frames(2);
    }
    /// What the open notice says; closes it.
    std::string ReadNotice() {
        const auto dialog = GUIOverlayManager::I()->GetDialog<InfomationDialog>();
        // The dialog gets a second to open before it is asked, and another to close, so the next
        // round starts without it.
        Seconds(1);
        if (!dialog->bAcicve()) return "";
        const auto text = [&](const char* label) {
            return dialog->Owner().Find(label)->GetBelow<Label>()->Text();
        };
        const std::string read = text("Top/Title") + ": " + text("Text");
        dialog->OnClickClose(nullptr);
        Seconds(1);
        return read;
    }
    static bool IsBlocked() { return GUIOverlayManager::I()->IsActiveBlockTouch(); }
    std::string Taken() { return std::exchange(told, {}); }

    std::string told;
};

}  // namespace

TEST_F(ExchangeTest, TouchesAreFreeWhenTheReplyHasBeenRead) {
    Send();
    Reply(R"("a":1)");
    // Reading happens under the block, success after it has been lifted.
    EXPECT_EQ(Taken(), "read! success ");
}

TEST_F(ExchangeTest, ARefusalIsReadBeforeItCountsAsAnError) {
    // With both messages present errorMsg is the one shown; failedMsg is shown when it is alone.
    // Either way failure waits until the notice is closed.
    for (const char* reply : {R"("errorMsg":"だめ","failedMsg":"x")", R"("failedMsg":"だめ")"}) {
        Send();
        Reply(reply);
        EXPECT_EQ(Taken(), "");
        EXPECT_EQ(ReadNotice(), "エラー: だめ");
        EXPECT_EQ(Taken(), "failure ");
        EXPECT_FALSE(IsBlocked());
    }
}

TEST_F(ExchangeTest, TheServersMessageComesBeforeSuccess) {
    Send("メンバー除名");
    Reply(R"("message":"除名しました")");
    EXPECT_EQ(Taken(), "read! ");
    // The notice given to Send() becomes the title above the server's message.
    EXPECT_EQ(ReadNotice(), "メンバー除名: 除名しました");
    EXPECT_EQ(Taken(), "success ");
}
