/*
 * Tests writing and reading JSON by streams, the number and bool conversion beside them, and the
 * serializer for whole records. Both streams are used as chains: List or Start enters a level,
 * Content handles one value and End goes back up. The reading stream tests false when it stands
 * nowhere, and any further call on such a stream throws. HeardLog is used where an error is logged
 * besides being signalled by the stream.
 */
#include <gtest/gtest.h>

#include "game/data/FlashCompatibleConvert.h"
#include "game/data/JSONInStream.h"
#include "game/data/JSONOutStream.h"
#include "game/data/JSONSerializer.h"
#include "tests/game/data/HeardLog.h"

using namespace game;

namespace {

ENUM(Hand, Left = 1, Right)

struct Glove {
    FIELDS(size, hand)
    int size = 3;
    Hand hand = Hand::Left;
};

// The defaults differ from the values in the tests, so a field that wasn't read is noticed.
struct Player {
    FIELDS(name, number, ready, rate, place, colour, ids, flags, glove, gloves)
    std::string name = "nobody";
    int number = -1;
    bool ready = false;
    float rate = 0;
    Vec3 place{0};
    Colour colour = Colour::Black;
    std::vector<int> ids;
    std::vector<bool> flags;
    Glove glove;
    std::vector<Glove> gloves;
};

}  // namespace

TEST(JSONOutStreamTest, BuildsCompactText) {
    JSONOutStream stream;
    EXPECT_EQ(stream.Serialize(), "{}");
    // Inside a list Content takes the index in place of a name. End leaves the list, so that "o"
    // and "none" land in the outer object.
    stream.Content("a", "x\"\n").List("l").Content(0, 1.0f).Content(1, 2).End();
    stream.Start("o").Content("b", true).End().List("none").End();
    EXPECT_EQ(stream.Serialize(), R"({"a":"x\"\n","l":[1,2],"o":{"b":true},"none":[]})");
    EXPECT_EQ(JSONOutStream().Content(5.0f).Serialize(), "5");
    // A float is widened to a double and written with 15 digits, which makes the float's own
    // rounding visible. The double 0.00001 further down has no such tail.
    EXPECT_EQ(JSONOutStream().Content(0.1f).Serialize(), "0.100000001490116");
    EXPECT_EQ(JSONOutStream().Content(1e20f).Serialize(), "1.00000002004088E+20");
    EXPECT_EQ(JSONOutStream().Content(0.00001).Serialize(), "1E-05");
}

TEST(FlashCompatibleConvertTest, ReadsOnlyWhatTheStreamsWrite) {
    // The value is built up digit by digit, so 0.3 ends one step above the nearest double. A comma
    // is taken as the decimal point.
    const std::pair<const char*, double> numbers[] = {
        {"0.3", 0.30000000000000004}, {"12.5e-1", 1.25}, {"15e1", 150}, {"-2", -2}, {"1,5", 1.5}};
    for (const auto& [text, number] : numbers) {
        EXPECT_EQ(FlashCompatibleConvert::ToDouble(text), number) << text;
    }
    // A plus sign is refused both in front and in the exponent, although JSONInStream does read
    // -3.5e+1.
    for (const char* text : {"", "1e+2", "+1", "1.2.3", "1e1e1", "1e", "x"}) {
        EXPECT_THROW(FlashCompatibleConvert::ToDouble(text), std::invalid_argument) << text;
    }
    // Too small a number stops at the lowest int, but a fraction is an error.
    EXPECT_EQ(FlashCompatibleConvert::ToInt32("-99999999999"), -2147483648);
    EXPECT_THROW(FlashCompatibleConvert::ToInt32("1.5"), std::invalid_argument);
    EXPECT_TRUE(FlashCompatibleConvert::ToBoolean("True"));
    // Capitals are accepted, a leading space isn't.
    EXPECT_THROW(FlashCompatibleConvert::ToBoolean(" true"), std::invalid_argument);
}

TEST(JSONInStreamTest, ReadsNamesWithAndWithoutQuotes) {
    // Spaces inside a name are dropped even between quotes, so 'a b' is found as "ab". The text
    // holds one complete surrogate pair, which becomes a single character, and two lone halves.
    // The comma before the closing brace is allowed.
    JSONInStream stream(
        R"( { 'a b' : 1 , "c":2, d:-3.5e+1, "e":"x, \"\u3042\ud83d\ude00\ud83d\n\ud83d", f:null, } )");
    int ab = 0, c = 0, missing = 7;
    float d = 0;
    std::string e, f = "old";
    stream.Content("ab", ab).Content("c", c).Content("d", d).Content("e", e).Content("f", f);
    stream.ContentOptional("missing", missing);
    EXPECT_EQ(ab, 1);
    EXPECT_EQ(c, 2);
    EXPECT_EQ(d, -35);
    EXPECT_EQ(e, "x, \"あ😀\uFFFD\n\uFFFD") << "half of a character is replaced";
    // A null replaces the old text by an empty one; it isn't treated as missing.
    EXPECT_EQ(f, "");
    EXPECT_EQ(missing, 7);
    // Without Optional a missing name is an error, and so is a text where a number is wanted.
    EXPECT_THROW(stream.Content("missing", missing), std::runtime_error);
    EXPECT_THROW(stream.Content("e", missing), std::runtime_error);
}

