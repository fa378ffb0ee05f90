/*
 * Runs settings, file writing, web requests and the bundle cache against real files, loopback
 * servers and forked processes. The fixture points the data folder at the test's own folder, and
 * closing and reopening the settings there stands for a restart of the program. Network tests
 * start a local server, make a request and then run frames until it is done, with a bound of 300
 * so that a hang becomes a failed expectation. Bundle tests build archives in memory and pass them
 * through the cache directly or through a download. Settings, request patience and certificates
 * are static state, so a test that changes them has to put them back.
 */
#include "engine/files/Files.h"

#include <openssl/pem.h>
#include <openssl/x509v3.h>
#include <poll.h>
#include <sqlite3.h>
#include <sys/wait.h>
#include <zip.h>

#include <csignal>
#include <mutex>
#include <thread>

#include "engine/core/SceneFile.h"
#include "engine/core/Text.h"
#include "engine/files/BundleCache.h"
#include "engine/files/Settings.h"
#include "engine/files/WebRequest.h"
#include "tests/TestServer.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

class FilesTest : public WorldTest {
protected:
    // The settings are static and may still be open from elsewhere, so they are closed before the
    // data folder changes; the next access then opens the store in the new folder.
    FilesTest() {
        Settings::Close();
        Files::SetDataFolder(Folder());
    }
    ~FilesTest() override { Settings::Close(); }

    // Builds an archive in memory by letting libzip write into a growing buffer source, which is
    // then opened again and read back as plain bytes.
    static std::string Zip(const std::vector<std::pair<std::string, std::string>>& entries) {
        zip_error_t error;
        zip_source_t* target = zip_source_buffer_create(nullptr, 0, 0, &error);
        // zip_close gives up the archive's reference to the source. This extra one keeps the
        // buffer alive for reading, and zip_source_free below releases it.
        zip_source_keep(target);
        zip_t* zip = zip_open_from_source(target, ZIP_TRUNCATE, &error);
        for (const auto& [name, text] : entries) {
            // The final 0 tells libzip neither to copy nor to free the text. It is read only in
            // zip_close, so the entries must live until then.
            zip_file_add(zip, name.c_str(), zip_source_buffer(zip, text.data(), text.size(), 0), 0);
        }
        zip_close(zip);
        zip_source_open(target);
        zip_stat_t stat;
        zip_source_stat(target, &stat);
        std::string bytes(stat.size, '\0');
        zip_source_read(target, bytes.data(), bytes.size());
        zip_source_close(target);
        zip_source_free(target);
        return bytes;
    }
};

/// Answers "ok" and keeps its connections open, as most servers do. For the path "/break" it reads
/// the request, and then the connection is gone; "/moved/break" sends there.
class KeepingServer {
public:
    // Port 0 lets the system pick a free port, which getsockname reads back. The socket listens
    // before the thread starts, so a client can connect as soon as the constructor returns.
    KeepingServer() {
        sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof address;
        bind(m_socket, reinterpret_cast<sockaddr*>(&address), size);
        getsockname(m_socket, reinterpret_cast<sockaddr*>(&address), &size);
        m_port = ntohs(address.sin_port);
        listen(m_socket, SOMAXCONN);
        m_thread = std::thread([this] { Serve(); });
    }
    ~KeepingServer() {
        // The flag has to be set before the join, since it alone ends the loop in Serve. The
        // listening socket is closed last, when no thread polls it any more.
        m_isOver = true;
        m_thread.join();
        close(m_socket);
    }

