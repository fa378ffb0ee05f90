/*
 * Pins down how JSONElement converts what a reply holds into numbers, texts, vectors and child
 * elements. Plain values are lenient: what can't be read as a number becomes 0 and what is out of
 * range becomes the largest value of the type. Missing members are stricter, since reading a
 * number from one throws while asking for a child gives an element that tests false. Lists and
 * objects share one interface, with list indices serving as keys, and a child can outlive the
 * element it came from.
 */
#include "game/data/JSONElement.h"

#include <gtest/gtest.h>

#include <limits>

#include "engine/data/Json.h"

using namespace game;

namespace {

// The answer for numbers out of range on either side, so -3000000000 also gives this positive
// value.
constexpr int LargestInt = std::numeric_limits<int>::max();

/// An element over {"a": value}.
JSONElement WithValue(const std::string& value) {
    return JSONElement("{\"a\":" + value + "}");
}

}  // namespace

TEST(JSONElementTest, NumbersReadThroughTheirText) {
    // One JSON value with what each getter makes of it. The text comes first because it explains
    // the rest: 2.9999999999999996 is shortened to "3" and so gives the integer 3, while -12.7
    // keeps its fraction in the text and is cut to -12. As a bool a number is true unless it is 0,
    // but a text is true only if it says "true", whatever its case and the spaces around it; "1"
    // is false. An exponent needs a decimal point before it: 1e5 reads as 0, 1.0e20 doesn't.
    struct Case {
        std::string value;
        std::string text;
        int asInt;
        float asFloat;
        bool asBool;
    };
    for (const Case& c : std::vector<Case>{
             {"true", "True", 0, 0, true},
             {"2.0", "2", 2, 2, true},
             {"0.00001", "1E-05", 0, 0.00001f, true},
             {"2.9999999999999996", "3", 3, 3, true},
             {"-12.7", "-12.7", -12, -12.7f, true},
             {"-7", "-7", -7, -7, true},
             {"0", "0", 0, 0, false},
             {"1e5", "0", 0, 0, false},
             {"1.0e20", "1E+20", LargestInt, 1e20f, true},
             {"3000000000", "3000000000", LargestInt, 3e9f, true},
             {"-3000000000", "-3000000000", LargestInt, -3e9f, true},
             {R"("12.7")", "12.7", 12, 12.7f, false},
             {R"(" 42 ")", " 42 ", 42, 42, false},
             {R"("1,234")", "1,234", 1234, 1234, false},
             {R"("-3000000000")", "-3000000000", LargestInt, -3e9f, false},
             {R"("+-5")", "+-5", 0, 0, false},
             {R"("abc")", "abc", 0, 0, false},
             {R"("")", "", 0, 0, false},
             {R"(" TRUE ")", " TRUE ", 0, 0, true},
             {R"("1")", "1", 1, 1, false},
         }) {
        const JSONElement element = WithValue(c.value);
        EXPECT_EQ(element.getValueString("a"), c.text);
        EXPECT_EQ(element.getValueInt("a"), c.asInt) << c.value;
        EXPECT_EQ(element.getValueFloat("a"), c.asFloat) << c.value;
        EXPECT_EQ(element.getValueBool("a"), c.asBool) << c.value;
    }
    // Negative numbers are out of range for the unsigned getter and give its largest value, just
    // as 5000000000 does.
    EXPECT_EQ(WithValue("-1").getValueUInt("a"), 4294967295u);
    EXPECT_EQ(WithValue("-1.5").getValueUInt("a"), 4294967295u);
    EXPECT_EQ(WithValue("5000000000").getValueUInt("a"), 4294967295u);
    // This number needs all 64 bits; on the way through a double it would lose its last digits.
    EXPECT_EQ(WithValue(R"("18446744073709551615")").getValueULong("a"), 18446744073709551615u);
    // One more than the largest long, so the result stays at the limit.
    EXPECT_EQ(WithValue(R"("9223372036854775808")").getValueLong("a"), 9223372036854775807);
}

