/*
 * Checks the request queue from both of its ends: a test queues requests, lets frames pass so that
 * they go out, reads what reached the host from the recorded calls, and sends replies back over
 * HostBridge. What the callbacks hear gathers in s_heard, and what the player is told is read from
 * the dialog. Both the calls and s_heard are emptied by reading them, so the order of the checks
 * matters. The queue is shared through NetworkManager::order(), so what one step leaves in it
 * shapes the next. The later part covers encrypted results and the key that belongs to each
 * player.
 */
#include "game/net/NetworkManager.h"

#include "engine/core/Text.h"
#include "engine/data/Cipher.h"
#include "engine/data/Json.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/app/App.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/data/CryptoSaveData.h"
#include "game/data/GlobalDataManager.h"
#include "game/data/SaveData.h"
#include "game/net/DBRequestCheckLoinBonus.h"
#include "game/net/DBRequestUseItem.h"
#include "game/net/SignedRequest.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/tutorials/TutorialManager.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

// One line for each callback that ran, in the order in which they ran. It outlives a single test,
// so the fixture clears it.
std::string s_heard;  // by the callbacks of requests

/// Any request. Its callbacks note what they hear, with its path.
class TestRequest : public DBRequest {
public:
    // The id is free to choose, so a test can give two requests the same one or one that no reply
    // will carry.
    void run(int id, const std::string& path, Args args = {}, bool cipher = false) {
        // The callbacks run long after this method has returned, so they hold their own copies of
        // the path.
        DBRequest::run(
            id, path, std::move(args),
            [path](std::string& reply) {
                // Noted before the hook is called, so the reply stands in s_heard even when the
                // hook throws.
                s_heard += path + " " + reply + "\n";
                if (s_onReply) s_onReply();
            },
            [path](int errorId, const std::string& message) {
                s_heard += fmt::format("{} error {} {}\n", path, errorId, message);
            },
            cipher);
    }

    // Runs inside the success callback, while the manager is still busy with the reply. It is
    // static and would leak into the next test if the fixture didn't reset it.
    static inline std::function<void()> s_onReply;
};

// Fails in a routine instead of in the callback itself. The exception then comes up in a later
// frame, when the callback has already returned normally.
class Reader : public Component {
public:
    static Routine Read(Answer<std::string> reply) {
        co_await reply;
        // The failure passes through a second, awaited routine, so it has to travel outwards to
        // the one that was started.
        co_await Fail();
    }
    static Routine Fail() {
        co_await NextFrame();
        throw std::runtime_error("a key is missing");
    }
};
COMPONENT(Reader)

class NetworkManagerTest : public HostTest {
protected:
    NetworkManagerTest() {
        Settings::Close();
        Files::SetDataFolder(Folder());
        CryptoSaveData::DeleteAll();
        // The key of 32 bytes and the initialization vector of 16 that Open() decrypts with while
        // the player has no key of his own. They are set before the root scene loads, so that they
        // are there for whatever asks while it starts.
        answers["GetDK"] = std::string(32, 'd');
        answers["GetDI"] = std::string(16, 'i');
        SceneManager::LoadRootScene();
        Frames(4);
        // Drops what the host was called with during the start, so that the first check of a test
        // sees its own calls only.
        TakeCalls();
        s_heard.clear();
        TestRequest::s_onReply = nullptr;
    }
    ~NetworkManagerTest() override { Settings::Close(); }

