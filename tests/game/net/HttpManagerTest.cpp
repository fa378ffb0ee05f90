/*
 * Runs the game's downloads against a real local web server and checks both sides: what the
 * callbacks hear and which paths and cookies arrive. The fixture starts the server, tells the game
 * its address through the host's answers and only then loads the root scene and sets up the URLs.
 * Requests finish while simulated seconds pass, so a test sends, waits and compares. Answer() sets
 * what the server says from then on, and Asked() gives the paths since its last call.
 */
#include "game/net/HttpManager.h"

#include <mutex>

#include "engine/data/Cipher.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/graphics/Picture.h"
#include "game/app/Property.h"
#include "game/app/ResourceCalls.h"
#include "game/app/SceneManager.h"
#include "game/net/CookieManager.h"
#include "game/net/DBRequestJson.h"
#include "game/net/NetworkManager.h"
#include "tests/TestServer.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

// The default title shows up when a reply is valid JSON but brings no title.
struct News {
    FIELDS(title)
    std::string title = "none";
};

const std::string Photo = Picture(2, 2).EncodePng();

/// The game view with a web server that notes what it is asked for.
class HttpManagerTest : public HostTest {
protected:
    HttpManagerTest() {
        // Closing first lets the settings open anew in the test's own folder, where they are
        // emptied.
        Settings::Close();
        Files::SetDataFolder(Folder());
        Settings::DeleteAll();
        m_server.server.Get(".*", [this](const httplib::Request& request,
                                         httplib::Response& response) {
            // The handler runs on a thread of the server, so what it shares with the test is
            // touched under the lock.
            const std::lock_guard guard(m_lock);
            m_asked += request.target + "\n";
            m_cookie = request.get_header_value("Cookie");
            response.status = m_status;
            const bool isPicture = request.path.ends_with(".png") || request.path.ends_with(".jpg");
            response.set_content(isPicture ? Photo : m_body, "text/plain");
        });
        // The address is known once the server has started, and it has to be among the answers
        // before the scene loads and the URLs are set up.
        base = m_server.Start() + "/";
        answers["getBaseUrl"] = base;
        answers["getImageBaseUrl"] = base;
        WebRequest::SetPatience(5000);
        SceneManager::LoadRootScene();
        Frames(4);
        HttpManager::I()->InitializeURL();
    }
    ~HttpManagerTest() override {
        // The setting is static and would carry over into tests without a server.
        WebRequest::SetPatience(0);
        Settings::Close();
    }

    void Answer(int status, std::string body) {
        const std::lock_guard guard(m_lock);
        m_status = status;
        m_body = std::move(body);
    }
    /// The paths since the last call, a line each.
    std::string Asked() {
        const std::lock_guard guard(m_lock);
        return std::exchange(m_asked, {});
    }
    std::string Cookie() {
        const std::lock_guard guard(m_lock);
        return m_cookie;
    }
    /// What the callbacks say, after so many seconds.
    std::string Fetch(const std::string& url, float seconds = 0.2f) {
        std::string heard;
        HttpManager::Request(
            url, {}, nullptr, [&](std::string& bytes) { heard += "got " + bytes + " "; },
            [&](const std::string& message) { heard += "failed: " + message + " "; });
        Seconds(seconds);
        return heard;
    }

    std::string base;
    std::mutex m_lock;  // the server holds it while it answers

private:
    std::string m_asked, m_cookie, m_body = "file";
    int m_status = 200;
    TestServer m_server;  // last: it stops before the others go
};

}  // namespace

TEST_F(HttpManagerTest, FetchCarriesTheHostsCookiesAndThePicturesVersion) {
    HostBridge::Send("SceneManager", "OpenGameView",
                     R"({"scene":"AssetBundleLoading","situation":"AssetBundleLoading","param":{},)"
                     R"("cookies":{"a":"1","b":"2"}})");
    Frames(1);
    // The number stored under the path without the base is sent as v. It starts the query with
    // ?v=3, or joins an existing one with &v=4; a picture without a number gets none, and a blank
    // in its name becomes %20.
    Settings::SetInt("img/a.png", 3);
    Settings::SetInt("img/a.png?p=2", 4);
    EXPECT_EQ(Fetch(base + "img/a.png"), "got " + Photo + " ");
    EXPECT_EQ(Cookie(), "a=1;b=2;");
    Fetch(base + "img/a.png?p=2");
    Fetch(base + "img/b 1.png");
    EXPECT_EQ(Asked(), "/img/a.png?v=3\n/img/a.png?p=2&v=4\n/img/b%201.png\n");
    EXPECT_FALSE(Settings::Has("COOKIE_STORE"));
    // The cookies are stored under the hashed key, not the plain one. A store that cannot be read
    // must not keep a picture from loading.
    Settings::SetText(Md5("COOKIE_STORE"), "damaged");
    EXPECT_EQ(Fetch(base + "img/b.png"), "got " + Photo + " ");
}

