#include "game/data/UtilCommonString.h"
#include "game/ui/widgets/AutoBreakText.h"
#include "game/ui/widgets/UILabelScaleFit.h"
#include "tests/TestWorld.h"

using namespace game;

TEST(TextsTest, BreaksEverySeventeenCharactersWithoutCountingTags) {
    auto times = [](int count) {
        std::string text;
        while (count-- > 0) text += "あ";
        return text;
    };
    const std::pair<std::string, std::string> cases[] = {
        {times(17), times(17)},
        {times(18), times(17) + "\n" + times(1)},
        {"<color=red>" + times(18) + "</color>",
         "<color=red>" + times(17) + "\n" + times(1) + "</color>"},
        {times(2) + "\n" + times(20), times(2) + "\n" + times(17) + "\n" + times(3)},
        {"", ""},
    };
    for (const auto& [text, expected] : cases) {
        EXPECT_EQ(AutoBreakText::GetAutoBreakedText(text, 16), expected);
    }
}

TEST(TextsTest, PlayersTextsLoseSymbolsButKeepTheirLetters) {
    EXPECT_EQ(UtilCommonString::ReplaceSymbolString("a!?%[0]\\\"'"), "a！？%［0］╲”’");
    EXPECT_EQ(UtilCommonString::ReplaceEmojiToEmpty("★阪神☀\xEF\xB8\x8F⚾"), "*阪神**");
    EXPECT_EQ(UtilCommonString::ReplaceEmojiToEmpty("虎😀党"), "虎*党");
    EXPECT_EQ(UtilCommonString::ChangeTextColor("赤", UtilCommonString::TextColorType::RED),
              "[ff2c00]赤[-]");
    EXPECT_EQ(UtilCommonString::GetPrefName(47), "沖縄");
    EXPECT_EQ(UtilCommonString::GetPrefName(48), "");
    EXPECT_EQ(UtilCommonString::GetTeamShortName(15), "");
}

using LabelFitTest = WorldTest;

TEST_F(LabelFitTest, LabelIsSqueezedToItsMaximum) {
    Node& node = World::Create("label");
    auto& label = node.Add<toolkit::Label>();
    label.SetOverflow(toolkit::Overflow::Free);
    label.SetText("埼玉西武ライオンズ");
    auto& fit = node.Add<UILabelScaleFit>();
    fit.ChangeMaxSize(static_cast<float>(label.Width()) / 2);
    EXPECT_FLOAT_EQ(node.LocalScale().x, 0.5f);
    label.SetText("西武");
    Frames(2);
    EXPECT_EQ(node.LocalScale(), Vec3(1));
}
