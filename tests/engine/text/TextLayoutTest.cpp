/*
 * Checks how text becomes characters, styled runs, lines and glyph quads, and how a font's pages
 * fill up. Most tests set a text in a layout and read back its lines, size, carets or quads.
 * Widths are easy to work out, as a Japanese character is as wide as the font size. The last tests
 * use fonts of their own, so that glyphs made by other tests don't change their counts.
 */
#include "engine/text/TextLayout.h"

#include "engine/text/AngleTags.h"
#include "engine/text/Utf8.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

class TextTest : public WorldTest {
protected:
    /// The lines of a text, with "|" between them.
    static std::string Broken(std::string_view text, float ems, TextAlign align = TextAlign::Left) {
        TextLayout layout;
        // At size 10 an em is 10 units, so the cases can give their widths in characters.
        layout.Set(text, {.size = 10, .wrapWidth = ems * 10, .align = align});
        std::string lines;
        for (const auto& line : layout.Lines()) {
            if (!lines.empty()) lines += '|';
            // The range includes blanks and feeds at the end of a line, which is why they show up
            // in the expected texts.
            for (int i = line.first; i < line.end; ++i) {
                AppendCharacter(lines, layout.Characters()[i].code);
            }
        }
        return lines;
    }
};

}  // namespace

TEST_F(TextTest, BrokenUtf8KeepsTheTextBehindItReadable) {
    // Some literals are split in two because a hex escape takes in every hex digit behind it:
    // "\xFFa" would be one escape, not a byte and a letter.
    struct {
        std::string_view bytes;
        std::u32string_view characters;
    } const cases[] = {
        {"a\u3042\U0001F600", U"a\u3042\U0001F600"},
        {"\xFF"
         "a",
         U"\uFFFD"
         U"a"},
        {"\xE3\x81", U"\uFFFD"},  // cut off
        {"\xE3\x81"
         "a",
         U"\uFFFD"
         U"a"},                         // cut off in the middle
        {"\x80\xBF", U"\uFFFD\uFFFD"},  // no lead
        {"\xC0\xAF", U"\uFFFD\uFFFD"},  // a slash in two bytes
        {"\xE0\x80\xAF", U"\uFFFD"},    // and in three
        {"\xED\xA0\x80", U"\uFFFD"},    // half of a pair
        {"\xF4\x90\x80\x80"
         "a",
         U"\uFFFD"
         U"a"},                                        // beyond the last character
        {"\xF0\x9F\x98\xE3\x81\x82", U"\uFFFD\u3042"}  // the next one begins early
    };
    for (const auto& [bytes, characters] : cases) {
        std::u32string read;
        // TakeCharacter cuts what it reads off the front of the rest. It has to take at least one
        // byte even from broken input, or this loop wouldn't end.
        for (std::string_view rest = bytes; !rest.empty();) read += TakeCharacter(rest);
        EXPECT_EQ(read, characters) << testing::PrintToString(std::string(bytes));
    }
}

TEST_F(TextTest, LinesBreakWhereJapaneseAndLatinReadersExpect) {
    // Widths are in ems. Latin letters take a little over half of one, so five of the "a" fit into
    // 3 ems and twelve of them give lines of 5, 5 and 2.
    struct {
        std::string_view text;
        float ems;
        std::string_view lines;
    } const cases[] = {
        {"あいうえおか", 3, "あいう|えおか"},
        {"あいう。え", 3, "あい|う。え"},          // closing marks don't begin a line
        {"あい「う」", 3, "あい|「う」"},          // opening ones don't end it
        {"home run", 3, "home |run"},              // words stay whole
        {"打者home打", 3, "打者|home|打"},         // also beside Japanese
        {"aaaaaaaaaaaa", 3, "aaaaa|aaaaa|aa"},     // unless no line could hold them
        {"あい\nう\n", 9, "あい\n|う\n|"},         // a feed at the end opens a line
        {"あいう   え", 3, "あいう   |え"},        // blanks don't begin a line
        {"あと12回です", 3.2f, "あと|12回|です"},  // a number stays with what it counts
        {"。。。。", 1, "。|。|。|。"},            // nowhere to break: at the width
        {"あ", 0.1f, "あ"},                        // narrower than any character
        {"", 3, ""},
    };
    for (const auto& [text, ems, lines] : cases) EXPECT_EQ(Broken(text, ems), lines) << text;
}