    static void Request(int id, const std::string& path, DBRequest::Args args = {},
                        bool cipher = false) {
        // This only queues the request. It goes out in a following frame, which is why tests let
        // Frames(1) pass before they look at Sent().
        NetworkManager::order().request<TestRequest>().run(id, path, std::move(args), cipher);
    }
    /// From the host, as it comes between two frames.
    void Reply(const std::string& text) {
        HostBridge::Send("SceneManager", "ReceiveJsonDataFromServer", text);
        // Within this frame the reply is handled and the next request may leave, so Heard() and
        // Sent() can be checked right after a Reply.
        Frames(1);
    }
    /// The paths of the requests that the host got since the last call.
    std::string Sent() {
        std::string paths;
        for (const std::string& envelope : Envelopes()) {
            paths += std::string(JsonDocument::Parse(envelope)->Root().Find("url")->Text()) + " ";
        }
        return paths;
    }
    std::vector<std::string> Envelopes() {
        std::vector<std::string> envelopes;
        constexpr std::string_view Call = "sendJsonDataToServer(";
        // TakeCalls empties the record. Sent() and Envelopes() therefore compete for the same
        // calls, and a test can use just one of them for the same stretch of frames.
        const std::string calls = TakeCalls();
        for (const std::string_view line : Split(calls, '\n')) {
            if (!line.starts_with(Call)) continue;
            // Cuts off the call's name and the closing parenthesis: of a line with 30 characters,
            // the 21 of Call and the last one go, and 8 remain.
            envelopes.emplace_back(line.substr(Call.size(), line.size() - Call.size() - 1));
        }
        return envelopes;
    }
    static Ref<InfomationDialog> Dialog() {
        return GUIOverlayManager::I()->GetDialog<InfomationDialog>();
    }
    /// What the dialog says; empty while it is closed.
    static std::string Shown() {
        if (!Dialog()->bAcicve()) return {};
        const Node& dialog = Dialog()->Owner();
        return dialog.Find("Top/Title")->Get<Label>()->Text() + ": " +
               dialog.Find("Text")->Get<Label>()->Text();
    }
    void CloseDialog() {
        // The waits give the dialog time to open before it is pressed and to close afterwards. The
        // error callback of a request is due only then, so tests check Heard() after this and not
        // before.
        Seconds(0.6f);
        Dialog()->OnClickSelect(nullptr, 0);
        Seconds(0.7f);
    }
    static std::string Heard() { return std::exchange(s_heard, {}); }
};

}  // namespace

TEST_F(NetworkManagerTest, EnvelopeHoldsPathIdAndArguments) {
    // The path lacks its leading slash here, and the envelope must have it. The text mixes a
    // quote, a backslash, a line break, a control character and Japanese, of which only the last
    // goes out as it is.
    Request(9, "ajax/eventcamp/x/",
            {{"text", "say \"x\\\n\x01阪神"},
             {"one", "1"},
             {"int", -3},
             {"long", int64_t{1} << 40},
             {"float", 2.0f},
             {"bool", true}});
    Frames(1);
    // The id appears twice, as a string outside and as a number in the result. The arguments come
    // sorted by name, and a float keeps its ".0" even when it is whole.
    EXPECT_EQ(Envelopes(), std::vector<std::string>{
                               R"({"url":"/ajax/eventcamp/x/","_type":"9","result":{"_type":9,)"
                               R"("bool":true,"float":2.0,"int":-3,"long":1099511627776,)"
                               R"("one":"1","text":"say \"x\\\n\u0001阪神"}})"});
    Reply(R"({"_type":9})");
    // An argument named _type takes the place of the id within the result, while the outer _type
    // still holds the -1 of the request.
    Request(-1, "/ajax/a", {{"_type", "mine"}});
    Frames(1);
    EXPECT_EQ(Envelopes(), std::vector<std::string>{
                               R"({"url":"/ajax/a","_type":"-1","result":{"_type":"mine"}})"});
}

TEST_F(NetworkManagerTest, CountOfUsedItemsIsSentOnlyWhenItIsGiven) {
    auto& queue = NetworkManager::order();
    queue.request<DBRequestUseItem>().run(1, "questPlay", nullptr, nullptr);
    queue.request<DBRequestUseItem>().run(1, 5, "pennant", nullptr, nullptr);
    Frames(1);
    // Only this reply lets the second request out. Both envelopes then lie in the record and are
    // taken together below.
    Reply(R"({"_type":3})");
    const auto sent = Envelopes();
    ASSERT_EQ(sent.size(), 2u);
    EXPECT_TRUE(sent[0].ends_with(R"("result":{"_type":3,"by":"questPlay","id":1}})")) << sent[0];
    EXPECT_TRUE(sent[1].ends_with(R"("by":"pennant","id":1,"useCount":5}})")) << sent[1];
}

TEST_F(NetworkManagerTest, OneRequestTravelsAtATime) {
    Request(-1, "/a");
    Request(-1, "/b");
    Frames(3);
    EXPECT_EQ(Sent(), "/a ");
    // The text in front of the JSON has to be cut off before the callback gets the reply. The id
    // also counts when it comes as a string, and "bgm":"off" is applied to the save data on the
    // way.
    Reply(std::string(NetworkManager::SERVERERROR) + R"({"_type":"-1","setting":{"bgm":"off"}})");
    EXPECT_EQ(Heard(), "/a {\"_type\":\"-1\",\"setting\":{\"bgm\":\"off\"}}\n");
    EXPECT_FALSE(SaveData::SystemSaveData.BGEnabled);
    // The save data is static, so the value is put back for whatever runs later.
    SaveData::SystemSaveData.BGEnabled = true;
    EXPECT_EQ(Sent(), "/b ");
    Reply(R"({"_type":-1})");
    EXPECT_EQ(Heard(), "/b {\"_type\":-1}\n");
}