    std::string Address() const { return fmt::format("http://127.0.0.1:{}", m_port); }
    // Hands over the paths asked for so far and empties the list, so each call tells only what
    // came since the one before.
    std::string TakeAsked() {
        const std::lock_guard guard(m_lock);
        return std::exchange(m_asked, {});
    }
    int Connections() const { return m_connections; }

private:
    // One thread serves all connections. Entry 0 is the listening socket and the entries after it
    // are the connections that are open.
    void Serve() {
        std::vector<pollfd> open{{m_socket, POLLIN, 0}};
        while (!m_isOver) {
            // The timeout of 10 milliseconds makes the loop look at m_isOver even when nobody
            // writes.
            poll(open.data(), open.size(), 10);
            if (open[0].revents != 0) {
                // The new entry has revents 0, so the loop below passes over it until the next
                // poll has looked at it.
                open.push_back({accept(m_socket, nullptr, nullptr), POLLIN, 0});
                ++m_connections;
            }
            for (size_t i = 1; i < open.size(); ++i) {
                if (open[i].revents == 0 || Answer(open[i].fd)) continue;
                close(open[i].fd);
                // The step back makes up for the entry that moves into the gap. With i = 1, entry
                // 1 is erased, i becomes 0, and ++i returns to 1, where the next connection now
                // stands.
                open.erase(open.begin() + static_cast<std::ptrdiff_t>(i--));
            }
        }
        for (size_t i = 1; i < open.size(); ++i) close(open[i].fd);
    }
    // Returns false when the connection is to be closed: the client has left, reading or writing
    // failed, or the path was "/break".
    bool Answer(int connection) {
        char request[4000];
        const ssize_t length = read(connection, request, sizeof request);
        if (length <= 0) return false;
        const std::string_view text(request, static_cast<size_t>(length));
        // The path is the second word of the request line: "POST /buy HTTP/1.1" gives "/buy".
        const std::string path(Split(text, ' ').at(1));
        const std::lock_guard guard(m_lock);
        // Noted before the check for "/break", so that a request that gets no answer is counted
        // too.
        m_asked += path + " ";
        if (path == "/break") return false;
        // Both answers state their length, because on a connection that stays open the client
        // can't tell the end of the body by its closing.
        const std::string answer =
            path == "/moved/break"
                ? "HTTP/1.1 302 Found\r\nLocation: /break\r\nContent-Length: 0\r\n\r\n"
                : "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok";
        return write(connection, answer.data(), answer.size()) > 0;
    }

    const int m_socket = socket(AF_INET, SOCK_STREAM, 0);
    int m_port = 0;
    std::atomic<bool> m_isOver = false;
    std::atomic<int> m_connections = 0;
    std::mutex m_lock;
    // Written by the server's thread and taken by the test's, so both hold m_lock.
    std::string m_asked;
    std::thread m_thread;
};

}  // namespace

TEST_F(FilesTest, SettingsSurviveTheProgram) {
    Settings::SetText("name", "阪");
    Settings::SetInt("count", 3);
    Settings::SetInt("gone", 1);
    Settings::Flush();
    // "gone" has already been flushed, so the deletion must reach the stored data and not just a
    // pending change. No Flush follows; Close has to save it.
    Settings::Delete("gone");
    Settings::Close();
    EXPECT_EQ(Settings::GetText("name"), "阪");
    EXPECT_EQ(Settings::GetInt("count"), 3);
    EXPECT_FALSE(Settings::Has("gone"));
    EXPECT_EQ(Settings::GetInt("name", -1), -1) << "a text is no number";
}

TEST_F(FilesTest, SettingsSurviveAKillAtAnyMoment) {
    // An open SQLite connection must not be carried through a fork, so the parent closes here and
    // after each round, and every child opens its own.
    Settings::Close();
    for (int milliseconds : {3, 7, 12, 20}) {
        const pid_t writer = fork();
        if (writer == 0) {
            for (int i = 0;; ++i) {
                Settings::SetInt("a", i);
                Settings::SetInt("b", i);
                Settings::Flush();
            }
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds));
        kill(writer, SIGKILL);
        waitpid(writer, nullptr, 0);
        // Both keys are set to the same number before each Flush. If a and b differed, say 7 and
        // 6, a save would have been cut in half by the kill.
        EXPECT_EQ(Settings::GetInt("a"), Settings::GetInt("b")) << "saved together";
        Settings::Close();
    }
}

TEST_F(FilesTest, DamagedSettingsAreReplaced) {
    Settings::Close();
    // Text in place of a database: opening must notice it, report it and start a new file. The
    // value is read after another Close, so it has to come from that new file.
    WriteFile("settings.db", std::string(5000, 'x'));
    Settings::SetInt("a", 1);
    Settings::Close();
    EXPECT_EQ(Settings::GetInt("a"), 1);
    EXPECT_NE(TakeErrors().find("not a settings file"), std::string::npos);
}

TEST_F(FilesTest, SettingsThatAnotherProgramHoldsStayInPlace) {
    Settings::SetInt("a", 1);
    Settings::Close();
    sqlite3* other = nullptr;
    ASSERT_EQ(sqlite3_open((Folder() / "settings.db").c_str(), &other), SQLITE_OK);
    // The exclusive transaction locks the database for every other connection, so the write of 2
    // below fails. A locked file must not be mistaken for a damaged one and replaced.
    ASSERT_EQ(sqlite3_exec(other, "BEGIN EXCLUSIVE", nullptr, nullptr, nullptr), SQLITE_OK);
    Settings::SetInt("a", 2);
    EXPECT_NE(TakeErrors().find("can't be saved"), std::string::npos);
    // Closing ends the open transaction and frees the lock. The value read afterwards is still the
    // 1 saved earlier; the 2 was reported as not saved.
    sqlite3_close(other);
    Settings::Close();
    EXPECT_EQ(Settings::GetInt("a"), 1);
}