TEST_F(TextTest, CentredTextsDontEndWithASingleLetter) {
    // All are set 8 ems wide. The first text has nine characters, so plain filling leaves one
    // alone on the second line, and the break moves back to the start of the phrase: 4 and 5. With
    // ten characters two are left over, which is enough company, and the break stays at the width.
    struct {
        std::string_view text, lines;
    } const cases[] = {
        {"球を打ち返せません", "球を打ち|返せません"},  // the last phrase goes along
        {"球を打ち返せます。", "球を打ち|返せます。"},  // a full stop is no company
        {"球を打ち返せませんか", "球を打ち返せませ|んか"},
        {"球を打ち返せません\n打", "球を打ち|返せません\n|打"},
        {"打てませんでした", "打てませんでした"},
        {"うてませんでしたね", "うてませんでした|ね"},  // one phrase
    };
    for (const auto& [text, lines] : cases) EXPECT_EQ(Broken(text, 8, TextAlign::Centre), lines);
    // The same text aligned left keeps the break at the width, 8 and 1: only centred text is
    // evened out.
    EXPECT_EQ(Broken(cases[0].text, 8), "球を打ち返せませ|ん") << "as it is typed";
}

TEST_F(TextTest, SizeIsThereOnceTheTextIsSet) {
    TextLayout layout;
    layout.Set("ホームラン\n一番", {.size = 20, .lineSpacing = 4});
    // The longer line has five characters of 20. The height is two lines of 20 and one spacing of
    // 4 between them.
    EXPECT_NEAR(layout.Size().x, 100, 0.01f);
    EXPECT_NEAR(layout.Size().y, 44, 0.01f) << "no spacing below the last line";
    layout.Set("あ\bい\x7F\t", {.size = 20});
    EXPECT_NEAR(layout.Size().x, 40, 0.01f) << "control characters take no room";
    std::vector<GlyphQuad> quads;
    EXPECT_TRUE(layout.AppendQuads(quads));
    // The three control characters give no quads either, so only the two letters are left.
    EXPECT_EQ(quads.size(), 2u);
}

TEST_F(TextTest, ShrinksToTheLargestSizeThatFits) {
    TextLayout layout;
    layout.Set("あいうえおかきくけこ", {.size = 40});
    // At 20, five characters fill the width of 100 and two lines take 40 of the 50. At 21 only
    // four would fit on a line, and three lines would need 63.
    layout.ShrinkToFit({100, 50});
    EXPECT_EQ(layout.Format().size, 20) << "two lines of five";
    layout.Set("あ", {.size = 40});
    layout.ShrinkToFit({100, 50});
    EXPECT_EQ(layout.Format().size, 40) << "never grows";
    layout.Set("あいう", {.size = 40});
    layout.ShrinkToFit({0.5f, 0.5f});
    // Nothing fits into this box, and the size stops at 1 instead of going down to zero.
    EXPECT_EQ(layout.Format().size, 1);
    layout.Set("10000位", {.size = 30});
    // A box 44 high has room for two lines at a larger size, but that would cut the number. The
    // size has to go down until it fits on one.
    layout.ShrinkToFit({84, 44});
    EXPECT_EQ(layout.Lines().size(), 1u) << "a number isn't cut in two";
    layout.Set("123456/234567", {.size = 20});
    layout.ShrinkToFit({84, 24});
    EXPECT_EQ(layout.Lines().size(), 1u);
    layout.Set(std::string(60, '8'), {.size = 20});
    layout.ShrinkToFit({84, 44});
    // On one line, 60 digits would get 84 / 60 = 1.4 units each, too small to read. Such a long
    // row may wrap although it has only digits.
    EXPECT_GT(layout.Lines().size(), 1u) << "applause is no number";
}

TEST_F(TextTest, ShrinksALittleMoreForAWholeName) {
    // In each case "least" is the smallest size accepted, so a test fails when keeping a name
    // whole costs too much. The first name has ten characters: at 22 two lines fit the height, but
    // only nine characters fit the width of 200 and the last would stand alone. At 20 all ten fit
    // on one line. In a box of 140 one line would need size 14, so two lines are the better choice
    // there.
    struct {
        std::string_view text;
        Vec2 box;
        size_t lines;
        float least;
    } const cases[] = {
        {"アレックス・ゲレーロ", {200, 44}, 1, 19},  // its last letter comes back
        {"アレックス・ゲレーロ", {140, 44}, 2, 20},  // one line would be much smaller
        {"1987654321pt", {106, 44}, 1, 14},          // the unit stays whole
    };
    for (const auto& [text, box, lines, least] : cases) {
        TextLayout layout;
        layout.Set(text, {.size = 30});
        layout.ShrinkToFit(box);
        EXPECT_EQ(layout.Lines().size(), lines) << text;
        EXPECT_GE(layout.Format().size, least) << text;
    }
}