TEST_F(NetworkManagerTest, ReplyWaitsForTheSceneThatLoads) {
    SceneBase::ClearPreloadData();
    // The callbacks are static functions of SceneBase: the reply is kept as text in preloadJson
    // until a scene takes it, which is why it is cleared before and after.
    NetworkManager::order().request<DBRequestCheckLoinBonus>().run(&SceneBase::SuccessPreload,
                                                                   &SceneBase::FailurePreload);
    Frames(1);
    Reply(R"({"_type":84})");
    EXPECT_EQ(SceneBase::preloadJson, R"({"_type":84})");
    SceneBase::ClearPreloadData();
}

TEST_F(NetworkManagerTest, QueueGoesOnWhateverACallbackDoes) {
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"empties the queue",
         [] {
             // This drops the "/next" that the test had queued, and the line below queues another
             // under the same path. Both cases can therefore expect the same "/next " to follow,
             // as "/more" has to wait behind it.
             NetworkManager::order().RemoveRequest();
             Request(1, "/next");
         }},
        {"asks for more", [] { Request(2, "/more"); }},
    };
    for (const auto& [name, call] : cases) {
        TestRequest::s_onReply = call;
        Request(1, "/first");
        Request(1, "/next");
        Frames(1);
        EXPECT_EQ(Sent(), "/first ") << name;
        Reply(R"({"_type":1})");
        EXPECT_EQ(Sent(), "/next ") << name;
        EXPECT_EQ(Heard(), "/first {\"_type\":1}\n") << name;
        // Gives up the request on its way as well as those that wait. Otherwise the next case
        // could not send its "/first".
        NetworkManager::order().RemoveRequest();
    }
}

TEST_F(NetworkManagerTest, ReplyThatCannotBeReadCountsAsNone) {
    TestRequest::s_onReply = [] { throw std::runtime_error("a key is missing"); };
    Request(1, "/a");
    Request(2, "/b");
    Frames(1);
    Reply(R"({"_type":1})");
    Seconds(1);
    EXPECT_EQ(TakeErrors(), "the answer to /a: a key is missing\n");
    EXPECT_EQ(Shown(), "エラーが発生しました: アプリケーションでエラーが発生しました。");
    EXPECT_EQ(Sent(), "/a ");
    // Throws away the line that the callback wrote before its hook threw.
    Heard();
    CloseDialog();
    // The callback hears 1 here, as it does for an error marked noAnswer, while an error that the
    // server words itself comes with 0.
    EXPECT_EQ(Heard(), "/a error 1 アプリケーションでエラーが発生しました。\n");
    EXPECT_EQ(Sent(), "/b ") << "the visit goes on";
}

TEST_F(NetworkManagerTest, RoutineThatCannotReadItsReplyIsToldToo) {
    auto& reader = World::Create("reader").Add<Reader>();
    // First the routine is already waiting for the reply when it arrives, then the reply itself
    // starts the routine. The failure has to reach the error callback either way.
    for (const bool waits : {true, false}) {
        DBRequest::ReplyCallback onReply = [&](std::string&) {
            reader.StartRoutine(Reader::Fail());
        };
        if (waits) {
            const Answer<std::string> reply;
            // The same Answer is the callback of the request and what the routine awaits, so its
            // copies must share one state.
            onReply = reply;
            reader.StartRoutine(Reader::Read(reply));
        }
        NetworkManager::order().request<DBRequest>().run(
            1, "/a", {}, onReply, [](int, const std::string& message) { s_heard += message; });
        Frames(1);
        Reply(R"({"_type":1})");
        Seconds(1);
        EXPECT_NE(TakeErrors(), "");
        EXPECT_EQ(Heard(), "");
        CloseDialog();
        EXPECT_EQ(Heard(), NetworkManager::SERVERERROR) << waits;
    }
}