TEST_F(FilesTest, SettingsAreSavedOnceThereIsRoomForThem) {
    Settings::Close();
    // A plain file stands where the data folder should be, so no database can be created below it.
    const auto obstacle = WriteFile("data", "");
    Files::SetDataFolder(obstacle);
    Settings::SetInt("a", 1);
    Settings::Flush();
    EXPECT_NE(TakeErrors().find("can't be saved"), std::string::npos);
    Files::Delete(obstacle);
    // With the obstacle gone, this save must also bring along "a", which was set while saving was
    // impossible.
    Settings::SetInt("b", 2);
    Settings::Flush();
    Settings::Close();
    EXPECT_EQ(Settings::GetInt("a"), 1);
    EXPECT_EQ(Settings::GetInt("b"), 2);
}

// The first write has to create the missing folders, the second to replace the content. The count
// of one entry shows that neither leaves a temporary file beside a.txt, and reading a folder gives
// no content.
TEST_F(FilesTest, FileIsReplacedWholeOrNotAtAll) {
    const auto file = Folder() / "deep/er/a.txt";
    EXPECT_TRUE(Files::Write(file, "one"));
    EXPECT_TRUE(Files::Write(file, "two"));
    EXPECT_EQ(Files::Read(file), "two");
    EXPECT_FALSE(Files::Write(file / "below a file", "x"));
    EXPECT_EQ(Files::List(file.parent_path()).size(), 1u) << "nothing is left behind";
    EXPECT_FALSE(Files::Read(file.parent_path()));
}

TEST_F(FilesTest, RequestBringsBytesHeadersAndErrors) {
    TestServer host;
    host.server.Get("/a", [](const httplib::Request& request, httplib::Response& reply) {
        reply.set_header("X-Version", "3");
        reply.set_content(request.get_header_value("Cookie"), "text/plain");
    });
    host.server.Post("/form", [](const httplib::Request& request, httplib::Response& reply) {
        reply.set_content(request.get_param_value("名"), "text/plain");
    });
    const std::string url = host.Start();
    WebRequest::SetPatience(50);
    // Runs frames until the request is done and then hands it back, so that its bytes, headers and
    // error can be looked at afterwards.
    auto finish = [&](WebRequest request) {
        for (int i = 0; i < 300 && !request.Done(); ++i) Frames(1);
        EXPECT_TRUE(request.Done());
        return request;
    };
    const auto got = finish(WebRequest(url + "/a", {.headers = {{"Cookie", "a=1;"}}}));
    EXPECT_EQ(got.Bytes(), "a=1;");
    // The server sent "X-Version"; header names are looked up without regard to case.
    EXPECT_EQ(got.Header("x-version"), "3");
    // The value contains "&" and "=", which separate fields in a form. Unless they are escaped,
    // the server would see two fields, "a" and "b=選", instead of one.
    const auto posted = finish(WebRequest(
        url + "/form", {.method = WebRequest::Method::Post, .form = {{"名", "a&b=選"}}}));
    EXPECT_EQ(posted.Bytes(), "a&b=選");
    const auto missing = finish(WebRequest(url + "/none"));
    EXPECT_EQ(missing.Status(), 404);
    EXPECT_EQ(missing.Error(), "the server answered with status 404");
    // A HEAD request gets the headers of the matching GET without its body: the cookie "12345"
    // would be echoed as 5 bytes, so the length is 5 and the bytes are empty.
    const auto size = finish(WebRequest(
        url + "/a", {.method = WebRequest::Method::Head, .headers = {{"Cookie", "12345"}}}));
    EXPECT_EQ(size.Header("Content-Length"), "5");
    EXPECT_EQ(size.Bytes(), "");
    const auto local = finish(WebRequest("file://" + WriteFile("a.txt", "here").string()));
    EXPECT_EQ(local.Bytes(), "here");
    EXPECT_TRUE(finish(WebRequest("http://127.0.0.1:1/")).Failed());
    EXPECT_TRUE(finish(WebRequest(url, {.headers = {{"Cookie", "a\r\nX: 1"}}})).Failed());
    // The answer would be the 4 bytes of "long", over the limit of 2, so the request fails instead
    // of giving a shortened body.
    EXPECT_TRUE(
        finish(WebRequest(url + "/a", {.headers = {{"Cookie", "long"}}, .mostBytes = 2})).Failed());
    WebRequest::SetPatience(0);
}