TEST(JSONInStreamTest, TextOfAnotherKindEndsTheChain) {
    ::HeardLog lines;
    JSONInStream stream(R"({"a":5,"b":"x"})");
    std::string a = "old", b;
    // A number where a text is wanted clears the target, logs an error and returns a false stream.
    // The stream itself can still be used afterwards.
    EXPECT_FALSE(stream.Content("a", a));
    EXPECT_EQ(a, "");
    EXPECT_NE(lines.Take().find("Error JSONInStream a "), std::string::npos);
    // The second Content is called on the false stream that the first one returned, and that is
    // what throws.
    EXPECT_THROW(stream.Content("a", a).Content("b", b), std::runtime_error);
    a = "old";
    stream.ContentOptional("a", a);
    // The optional form leaves the target alone when the kind is wrong, too.
    EXPECT_EQ(a, "old");
}

TEST(JSONInStreamTest, WalksListsAndObjects) {
    JSONInStream stream(R"({"l":[{"n":1},{"n":2},3],"o":{"v":null,"w":[1,2],"x":[1,2,3,4]}})");
    int sum = 0;
    stream.List("l", [&](int i, JSONInStream& item) {
        int n = 0;
        // The first two items are objects and are read by name; the last is a plain number and is
        // read without one.
        i < 2 ? item.Content("n", n) : item.Content(n);
        // Each number becomes a digit, so 123 proves the order as well as the values.
        sum = sum * 10 + n;
    });
    EXPECT_EQ(sum, 123);
    Vec3 v{9}, w{9};
    Colour colour = Colour::Black;
    // End leaves the list before "o" is entered. Null gives a zero vector and the colour white,
    // and a vector of two numbers gets 0 as its third.
    stream.End().Start("o").Content("v", v).Content("w", w).Content("v", colour);
    EXPECT_EQ(v, Vec3(0));
    EXPECT_EQ(w, Vec3(1, 2, 0));
    EXPECT_EQ(colour, Colour::White);
    // Four numbers are too many for a vector, though two were enough.
    EXPECT_THROW(stream.Content("x", v), std::runtime_error);
    // Members of an object can also be asked for by position; "o" has three, from 0 to 2.
    EXPECT_THROW(stream.Content(3, v), std::runtime_error) << "past the end";
}

TEST(JSONInStreamTest, BrokenTextGivesAStreamThatStandsNowhere) {
    for (const std::string& text :
         {std::string("[1]"), std::string("5"), std::string("{"), std::string(R"({"a)"),
          std::string(R"({"a":[1)"), std::string(R"({"a":[x]})"), std::string(R"({"a"})"),
          std::string("{a:") + std::string(1000000, '['), std::string(R"({"a":"\)")}) {
        ::HeardLog lines;
        JSONInStream stream(text);
        // One of the texts is a million brackets long, so a failure prints only its beginning.
        EXPECT_FALSE(stream) << text.substr(0, 20);
        EXPECT_NE(lines.Take().find("malformed json"), std::string::npos);
        EXPECT_THROW(stream.Has("a"), std::runtime_error);
    }
    // Kept out of the loop because there a "malformed json" message is required as well.
    EXPECT_FALSE(JSONInStream(std::string()));
}

TEST(JSONSerializerTest, RecordsComeBackAsTheyWere) {
    const Player player{"阪",
                        16777217,
                        true,
                        1e20f,
                        {1, 0.5f, -3},
                        Colour::Yellow,
                        {1, 2, 3},
                        {true, false},
                        {5, Hand::Right},
                        {{1, Hand::Left}, {2}}};
    const std::string text = JSONSerializer::Serialize(player);
    // The rate is compared only up to its point, because 1e20f has rounding digits after it.
    EXPECT_TRUE(text.starts_with(R"({"name":"阪","number":16777217,"ready":true,"rate":1.)"))
        << text;
    // Enumerations are written by name.
    EXPECT_NE(text.find(R"("ids":[1,2,3],"flags":[true,false],"glove":{"size":5,"hand":"Right"})"),
              std::string::npos)
        << text;
    const auto back = JSONSerializer::Deserialize<Player>(text);
    // Writing the record again compares all its fields at once, without an equality operator.
    EXPECT_EQ(JSONSerializer::Serialize(back), text);
    EXPECT_EQ(back.number, 16777217);
    EXPECT_EQ(back.rate, 1e20f);
    EXPECT_EQ(back.gloves[1].size, 2);

    const auto partly = JSONSerializer::Deserialize<Player>(R"({"number":7})");
    EXPECT_EQ(partly.name, "nobody");
    // Unlike UtilJSON, the serializer doesn't convert a text to a number. An unknown name for an
    // enumeration and a list in place of the record are errors as well.
    EXPECT_THROW(JSONSerializer::Deserialize<Player>(R"({"number":"7"})"), std::runtime_error);
    EXPECT_THROW(JSONSerializer::Deserialize<Player>(R"({"glove":{"hand":"Lefft"}})"),
                 std::runtime_error);
    EXPECT_THROW(JSONSerializer::Deserialize<Player>("[]"), std::runtime_error);
}