TEST_F(NetworkManagerTest, WhatAnEndedVisitAskedForIsSentButNobodyHearsOfIt) {
    // One reply of each kind: a plain one, an error, a result that would lead the player
    // elsewhere, and one that can't be read. None of them may open a dialog once the visit is
    // over.
    const char* const replies[] = {
        R"({"_type":1})",
        R"({"_type":1,"error":"在庫がありません"})",
        R"({"_type":1,"appResult":{"message":"m","url":"/shop"}})",
        "<html></html>",
    };
    for (const char* reply : replies) {
        Request(1, "/on-its-way");
        Request(1, "/result");
        Frames(1);
        App::Close("/news");
        Request(1, "/next-visit");
        // The replies answer the requests in the order of sending: this one ends "/on-its-way",
        // the second ends "/result", and only the third belongs to the new visit.
        Reply(reply);
        Reply(R"({"_type":1})");
        EXPECT_EQ(Heard(), "") << reply;
        EXPECT_EQ(Shown(), "") << reply;
        Reply(R"({"_type":1})");
        EXPECT_EQ(Sent(), "/on-its-way /result /next-visit ") << reply;
        EXPECT_EQ(Heard(), "/next-visit {\"_type\":1}\n") << reply;
    }
}

TEST_F(NetworkManagerTest, WhatTheHostDropsWithAVisitHoldsUpTheNextForAMinuteAtMost) {
    Request(1, "/dropped");
    Frames(1);
    App::Close("/news");
    Request(1, "/next-visit");
    // 50 seconds stay within the minute, and with the 20 below it is 70, which lets the next
    // request out.
    Seconds(50);
    EXPECT_EQ(Sent(), "/dropped ") << "the answer may still come";
    Seconds(20);
    EXPECT_EQ(Sent(), "/next-visit ");
    Reply(R"({"_type":1,"error":"圏外です","noAnswer":true})");
    EXPECT_TRUE(Shown().ends_with("圏外です")) << "nobody speaks of the other one any more";
    CloseDialog();
    EXPECT_EQ(Heard(), "/next-visit error 1 圏外です\n");

    Request(1, "/slow");
    Frames(1);
    // The limit holds for what an ended visit left behind. "/slow" belongs to the running one and
    // is still awaited after 100 seconds.
    Seconds(100);
    EXPECT_TRUE(NetworkManager::order().IsAwaiting()) << "this visit waits for its own";
    Reply(R"({"_type":1})");
    Reply("<html></html>");
    EXPECT_EQ(Shown(), "") << "it answers the dropped one";
}

TEST_F(NetworkManagerTest, WhatTheGameHasGivenUpFailsUnheard) {
    for (const int next : {5, 6}) {
        Request(5, "/given-up");
        Frames(1);
        NetworkManager::order().RemoveRequest();
        Request(next, "/next");
        Frames(1);
        // When next is 5, both requests share the id. The failure still counts for the one that
        // was sent first, and "/next" goes on waiting for its own reply.
        Reply(R"({"_type":5,"error":"応答がありませんでした","noAnswer":true})");
        EXPECT_EQ(Shown() + Heard(), "") << next;
        Reply(fmt::format(R"({{"_type":{}}})", next));
        EXPECT_TRUE(Heard().starts_with("/next {")) << next;
    }
}

TEST_F(NetworkManagerTest, OnlyItsOwnAnswerEndsARequest) {
    Request(1, "/left");
    Frames(1);
    NetworkManager::order().RemoveRequest();  // its scene was left
    Request(2, "/a");
    Request(1, "/b");
    Frames(1);
    // "/b" has the same id as "/left" but is still in the queue. The reply must neither end "/a",
    // which is on its way under 2, nor be handed to "/b".
    Reply(R"({"_type":1})");  // late
    Frames(1);
    EXPECT_EQ(Sent(), "/left /a ") << "an item would be used twice";
    EXPECT_EQ(Heard(), "") << "/b wasn't sent yet";
    Reply(R"({"_type":2})");
    Reply(R"({"_type":1})");
    EXPECT_EQ(Heard(), "/a {\"_type\":2}\n/b {\"_type\":1}\n");

    Request(3, "/dropped");
    Frames(1);
    // Unlike RemoveRequest above, this keeps the place of the request on its way: "/after" stays
    // in the queue for two frames and leaves only when the reply to "/dropped" has come.
    NetworkManager::order().abortAllRequests();
    Request(4, "/after");
    Frames(2);
    EXPECT_EQ(Sent(), "/b /dropped ");
    Reply(R"({"_type":3})");
    EXPECT_EQ(Sent(), "/after ");
    EXPECT_EQ(Heard(), "");
}