TEST_F(FilesTest, AServerIsKnownByTheCertificatesThatTheApplicationNames) {
    EVP_PKEY* const key = EVP_EC_gen("P-256");
    X509* const certificate = X509_new();
    X509_set_version(certificate, X509_VERSION_3);
    X509_gmtime_adj(X509_getm_notBefore(certificate), 0);
    X509_gmtime_adj(X509_getm_notAfter(certificate), 3600);
    X509_set_pubkey(certificate, key);
    X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate), "CN", MBSTRING_ASC,
                               reinterpret_cast<const unsigned char*>("test"), -1, -1, 0);
    // Issuer and subject are the same and the certificate is signed with its own key, so the file
    // that holds it is enough to verify it.
    X509_set_issuer_name(certificate, X509_get_subject_name(certificate));
    // The request goes to an IP address, which is checked against the alternative names; the
    // common name "test" would not match it.
    X509_EXTENSION* const name =
        X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, "IP:127.0.0.1");
    // The certificate takes a copy of the extension, so the original is still ours to free at the
    // end.
    X509_add_ext(certificate, name, -1);
    // The signature covers all the fields, so it comes after the last of them is set.
    X509_sign(certificate, key, EVP_sha256());
    const auto file = Folder() / "certificates.pem";
    FILE* const stream = std::fopen(file.c_str(), "w");
    PEM_write_X509(stream, certificate);
    std::fclose(stream);

    httplib::SSLServer server(certificate, key);
    // One request per connection, so the second round needs a new handshake and can't ride on an
    // earlier connection.
    server.set_keep_alive_max_count(1);
    server.Get("/a", [](const auto&, auto& reply) { reply.set_content("ok", "text/plain"); });
    const int port = server.bind_to_any_port("127.0.0.1");
    std::thread thread([&] { server.listen_after_bind(); });
    while (!server.is_running()) std::this_thread::yield();
    WebRequest::SetPatience(50);
    // The same server is asked twice: first with no file named, when its certificate is unknown
    // and no bytes may arrive, then with the file that holds it.
    for (const std::string& known : {std::string(), file.string()}) {
        WebRequest::certificates = known;
        const WebRequest request(fmt::format("https://127.0.0.1:{}/a", port));
        for (int i = 0; i < 300 && !request.Done(); ++i) Frames(1);
        EXPECT_EQ(request.Bytes(), known.empty() ? "" : "ok") << request.Error();
    }
    WebRequest::SetPatience(0);
    WebRequest::certificates.clear();
    server.stop();
    thread.join();
    X509_EXTENSION_free(name);
    X509_free(certificate);
    EVP_PKEY_free(key);
}

// A kept connection can break after the server has read a request but before it answers. The
// client can't know whether a POST took effect, so it must report failure and not send it again.
TEST_F(FilesTest, OrdersGoOutOnceThoughAKeptConnectionBreaks) {
    KeepingServer host;
    WebRequest::SetPatience(50);
    const auto send = [&](const char* path, const char* body) {
        const WebRequest request(host.Address() + path,
                                 {.method = WebRequest::Method::Post, .body = body});
        for (int i = 0; i < 300 && !request.Done(); ++i) Frames(1);
        // Ties the two outcomes together: either "ok" came and the request did not fail, or it
        // failed.
        EXPECT_EQ(request.Failed(), request.Bytes() != "ok");
        return request.Bytes();
    };
    // An order without a body must be held back from a second sending just like one with a body.
    for (const char* body : {"{}", ""}) {
        for (const auto& [path, asked] :
             {std::pair("/break", "/buy /break "), {"/moved/break", "/buy /moved/break /break "}}) {
            // Leaves an open connection behind, which the next request can reuse and on which it
            // then breaks.
            EXPECT_EQ(send("/buy", body), "ok");
            const int connections = host.Connections();
            EXPECT_EQ(send(path, body), "");
            // A request sent twice would show here as "/buy /break /break ". In the redirected
            // case the path that redirects and its target appear once each.
            EXPECT_EQ(host.TakeAsked(), asked);
            EXPECT_LE(host.Connections(), connections + 1);
        }
    }
    WebRequest::SetPatience(0);
}

TEST_F(FilesTest, RequestsShareAConnection) {
    KeepingServer host;
    WebRequest::SetPatience(50);
    // A POST, a GET and a POST again, so that a change of method in either direction must not cost
    // a new connection.
    for (const auto method :
         {WebRequest::Method::Post, WebRequest::Method::Get, WebRequest::Method::Post}) {
        const WebRequest request(host.Address(), {.method = method, .body = "{}"});
        for (int i = 0; i < 300 && !request.Done(); ++i) Frames(1);
        EXPECT_EQ(request.Bytes(), "ok");
    }
    EXPECT_EQ(host.Connections(), 1);
    WebRequest::SetPatience(0);
}

