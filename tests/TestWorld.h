#pragma once

#include <gtest/gtest.h>

#include <filesystem>
#include <string>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "tests/TestFolder.h"

/// A fresh world for each test, with frames stepped by hand. An error line that the test didn't
/// take with TakeErrors fails it.
class WorldTest : public testing::Test {
protected:
    WorldTest();
    ~WorldTest() override;

    void Frames(int count, float seconds = 1.0f / 30);
    void Seconds(float seconds);  // at 30 frames a second

    /// The errors and exceptions logged since the last call, a line each.
    std::string TakeErrors();

    /// A folder of this test's own, empty at its start.
    const std::filesystem::path& Folder() { return m_folder.Path(); }
    std::filesystem::path WriteFile(const std::string& name, const std::string& text) {
        return m_folder.Write(name, text);
    }

    engine::World world;

private:
    std::string m_errors;
    TestFolder m_folder;
    int m_listener;
};
