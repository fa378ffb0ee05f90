/*
 * Makes a temporary folder on the first call of Path, which Write goes through as well, and
 * removes it at the end if it was made.
 */
#include "tests/TestFolder.h"

#include <fmt/format.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>

TestFolder::~TestFolder() {
    if (!m_path.empty()) std::filesystem::remove_all(m_path);
}

const std::filesystem::path& TestFolder::Path() {
    if (m_path.empty()) {
        // Null outside a running test, so the first call belongs inside one.
        const auto* test = testing::UnitTest::GetInstance()->current_test_info();
        m_path = std::filesystem::temp_directory_path() /
                 fmt::format("gameview-{}-{}.{}", getpid(), test->test_suite_name(), test->name());
        // An earlier process with the same id may have left files here.
        std::filesystem::remove_all(m_path);
        std::filesystem::create_directories(m_path);
    }
    return m_path;
}

std::filesystem::path TestFolder::Write(const std::string& name, const std::string& text) {
    const auto file = Path() / name;
    // Allows names with folders, such as scenes/Added.xml.
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file, std::ios::binary) << text;
    return file;
}
