/*
 * Checks a text field by tapping on its label, typing and pressing keys, then reading its value
 * and what the label shows. Focus decides whether typed text arrives, and each new character
 * passes a check and a limit. Some tests change the value from within onChange, which must leave
 * the caret where typing goes on.
 */
#include "toolkit/TextInput.h"

#include "engine/core/Text.h"
#include "engine/input/Input.h"
#include "tests/TestScreen.h"
#include "toolkit/Label.h"
#include "toolkit/Markup.h"

using namespace engine;
using namespace toolkit;

namespace {

class TextInputTest : public ScreenTest {
protected:
    TextInputTest()
        : label(Make<Label>("Name", root, {0, 0}, 400, 60)),
          input(label.Owner().Add<TextInput>()) {}

    // A frame runs after the input, so that the checks that follow see what the field made of it.
    void Type(std::string_view text) {
        World::Get<Input>().Type(text);
        Frames(1);
    }
    void Use(Key key) {
        World::Get<Input>().Press(key);
        Frames(1);
    }

    // Stays before the input, whose initializer adds it to the label's node.
    Label& label;
    TextInput& input;
};

}  // namespace

TEST_F(TextInputTest, TakesWhatIsTypedBetweenATapOnItAndOneElsewhere) {
    input.SetPlaceholder("リーグ名を入力して下さい");
    EXPECT_EQ(label.Text(), "リーグ名を入力して下さい");
    Type("x");
    EXPECT_EQ(input.Value(), "");
    Tap({0, 0});
    EXPECT_TRUE(World::Get<Input>().KeyboardWanted());
    // As markup, [10] would be a tag and vanish, leaving 3 characters; the layout shows all 7.
    Type("虎の[10]会");
    EXPECT_EQ(label.Text(), "虎の[10]会");
    EXPECT_EQ(Markup::WithoutTags(label.Text()), "虎の会");
    EXPECT_EQ(label.Layout().Characters().size(), 7u) << "typed brackets are no tags";
    Use(Key::Left);
    // The caret is before the last character now, so this removes the closing bracket.
    Use(Key::Backspace);
    Type("団");
    EXPECT_EQ(input.Value(), "虎の[10団会");
    Tap({0, 300});
    EXPECT_FALSE(World::Get<Input>().KeyboardWanted());
    Type("x");
    EXPECT_EQ(input.Value(), "虎の[10団会");
}

TEST_F(TextInputTest, LimitsAndChecksEachCharacter) {
    input.limit = 4;
    // Returns the character to take instead, or 0 to drop it.
    input.checkCharacter = [](std::string_view, char32_t c) {
        return c == U'-' ? U'_' : c == U' ' ? 0 : c;
    };
    input.onChange.Add(&input, [this] { input.SetValue(Replace(input.Value(), "b", "B")); });
    Tap({0, 0});
    Type("a-b\n\b ");
    EXPECT_EQ(input.Value(), "a_B") << "one line, no control characters";
    // 3 characters plus 2 would exceed the limit of 4, so it is left out whole.
    Type("\U0001F600");
    EXPECT_EQ(input.Value(), "a_B") << "this one counts as two";
    // Only one place is left, so the second character is dropped.
    Type("漢字");
    EXPECT_EQ(input.Value(), "a_B漢");
}

TEST_F(TextInputTest, ReturnSubmitsOrBreaksTheLine) {
    int submitted = 0;
    input.onSubmit.Add(&input, [&] { ++submitted; });
    Tap({0, 0});
    Use(Key::Return);
    EXPECT_EQ(submitted, 1);
    EXPECT_FALSE(input.Focused());
    input.multiline = true;
    input.submitOnReturn = false;
    input.Focus();
    Type("a");
    Use(Key::Return);
    Type("b");
    EXPECT_EQ(input.Value(), "a\nb");
}

TEST_F(TextInputTest, TypingGoesOnBehindCharactersThatWereReplaced) {
    input.onChange.Add(&input, [this] { input.SetValue(Replace(input.Value(), "!", "！")); });
    Tap({0, 0});
    // In UTF-8 the wide mark takes 3 bytes and the plain one 1, so the text grows from 5 to 9
    // bytes while the caret has to stay behind it.
    Type("高!!");
    Type("次");
    EXPECT_EQ(input.Value(), "高！！次");
    Use(Key::Home);
    Type("!a");
    EXPECT_EQ(input.Value(), "！a高！！次");
}
