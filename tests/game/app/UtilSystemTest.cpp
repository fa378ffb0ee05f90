/*
 * Pins down the texts and addresses that the helpers build, with examples from both sides of their
 * limits: picture paths, uniform numbers, dates, money, and escaped text. The helpers depend on
 * nothing but their arguments and the image address that the host answers, which the fixture
 * supplies.
 */
#include "game/app/UtilSystem.h"

#include "game/app/Baseball_System.h"
#include "game/app/EscapeString.h"
#include "tests/game/HostTest.h"

using namespace game;
using Baseball_System::Util;

namespace {

class UtilTest : public HostTest {
protected:
    UtilTest() { answers["getImageBaseUrl"] = std::string("http://images/"); }
};

std::string Join(const std::vector<std::string>& texts) {
    std::string joined;
    for (const std::string& text : texts) joined += text + " ";
    return joined;
}

}  // namespace

TEST_F(UtilTest, CardPicturesHaveTheServersPaths) {
    // The club is padded to two digits, 7 to "07", and the last value becomes p unless a call
    // names another, as with 5 below.
    const CardIdentity card{"930", "2301", 7, 3};
    EXPECT_EQ(UtilSystem::GetThumbURI(card), "http://images/img/thumb/2301/07/930.jpg?p=3");
    EXPECT_EQ(UtilSystem::GetRaFrameImgURL(card, 5), "http://images/img/card/2301/07/930.jpg?p=5");
    // The id picks the folder and the kind of file, while the season comes from the second
    // argument: 1399 lies under leader/1301.
    EXPECT_EQ(Util::GetBigImageUrl("1201", 1201, 12, 0), "img/card/1201/12/1201.jpg?p=0");
    EXPECT_EQ(Util::GetBigImageUrl("1399", 1301, 12, 0), "img/leader/1301/12/1399.jpg?p=0");
    EXPECT_EQ(Util::GetBigImageUrl("1401", 1401, 12, 0), "img/noframe/1401/12/1401.png?p=0");
    // Ids that are too short, not a number or below the known ranges fall back to the small
    // picture.
    for (const char* odd : {"", "9", "x1", "0999"}) {
        EXPECT_EQ(Util::GetBigImageFolder(odd), "thumb") << odd;
    }
}

TEST_F(UtilTest, WhoHasNoClubHasNoMark) {
    EXPECT_EQ(Util::GetTeamSpriteName("icon", 3), "icon03");
    EXPECT_EQ(Util::GetTeamSpriteName("icon", 0), "");
}

TEST_F(UtilTest, UniformNumbersAreOnePictureOrOneForEachDigit) {
    // Season 2101 has one picture for the whole number. In 2201 "12" becomes two, in a folder
    // named after the count of digits. A special address takes the whole number again, and a
    // mascot's own number replaces the uniform's.
    struct {
        CardParts card;
        const char* urls;
    } const cases[] = {
        {{.season = 2101, .team = 1, .uniform = "11"}, "img/parts/2021/number/1/11.png "},
        {{.season = 2201, .team = 1, .uniform = "12"},
         "img/parts/2022/number/1/2/1.png http://images/img/parts/2022/number/1/2/2.png "},
        {{.season = 2201, .team = 5, .uniform = "7"}, "img/parts/2022/number/5/1/7.png "},
        {{.season = 2201, .team = 12, .uniform = "123", .special_uniform_url = "img/gold/"},
         "img/gold/12/123.png "},
        {{.season = 2201, .team = 5, .uniform = "0", .mascotProfile = "88"},
         "img/parts/2022/number/mascot/88.png "},
    };
    for (const auto& c : cases) {
        // The base address is put before the first picture here, so a case with two pictures
        // spells it out for the second.
        EXPECT_EQ(Join(UtilSystem::GetCardUniformNumberImgURL(c.card)),
                  std::string("http://images/") + c.urls);
    }
    // Three digits without a special address, or no number, give no picture.
    EXPECT_TRUE(UtilSystem::GetCardUniformNumberImgURL({.team = 5, .uniform = "123"}).empty());
    EXPECT_TRUE(UtilSystem::GetCardUniformNumberImgURL({.team = 5}).empty());
}

TEST_F(UtilTest, TextsReadAsPlayersExpect) {
    // Built from local time, so the expected texts hold in whatever time zone the test runs.
    const int64_t saturday =
        engine::Date{.year = 2023, .month = 4, .day = 1, .hour = 9, .minute = 5}.FromLocal();
    EXPECT_EQ(UtilSystem::GetDateTimeString(saturday, true, true), "4月1日(土) 9:05");
    EXPECT_EQ(UtilSystem::GetDateTimeString(saturday, false, true), "9:05");
    EXPECT_EQ(UtilSystem::UnixtimeToString(saturday, "MM/dd HH:mm"), "04/01 09:05");
    EXPECT_EQ(UtilSystem::GetConvertMoney(1234567), "1,234,567 ");
    EXPECT_EQ(UtilSystem::GetConvertMoney(-123456), "-123,456 ");
    // Ranks 6 and 20 lie just outside the named range, 7 and 19 at its ends.
    EXPECT_EQ(UtilSystem::RarityRankToString(6) + UtilSystem::RarityRankToString(20), "");
    EXPECT_EQ(UtilSystem::RarityRankToString(7) + UtilSystem::RarityRankToString(19), "誇凱");
    EXPECT_EQ(Util::GetPositionShortName(-1) + Util::GetPositionShortName(9) +
                  Util::GetPositionShortName(10),
              "NADHP");
    // Hex digits count in either case, two surrogates join into one character, and an escape that
    // isn't hex stays as it is.
    EXPECT_EQ(
        UtilSystem::DecodeEncodedNonAsciiCharacters("\\u30dc\\u30FCル \\ud83d\\udc31 \\u00zz"),
        "ボール 🐱 \\u00zz");
}

TEST(EscapeStringTest, ReadsBackWhatItWrote) {
    const std::string text = "A tab\tand \"all\" the_rest: 100% é ÿ ¡ € … ’ 猫 ~`\\\n";
    const std::string escaped = EscapeString::Escape(text);
    // A blank is escaped but a tab isn't.
    EXPECT_EQ(escaped.substr(0, 14), "A%20tab\tand%20");
    EXPECT_EQ(EscapeString::Unescape(escaped), text);
    // Reading is not the mirror of writing: an escaped tab becomes a blank and an escaped curly
    // apostrophe a straight one. Escapes it doesn't take, and sequences that are cut short, stay
    // as text, and reading goes on behind them.
    struct {
        const char *escape, *text;
    } const cases[] = {
        {"%09%E2%80%99", " '"},
        {"%C3%A9%E2%82%AC", "é€"},
        {"%41%2f", "%41%2f"},
        {"%C2%41%20", "%C2%41 "},
        {"%C2 more text", "%C2 more text"},
        {"5%", "5%"},
        {"%E2%82", "%E2%82"},
        {"%猫%20", "%猫%20"},
    };
    for (const auto& c : cases) EXPECT_EQ(EscapeString::Unescape(c.escape), c.text) << c.escape;
}