// Works without the fixture, because it has to destroy the world while the requests still exist.
TEST(WebRequestTest, OutlivesItsWorldWithWhatItHasReceived) {
    KeepingServer host;
    WebRequest::SetPatience(50);
    auto world = std::make_unique<World>();
    const WebRequest answered(host.Address());
    for (int i = 0; i < 300 && !answered.Done(); ++i) world->Frame(1 / 30.0f);
    // No frame runs between this request and the end of the world, so it must stay undone, while
    // the answered one keeps its bytes.
    const WebRequest unanswered(host.Address());
    world.reset();
    EXPECT_EQ(answered.Bytes(), "ok");
    EXPECT_FALSE(unanswered.Done());
    WebRequest::SetPatience(0);
}

TEST_F(FilesTest, WhatIsPackedOrMovedArrivesAllTheSame) {
    using namespace std::string_literals;
    // The suffix s keeps the whole length of the literal; as a plain C string it would end at the
    // first zero byte.
    const std::string packed =  // "hello"
        "\x1f\x8b\x08\0\0\0\0\0\0\x03\xcb\x48\xcd\xc9\xc9\x07\0\x86\xa6\x10\x36\x05\0\0\0"s;
    TestServer host;
    const auto serve = [&](const char* path, const char* coding, const std::string& body) {
        host.server.Get(path, [=](const httplib::Request&, httplib::Response& reply) {
            reply.set_header("Content-Encoding", coding);
            reply.set_content(body, "application/octet-stream");
        });
    };
    serve("/packed", "gzip", packed);
    // The body is not packed although the header says so, and the next one names a coding that
    // isn't for unpacking. In both cases the bytes must arrive as they were sent.
    serve("/mislabelled", "gzip", "hello");
    serve("/unknown", "utf-8", "hello");
    // Many clients turn a POST into a GET on status 301. "/new" answers only POST and echoes the
    // body, so "order" comes back only if method and body are both kept.
    host.server.Post("/old", [](const httplib::Request&, httplib::Response& reply) {
        reply.set_redirect("/new", 301);
    });
    host.server.Post("/new", [](const httplib::Request& request, httplib::Response& reply) {
        reply.set_content(request.body, "text/plain");
    });
    const std::string url = host.Start();
    WebRequest::SetPatience(50);
    const auto fetch = [&](const char* path, WebRequest::Options options) {
        const WebRequest request(url + path, std::move(options));
        for (int i = 0; i < 300 && !request.Done(); ++i) Frames(1);
        return request.Bytes();
    };
    for (const char* path : {"/packed", "/mislabelled", "/unknown"}) {
        EXPECT_EQ(fetch(path, {}), "hello") << path;
    }
    EXPECT_EQ(fetch("/old", {.method = WebRequest::Method::Post, .body = "order"}), "order");
    WebRequest::SetPatience(0);
}

TEST_F(FilesTest, RequestShowsHowFarItIsAndCanBeDropped) {
    std::atomic<bool> isDropped = false;
    TestServer host;
    host.server.Get("/slow", [&](const httplib::Request&, httplib::Response& reply) {
        // Announces 100 bytes, sends 40 and then stalls, which holds the progress at 40 / 100 =
        // 0.4. Returning true without writing makes the server call again; false ends the answer.
        reply.set_content_provider(
            100, "text/plain", [&](size_t at, size_t, httplib::DataSink& to) {
                const bool goesOn = at == 0 || (to.is_writable() && !isDropped);
                if (at == 0) to.write(std::string(40, 'a').data(), 40);
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                return goesOn;
            });
    });
    const std::string url = host.Start() + "/slow";
    WebRequest::SetPatience(5);
    {
        // The request lives only in this block, so leaving it drops the request in the middle of
        // the transfer.
        WebRequest request(url);
        for (int i = 0; i < 300 && request.Received() < 40; ++i) Frames(1);
        EXPECT_FLOAT_EQ(request.Progress(), 0.4f);
        EXPECT_FALSE(request.Done());
    }
    isDropped = true;
    Frames(2);
    WebRequest::SetPatience(0);
}

