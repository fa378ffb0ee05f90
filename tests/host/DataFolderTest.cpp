#include "host/DataFolder.h"

#include <gtest/gtest.h>

#include "tests/TestFolder.h"

using std::filesystem::perms;

TEST(DataFolderTest, OnlyTheOwnerLooksIntoTheGamesOwnFolder) {
    TestFolder folder;
    const auto modeWith = [&](const std::string& name) {
        host::Options options;
        options.data = folder.Path() / name;
        const host::DataFolder data(options);
        return std::filesystem::status(options.data).permissions();
    };
    const perms open = perms::owner_all | perms::group_read | perms::group_exec |
                       perms::others_read | perms::others_exec;
    for (const char* file : {"old/settings.db", "shared/letter.txt"}) {
        std::filesystem::permissions(folder.Write(file, "").parent_path(), open);
    }
    EXPECT_EQ(modeWith("new"), perms::owner_all);
    EXPECT_EQ(modeWith("old"), perms::owner_all);
    EXPECT_EQ(modeWith("shared"), open) << "others' files lie there, too";
}
