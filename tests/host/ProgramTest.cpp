/*
 * Runs whole programs without a window on a tiny game and judges them by the message of the failed
 * step and by the log. A test writes a script, Play runs it, and the components SmallView and
 * Clock answer in their text, which the script's see steps read. The files live in a folder of the
 * test's own, to which the global resource folder points while the test lasts. FrameLimitTest
 * needs none of this and checks that a hanging frame ends the process.
 */
#include "host/Program.h"

#include <gtest/gtest.h>

#include "engine/bridge/HostBridge.h"
#include "engine/core/Resources.h"
#include "engine/core/Text.h"
#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "engine/graphics/Picture.h"
#include "engine/input/Input.h"
#include "host/FrameLimit.h"
#include "tests/TestFolder.h"

using namespace engine;

namespace {

/// The least that a game view does: opens, asks its server, closes.
class SmallView : public Component {
public:
    // These methods can be called by name: the host calls OpenGameView, and a script's call step
    // reaches PushedBackButton.
    METHODS(SmallView, OpenGameView, ReceiveJsonDataFromServer, PushedBackButton)

    void OnBegin() override { HostBridge::Call("onGameInitComplete", {"cache", "1.0"}); }
    void OnFrame() override {
        const auto& input = World::Get<Input>();
        // The place is read when the finger lifts, so a drag from 100 to 200 shows 200.
        if (input.PointerUp()) text = fmt::format("touched at {}", input.PointerPosition().x);
    }

    void OpenGameView(const std::string&) {
        HostBridge::Call(
            "sendJsonDataToServer",
            {std::string(R"({"url":"/ajax/quest/top","_type":"5","result":{"_type":5}})")});
    }
    void ReceiveJsonDataFromServer(const std::string& reply) {
        // The text and the hidden Row are in place before the view says that it is open, so steps
        // after "until openGameViewComplete" find both.
        text = reply;
        Owner().Find("Row")->SetActive(false);
        HostBridge::Call("openGameViewComplete", {std::string("Root")});
    }
    void PushedBackButton(const std::string&) {
        HostBridge::Call("closeGameViewComplete", {std::string(R"({"url":"news"})"), 0});
    }

    FIELDS(text)
    std::string text;
};
COMPONENT(SmallView)

/// Shows how long the frames were.
class Clock : public Component {
public:
    void OnFrame() override {
        const auto& input = World::Get<Input>();
        // Adds 1 for each frame with the pointer held, so the length of a tap can be read in
        // frames.
        m_touched += input.PointerHeld();
        // Keeps the longest frame so far, so a single long one can still be seen many frames
        // later.
        m_longest = std::max(m_longest, Time::RealDelta());
        text = fmt::format("longest {:.0f} ms, touched for {}", m_longest * 1000, m_touched);
    }
    FIELDS(text)
    std::string text;

private:
    float m_longest = 0;
    int m_touched = 0;
};
COMPONENT(Clock)

class ProgramTest : public testing::Test {
protected:
    ProgramTest() : m_content(Resources::Folder()) {
        // The old folder was saved in the initialiser, before this line. The destructor puts it
        // back, or later tests would look for their content here.
        Resources::SetFolder(m_folder.Path());
        m_folder.Write("layers.xml", "<layers/>");
        m_folder.Write("scenes/Root.xml", R"(<scene>
            <node name="Eye" position="0 0 -10"><Camera orthographic="true"/></node>
            <node name="SceneManager"><SmallView/><node name="Row"><Button/></node></node>
            <node name="Clock"><Clock/></node><node name="Another"><Button/></node>
            <node name="Twin" position="-1 0 0"/><node name="Twin" position="1 0 0"/>
        </scene>)");
        m_folder.Write("samples/host.xml", "<HostSettings/>");
        m_folder.Write("samples/boot/quest.json",
                       R"({"scene":"Quest","cookies":{"sid":"secret"}})");
        m_folder.Write("samples/server/ajax/quest/top.json", R"({"stage":3})");
    }
    ~ProgramTest() override { Resources::SetFolder(m_content); }

    /// The message of the step that failed; empty when all held.
    std::string Play(const std::string& script, int frames = 0) {
        host::Options options;
        options.frames = frames;
        options.headless = true;
        options.script = m_folder.Write("script.txt", script);
        options.samples = m_folder.Path() / "samples";
        options.log = m_folder.Path() / "log.jsonl";
        try {
            host::Program(options).Run();
            return {};
        } catch (const std::exception& error) {
            return error.what();
        }
    }

    TestFolder m_folder;

private:
    std::filesystem::path m_content;
};

}  // namespace

TEST_F(ProgramTest, ScriptPlaysFromBootDocumentToClosingDocument) {
    // The quit step ends the script, so "tap Nothing", which would fail, isn't reached. The stage
    // comes from top.json by way of the server into the view's text.
    EXPECT_EQ(Play(R"(
        see Row
        open quest
        until openGameViewComplete Root
        see SceneManager "stage":3
        gone SceneManager/Row
        tap SceneManager
        see /SceneManager touched
        call PushedBackButton
        until closeGameViewComplete "url":"news"
        quit
        tap Nothing
    )"),
              "");
    const std::string log = Files::Read(m_folder.Path() / "log.jsonl").value();
    size_t at = 0;
    for (const char* part :
         {R"("from":"view","call":"onGameInitComplete","args":["cache","1.0"]})",
          R"("from":"host","call":"OpenGameView")", R"("call":"sendJsonDataToServer")",
          R"("from":"server","url":"http://127.0.0.1:)",
          R"(/ajax/quest/top","status":200,"reply":"{\"stage\":3}"})",
          R"("call":"ReceiveJsonDataFromServer")", R"("call":"PushedBackButton")"}) {
        // Each search begins where the last part was found, so the parts must stand in the log in
        // this order.
        at = log.find(part, at);
        ASSERT_NE(at, log.npos) << part << " in\n" << log;
    }
    EXPECT_EQ(log.find("secret"), log.npos) << "cookies don't belong into a log";
}