TEST_F(TextTest, AlignsEachLineToTheSameEdge) {
    // The lines are 30 and 20 wide. Positions count from the edge or middle that the text is
    // aligned to, so the second line begins at 0, at minus half its width, or at minus its whole
    // width.
    for (const auto& [align, left] : {std::pair(TextAlign::Left, 0.0f),
                                      {TextAlign::Centre, -10.0f},
                                      {TextAlign::Right, -20.0f}}) {
        TextLayout layout;
        layout.Set("あいう\nえお", {.size = 10, .align = align});
        EXPECT_NEAR(layout.Lines()[1].x, left, 0.01f) << ToText(align);
    }
}

TEST_F(TextTest, CaretFindsItsCharacterBack) {
    // Offsets count bytes, carets are positions with y going down from zero. Each character here
    // has three bytes: the feed is at 9, the second line begins at 10 and the text ends at 13.
    TextLayout layout;
    layout.Set("あいう\nえ", {.size = 10});
    EXPECT_EQ(layout.CaretAt(3), Vec2(10, 0));
    // An offset beyond the end counts as the end.
    EXPECT_EQ(layout.CaretAt(100), Vec2(10, -10)) << "behind the text";
    // 11 is closest to the gap at 10, behind the first character, so the offset is 3.
    EXPECT_EQ(layout.OffsetAt({11, -5}), 3u);
    EXPECT_EQ(layout.OffsetAt({99, -5}), 9u) << "before the feed";
    EXPECT_EQ(layout.OffsetAt({99, -99}), 13u);
    layout.Set("あ\n", {.size = 10});
    EXPECT_EQ(layout.CaretAt(4), Vec2(0, -10)) << "on the line that the feed opened";
}

TEST_F(TextTest, StylesColourTheirPartAndOutlinesLieBelow) {
    TextStyle outlined(Colour::White);
    outlined.outline = Colour::Black;
    TextLayout layout;
    layout.Set({{"赤", TextStyle({1, 0, 0, 1})}, {"白", outlined}}, {});
    std::vector<GlyphQuad> quads;
    layout.AppendQuads(quads);
    // Two quads are the characters themselves, which leaves eight for the outline of the second.
    // Quads are drawn in order, so the outline has to come first, or it would cover the letters.
    ASSERT_EQ(quads.size(), 10u);
    EXPECT_EQ(quads[0].top, Colour::Black);
    EXPECT_EQ(quads[8].top, (Colour{1, 0, 0, 1}));
    EXPECT_EQ(quads[9].top, Colour::White);
    EXPECT_EQ(quads[9].character, 1);
}

TEST_F(TextTest, AngleTagsColourAndEverythingElseIsText) {
    // Tags that can't be read stay in the text as they are, while closing tags without an opening
    // one vanish. An inner colour gives way to the outer one when it ends.
    struct {
        std::string_view text, runs;  // "colour bold text|..."
    } const cases[] = {
        {"a<color=red>b</color>c", "FFFFFF a|FF0000 b|FFFFFF c"},
        {"<color=\"#00ff0080\">a<color=#0000FF>b</color>c", "00FF00 a|0000FF b|00FF00 c"},
        {"<b>a<color=red>b</b></color>", "FFFFFF bold a|FF0000 bold b"},
        {"</color></b>a", "FFFFFF a"},
        {"1 < 2 <3> <color=nothing>", "FFFFFF 1 < 2 <3> <color=nothing>"},
        {"<<b>a", "FFFFFF <|FFFFFF bold a"},
        {"<color=", "FFFFFF <color="},
        {"", ""},
    };
    for (const auto& [text, expected] : cases) {
        std::string runs;
        for (const TextRun& run : CutAngleTags(text, {})) {
            // Only red, green and blue are written out, so the 80 at the end of "#00ff0080"
            // doesn't appear in the expected text. A run without text would still print its colour
            // and fail the case.
            const Colour c = run.style.top;
            runs += fmt::format("{}{:02X}{:02X}{:02X} {}{}", runs.empty() ? "" : "|",
                                int(c.r * 255), int(c.g * 255), int(c.b * 255),
                                run.style.bold ? "bold " : "", run.text);
        }
        EXPECT_EQ(runs, expected) << text;
    }
}

