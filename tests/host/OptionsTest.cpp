/*
 * Gives argument lists to the options reader and looks at the fields it fills or the message it
 * throws; no program is started.
 */
#include "host/Options.h"

#include <gtest/gtest.h>

#include <stdexcept>

using host::Options;

TEST(OptionsTest, ReadsTheCommandLine) {
    const Options options =
        Options::Read({"Dugout", "--seed", "7", "--server", "https://game.test", "--script",
                       "a.txt", "--headless", "--screen", "720x1600"});
    EXPECT_EQ(options.document, "Dugout");
    EXPECT_EQ(options.seed, 7u);
    // The address gains a closing slash, and samples keeps its default because no argument sets
    // it.
    EXPECT_EQ(options.server, "https://game.test/");
    EXPECT_EQ(options.samples, "samples");
    EXPECT_EQ(options.width, 720);
    EXPECT_EQ(options.height, 1600);
}

TEST(OptionsTest, SaysWhatIsWrong) {
    const std::pair<std::vector<std::string>, const char*> cases[] = {
        {{"--log"}, "--log needs a value"},
        {{"--seed", "x"}, "--seed x: not a number"},
        {{"--screen", "720"}, "--screen"},
        {{"--server", "localhost:80"}, "begin with https://"},
        {{"--heedless"}, "no argument --heedless"},
        {{"Dugout", "Pennant"}, "not Dugout and Pennant"},
        {{"--headless"}, "add --script"},
    };
    for (const auto& [arguments, expected] : cases) {
        try {
            Options::Read(arguments);
            // Reached when Read threw nothing, so a list that is wrongly accepted fails here. The
            // expected text need be no more than a part of the message.
            ADD_FAILURE() << expected;
        } catch (const std::runtime_error& error) {
            EXPECT_NE(std::string(error.what()).find(expected), std::string::npos) << error.what();
        }
    }
}