TEST_F(ProgramTest, FingerTouchesOneOfTwinsAndLeavesWhereItWent) {
    // Two nodes are called Twin, and a tap by that name picks one instead of failing. The drag
    // ends at x 200, so the view shows that and not the 100 where it began.
    EXPECT_EQ(Play(R"(
        tap Twin
        see SceneManager touched
        down 100 100
        move 200 300
        up
        see SceneManager touched at 200
    )"),
              "");
}

TEST_F(ProgramTest, PlaysAsOnASlowPhoneThatSleeps) {
    // At 12 frames a second a frame takes 83 ms. The 333 ms are as long as four of them, and the
    // sleep makes one frame of 3600 s plus 83 ms, hence 3600083. The tap holds the pointer for one
    // frame.
    EXPECT_EQ(Play(R"(
        wait 6
        see Clock longest 333 ms
        sleep 3600
        see Clock longest 3600083 ms
        tap Twin
        see Clock touched for 1
    )",
                   12),
              "");
}

TEST_F(ProgramTest, ARestlessRobotBeginsVisitsAgainAndDoesTheSameWithTheSameSeed) {
    const auto romp = [&](int seed) {
        EXPECT_EQ(Play(fmt::format("open quest\nuntil openGameViewComplete\nrobot 60 {}", seed)),
                  "");
        std::string calls;
        const std::string log = Files::Read(m_folder.Path() / "log.jsonl").value();
        for (const std::string_view line : Split(log, '\n')) {
            // What the host calls shows what the robot did; the lines of the view and the server
            // are left out of the comparison.
            if (line.find(R"("from":"host")") != line.npos) calls += line;
        }
        return calls;
    };
    const std::string calls = romp(1);
    const size_t back = calls.find("PushedBackButton");
    ASSERT_NE(back, calls.npos);
    // An OpenGameView after the first PushedBackButton shows that a new visit began once the old
    // one was left.
    EXPECT_NE(calls.find("OpenGameView", back), calls.npos);
    EXPECT_EQ(romp(1), calls);
    EXPECT_NE(romp(2), calls);
}

TEST(FrameLimitTest, AFrameThatDoesNotEndEndsTheProgram) {
    const auto hang = [] {
        host::FrameLimit limit(1);
        limit.Begin();
        // The counter is volatile because a compiler may assume that a loop without side effects
        // ends, and could drop it. EXPECT_EXIT runs the hang in a process of its own, so the other
        // tests go on.
        for (volatile unsigned turns = 0;; turns = turns + 1) continue;
    };
    EXPECT_EXIT(hang(), testing::ExitedWithCode(1), "a frame doesn't end");
}

TEST_F(ProgramTest, MistakeThatTheGameServerFindsEndsTheScript) {
    // The first line asks for worldId, which SmallView doesn't send.
    m_folder.Write("samples/server/ajax/quest/top.lua", "-- {\"worldId\": 1}");
    const std::string send = "open quest\nuntil sendJsonDataToServer";  // its answer comes later
    // The script is over before the answer arrives, yet Play must still return the server's
    // complaint.
    EXPECT_NE(Play(send).find("/ajax/quest/top came without \"worldId\", such as 1"),
              std::string::npos);
    // Once a fault is set, the same request is excused, even though the fault is for another
    // address.
    EXPECT_EQ(Play("fault missing /ajax/quest/world#id\n" + send), "")
        << "the game may only say again what it was told";
}

TEST_F(ProgramTest, FailedStepSaysWhatWasSeen) {
    const std::string file = (m_folder.Path() / "script.txt").string();
    const std::pair<const char*, const char*> cases[] = {
        {"wait 1\nsee Row\ntap Rows", ":3: tap Rows: after 10 s it isn't there; there is Row"},
        {"tap SceneManager/OK", ":1: tap SceneManager/OK: after 10 s it isn't there; there is Row"},
        {"open quest\nsee SceneManager stage 4",
         ":2: see SceneManager stage 4: after 10 s it shows \"{\"_type\":\"5\",\"stage\":3}\""},
        {"open quest\nuntil closeGameViewComplete",
         ":2: until closeGameViewComplete: after 60 s the view only called "
         "onGameInitComplete, sendJsonDataToServer, openGameViewComplete"},
        {"gone Row", ":1: gone Row: after 10 s it is still there"},
        {"open Nowhere",
         ":1: open Nowhere: no boot document Nowhere: it is no screen, and not in "},
        {"open LoginBatting",
         ":1: open LoginBatting: LoginBatting isn't built yet: there is no scene LoginBatting"},
        {"fault lazy", ":1: fault lazy: no fault \"lazy\""},
        {"tab Row", ":1: no step \"tab\""},
        {"drag 1 2 3 x 1", ":1: drag X Y X2 Y2 SECONDS"},
        {"shot ../a.png", ":1: shot ../a.png: pictures go below the working folder"},
    };
    // Messages are compared from their beginning, file and line number included. Lines count from
    // 1, and an ending that varies, such as a folder, can be left off the expected text.
    for (const auto& [script, expected] : cases) {
        const std::string problem = Play(script);
        EXPECT_TRUE(problem.starts_with(file + expected)) << problem;
    }
}
