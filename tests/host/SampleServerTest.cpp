/*
 * Sends requests through the game's client over HTTP to a sample server and reads what the view
 * would be given. A request passes from client to server and on to the replies, and its answer
 * comes back through the fault that is set. Slow and narrow lines sleep on a GameClock that the
 * tests move by hand, so many seconds of the game pass without a real wait.
 */
#include "host/SampleServer.h"

#include "host/GameServerClient.h"
#include "host/Reports.h"
#include "host/SampleReplies.h"
#include "tests/TestWorld.h"

using namespace host;

namespace {

class SampleServerTest : public WorldTest {
protected:
    GameServerClient::Exchange Ask(const std::string& envelope) {
        // The answer arrives from the network some time later, so frames run until Take has one.
        // Reports are flushed after that, so that TakeErrors can see them.
        client.Send(envelope);
        std::vector<GameServerClient::Exchange> ended;
        while ((ended = client.Take()).empty()) Frames(1, 0);
        Reports::Flush();
        return ended.at(0);
    }
    std::string Answer(const std::string& path, const std::string& arguments = "{}") {
        return Ask(R"({"url":")" + path + R"(","_type":"9","result":)" + arguments + "}").answer;
    }

    HostSettings settings{.requestKey = "0123456789abcdef0123456789abcdef",
                          .requestVector = "fedcba9876543210"};
    GameClock clock;
    SampleReplies replies{Folder(), settings};
    // The order of these members matters: the server calls replies and uses clock, and the client
    // needs the address that the server got. They are destroyed in reverse, so the server goes
    // before what it calls.
    SampleServer server{[this](const auto& request) { return replies.Answer(request); }, clock};
    GameServerClient client{server.BaseUrl(), "test"};
};

}  // namespace

TEST_F(SampleServerTest, ReplyGetsTheTypeOfItsRequest) {
    WriteFile("server/ajax/user/grow.json", R"({ "act": 3 })");
    WriteFile("server/ajax/user/typed.json", R"({"_type": 4, "act": 3})");
    WriteFile("server/ajax/user/empty.json", "{}");
    // The type is put in front and the spaces are dropped. A reply with a _type of its own keeps
    // it.
    EXPECT_EQ(Answer("/ajax/user/grow"), R"({"_type":"9","act":3})");
    EXPECT_EQ(Answer("/ajax/user/grow/"), R"({"_type":"9","act":3})");
    EXPECT_EQ(Answer("/ajax/user/typed"), R"({"_type":4,"act":3})");
    EXPECT_EQ(Answer("/ajax/user/empty"), R"({"_type":"9"})");
}

TEST_F(SampleServerTest, MissingReplyNamesTheFileToWrite) {
    const auto file = (Folder() / "server/ajax/item/use.json").string();
    EXPECT_NE(Answer("/ajax/item/use").find(file), std::string::npos);
    EXPECT_NE(TakeErrors().find(file), std::string::npos);
    EXPECT_EQ(Ask(R"({"url":"/ajax/../../secret","_type":"1","result":{}})").status, 404);
}

TEST_F(SampleServerTest, FaultsReachTheViewAsClearErrors) {
    WriteFile("server/ajax/a/b.json", R"({"list": [1, 2, 3]})");
    const std::pair<const char*, const char*> cases[] = {
        {"down", "サーバーに接続できませんでした。"},
        {"cut", "通信が途中で切れました。"},
        {"nojson", "サーバーの応答を読み取れませんでした。"},
        {"503", "(503)"},
    };
    for (const auto& [fault, expected] : cases) {
        server.Set(Fault::Named(fault, ""));
        const std::string answer = Answer("/ajax/a/b");
        EXPECT_TRUE(answer.starts_with(R"({"_type":"9","error":")")) << fault << answer;
        EXPECT_NE(answer.find(expected), std::string::npos) << fault << answer;
        // Each fault is lifted again to show that the next request gets its plain answer, even
        // after the server was down.
        server.Set(Fault::Named("none", ""));
        EXPECT_EQ(Answer("/ajax/a/b"), R"({"_type":"9","list":[1,2,3]})") << "after " << fault;
    }
    // The address is a beginning, so /ajax/a also covers /ajax/a/b.
    server.Set(Fault::Named("huge", "/ajax/a"));
    EXPECT_GT(Answer("/ajax/a/b").size(), 50'000'000u);
    EXPECT_THROW(Fault::Named("slowly", ""), std::runtime_error);
}

TEST_F(SampleServerTest, OneMemberOfAReplyCanBeSpoilt) {
    WriteFile("server/ajax/a/b.json", R"({"cards":[{"name":"x"},{"name":"y"}],"id":3})");
    // The member's path follows the #, with list places counted from 0. A fault that doesn't suit
    // changes nothing, such as negative on a list or a path that leads nowhere, like id/1. With an
    // empty path, largest finds id, the one number in this reply.
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {"missing", "id", R"("cards":[{"name":"x"},{"name":"y"}]})"},
        {"missing", "cards/0", R"("cards":[{"name":"y"}],"id":3})"},
        {"emptied", "cards/0/name", R"("cards":[{"name":""},{"name":"y"}],"id":3})"},
        {"emptied", "cards", R"("cards":[],"id":3})"},
        {"mistyped", "cards", R"("cards":"?","id":3})"},
        {"mistyped", "id", R"("cards":[{"name":"x"},{"name":"y"}],"id":{}})"},
        {"negative", "cards", R"("cards":[{"name":"x"},{"name":"y"}],"id":3})"},
        {"negative", "id", R"("cards":[{"name":"x"},{"name":"y"}],"id":-1})"},
        {"largest", "", R"("cards":[{"name":"x"},{"name":"y"}],"id":2147483647})"},
        {"missing", "id/1", R"("cards":[{"name":"x"},{"name":"y"}],"id":3})"},
    };
    for (const auto& [fault, member, expected] : cases) {
        server.Set(Fault::Named(fault, std::string("/ajax/a/b#") + member));
        EXPECT_EQ(Answer("/ajax/a/b"), std::string(R"({"_type":"9",)") + expected)
            << fault << " " << member;
    }
    // A list is shown by its first entry, so cards/1 is left out.
    EXPECT_EQ(SpoiltReply::MembersOf(R"({"id":3,"cards":[{"name":"x"},{"name":"y"}]})"),
              (std::vector<std::string>{"id", "cards", "cards/0", "cards/0/name"}));
    // An object whose keys count up from 0 becomes a list, and so does an empty one; b begins at 1
    // and stays an object.
    EXPECT_EQ(
        SpoiltReply::Make(R"({"a":{"0":5,"1":{}},"b":{"1":5}})", "", SpoiltReply::How::Listed),
        R"({"a":[5,[]],"b":{"1":5}})");
    EXPECT_THROW(Fault::Named("missing", "/ajax/a/b"), std::runtime_error);
}

