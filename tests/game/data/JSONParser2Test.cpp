/*
 * Runs damaged and sloppy JSON through JSONParser2 and compares the outcome in a short notation.
 * Parsing starts at the first bracket, and text before or after the value is ignored. Show turns
 * the parsed tree into text by calling itself for the items of lists and objects.
 */
#include "game/data/JSONParser2.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

using namespace game;

namespace {

/// A short form that shows the kinds apart.
std::string Show(const JSONParser2::Value& value) {
    std::string text;
    // The numbers are the positions of the variant's alternatives, so a change of their order has
    // to be followed here.
    switch (value.index()) {
        case 0:
            return "null";
        case 1:
            return std::get<bool>(value) ? "true" : "false";
        case 2:
            return std::to_string(std::get<int64_t>(value));
        case 3:
            return fmt::format("{:.2f}", std::get<double>(value));
        case 4:
            return "'" + std::get<std::string>(value) + "'";
        case 5:
            for (const auto& item : std::get<JSONParser2::Array>(value)) text += Show(item) + " ";
            return "[ " + text + "]";
        default:
            for (const auto& [key, item] : std::get<JSONParser2::Object>(value)) {
                text += key + ":" + Show(item) + " ";
            }
            return "{ " + text + "}";
    }
}

}  // namespace

TEST(JSONParser2Test, ForgivesWhatIsMissing) {
    // Open lists and objects end with the text, of two equal keys the later value wins, and an
    // entry without a proper key is dropped.
    const std::pair<std::string, std::string> cases[] = {
        {R"(reply: {"a": 1, "b": [1.5, "x" , {}]} and more)", "{ a:1 b:[ 1.50 'x' { } ] }"},
        {"[1, 2", "[ 1 2 ]"},
        {"[,, true, false null]", "[ true false null ]"},
        {R"(["\"\n\u3042\\"])", R"([ '"nあ\' ])"},
        {R"({"a": 1, "a": 2,: "b": [)", "{ a:2 b:[ ] }"},
        {R"({[1], "a": 5})", "{ a:5 }"},
        {R"(["\)", R"([ '\' ])"},
        {"no bracket", "null"},
    };
    for (const auto& [text, expected] : cases) {
        EXPECT_EQ(Show(JSONParser2::Parse(text)), expected) << text;
    }
    // A missing comma between two numbers is not forgiven.
    EXPECT_THROW(JSONParser2::Parse("[1 2]"), std::invalid_argument);
    // Missing closing brackets alone would be accepted, as in "[1, 2"; it is the depth that is
    // refused, with an exception.
    EXPECT_THROW(JSONParser2::Parse(std::string(100000, '[')), std::invalid_argument);
}