TEST_F(NetworkManagerTest, AnAnswerUnderAnotherIdEndsTheRequestOnItsWay) {
    Request(5, "/a");
    Request(6, "/b");
    Frames(1);
    // No request was sent under -1, so the error is taken as the answer to the one on its way.
    Reply(R"({"_type":-1,"error":"メンテナンス中です。"})");
    CloseDialog();
    EXPECT_EQ(Heard(), "/a error 0 メンテナンス中です。\n");
    // "/a" has had its answer and nothing given up is outstanding under 5, so this reply ends "/b"
    // although that was sent as 6.
    Reply(R"({"_type":5,"n":1})");
    EXPECT_EQ(Heard(), "/b {\"_type\":5,\"n\":1}\n");
    EXPECT_EQ(Sent(), "/a /b ");
}

TEST_F(NetworkManagerTest, ErrorIsReadBeforeTheQueueGoesOn) {
    Request(5, "/a");
    Request(6, "/b");
    Frames(1);
    // The error outweighs what comes with it: the empty appResult sends the player nowhere and the
    // setting is ignored. The <br/> in the text turns into a line break.
    Reply(
        R"({"_type":"5","error":"在庫が<br/>ありません","appResult":{},"setting":{"bgm":"off"}})");
    Seconds(1);
    EXPECT_TRUE(SaveData::SystemSaveData.BGEnabled) << "what comes with an error isn't applied";
    EXPECT_EQ(Shown(), "エラーが発生しました: 在庫が\nありません");
    EXPECT_EQ(Sent() + Heard(), "/a ");
    CloseDialog();
    EXPECT_EQ(Heard(), "/a error 0 在庫が\nありません\n");
    EXPECT_EQ(Sent(), "/b ");

    Reply(R"({"_type":6,"error":"アプリケーションでエラーが発生しました。"})");
    EXPECT_EQ(Shown(), "エラーが発生しました: アプリケーションでエラーが発生しました。");
}

TEST_F(NetworkManagerTest, ErrorEndsHoweverItsDialogDoes) {
    const auto fail = [&] {
        Request(5, "/a");
        Frames(1);
        Reply(R"({"_type":5,"error":"x"})");
        Frames(1);
    };
    // Tells whether the queue has been left usable: a fresh request must go out within one frame.
    // The calls are dropped first, because "/a" would still stand among them.
    const auto isFree = [&] {
        Seconds(1);
        TakeCalls();
        Request(7, "/next");
        Frames(1);
        const bool sent = Sent() == "/next ";
        NetworkManager::order().RemoveRequest();
        return sent;
    };

    fail();
    // Takes the dialog away from the error. That counts as the end of the error, so its callback
    // runs although nobody pressed anything.
    Dialog()->Show(
        "another", "question", [](int) { s_heard += "answered\n"; }, true);
    Frames(2);
    EXPECT_EQ(Heard(), "/a error 0 x\n");
    // This time the question is already open when the error arrives. The error must line up behind
    // it and be shown once the question has its answer.
    fail();
    EXPECT_EQ(Shown(), "another: question") << "whoever asked it waits for the answer";
    CloseDialog();
    EXPECT_EQ(Heard(), "answered\n");
    EXPECT_EQ(Shown(), "エラーが発生しました: x");
    GUIOverlayManager::DialogForceClose();  // the scene is left
    Frames(2);
    EXPECT_EQ(Heard(), "/a error 0 x\n");
    EXPECT_TRUE(isFree());

    fail();
    App::Close("/news");
    Frames(4);
    EXPECT_EQ(Heard(), "") << "the player is in the host application";
    EXPECT_TRUE(isFree());

    World::Destroy(&Dialog()->Owner());  // as before the overlay is loaded
    fail();
    Frames(1);
    // With no dialog to show the message, the callback is told directly instead of waiting for a
    // press that can't come.
    EXPECT_EQ(Heard(), "/a error 0 x\n");
    EXPECT_TRUE(isFree());
}