TEST_F(SampleServerTest, KeepsItsPortWhileItIsDown) {
    const std::string url = server.BaseUrl();
    const int port = std::stoi(url.substr(url.rfind(':') + 1));
    WriteFile("server/ajax/a/b.json", "{}");
    Answer("/ajax/a/b");  // leaves a connection that the system still remembers
    for (int i = 0; i < 2; ++i) {
        server.Set(Fault::Named("down", ""));
        // Asks for the same port and must get another, because the first server holds on to its
        // own while it is down. The second round shows the same after it came up again.
        const SampleServer other([](const auto&) { return SampleServer::Reply{}; }, clock, port);
        EXPECT_NE(other.BaseUrl(), url);
        server.Set(Fault::Named("none", ""));
        EXPECT_EQ(Answer("/ajax/a/b"), R"({"_type":"9"})");
    }
}

TEST_F(SampleServerTest, SlowReplyTakesSecondsOfTheGame) {
    WriteFile("server/ajax/a/b.json", "{}");
    server.Set(Fault::Named("slow", "/ajax/a"));
    // The loop below waits until the server sleeps on the clock. If the clock moved earlier, the
    // delay would begin at the later time and the answer would not be due at SlowSeconds.
    client.Send(R"({"url":"/ajax/a/b","_type":"9","result":{}})");
    while (clock.Sleepers() == 0) Frames(1, 0);
    clock.Set(Fault::SlowSeconds - 1);
    EXPECT_EQ(clock.Sleepers(), 1);
    EXPECT_TRUE(client.Take().empty());
    clock.Set(Fault::SlowSeconds);
    std::vector<GameServerClient::Exchange> ended;
    while ((ended = client.Take()).empty()) Frames(1, 0);
    EXPECT_EQ(ended.at(0).answer, R"({"_type":"9"})");
}

TEST_F(SampleServerTest, AllShareOneNarrowLine) {
    WriteFile("server/ajax/a/b.json", R"({"text":")" + std::string(40'000, 'a') + "\"}");  // 1 s
    SampleServer other([this](const auto& request) { return replies.Answer(request); }, clock);
    GameServerClient otherClient(other.BaseUrl(), "test");
    for (SampleServer* each : {&server, &other}) each->Set(Fault::Named("narrow", ""));
    const auto secondsUntilAnswered = [&](std::vector<GameServerClient*> clients) {
        const double begin = clock.Now();
        for (auto* each : clients) each->Send(R"({"url":"/ajax/a/b","_type":"9","result":{}})");
        while (!clients.empty()) {
            // The clock may move once all open requests sleep, or game time would pass while a
            // server is still at work. Answered clients leave the list, so fewer sleepers are
            // needed.
            while (clock.Sleepers() < std::ssize(clients)) {
                Frames(1, 0);
                std::erase_if(clients, [](auto* each) { return !each->Take().empty(); });
            }
            clock.Set(clock.Now() + 0.02);
        }
        return clock.Now() - begin;
    };
    // The text takes 1 s, and about 0.4 s come on top. Two servers at once need 2.4 s, not 1.4,
    // because the 2 s of data share one line.
    EXPECT_NEAR(secondsUntilAnswered({&client}), 1.4, 0.1);
    EXPECT_NEAR(secondsUntilAnswered({&client, &otherClient}), 2.4, 0.2);
    // From here the transfer runs into the gap in the line: 1.4 + 5 = 6.4 s.
    clock.Set(34);
    EXPECT_NEAR(secondsUntilAnswered({&client}), 6.4, 0.2) << "it drops out for 5 s";
}

TEST_F(SampleServerTest, PlayResultsAreDecrypted) {
    WriteFile("server/ajax/event/result.json", R"({"score": "=args.score"})");
    // {"_type":78,"score":12} with the key and vector of the settings
    const char* data = R"({"data": "lJzsU2Ze7alB9lRdSewBND5dR+7E20wubIfbummHN+8="})";
    // The 78 inside the data doesn't reach the reply, which takes the 9 of its envelope.
    EXPECT_EQ(Answer("/ajax/event/result", data), R"({"_type":"9","score":12})");
    // Data that the key doesn't open must leave a report.
    Answer("/ajax/event/result", R"({"data": "AAAAAAAAAAAAAAAAAAAAAA=="})");
    EXPECT_NE(TakeErrors().find("no key"), std::string::npos);
}
