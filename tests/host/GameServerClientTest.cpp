#include "host/GameServerClient.h"

#include <gmock/gmock.h>

#include "engine/data/Date.h"
#include "tests/TestServer.h"
#include "tests/TestWorld.h"

using namespace host;
using testing::MatchesRegex;

namespace {

/// Against a server of somebody else's making.
class GameServerClientTest : public WorldTest {
protected:
    GameServerClientTest() {
        other.server.Post(".*", [this](const httplib::Request& request, httplib::Response& reply) {
            cookies = request.get_header_value("Cookie");
            reply = answer;
        });
        client = std::make_unique<GameServerClient>(other.Start() + "/", "test");
    }

    void Send() { client->Send(R"({"url":"/ajax/a/b","_type":"9","result":{}})"); }
    std::string Receive() {
        std::vector<GameServerClient::Exchange> ended;
        while ((ended = client->Take()).empty()) Frames(1, 0);
        return ended.at(0).answer;
    }
    std::string Ask(int status, const std::string& body) {
        answer = {};
        answer.status = status;
        answer.set_content(body, "application/json");
        Send();
        return Receive();
    }
    /// The cookies that come with the next request.
    std::string CookiesAfter(std::initializer_list<const char*> headers) {
        answer = {};
        for (const char* header : headers) answer.headers.emplace("Set-Cookie", header);
        Send();
        Receive();
        Ask(200, "{}");
        return cookies;
    }

    httplib::Response answer;
    std::string cookies;
    TestServer other;
    std::unique_ptr<GameServerClient> client;
};

}  // namespace

TEST_F(GameServerClientTest, ReadsWhatOtherServersWrite) {
    const std::string large = R"("text":")" + std::string(5000, 'a') + "\"}";
    const std::tuple<int, std::string, std::string> cases[] = {
        {200, "[]", R"({"_type":"9"})"},
        {204, "", R"({"_type":"9"})"},
        {200, "", R"({"_type":"9"})"},
        {200, "\xEF\xBB\xBF{\"a\":1}", R"({"_type":"9","a":1})"},
        {200, "Notice: no index\n {\"a\":1}", R"({"_type":"9","a":1})"},
        {200, "{" + large, R"({"_type":"9",)" + large},  // comes packed
    };
    for (const auto& [status, body, expected] : cases) EXPECT_EQ(Ask(status, body), expected);
}

TEST_F(GameServerClientTest, HttpErrorIsNeverAReply) {
    const auto lost = [](int status) {
        return fmt::format(
            R"-({{"_type":"9","error":"サーバーでエラーが発生しました。({})","noAnswer":true}})-",
            status);
    };
    const std::tuple<int, const char*, std::string> cases[] = {
        {500, R"({"message":"Server Error"})", lost(500)},
        {500, R"({"status":500,"error":"Internal Server Error"})", lost(500)},
        {503, R"({"error":"メンテナンス中です"})",
         R"({"_type":"9","error":"メンテナンス中です","noAnswer":true})"},
        {503, R"({"appResult":{"url":"/news"}})", R"({"_type":"9","appResult":{"url":"/news"}})"},
        {500, R"({"error":"Error","appResult":{"url":"/news"}})", lost(500)},
        {503, R"({"error":false,"appResult":{"url":"/news"}})",
         R"({"_type":"9","error":false,"appResult":{"url":"/news"}})"},
        {503, R"({"error":{},"appResult":{"url":"/news"}})",
         R"({"_type":"9","error":{},"appResult":{"url":"/news"}})"},
        {422, R"({"error":"out of stock"})", R"({"_type":"9","error":"out of stock"})"},
        {422, R"({"errorMsg":"在庫がありません"})", R"({"_type":"9","error":"在庫がありません"})"},
        {401, R"({"message":"Unauthenticated."})", lost(401)},
        {401, R"({"error":"Unauthorized"})",
         R"({"_type":"9","error":"Unauthorized","noAnswer":true})"},
        {429, R"({"error":"後でお試しください"})",
         R"({"_type":"9","error":"後でお試しください","noAnswer":true})"},
        {404, R"({"error":{"status":404}})", lost(404)},
        {400, R"({"error":true,"appResult":null})", lost(400)},
        {302, R"({"message":"Found"})", lost(302)},
        {500, "[]", lost(500)},
    };
    for (const auto& [status, body, expected] : cases) EXPECT_EQ(Ask(status, body), expected);
}

TEST_F(GameServerClientTest, AnEmptyReplyThatWasCutIsNone) {
    answer.set_content_provider(10, "application/json",
                                [](size_t, size_t, httplib::DataSink&) { return false; });
    Send();
    EXPECT_NE(Receive().find("通信が途中で切れました"), std::string::npos);
}