TEST_F(NetworkManagerTest, AnswerToNothingEndsTheVisit) {
    // None of these holds an id that can be read: nothing at all, no JSON, an array, an object
    // without _type, and a _type that isn't a number.
    for (const char* reply : {"", "<html></html>", "[]", "{}", R"({"_type":"x"})"}) {
        Request(1, "/a");
        Request(1, "/b");
        Frames(1);
        EXPECT_EQ(Sent(), "/a ");
        Reply(reply);
        CloseDialog();
        Seconds(1);
        // The record is compared as a whole, so it also proves that "/b" was never sent: the
        // entire queue is dropped with the visit.
        EXPECT_EQ(TakeCalls(), "closeGameViewComplete({\"error\":\"true\"}, 0)\n") << reply;
        EXPECT_EQ(Heard(), "");
    }
}

TEST_F(NetworkManagerTest, ResultSendsThePlayerElsewhere) {
    // A url in the result is followed. Without one, with an unknown situation or with an array
    // instead of an object, the player ends up on "/news/top".
    const std::pair<const char*, const char*> cases[] = {
        {R"({"message":"m","status":3,"url":"/shop"})", "/shop"},
        {R"({"message":"m"})", "/news/top"},
        {R"({"scene":"PennantRoot","situation":"no such thing"})", "/news/top"},
        {"[]", "/news/top"},
    };
    for (const auto& [result, page] : cases) {
        Request(1, "/a");
        Request(1, "/b");
        Frames(1);
        Reply(fmt::format(R"({{"_type":1,"appResult":{}}})", result));
        EXPECT_EQ(Sent(), "/a ");
        CloseDialog();
        Seconds(1);
        EXPECT_EQ(TakeCalls(), fmt::format("closeGameViewComplete({{\"url\":\"{}\"}}, 0)\n", page));
        EXPECT_EQ(Heard(), "");
    }
}

// Encryption

namespace {

// Adds the server's side of encrypted results: Play() sends one and Open() tries to read it.
class PlayResultTest : public NetworkManagerTest {
protected:
    /// What the server reads with that key.
    std::string Open(const std::string& key) {
        const auto envelopes = Envelopes();
        if (envelopes.empty()) return "nothing was sent";
        const auto envelope = JsonDocument::Parse(envelopes.back());
        const JsonValue* result = envelope->Root().Find("result");
        // An encrypted result holds "data" and nothing else. Any argument beside it would travel
        // in plain text.
        if (result->size != 1) return "more than data";
        const auto bytes = FromBase64(result->Find("data")->Text());
        // Only the key changes between players, the vector stays the one of the fixture. Base64
        // that can't be read becomes empty text, and a failed decryption is reported as "another
        // key".
        return Aes{key, std::string(16, 'i')}.Decrypt(bytes.value_or("")).value_or("another key");
    }
    void Play() {
        Request(78, "/play", {{"score", 3}}, true);
        Frames(1);
    }
    static GlobalDataManager::Account& Account() { return GlobalDataManager::I()->m_Account; }
};

const char* const Played = R"({"_type":78,"score":3})";

// Hands the score on twice, as an argument of the request and as the text that goes into the
// signature.
class SignedPlay : public SignedRequest {
public:
    void run(int score) {
        SignedRequest::run(78, "/play", {{"score", score}}, "seed", std::to_string(score), nullptr,
                           nullptr);
    }
};

}  // namespace

TEST_F(PlayResultTest, ResultsAreReadableWithThePlayersKeyOnly) {
    NetworkManager::order().SetCipher(JSONElement(R"({"disableCipher":1})"));
    EXPECT_FALSE(NetworkManager::order().IsCipher());
    Play();
    // Player 42 isn't known yet, so the host's key is used. The switch turns IsCipher() off, but a
    // request that asks for encryption gets it all the same.
    EXPECT_EQ(Open(std::string(32, 'd')), Played) << "the switch changes nothing";
    Reply(R"({"_type":78})");

    NetworkManager::order().SetUserID(JSONElement(R"({"uid":42})"));
    // The callers are forgotten while the request for the key is still ahead, and its reply has to
    // be stored nevertheless.
    NetworkManager::order().ForgetCallers();  // the key outlives the visit
    Frames(1);
    EXPECT_EQ(Sent(), "/ajax/user/userhash ");
    Reply(R"({"_type":22,"uh":")" + std::string(32, 'u') + "\"}");
    Play();
    EXPECT_EQ(Open(std::string(32, 'u')), Played);
    Reply(R"({"_type":78})");

    // Wipes the account in memory, so that the id and the key can only come back from the saved
    // file. As the key is there again, setting the same id sends no request.
    Account() = {};
    GlobalDataManager::LoadGlobalData();
    EXPECT_EQ(Account().userID, "42") << "saved with the key";
    NetworkManager::order().SetUserID("42");
    Frames(1);
    EXPECT_EQ(Sent(), "");
}