TEST_F(FilesTest, ServerThatFallsSilentCountsAsCutOff) {
    std::atomic<bool> isOver = false;
    // Holds the server's thread until the test is over. The false it returns then also ends the
    // content provider of "/half".
    const auto keepSilent = [&] {
        while (!isOver) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        return false;
    };
    TestServer host;
    host.server.Get("/silent", [&](const auto&, auto&) { keepSilent(); });
    host.server.Get("/half", [&](const auto&, httplib::Response& reply) {
        reply.set_content_provider(
            5000, "text/plain", [&](size_t at, size_t, httplib::DataSink& to) {
                // Half of the announced 5000 bytes arrive before the silence, so the limit is
                // tested in the middle of a body as well as before any answer.
                return at == 0 ? to.write(std::string(2500, 'a').data(), 2500) : keepSilent();
            });
    });
    const std::string url = host.Start();
    WebRequest::SetPatience(5);
    for (const char* path : {"/silent", "/half"}) {
        const WebRequest request(url + path);
        // A mostSilence of 0 switches the limit off, so this request must still be waiting when
        // the other has failed.
        const WebRequest watched(url + path, {.mostSilence = 0});
        // Time is counted in frames here: 36 frames of 0.25 make 9 seconds, and the 24 that follow
        // make 15. The usual limit must lie between the two.
        for (float seconds = 0; seconds < 9; seconds += 0.25f) Frames(1, 0.25f);
        EXPECT_FALSE(request.Done()) << path;
        for (float seconds = 0; seconds < 6; seconds += 0.25f) Frames(1, 0.25f);
        EXPECT_TRUE(request.Failed()) << path;
        EXPECT_FALSE(watched.Done()) << "whoever asked has a patience of his own";
    }
    // Releases the handlers that still wait, before the host is destroyed at the end of the scope.
    isOver = true;
    WebRequest::SetPatience(0);
}

TEST_F(FilesTest, BundleComesFromTheNetOnceAndThenFromTheDisk) {
    const std::string archive = Zip(
        {{"Box.xml", "<node name='Box'/>"}, {"deep/logo_05@sprite.xml", "<node name='Logo'/>"}});
    int requests = 0;
    TestServer host;
    host.server.Get("/b", [&](const httplib::Request&, httplib::Response& reply) {
        ++requests;
        reply.set_content(archive, "application/octet-stream");
    });
    const std::string url = host.Start() + "/b";
    WebRequest::SetPatience(50);
    // The first round downloads and stores the bundle, the second must find it on disk; the count
    // of one request below proves it.
    for (int i = 0; i < 2; ++i) {
        BundleDownload download(url, 4);
        for (int frame = 0; frame < 300 && !download.Done(); ++frame) Frames(1);
        const auto bundle = download.Take();
        ASSERT_TRUE(bundle) << download.Error();
        const Ref<Template> logo = bundle->Load<Template>("deep/logo_05@sprite");
        ASSERT_TRUE(logo);
        EXPECT_EQ(logo->Root().Name(), "Logo");
        // While the bundle is open, a second load gives the same object. Unload then destroys it,
        // and the Ref held here turns empty.
        EXPECT_EQ(bundle->Load<Template>("deep/logo_05@sprite"), logo);
        EXPECT_FALSE(bundle->Load<Template>("None"));
        bundle->Unload();
        EXPECT_FALSE(logo);
    }
    EXPECT_EQ(requests, 1);
    EXPECT_FALSE(BundleCache::Has(url, 5)) << "each version is a bundle of its own";
    WebRequest::SetPatience(0);
}

// Flips one bit in each byte of the archive in turn. A spoiled archive must be refused, or else
// unpack to exactly the right files.
TEST_F(FilesTest, NoBitOfABundleCanBeWrong) {
    const std::string text = "<node name='Box'/>";
    const std::string archive = Zip({{"Box.xml", text}, {"long.txt", std::string(300, 'a')}});
    int refused = 0;
    for (size_t i = 0; i < archive.size(); ++i) {
        std::string spoiled = archive;
        // The bit moves along with the byte: at i = 10 it is 10 % 8 = 2, so the mask is 4.
        spoiled[i] ^= static_cast<char>(1 << i % 8);
        // Without this, the bundle stored by an earlier round would still be there and could be
        // read in place of this one.
        BundleCache::Drop("http://h/b", 1);
        if (!BundleCache::Store("http://h/b", 1, spoiled)) {
            ++refused;
            continue;
        }
        // Some say nothing of the files, such as their time.
        const auto folder = Files::List(Files::DataFolder() / "bundles").at(0);
        EXPECT_EQ(Files::Read(folder / "Box.xml"), text) << "byte " << i;
        EXPECT_EQ(Files::Read(folder / "long.txt"), std::string(300, 'a')) << "byte " << i;
    }
    // Makes sure that the loop really met damage that was noticed, and not just bits that don't
    // matter.
    EXPECT_GT(refused, 50);
    TakeErrors();
}

TEST_F(FilesTest, BundleThatWasSpoiledInTheCacheIsFetchedAgain) {
    TestServer host;
    host.server.Get("/b", [&](const httplib::Request&, httplib::Response& reply) {
        reply.set_content(Zip({{"Box.xml", "<node name='Box'/>"}}), "application/octet-stream");
    });
    const std::string url = host.Start() + "/b";
    ASSERT_TRUE(BundleCache::Store(url, 1, Zip({{"Box.xml", "<node name='Box'/>"}})));
    const auto file = Files::List(Files::DataFolder() / "bundles").at(0) / "Box.xml";
    // The spoiled text is as long as the right one, so comparing sizes would not find it; the
    // content itself has to be checked.
    Files::Write(file, "<node name='Bnx'/>");
    WebRequest::SetPatience(50);
    BundleDownload download(url, 1);
    for (int frame = 0; frame < 300 && !download.Done(); ++frame) Frames(1, 0);
    const auto bundle = download.Take();
    ASSERT_TRUE(bundle) << download.Error();
    EXPECT_EQ(bundle->Load<Template>("Box")->Root().Name(), "Box");
    EXPECT_NE(TakeErrors().find("fetched again"), std::string::npos);
    bundle->Unload();
    WebRequest::SetPatience(0);
}

