/*
 * Checks the developers' log: which lines reach the overlay, how many and how much of them are
 * kept, how touches open and resize it, and what goes to files. The fixture switches Debug on
 * before it loads the root scene and off again afterwards, because the switch is global. Tests
 * read the overlay through CommonLog::commonLogGui and drive it with simulated fingers.
 */
#include "game/app/CommonLog.h"

#include "engine/files/Files.h"
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "game/app/CommonLogGUI.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

/// The game view as developers start it.
class CommonLogTest : public HostTest {
protected:
    CommonLogTest() {
        Debug::SetEnable(true);
        SceneManager::LoadRootScene();
        Frames(4);
    }
    ~CommonLogTest() override { Debug::SetEnable(false); }

    // Counts lines whose message is exactly this text, so a line that was added twice shows up as
    // 2.
    size_t Count(const std::string& message) const {
        return std::ranges::count(CommonLog::commonLogGui->Lines(), message,
                                  &CommonLog::LogData::strMsg);
    }
    // Takes the point in shares of the screen, so the tests hold for different sizes. The frame
    // lets the overlay see the finger.
    void Touch(Vec2 shares) {
        World::Get<Input>().FingerDown(0, shares * Vec2(Screen::Width(), Screen::Height()));
        Frames(1);
    }
    void Lift() {
        World::Get<Input>().LiftFingers();
        Frames(2);
    }
};

}  // namespace

TEST_F(CommonLogTest, LineAppearsOnceAndErrorsOpenTheOverlay) {
    const CommonLogGUI& overlay = *CommonLog::commonLogGui;
    CommonLog::Warning("slow reply", LogCategory::Json);
    EXPECT_EQ(Count("slow reply"), 1u) << "its echo comes back from the log";
    EXPECT_FALSE(overlay.Visible());
    CommonLog::Error("no reply", LogCategory::Json);
    // This error goes past CommonLog and still has to arrive in the overlay once.
    Debug::LogError("no bat");
    EXPECT_EQ(Count("no reply"), 1u);
    EXPECT_EQ(Count("no bat"), 1u);
    EXPECT_TRUE(overlay.Visible());
    EXPECT_EQ(overlay.ViewType(), CommonLog::LogType::Error);
    TakeErrors();
    SceneManager::LoadRootScene();
    Frames(3);
    Debug::Log("after a close");
    EXPECT_EQ(Count("after a close"), 1u) << "the second manager has changed nothing";
}

TEST_F(CommonLogTest, KeepsTheLastLinesAndTheirFirstCharacters) {
    // Of 300 lines the last 256 stay, so 300 - 256 = 44 are dropped, 0 to 43, and "44" comes
    // first.
    for (int i = 0; i < 300; ++i) Debug::Log("{}", i);
    const auto& lines = CommonLog::commonLogGui->Lines();
    EXPECT_EQ(lines.size(), 256u);
    EXPECT_EQ(lines.front().strMsg, "44");
    const auto shortened = [&](size_t length) {
        const std::string text(length, 'x');
        CommonLog::AddLog(text, text, LogCategory::NONE, CommonLog::LogType::Infomation, false);
        return std::pair(lines.back().strMsg.size(), lines.back().strStackTrace.size());
    };
    EXPECT_EQ(shortened(4095), std::pair(size_t(4095), size_t(4095)));
    // The two limits differ by one: a message of 4096 characters is cut to 4095, while a stack
    // trace of that length stays whole. One more character and the trace is cut to 4095 too.
    EXPECT_EQ(shortened(4096), std::pair(size_t(4095), size_t(4096)));
    EXPECT_EQ(shortened(4097), std::pair(size_t(4095), size_t(4095)));
}

TEST_F(CommonLogTest, CornerOpensItAndItsEdgeResizesIt) {
    const CommonLogGUI& overlay = *CommonLog::commonLogGui;
    Touch({0.1f, 0.99f});
    // The finger stays down for these frames and may not toggle the overlay again.
    Frames(5);
    EXPECT_TRUE(overlay.Visible()) << "one touch, one change";
    Lift();
    Touch({0.5f, 0.8f + 20.0f / static_cast<float>(Screen::Height())});
    for (int i = 0; i < 60; ++i) {
        // Drags 40 pixels a frame, from 500 to 500 - 59 * 40 = -1860, far beyond the screen; the
        // size stops at 0.95.
        World::Get<Input>().FingerMove(0, {300, 500 - 40.0f * static_cast<float>(i)});
        Frames(1);
    }
    EXPECT_FLOAT_EQ(overlay.WindowSize(), 0.95f);
    Lift();
    Touch({0.1f, 0.99f});
    EXPECT_FALSE(overlay.Visible());
}

TEST_F(CommonLogTest, FilesForDevelopersGrowOrAreReplaced) {
    Files::SetDataFolder(Folder());
    CommonLog::WriteFile("first", true, "ranking");
    // With false the text is added below a separator line, so both entries can be read afterwards.
    CommonLog::WriteFile("second", false, "ranking");
    const auto file = Files::CacheFolder() / "ranking.txt";
    const std::string text = Files::Read(file).value_or("");
    EXPECT_TRUE(text.starts_with("first\n\n/-----"));
    EXPECT_TRUE(text.ends_with("-\nsecond\n"));
    // Without Debug nothing is written and the file keeps its two entries.
    Debug::SetEnable(false);
    CommonLog::WriteFile("third", true, "ranking");
    EXPECT_EQ(Files::Read(file), text);
}