TEST_F(PlayResultTest, HostSignsWhatAPlayHasBrought) {
    answers["getAnotherString"] = std::string(R"({"time":12,"hash":"H"})");
    NetworkManager::order().request<SignedPlay>().run(3);
    Frames(1);
    // The hash from the host is joined with the score, "H" and "3" giving "H:3", and the time goes
    // out as a string.
    EXPECT_EQ(Open(std::string(32, 'd')), R"({"_type":78,"hSeed":"H:3","hTime":"12","score":3})");
}

TEST_F(PlayResultTest, AnotherPlayerNeverGetsTheKeyOfTheOneBefore) {
    Account() = {.userID = "1", .newUserHash = std::string(32, 'a')};
    NetworkManager::order().SetUserID("2");
    EXPECT_EQ(Account().newUserHash, "");
    Frames(1);
    NetworkManager::order().SetUserID("3");
    // The reply to the request for player 2 arrives when player 3 is already set. It is dropped,
    // and the request for player 3 follows it.
    Reply(R"({"_type":22,"uh":"for player 2"})");
    EXPECT_EQ(Account().newUserHash, "");
    Reply(R"({"_type":22,"uh":"for player 3"})");
    EXPECT_EQ(Account().newUserHash, "for player 3");
}

TEST_F(PlayResultTest, AnotherPlayerNeverSendsWhatTheOneBeforeLeftOpen) {
    constexpr const char* Open = "YakyuBan_PanelID";
    Account() = {.userID = "0"};
    GlobalDataManager::SaveGlobalData();
    NetworkManager::order().SetUserID("1");
    Settings::SetInt(Open, 3);
    GlobalDataManager::LoadGlobalData();  // the next visit, and the server has sent no key
    auto& lessons = TutorialManager::I()->TutorialDatas;
    // The index operator creates the entry, so one lesson is now pending.
    lessons[TutorialIds::MATCHUP_WORLD];
    NetworkManager::order().SetUserID("1");
    EXPECT_EQ(Settings::GetInt(Open), 3) << "it is his own";
    EXPECT_EQ(lessons.size(), 1u);
    NetworkManager::order().SetUserID("2");
    EXPECT_FALSE(Settings::Has(Open));
    EXPECT_TRUE(lessons.empty()) << "nor is he taught what the other hadn't read";
}

TEST_F(PlayResultTest, AnotherPlayerNeverSendsWhatWaitedWhenTheOneBeforeLeft) {
    for (const bool isAnother : {false, true}) {
        Account() = {.userID = "1", .newUserHash = std::string(32, 'a')};
        Request(1, "/hangs");
        Request(2, "/buy");
        Frames(1);
        EXPECT_EQ(Sent(), "/hangs ");
        NetworkManager::order().ForgetCallers();
        // The account already has a key, so the same player needs no request for one and "/buy"
        // simply follows. For another player "/buy" is discarded and his key is asked for instead.
        NetworkManager::order().SetUserID(isAnother ? "2" : "1");
        Reply(R"({"_type":1})");
        EXPECT_EQ(Sent(), isAnother ? "/ajax/user/userhash " : "/buy ");
        Reply(isAnother ? R"({"_type":22})" : R"({"_type":2})");
    }
    Frames(1);
    EXPECT_EQ(Sent(), "");
}

TEST_F(PlayResultTest, UnusableKeyIsToldAndReplaced) {
    // Five bytes can't be an AES key, which has 16, 24 or 32.
    Account() = {.userID = "1", .newUserHash = "short"};
    Play();
    EXPECT_EQ(Sent(), "") << "a result without its data would be lost without a word";
    CloseDialog();
    EXPECT_TRUE(Heard().starts_with("/play error 0 データを送信できませんでした。"));
    // The key must not show up in the log, not even when it is useless.
    EXPECT_EQ(TakeErrors().find("short"), std::string::npos);
    Play();
    // The bad key was thrown away by the failed attempt, so the second one falls back on the key
    // of the host.
    EXPECT_EQ(Open(std::string(32, 'd')), Played);
}
