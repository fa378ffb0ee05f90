/*
 * Tests the plain data helpers: JSON, hashes and encryption, dates, Shift-JIS and random numbers.
 * None of them needs a world, so these are simple tests without a fixture. JSON is checked by
 * reading a text and writing it again, so that one expected string covers both the parser and the
 * writer. The time zone and the random seed belong to the whole process; the zone is put back
 * after its test.
 */
#include <gtest/gtest.h>

#include "engine/data/Cipher.h"
#include "engine/data/Date.h"
#include "engine/data/Json.h"
#include "engine/data/Random.h"
#include "engine/data/ShiftJis.h"

using namespace engine;

namespace {

std::string Rewritten(std::string text) {
    const auto document = JsonDocument::Parse(std::move(text));
    return document ? JsonWriter().Value(document->Root()).Take() : "unreadable";
}

}  // namespace

TEST(JsonTest, ReadsByTheGamesRules) {
    // Keys 0 to 9 come twice in "many", the second time with the values 290 to 299. "once" is the
    // expected result: the later value wins but stays in the place of the first, so key3 is 293
    // and still fourth.
    std::string many = "{", once = "{";  // a repeated key among many others
    for (int i = 0; i < 300; ++i)
        many += "\"key" + std::to_string(i % 290) + "\":" + std::to_string(i) + ",";
    for (int i = 0; i < 290; ++i) {
        once += "\"key" + std::to_string(i) + "\":" + std::to_string(i < 10 ? 290 + i : i) + ",";
    }
    // Both texts end in a comma at this point, which becomes the closing brace.
    many.back() = once.back() = '}';
    // Some rules seen here: an integer beyond 64 bits, or an exponent without a decimal point,
    // reads as 0; a real that is too large becomes null. Half of a surrogate pair, or a broken
    // byte inside a string, becomes a replacement character, but a broken byte outside a string
    // makes the text unreadable. 1000 balanced brackets are refused too, so depth is limited even
    // when the text is complete.
    const std::pair<std::string, std::string> cases[] = {
        {R"( {"b": 1, "a": [true, null, "x"], "b": 2} )", R"({"b":2,"a":[true,null,"x"]})"},
        {R"([9223372036854775807, 9223372036854775808, -5, 1e5, 1.0e5, 2.50])",
         R"([9223372036854775807,0,-5,0,1.0e+05,2.5])"},
        {"[179.9e306, -1.0e-999, 1.5e-320]", "[null,-0.0,1.5e-320]"},
        {R"(["\u3042\n\"\\\u0001", "選手"])", R"(["あ\n\"\\\u0001","選手"])"},
        {R"(["\ud83d\ude00", "\ud83d", "\ude00\ud83d\n\\ud83d"])", R"(["😀","�","��\n\\ud83d"])"},
        {"[\"a\tb\\\\\", \"\\\"\n\x01\"]\n", R"(["a\tb\\","\"\n\u0001"])"},
        {many, once},
        {"[]", "[]"},
        {"\xEF\xBB\xBF{}", "{}"},
        {"", "unreadable"},
        {"[1,]", "unreadable"},
        {std::string("[1]\0[2]", 7), "unreadable"},
        {"[\"a\xff選\", \"\xed\xa0\xbd\xed\xb8\x80\", \"\xed\xa0\xbd\"]", R"(["a�選","😀","�"])"},
        {"[\xff]", "unreadable"},
        {std::string(1000000, '['), "unreadable"},
        {std::string(1000, '[') + std::string(1000, ']'), "unreadable"},
    };
    for (const auto& [text, expected] : cases) {
        // The message is cut because one of the texts is a million characters long.
        EXPECT_EQ(Rewritten(text), expected) << text.substr(0, 80);
    }
}

TEST(JsonTest, WrittenNumbersReadBackExactly) {
    // 1e20 and 1e-7 need an exponent, and by the rule above one without a decimal point would read
    // back as 0. The last number is the largest double.
    for (const double number : {0.1, 1e20, 1e-7, -2.0, 1.7976931348623157e308}) {
        const auto document = JsonDocument::Parse(JsonWriter().Value(number).Take());
        ASSERT_TRUE(document);
        EXPECT_EQ(document->Root().real, number);
    }
}