TEST(JSONElementTest, MissingAndNullMembersAreTheSame) {
    const JSONElement element(R"({"a":null,"b":1,"c":{"x":null,"y":2}})");
    EXPECT_EQ(element.getKeys(), (std::vector<std::string>{"b", "c"}));
    EXPECT_FALSE(element.ContainsKey("a"));
    EXPECT_FALSE(element.getElement("a"));
    EXPECT_FALSE(element.getValueBool("a"));
    // Nulls are dropped at deeper levels too, which leaves only y to count.
    EXPECT_EQ(element.get("c").getCount(), 1);
    // The exception is caught by hand because its text is checked as well; FAIL is reached when
    // nothing is thrown.
    try {
        element.getValueInt("a");
        FAIL();
    } catch (const JSONKeyNotFoundException& error) {
        EXPECT_STREQ(error.what(), "The given key was not present in the dictionary. KeyName = a");
    }
}

TEST(JSONElementTest, ChildrenAreListsAndObjects) {
    // Declared outside the block so that reply is destroyed before the child is read.
    JSONElement cards;
    {
        const JSONElement reply(R"({"cards":[{"id":1},5,{"id":2}],"0":{"z":1},"n":7})");
        cards = reply.get("cards");
        EXPECT_FALSE(reply.get("n")) << "a plain value is no child";
        EXPECT_EQ(reply.get(0).getValueInt("z"), 1) << "objects are asked for the number as key";
    }
    EXPECT_EQ(cards.getCount(), 3) << "a child keeps the reply alive";
    int sum = 0;
    // The plain 5 gives a false element and adds 10: 1 + 10 + 2 = 13.
    for (const JSONElement card : cards) sum += card ? card.getValueInt("id") : 10;
    EXPECT_EQ(sum, 13);
    // The same 5 can be read as a value by its index, although it is no child.
    EXPECT_EQ(cards.getValueInt(1), 5);
    EXPECT_FALSE(cards.get(3));
    EXPECT_THROW(cards.getValueInt(3), std::runtime_error);
    EXPECT_EQ(cards.getKeys(), (std::vector<std::string>{"0", "1", "2"}));
    EXPECT_EQ(cards.ToString(), R"([{"id":1},5,{"id":2}])");
}

TEST(JSONElementTest, ObjectWrittenAsAListReadsTheSame) {
    // The null at index 1 of the list stands for the key that the object lacks, so both forms have
    // the keys 0 and 2.
    for (const char* text : {R"({"0":150,"2":{"id":3}})", R"([150,null,{"id":3}])"}) {
        const JSONElement table = WithValue(text).get("a");
        EXPECT_EQ(table.getKeys(), (std::vector<std::string>{"0", "2"})) << text;
        EXPECT_EQ(table.getValueInt("0"), 150);
        EXPECT_EQ(table.getElement("2").getValueInt("id"), 3);
        for (const char* missing : {"1", "3", "id"}) EXPECT_FALSE(table.ContainsKey(missing));
    }
    const JSONElement none = WithValue("[]").get("a");
    EXPECT_TRUE(none.getKeys().empty());
    EXPECT_FALSE(none.getElement("id"));
}

TEST(JSONElementTest, OnlyObjectsAreTakenFromAText) {
    for (const char* text : {"[1]", "7", "", "{\"a\":", "null"}) {
        // Braces are needed here: with parentheses the line would declare a function.
        const JSONElement element{std::string(text)};
        EXPECT_FALSE(element) << text;
        EXPECT_FALSE(element.getElement("a"));
        EXPECT_EQ(element.ToString(), "null");
        EXPECT_THROW(element.getCount(), std::runtime_error);
    }
    JSONElement list;
    // setJson takes a parsed document, and there a list is accepted as the root.
    list.setJson(engine::JsonDocument::Parse("[1,2]"));
    EXPECT_EQ(list.getCount(), 2);
}

TEST(JSONElementTest, VectorsComeFromListsOfPlainValues) {
    const JSONElement element(R"({"v":[1,"2.5",true],"w":[1,"x",0],"x":1,"y":2})");
    // The second argument scales the parts: 1, 2.5 and 1 become 2, 5 and 2. True counts as 1 here,
    // whereas getValueFloat reads it as 0.
    EXPECT_EQ(element.getValueVector3("v", 2), engine::Vec3(2, 5, 2));
    // A text that is no number is an error in a vector and not a silent 0.
    EXPECT_THROW(element.getValueVector3("w", 1), std::runtime_error);
    EXPECT_THROW(element.getValueVector3("x", 1), std::runtime_error);
    EXPECT_EQ(element.getValueVector2({"x", "y"}), engine::Vec2(1, 2));
}