TEST_F(GameServerClientTest, AReplyThatOnlyDripsIsGivenUp) {
    answer.set_content_provider(5000, "application/json",
                                [](size_t, size_t, httplib::DataSink& to) {
                                    std::this_thread::sleep_for(std::chrono::milliseconds(5));
                                    return to.write(" ", 1);
                                });
    Send();
    std::vector<GameServerClient::Exchange> ended;
    engine::WebRequest::SetPatience(1);
    float seconds = 0;
    for (; (ended = client->Take()).empty(); seconds += 0.25f) Frames(1, 0.25f);
    engine::WebRequest::SetPatience(0);
    EXPECT_NEAR(seconds, 30, 1);
    EXPECT_NE(ended[0].answer.find("応答がありませんでした"), std::string::npos);
}

TEST_F(GameServerClientTest, KeepsTheSessionThatTheServerRenews) {
    engine::Date::SetClock([] { return 1'745'000'000; });
    const engine::WebRequest::Pairs given{{"session", "old"}, {"team", "9"}};
    client->SetCookies(given);
    EXPECT_EQ(CookiesAfter({}), "session=old; team=9");
    EXPECT_EQ(CookiesAfter({"session=a=b; Path=/; HttpOnly", "id=3; Max-Age=60"}),
              "id=3; session=a=b; team=9");
    client->SetCookies(given);  // the next boot document of the same player
    EXPECT_EQ(CookiesAfter({"team=; expires=Thu, 01-Jan-1970 00:00:01 GMT; Max-Age=0",
                            "id=4; Max-Age=60; Expires=Thu, 01 Jan 1970 00:00:00 GMT"}),
              "id=4; session=a=b");
    engine::Date::SetClock([] { return 1'745'000'060; });
    EXPECT_EQ(CookiesAfter({}), "session=a=b");

    answer.headers.emplace("Date", "Thu, 01 Jan 2015 00:00:00 GMT");  // the phone's clock is ahead
    answer.headers.emplace("Set-Cookie", "id=5; Expires=Thu, 01 Jan 2015 02:00:00 GMT");
    Send();
    Receive();
    EXPECT_EQ(CookiesAfter({}), "id=5; session=a=b");

    answer.headers.emplace("Set-Cookie", "session=late");
    Send();
    client->SetCookies({{"session", "other"}});
    Receive();
    EXPECT_EQ(CookiesAfter({}), "session=other");
    engine::Date::SetClock(nullptr);
}

TEST_F(GameServerClientTest, RedirectElsewhereNeitherGetsNorChangesTheSession) {
    std::string seen = "nothing";
    TestServer elsewhere;
    elsewhere.server.Post(".*", [&](const httplib::Request& request, httplib::Response& reply) {
        seen = request.get_header_value("Cookie");
        reply.set_header("Set-Cookie", "session=theirs");
    });
    client->SetCookies({{"session", "ours"}});
    answer.status = 307;
    answer.headers.emplace("Location", elsewhere.Start() + "/");
    Send();
    Receive();
    EXPECT_EQ(seen, "");
    EXPECT_EQ(CookiesAfter({}), "session=ours");
}

TEST_F(GameServerClientTest, SaysWhyTheServerCannotBeReadAndTellsNoSecrets) {
    std::string log;
    const int listener =
        engine::Log::Listen([&](const engine::LogEvent& event) { log += event.message + "\n"; });
    const auto take = [&] { return std::exchange(log, {}); };
    const std::string comma = R"({"uh":"secret",})";
    Ask(200, comma);
    EXPECT_EQ(take(), "") << "faults of the sample server are meant";

    client->explainsFaults = true;
    Ask(200, comma);
    EXPECT_THAT(take(),
                MatchesRegex("http://127[^ ]*/ajax/a/b: [^\n]*no JSON: after 15 bytes[^\n]*\n"));
    Ask(500, R"({"message":"secret"})");
    EXPECT_THAT(take(), MatchesRegex("[^\n]*/ajax/a/b: [^\n]*500[^\n]*\n"));
    Ask(422, R"({"error":"在庫がありません"})");
    EXPECT_EQ(take(), "") << "the player reads it";

    client = std::make_unique<GameServerClient>("http://team:secret@127.0.0.1:1/", "test");
    client->explainsFaults = true;
    client->Send(R"({"url":"/ajax/a?key=secret","_type":"9","result":{}})");
    Receive();
    EXPECT_THAT(take(), MatchesRegex("http://127.0.0.1:1/ajax/a: [^\n]*onnect[^\n]*\n"));
    engine::Log::Remove(listener);
}