TEST_F(FilesTest, BundleThatNobodyHasOpenedForLongGoes) {
    const std::string archive = Zip({{"Box.xml", "<node name='Box'/>"}});
    const auto now = std::filesystem::file_time_type::clock::now();
    for (const int version : {1, 2, 3})
        ASSERT_TRUE(BundleCache::Store("http://h/b", version, archive));
    for (const auto& folder : Files::List(Files::DataFolder() / "bundles")) {
        // The time of ".complete" tells when a bundle was last used. All three are set back 15
        // days; Open then renews version 2 and Store renews version 3, so only version 1 is old
        // enough to go.
        std::filesystem::last_write_time(folder / ".complete", now - std::chrono::days(15));
    }
    BundleCache::Open("http://h/b", 2);
    ASSERT_TRUE(BundleCache::Store("http://h/b", 3, archive));
    BundleCache::DeleteLeftovers();
    EXPECT_FALSE(BundleCache::Has("http://h/b", 1));
    EXPECT_TRUE(BundleCache::Has("http://h/b", 2)) << "it was opened today";
    EXPECT_TRUE(BundleCache::Has("http://h/b", 3)) << "it came today";
}

TEST_F(FilesTest, BundlesOutliveThePhonesCacheFolder) {
    ASSERT_TRUE(BundleCache::Store("http://h/b", 1, Zip({{"Box.xml", "<node name='Box'/>"}})));
    const auto former = Files::CacheFolder() / "bundles";  // of earlier programs
    std::filesystem::create_directories(Files::CacheFolder());
    // Puts the bundles where earlier programs kept them. DeleteLeftovers must bring them back into
    // the data folder, or they would go with the cache folder that is deleted next.
    ASSERT_TRUE(Files::Rename(Files::DataFolder() / "bundles", former));
    BundleCache::DeleteLeftovers();
    Files::Delete(Files::CacheFolder());
    const auto bundle = BundleCache::Open("http://h/b", 1);
    ASSERT_TRUE(bundle);
    EXPECT_TRUE(bundle->Load<Template>("Box"));
    bundle->Unload();
}

TEST_F(FilesTest, WhoComesBackAfterALongPauseFindsHisBundles) {
    const auto now = std::filesystem::file_time_type::clock::now();
    // Pretends that a version was last opened some days ago. A folder is recognised by its name,
    // which ends in "-" and the version.
    const auto noteOpened = [&](int version, std::chrono::days ago) {
        for (const auto& folder : Files::List(Files::DataFolder() / "bundles")) {
            if (!folder.string().ends_with(fmt::format("-{}", version))) continue;
            std::filesystem::last_write_time(folder / ".complete", now - ago);
        }
    };
    const auto kept = [] {
        BundleCache::DeleteLeftovers();
        std::string versions;
        for (const int version : {1, 2, 3}) {
            if (BundleCache::Has("http://h/b", version)) versions += std::to_string(version);
        }
        return versions;
    };
    for (const int version : {1, 2, 3}) {
        ASSERT_TRUE(BundleCache::Store("http://h/b", version, Zip({{"Box.xml", "<node/>"}})));
        // Age counts from the latest use of any bundle, not from today. Versions 1 and 2 were used
        // 200 days ago and stay; version 3 is 70 days older than they are and goes.
        noteOpened(version, std::chrono::days(version == 3 ? 270 : 200));
    }
    EXPECT_EQ(kept(), "12") << "the third was out of use before";
    BundleCache::Open("http://h/b", 1);
    EXPECT_EQ(kept(), "12") << "he left before the second was opened";
    // Minus 700 days puts the time in the future. Measured from there, version 2 would be ancient,
    // yet it must stay.
    noteOpened(1, std::chrono::days(-700));
    EXPECT_EQ(kept(), "12") << "his clock was ahead for a while";
}

