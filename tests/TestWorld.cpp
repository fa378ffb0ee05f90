#include "tests/TestWorld.h"

#include <unistd.h>

#include <cmath>
#include <fstream>

#include "engine/core/Time.h"

using namespace engine;

WorldTest::WorldTest() {
    m_listener = Log::Listen([this](const LogEvent& event) {
        if (event.level < LogLevel::Error) return;
        m_errors += (event.place.empty() ? "" : event.place + ": ") + event.message + "\n";
    });
}

WorldTest::~WorldTest() {
    Log::Remove(m_listener);
    EXPECT_EQ(m_errors, "") << "unexpected error lines";
    if (!m_folder.empty()) std::filesystem::remove_all(m_folder);
}

void WorldTest::Frames(int count, float seconds) {
    while (count-- > 0) world.Frame(seconds);
}

void WorldTest::Seconds(float seconds) {
    Frames(static_cast<int>(std::lround(seconds * 30)));
}

std::string WorldTest::TakeErrors() {
    return std::exchange(m_errors, {});
}

const std::filesystem::path& WorldTest::Folder() {
    if (m_folder.empty()) {
        const auto* test = testing::UnitTest::GetInstance()->current_test_info();
        m_folder =
            std::filesystem::temp_directory_path() /
            fmt::format("gameview-{}-{}.{}", getpid(), test->test_suite_name(), test->name());
        std::filesystem::remove_all(m_folder);
        std::filesystem::create_directories(m_folder);
    }
    return m_folder;
}

std::filesystem::path WorldTest::WriteFile(const std::string& name, const std::string& text) {
    const auto file = Folder() / name;
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file, std::ios::binary) << text;
    return file;
}