TEST(CipherTest, MatchesKnownValues) {
    EXPECT_EQ(Md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(Sha1("abc"), "a9993e364706816aba3e25717850c26c9cd0d89d");
    EXPECT_EQ(ToBase64("ab"), "YWI=");
    EXPECT_EQ(FromBase64("YWI="), "ab");
    EXPECT_FALSE(FromBase64("YW I"));
    // A published test vector: AES-128 in CBC mode.
    const Aes aes{*FromBase64("K34VFiiu0qar9xWICc9PPA=="), *FromBase64("AAECAwQFBgcICQoLDA0ODw=="),
                  Aes::Padding::Zeros};
    // One block of 16 bytes goes in and one comes out: with zeros as padding, a full block gets no
    // further block added.
    EXPECT_EQ(ToBase64(aes.Encrypt(*FromBase64("a8G+4i5An5bpPX4Rc5MXKg=="))),
              "dkmrrIEZskbO6Y6bEukZfQ==");
}

TEST(CipherTest, OpensOnlyWithItsKey) {
    const Aes aes{std::string(32, 'k'), std::string(16, 'v')};
    const std::string secret = aes.Encrypt("投手交代");
    EXPECT_EQ(aes.Decrypt(secret), "投手交代");
    // A wrong key may fail or give rubbish, depending on what the last bytes happen to look like,
    // so only the difference is checked.
    EXPECT_NE((Aes{std::string(32, 'x'), std::string(16, 'v')}).Decrypt(secret), "投手交代");
    EXPECT_FALSE(aes.Decrypt("not whole blocks"));
    // Data that can't be decrypted gives an empty result, but a key of impossible length is the
    // caller's mistake and throws.
    EXPECT_THROW((Aes{"short", std::string(16, 'v')}).Encrypt("a"), std::invalid_argument);
}

TEST(DateTest, FormatsAndParses) {
    const Date date = Date::Utc(1775068205);  // a Wednesday
    EXPECT_EQ(date.Format("yyyy/MM/dd(ddd) HH:mm:ss"), "2026/04/01(水) 18:30:05");
    EXPECT_EQ(date.Format("M月d日 tth時"), "4月1日 午後6時");
    EXPECT_EQ(date.FromUtc(), 1775068205);
    // Parse turns the moment into local time and FromLocal turns it back, so this holds in
    // whatever zone the tests run.
    EXPECT_EQ(Date::Parse("2026-04-01T18:30:05Z")->FromLocal(), 1775068205);
    EXPECT_EQ(Date::Parse("2026/4/1")->Format("yyyyMMddHH"), "2026040100");
    // April has 30 days; the date is refused and not moved to May 1st.
    EXPECT_FALSE(Date::Parse("2026/4/31"));
    EXPECT_FALSE(Date::Parse("tomorrow"));
}

TEST(DateTest, TimeZonesAreTakenIntoAccount) {
    const char* before = getenv("TZ");
    // Copied, because the pointer from getenv may no longer be valid after setenv.
    const std::string zone = before ? before : "";
    // In this notation the sign is the other way round: JST-9 is nine hours ahead of UTC. The
    // change counts only after tzset.
    setenv("TZ", "JST-9", 1);
    tzset();
    // Four ways to write one moment: 18:30:05 UTC plus 9 hours is 3:30:05 on the next day. The
    // last has no offset and is taken as local time.
    for (const char* text : {"2026-04-01T18:30:05Z", "2026-04-02T03:30:05+09:00",
                             "2026-04-01 13:30:05 -0500", "2026-04-02 03:30:05"}) {
        EXPECT_EQ(Date::Parse(text)->Format("M/d H:mm"), "4/2 3:30") << text;
        EXPECT_EQ(Date::Parse(text)->FromLocal(), 1775068205) << text;
    }
    // An unset variable isn't the same as an empty one, so it is removed again if it wasn't there.
    before ? setenv("TZ", zone.c_str(), 1) : unsetenv("TZ");
    tzset();
}

TEST(ShiftJisTest, KeepsWhatTheEncodingHas) {
    // A character that the encoding lacks becomes a single question mark, however many bytes it
    // takes in UTF-8.
    EXPECT_EQ(ToShiftJis("a\t阪①é😀"), "a\t\x8d\xe3\x87\x40??");
}

TEST(RandomTest, ReachesTheBoundsThatItPromises) {
    Random::Seed(7);
    const int first = Random::Range(0, 1000000);
    bool low = false, high = false;
    for (int i = 0; i < 1000; ++i) {
        // Whole numbers exclude the upper bound, so -2 to 2 can come. Floats may reach theirs,
        // hence the different checks.
        const int drawn = Random::Range(-2, 3);
        ASSERT_GE(drawn, -2);
        ASSERT_LT(drawn, 3);
        low |= drawn == -2, high |= drawn == 2;
        const float part = Random::Range(0.5f, 1.0f);
        ASSERT_GE(part, 0.5f);
        ASSERT_LE(part, 1.0f);
    }
    EXPECT_TRUE(low && high);
    // The same seed must start the same sequence again, whatever was drawn in between.
    Random::Seed(7);
    EXPECT_EQ(Random::Range(0, 1000000), first);
}
