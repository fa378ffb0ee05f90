/*
 * Checks how the tags in a text are cut into coloured runs, and how a label measures, wraps and
 * shrinks what it shows. The colour tests go through Cut(), which writes the runs of Markup::Cut
 * as one short line to compare. The size tests change a real label and read it right after the
 * setters, without a frame between.
 */
#include "toolkit/Label.h"

#include "tests/TestScreen.h"
#include "toolkit/Markup.h"

using namespace engine;
using namespace toolkit;

namespace {

class LabelTest : public ScreenTest {};

/// "a|ff0000ff b|ffffff80": each piece with its colour.
std::string Cut(std::string_view text, Colour colour = Colour::White) {
    std::string pieces;
    for (const TextRun& run : Markup::Cut(text, colour, TextStyle(Colour::White))) {
        // The packed colour has red in its lowest byte. Swapping the bytes puts red first, so that
        // the digits read in the order of a tag: red, green, blue, alpha.
        pieces += fmt::format("{}{}|{:08x}", pieces.empty() ? "" : " ", run.text,
                              __builtin_bswap32(PackColour(run.style.top)));
    }
    return pieces;
}

}  // namespace

TEST_F(LabelTest, TagsColourAndOtherBracketsAreText) {
    // [-] takes back the last colour, and one too many is passed over, as in the second case. Two
    // digits set the alpha alone, which then also holds for a colour that follows: [80] and
    // [ff8800] give ff880080. Brackets with five digits, other letters or no end stay in the text.
    const std::pair<std::string_view, std::string_view> cases[] = {
        {"[ff8800]a[-]b", "a|ff8800ff b|ffffffff"},
        {"[FF8800]a[00FF0080]b[-]c[-][-]d", "a|ff8800ff b|00ff0080 c|ff8800ff d|ffffffff"},
        {"a[80]b[ff8800]c[FF]d", "a|ffffffff b|ffffff80 c|ff880080 d|ff8800ff"},
        {"<color=lime>a</color>b<color=#ff8800>c", "a|00ff00ff b|ffffffff c|ff8800ff"},
        {"[ITEM_NAME]を獲得[", "[ITEM_NAME]を獲得[|ffffffff"},
        {"[12345]<b>[ff00zz][", "[12345]<b>[ff00zz][|ffffffff"},
        {"", ""},
    };
    for (const auto& [text, pieces] : cases) EXPECT_EQ(Cut(text), pieces) << text;
    // From 1, the tags of 8 and 4 characters are skipped: 1 + 8 + 4 = 13, where the b stands. At 0
    // there is no tag, so the place stays the same.
    EXPECT_EQ(Markup::SkipTags("a[ff0000][80]b", 1), 13u);
    EXPECT_EQ(Markup::SkipTags("a[ff0000][80]b", 0), 0u);
}

TEST_F(LabelTest, RedAndBlueArePalerInAWhiteText) {
    // Just the pure red changes here; yellow and black stay as written. With the greyer text
    // below, red stays too.
    EXPECT_EQ(Cut("[ff0000]a[-][ffea00]b[-][000000]c"), "a|ff6f6fff b|ffea00ff c|000000ff");
    EXPECT_EQ(Cut("[ff0000]a", Colour(0.8f, 0.8f, 0.8f)), "a|ff0000ff");
}

TEST_F(LabelTest, ColoursTooLightForADarkTextsGroundAreDarkened) {
    const Colour ink(0.1f, 0.2f, 0.2f);
    EXPECT_EQ(Cut("[d9580f]a[-][000080]b", ink), "a|d9580fff b|000080ff") << "these can be read";
    EXPECT_EQ(Cut("[ffff00]a", Colour::White), "a|ffff00ff");
    for (const char* light : {"[ffff00]a", "[00ffff]a", "[ffffff]a", "[00ff00]a"}) {
        const auto run = Markup::Cut(light, ink, TextStyle(Colour::White)).front();
        const Colour& shown = run.style.top;
        // A weighted brightness. Yellow has 0.3 + 0.6 = 0.9 as written and must come out below
        // 0.56; d9580f has about 0.47 and was left alone above.
        EXPECT_LT(0.3f * shown.r + 0.6f * shown.g + 0.1f * shown.b, 0.56f) << light;
    }
}

TEST_F(LabelTest, SizeIsRightAsSoonAsTheTextIsSet) {
    auto& label = Make<Label>("Text", root, {0, 0}, 240, 24);
    label.SetFontSize(24);
    label.SetOverflow(Overflow::Free);
    label.SetText("[ff0000]阪神[-]巨人");
    EXPECT_NEAR(label.Width(), 96, 1) << "four characters of 24 units";
    EXPECT_EQ(label.Height(), 24);
    label.SetText("阪神巨人中日");
    EXPECT_NEAR(label.Width(), 144, 1);

    label.SetText("阪神\b巨人\x1b中日");
    EXPECT_NEAR(label.Width(), 144, 1) << "control characters take no room";
    label.SetText("阪神巨人中日");

    label.SetOverflow(Overflow::GrowHeight);
    // 72 units hold three characters of 24, so the six make two lines: 24 + 6 + 24 = 54 high.
    label.SetWidth(72);
    label.SetLineSpacing(6);
    EXPECT_EQ(label.Height(), 54) << "two lines";
    EXPECT_EQ(label.ProcessedText(), "阪神巨\n人中日");
    // Tags stay in the processed text but don't count for the width: the break still falls after
    // the third visible character.
    label.SetText("[80]阪神[ff0000]巨人中日");
    EXPECT_EQ(label.ProcessedText(), "[80]阪神[ff0000]巨\n人中日");

    label.SetOverflow(Overflow::Shrink);
    // The size is kept and the letters give way, as six of 24 units would need 144. The extra 0.1
    // allows for rounding.
    label.SetSize(72, 24);
    EXPECT_EQ(label.Width(), 72);
    EXPECT_LE(label.Layout().Size().x, 72.1f);
    EXPECT_LE(label.Layout().Size().y, 24.1f);
}

TEST_F(LabelTest, HostileTextsEndInAPicture) {
    auto& label = Make<Label>("Text", root, {0, 0}, 300, 40);
    std::string tags;
    for (int i = 0; i < 20000; ++i) tags += "[ff0000]x";
    // A word without a place to break, brackets without an end, 20000 colours that are never taken
    // back, broken UTF-8, bare line breaks and nested tags. The length of 6 is given because the
    // string begins with a zero byte, where it would otherwise end.
    for (const std::string& text : {std::string(200000, 'W'), std::string(100000, '['), tags,
                                    std::string("\0\x08\x1b[\xff\xe3", 6), std::string(5000, '\n'),
                                    std::string("<color=<color=<color=>")}) {
        for (const auto overflow : {Overflow::Free, Overflow::GrowHeight, Overflow::Shrink}) {
            label.SetOverflow(overflow);
            label.SetText(text);
            EXPECT_GE(label.Width(), 0);
            // The result doesn't matter; the call has to come back.
            label.ProcessedText();
        }
    }
}