TEST_F(TextTest, DenseCharactersKeepTheGapsBetweenTheirStrokesInBold) {
    const auto font = Resources::Keep(
        std::make_unique<Font>("/usr/share/fonts/opentype/ipaexfont-gothic/ipaexg.ttf"));
    for (const char32_t character : std::u32string_view(U"撃響書量賞")) {
        const GlyphImage* image =
            font->Image(font->StrikeOf(28, true), font->Shape(character).glyph, Haste::Now);
        ASSERT_TRUE(image);
        int clear = 0;
        // Walks the glyph's rectangle in its page row by row: the remainder gives the column, the
        // quotient the row. Pixels less than half covered count as gaps.
        for (int i = 0; i < image->width * image->height; ++i) {
            clear += font->Page(image->page)
                         ->At(image->x + i % image->width, image->y + i / image->width)
                         .a < 0.5f;
        }
        EXPECT_GT(static_cast<float>(clear) / static_cast<float>(image->width * image->height),
                  0.41f);
    }
}

TEST_F(TextTest, GlyphsThatCanWaitComeOverSeveralFrames) {
    const auto font = Resources::Keep(
        std::make_unique<Font>("/usr/share/fonts/opentype/ipaexfont-gothic/ipaexg.ttf"));
    std::string text;
    // These characters take three bytes each in UTF-8, so the text ends up with 3 * SpreadGlyphs
    // of them. Glyph 0 stands for a character that the font doesn't have, and those are passed
    // over.
    for (char32_t c = 0x4E00; text.size() < 3 * 3 * Font::SpreadGlyphs; ++c) {
        if (font->Shape(c).glyph != 0) AppendCharacter(text, c);
    }
    TextLayout layout;
    layout.Set(text, {.font = font, .haste = Haste::Spread});
    std::vector<GlyphQuad> quads;
    int frames = 0;
    do {
        // AppendQuads adds to what is there, so the quads of an unfinished frame have to go first.
        // It returns true once no glyph is missing, here in the third frame, with SpreadGlyphs new
        // ones in each.
        quads.clear();
        Frames(1);
        ++frames;
    } while (!layout.AppendQuads(quads) && frames < 10);
    EXPECT_EQ(frames, 3);
    EXPECT_EQ(quads.size(), 3u * Font::SpreadGlyphs);
}

TEST_F(TextTest, FullPagesAreEmptiedBetweenFramesAndAllUsersHearOfIt) {
    const auto font = Resources::Keep(
        std::make_unique<Font>("/usr/share/fonts/opentype/ipaexfont-gothic/ipaexg.ttf"));
    Font* rebuilt = nullptr;
    // The listener refers to a local variable, so it has to be removed before the test returns.
    const int listener = Font::ListenForRebuilds([&](Font& which) { rebuilt = &which; });
    char32_t next = 0x4E00;
    std::string text;
    // Each round asks for 20 characters not used before, at a size that fills pages quickly, until
    // a request finds no room. The text that failed is asked for again below.
    do {
        text.clear();
        for (int i = 0; i < 20; ++i) AppendCharacter(text, next++);
    } while (font->Request(text, 250));
    EXPECT_EQ(font->PageCount(), Font::MostPages);
    EXPECT_EQ(font->Generation(), 0) << "nothing moves within a frame";
    // The pages are emptied only when a frame passes. Quads already made in the same frame would
    // otherwise point at other glyphs.
    Frames(1);
    EXPECT_EQ(rebuilt, font.Get());
    EXPECT_EQ(font->Generation(), 1);
    EXPECT_TRUE(font->Request(text, 250)) << "there is room again";
    Font::StopListening(listener);
}

TEST_F(TextTest, BrokenFontFileIsAnErrorLine) {
    const auto content = Resources::Folder();
    Resources::SetFolder(Folder());
    WriteFile("resources/Fonts/Bad.ttf", "no font");
    // A file that can't be read as a font gives an empty reference and a line in the log, and no
    // exception.
    EXPECT_FALSE(Resources::Load<Font>("Fonts/Bad"));
    EXPECT_NE(TakeErrors().find("Fonts/Bad.ttf: not a font"), std::string::npos);
    Resources::SetFolder(content);
}