TEST_F(HttpManagerTest, PictureIsReadFromTheCacheWhileItHasIt) {
    // Static because the replaced hooks are lambdas without captures.
    static std::string cached, stored;
    const auto cachedImage =
        std::exchange(ResourceCalls::CachedImage, [](const std::string&) { return cached; });
    const auto cacheImage = std::exchange(
        ResourceCalls::CacheImage,
        [](const std::string& url, const std::string& bytes) { stored += url + " " + bytes; });
    stored.clear();
    cached = "file://" + WriteFile("my picture", "old").string();
    EXPECT_EQ(Fetch(base + "a.jpg"), "got old ");
    // A picture from the cache is neither stored again nor asked of the server.
    EXPECT_EQ(stored + Asked(), "");
    cached.clear();
    EXPECT_EQ(Fetch(base + "a.jpg?p=1"), "got " + Photo + " ");
    // The cache entry keeps the full address with its query, so another version gets an entry of
    // its own.
    EXPECT_EQ(stored, base + "a.jpg?p=1 " + Photo);
    ResourceCalls::CachedImage = cachedImage;
    ResourceCalls::CacheImage = cacheImage;
}

TEST_F(HttpManagerTest, OnlySomeErrorsAreTriedAgain) {
    Answer(404, "");
    EXPECT_EQ(Fetch(base + "a.png", 3), "failed: the server answered with status 404 ");
    EXPECT_EQ(Asked(), "/a.png\n");
    // The body contains the digits 404 on purpose: the status alone decides whether to try again.
    Answer(503, "port 8404");
    EXPECT_EQ(Fetch(base + "a", 7), "failed: the server answered with status 503 ");
    // One first try and ten repetitions reach the server before the failure is told.
    EXPECT_EQ(std::ranges::count(Asked(), '\n'), 11);
    Answer(503, "");
    std::string heard;
    HttpManager::Request(
        base + "b", {}, nullptr, [&](std::string& bytes) { heard += bytes; }, nullptr);
    // Lets the first try go out before the answer changes, so that a repetition brings the file.
    Frames(2);
    Answer(200, "at last");
    Seconds(1);
    EXPECT_EQ(heard, "at last");
}

TEST_F(HttpManagerTest, SilentServerIsGivenUp) {
    WebRequest::SetPatience(0);
    HttpManager::SetTimeOut(0.1f);
    // The handler waits for this lock, so the request has to end by its own time limit. The lock
    // goes before the fixture does, which lets the server finish and stop.
    const std::unique_lock guard(m_lock);  // no answer comes
    EXPECT_EQ(Fetch(base + "a", 10), "failed: timeout ");
}

TEST_F(HttpManagerTest, JsonBecomesARecordOrAnError) {
    // An escaped quote must survive, a list without the field leaves the default, and text that is
    // no JSON goes to the error callback.
    const std::pair<const char*, const char*> cases[] = {
        {R"({"title":"say \"x\""})", "say \"x\""},
        {"[]", "none"},
        {"<html>", "failed"},
    };
    for (const auto& [text, expected] : cases) {
        Answer(200, text);
        std::string heard;
        HttpManager::RequestJson<News>(
            "news", false, {}, nullptr, [&](News& news) { heard += news.title; },
            [&](const std::string&) { heard += "failed"; });
        Seconds(0.2f);
        EXPECT_EQ(heard, expected);
    }
    // A full address stays as it is; a path joins the base with a single slash, although both
    // bring one.
    EXPECT_EQ(HttpManager::CreateURL(true, "https://x/y"), "https://x/y");
    EXPECT_EQ(HttpManager::CreateURL(true, "/news"), base + "news");
}

TEST_F(HttpManagerTest, SeveralFilesComeTogether) {
    std::string heard;
    // Progress is told as a running count, 1 and then 2, before the files come together in one
    // call.
    HttpManager::RequestAssetBundles(
        {base + "a", base + "b"}, [&](int completed) { heard += std::to_string(completed); },
        nullptr, [&](auto& files) { heard += " files " + std::to_string(files.size()); });
    Seconds(0.2f);
    EXPECT_EQ(heard, "12 files 2");
}

TEST_F(HttpManagerTest, FetchedDocumentServesAsAReply) {
    Answer(200, R"({"n":1})");
    std::string heard;
    // Both keys are resolved against the base and their replies arrive as raw text, in the order
    // of the requests.
    for (const char* key : {"reply.json", "ajax/b"}) {
        NetworkManager::order().request<DBRequestJson>().run(
            key, [&](std::string& reply) { heard += reply + " "; }, nullptr);
    }
    Seconds(0.5f);
    EXPECT_EQ(heard, "{\"n\":1} {\"n\":1} ");
    EXPECT_EQ(Asked(), "/reply.json\n/ajax/b\n");
}