TEST_F(FilesTest, TwoCopiesOfTheProgramBringTheSameBundlesAtOnce) {
    std::vector<std::pair<std::string, std::string>> files;
    for (int i = 0; i < 50; ++i) files.emplace_back(fmt::format("{}.xml", i), "<node/>");
    const std::string archive = Zip(files);
    const auto bring = [&] {
        for (int version = 0; version < 20; ++version) {
            // The other process may be unpacking at this moment, and its unfinished folder must
            // not be cleared away as a leftover.
            BundleCache::DeleteLeftovers();  // as at each start
            if (!BundleCache::Store("http://h/b", version, archive)) return false;
            const auto bundle = BundleCache::Open("http://h/b", version);
            if (!bundle || bundle->Names().size() != files.size()) return false;
        }
        return true;
    };
    const pid_t other = fork();
    // _exit leaves the child without running the exit handlers and destructors it inherited, which
    // belong to the parent's test run.
    if (other == 0) _exit(bring() ? 0 : 1);
    EXPECT_TRUE(bring());
    int end = 0;
    waitpid(other, &end, 0);
    // A status of 0 means that the child ended by itself with code 0; both a signal and a failed
    // bring would give another value.
    EXPECT_EQ(end, 0);
    // One folder for each of the 20 versions: neither doubles nor unfinished ones remain.
    EXPECT_EQ(Files::List(Files::DataFolder() / "bundles").size(), 20u);
}

TEST_F(FilesTest, FilesOfABundleNameEachOther) {
    ASSERT_TRUE(BundleCache::Store(
        "http://h/b", 1,
        Zip({{"art/Box.xml", "<node name='Box'/>"},
             {"House.xml", "<node name='House'><node copy='art/Box' name='Door'/></node>"},
             {"Snake.xml", "<node name='Snake'><node copy='Snake'/></node>"}})));
    const auto bundle = BundleCache::Open("http://h/b", 1);
    const Ref<Template> house = bundle->Load<Template>("House");
    ASSERT_TRUE(house);
    EXPECT_TRUE(house->Root().Find("Door"));
    EXPECT_FALSE(Template::Load("art/Box")) << "only its own files know it";
    bundle->Load<Template>("Snake");
    EXPECT_NE(TakeErrors().find("Snake needs itself"), std::string::npos);
    bundle->Unload();
}

TEST_F(FilesTest, AnOpenBundleReadsAgainWhatWasLetGoThoughTheCacheWasCleared) {
    ASSERT_TRUE(BundleCache::Store("http://h/b", 1, Zip({{"Box.xml", "<node name='Box'/>"}})));
    const auto bundle = BundleCache::Open("http://h/b", 1);
    Ref<Template> box = bundle->Load<Template>("Box");
    // A handle doesn't keep the object alive, so it can show later that the template was really
    // destroyed.
    const auto handle = ObjectTable::HandleOf(*box);
    box = nullptr;
    // The cache forgets the bundle at once, but the open one must still be able to read its files.
    // They go only with DeleteLeftovers after Unload.
    BundleCache::Clear();
    Resources::DestroyUnused();
    EXPECT_FALSE(ObjectTable::Alive(handle));
    EXPECT_FALSE(BundleCache::Has("http://h/b", 1));
    EXPECT_TRUE(bundle->Load<Template>("Box"));
    bundle->Unload();
    BundleCache::DeleteLeftovers();
    EXPECT_TRUE(Files::List(Files::DataFolder() / "bundles").empty());
}

TEST_F(FilesTest, HostileBundlesLeaveNothingBehind) {
    const std::string sound = Zip({{"a.xml", std::string(5000, 'a')}});
    // In order: no archive at all, one cut off halfway, a path that climbs out of the folder, an
    // absolute path, a small archive that unpacks to 20 MiB, and no bytes. Each must be refused
    // with an error and leave no folder.
    for (const std::string& archive :
         {std::string("not a zip"), sound.substr(0, sound.size() / 2), Zip({{"../../evil", "x"}}),
          Zip({{"/tmp/evil", "x"}}), Zip({{"a.txt", std::string(20 << 20, 'a')}}), std::string()}) {
        EXPECT_FALSE(BundleCache::Store("http://h/b", 1, archive));
        EXPECT_NE(TakeErrors(), "");
        EXPECT_FALSE(BundleCache::Open("http://h/b", 1));
        EXPECT_TRUE(Files::List(Files::DataFolder() / "bundles").empty());
    }
    EXPECT_FALSE(Files::Exists(Folder().parent_path() / "evil"));
    ASSERT_TRUE(BundleCache::Store("http://h/b", 1, sound));
    // The folder still has its other files, so Open must notice the missing one and not go by the
    // folder's existence.
    Files::Delete(Files::List(Files::DataFolder() / "bundles")[0] / "a.xml");
    EXPECT_FALSE(BundleCache::Open("http://h/b", 1)) << "a thinned-out cache counts as empty";
    EXPECT_NE(TakeErrors(), "");
}
