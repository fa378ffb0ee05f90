/*
 * Tests the common base of screens and dialogs on an overlay built by hand. The small dialog
 * classes open with Ask(), which stores a callback and slides in, and close with Answer(), which
 * stores a number and slides out; the callback gets the number when the slide has ended. The
 * overlay keeps one dialog for each class and blocks touches while somebody holds them. Much here
 * concerns what happens when these steps overlap, are cut short or outlive their scene.
 */
#include "game/ui/GUIOverlayManager.h"
#include "tests/TestWorld.h"
#include "toolkit/PictureView.h"

using namespace game;

namespace {

class NamedClicks : public UtilUIBase {
public:
    void OnClickSelect(const Ref<Node>&, int nNum) override {
        heard = "Select " + std::to_string(nNum);
    }
    void OnClickBack(const Ref<Node>&) override { heard = "Back"; }
    void OnClickOK(const Ref<Node>&) override { heard = "OK"; }
    void OnClickClose(const Ref<Node>&) override { heard = "Close"; }
    void OnClickMisc(const Ref<Node>&) override { heard = "Misc"; }

    // Keeps its value until the next handler runs, so a click that reached no handler would show
    // the preceding case's text.
    std::string heard;
};
COMPONENT(NamedClicks)

class Question : public UtilUIDialogBase {
public:
    void Ask(std::function<void(int)> onAnswer) {
        // Replaces the callback of an earlier question that is still open; that one is dropped
        // uncalled.
        m_cCloseCallback = std::move(onAnswer);
        PlayInAnimation(nullptr);
    }
    void Answer(int number) {
        // Set before the slide starts, as the callback gets this number at its end.
        m_nSelectNo = number;
        PlayOutAnimation(nullptr);
    }
    void FuncForShowInSeaquece(const DisplayData& data, CloseCallback closeCallback) override {
        // Throws if "title" is missing or holds another type than std::string, so a sequence entry
        // for this class must bring one.
        title = std::any_cast<std::string>(data.at("title"));
        // The sequence's callback takes the place of an answer's, so Answer() is what moves the
        // sequence on.
        Ask(std::move(closeCallback));
    }

    std::string title;
};
COMPONENT(Question)

class OtherQuestion : public Question {};
COMPONENT(OtherQuestion)

class Notice : public UtilUIDialogBase {};
COMPONENT(Notice)

class DialogTest : public WorldTest {
protected:
    DialogTest() {
        Node& node = World::Create("Overlay");
        // Stays inactive until the fields are set, so that the overlay doesn't start with half of
        // them empty.
        node.SetActive(false);
        // Reads `overlay` when it is called, so it may be used only after the assignment below.
        auto field = [&]<class T>(const char* name, T value) {
            const Field* found = overlay->Class().fields().Find(name);
            found->type->point(found->In(static_cast<Object*>(overlay.Get())), value);
        };
        overlay = &node.Add<GUIOverlayManager>();
        Node& blocker = node.AddChild("TouchCollider");
        blocker.SetActive(false);
        field("m_TouchCollider", &blocker);
        field("m_UIRoot", &node.AddChild("Dialogs"));
        Node& front = node.AddChild("Front");
        front.SetActive(false);
        front.Add<PictureView>();
        auto& tween = front.Add<TweenAlpha>();
        tween.SetEnabled(false);
        tween.from = 0;
        tween.seconds = 0.2f;
        // Bound by method name: this is how the overlay hears that a fade has run.
        tween.onFinish.Add(overlay.Get(), "FrontFadeAnimCallback");
        field("m_FrontScreen", &front);
        node.SetActive(true);
    }

    template <class T>
    Ref<T> MakeDialog() {
        World::Create("Panel").AddChild("Dialog").Add<T>();
        // Returns the dialog the overlay knows for this class, which isn't the new one if there
        // was one already.
        return overlay->GetDialog<T>();
    }

    Ref<GUIOverlayManager> overlay;
};

}  // namespace

TEST_F(DialogTest, ClickIsToldByTheButtonsName) {
    Node& node = World::Create("screen");
    Node& button = node.AddChild("");
    button.Add<Button>();
    auto& screen = node.Add<NamedClicks>();
    // Names are matched by part and by case: "BOOK" contains "OK", while "btn_close" matches
    // nothing and ends in Misc. If two parts match, Select goes before Close and Back before OK.
    // The number is the one after "Select", so "Item2Select10" gives 10, and one too large for an
    // int gives 0.
    const std::pair<const char*, const char*> cases[] = {
        {"BtnSelect3", "Select 3"},
        {"Item2Select10", "Select 10"},
        {"Select99999999999", "Select 0"},
        {"BackOK", "Back"},
        {"BOOK", "OK"},
        {"btn_close", "Misc"},
        {"CloseSelect1", "Select 1"},
        {"Close", "Close"},
    };
    for (const auto& [name, expected] : cases) {
        // Renamed without being bound again, so the name has to be read at the click and not when
        // the button is bound.
        button.SetName(name);
        button.Get<Button>()->onClick(button);
        EXPECT_EQ(screen.heard, expected) << name;
    }
    screen.SetUIButton(node);
    EXPECT_EQ(button.Get<Button>()->onClick.Count(), 1) << "bound only once";
}

TEST_F(DialogTest, OpensSlidesAndReportsTheChoiceWhenItHasClosed) {
    const auto dialog = MakeDialog<Question>();
    EXPECT_FALSE(dialog->bAcicve()) << "registered and hidden";
    // A value that no answer here uses, so it shows that the callback hasn't run yet.
    int answer = -2;
    dialog->Ask([&](int number) { answer = number; });
    EXPECT_TRUE(overlay->IsActiveBlockTouch());
    Time::SetScale(0);
    Seconds(0.6f);
    EXPECT_EQ(dialog->Owner().LocalPosition(), Vec3(0)) << "also while the game is paused";
    dialog->Answer(1);
    dialog->Answer(0);
    // After 13 frames the dialog is still sliding out and may not have answered; after 18 it is
    // closed.
    Frames(13);
    EXPECT_EQ(answer, -2);
    Frames(5);
    EXPECT_EQ(answer, 1) << "the first answer counts";
    EXPECT_FALSE(dialog->bAcicve());
    EXPECT_FALSE(overlay->IsActiveBlockTouch());
}

TEST_F(DialogTest, TouchesStayBlockedUntilTheLastWhoHoldsThem) {
    const auto below = MakeDialog<Question>();
    // Needs a class of its own, as the overlay would keep only the first of two Question dialogs.
    const auto above = MakeDialog<OtherQuestion>();
    below->Ask(nullptr);
    above->Ask(nullptr);
    Seconds(1);
    above->Answer(0);
    Seconds(1);
    EXPECT_FALSE(above->bAcicve());
    EXPECT_TRUE(overlay->IsActiveBlockTouch());
    const Hold request = overlay->HoldTouches();
    below->Answer(0);
    Seconds(1);
    EXPECT_FALSE(below->bAcicve());
    EXPECT_TRUE(overlay->IsActiveBlockTouch());
    { const Hold other = overlay->HoldTouches(); }
    // `other` ended with its block, yet `request` and its hold remain: letting go ends one's own
    // hold and not the block as a whole.
    EXPECT_TRUE(overlay->IsActiveBlockTouch());
    request.LetGo();
    EXPECT_FALSE(overlay->IsActiveBlockTouch());
}

TEST_F(DialogTest, DialogThatGoesWithItsSceneFreesTouches) {
    const auto dialog = MakeDialog<Question>();
    dialog->Ask(nullptr);
    Seconds(1);
    World::Destroy(World::Find("Panel"));
    // Gives the destroyed node time to go, and its hold on touches with it.
    Frames(2);
    EXPECT_FALSE(overlay->IsActiveBlockTouch());
}

TEST_F(DialogTest, LateEndOfAHoldLeavesTheNextScenesHoldsAlone) {
    const Hold ofOldScene = overlay->HoldTouches();
    GUIOverlayManager::Clear();
    EXPECT_FALSE(overlay->IsActiveBlockTouch());
    const Hold ofNextScene = overlay->HoldTouches();
    // Clear() has already ended this hold. A plain counter would go 1, 0, 1 and now 0 again, and
    // so take the block from the next scene.
    ofOldScene.LetGo();
    EXPECT_TRUE(overlay->IsActiveBlockTouch());
}

TEST_F(DialogTest, TimeGoesOnHoweverTheQuestionEnds) {
    const auto dialog = MakeDialog<Question>();
    // The hold on time is taken as the callback is made and lives inside it. A callback that is
    // dropped uncalled, as when another question replaces it, must therefore release time by its
    // destruction.
    const auto ask = [&] { dialog->Ask([time = Hold::Time()](int) { time.LetGo(); }); };
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"answered",
         [&] {
             Seconds(1);
             dialog->Answer(0);
             Seconds(1);
         }},
        {"replaced", [&] { dialog->Ask(nullptr); }},
        {"hidden by force", [&] { GUIOverlayManager::DialogForceClose(); }},
    };
    for (const auto& [name, end] : cases) {
        ask();
        EXPECT_EQ(Time::Scale(), 0) << name;
        end();
        EXPECT_EQ(Time::Scale(), 1) << name;
    }
}

TEST_F(DialogTest, NewQuestionDoesntGetTheOldAnswer) {
    const auto dialog = MakeDialog<Question>();
    std::string answers;
    dialog->Ask([&](int number) { answers += "first " + std::to_string(number) + " "; });
    Seconds(1);
    dialog->Answer(0);
    Frames(3);
    // Asked while the dialog still slides out with the first answer. That answer has to be
    // delivered to the first callback, and the end of the old slide may not close the new
    // question.
    dialog->Ask([&](int number) { answers += "second " + std::to_string(number); });
    Seconds(1);
    EXPECT_EQ(answers, "first 0 ");
    EXPECT_TRUE(dialog->bAcicve());
    dialog->Answer(1);
    Seconds(1);
    EXPECT_EQ(answers, "first 0 second 1");
}

TEST_F(DialogTest, ClosingAHiddenDialogAnswersNothingLater) {
    const auto dialog = MakeDialog<Question>();
    int answers = 0;
    dialog->Ask([&](int) { ++answers; });
    Seconds(1);
    dialog->HideByForce();
    // The dialog is hidden already, so this 0 must be ignored; if it were kept, the next question
    // could close with it.
    dialog->Answer(0);
    Seconds(1);
    dialog->Ask([&](int) { ++answers; });
    Seconds(1);
    EXPECT_EQ(answers, 0);
}

TEST_F(DialogTest, SecondDialogOfAClassGoesAndTheFirstStays) {
    const auto first = MakeDialog<Question>();
    EXPECT_EQ(MakeDialog<Question>(), first);
    Frames(2);
    EXPECT_EQ(overlay->GetDialog<Question>(), first);
    World::Destroy(&first->Owner());
    Frames(1);
    // Had the second dialog stayed registered, it would turn up here now that the first is gone.
    EXPECT_FALSE(overlay->FindDialog<Question>());
}

TEST_F(DialogTest, SequenceGoesOnPastDialogsThatCannotShow) {
    const auto dialog = MakeDialog<Question>();
    // Registered with the overlay, but without its own FuncForShowInSeaquece(), so the sequence
    // can't show it. NamedClicks below isn't a dialog at all.
    MakeDialog<Notice>();
    bool ended = false;
    auto entry = [](std::type_index type, const std::string& title) {
        return DialogDisplayData{type, {{"title", title}}};
    };
    UtilDialog::ShowDialogInSequence(
        {entry(typeid(Question), "one"), entry(typeid(NamedClicks), ""), entry(typeid(Notice), ""),
         entry(typeid(Question), "two")},
        [&] { ended = true; });
    EXPECT_EQ(dialog->title, "one");
    dialog->Answer(0);
    Seconds(1);
    EXPECT_EQ(dialog->title, "two");
    EXPECT_FALSE(ended);
    dialog->Answer(0);
    Seconds(1);
    EXPECT_TRUE(ended);
    // The entries that were passed over may not vanish silently.
    EXPECT_NE(TakeErrors(), "");
}

TEST_F(DialogTest, CoverCallsBackOnceAndUncoversWhole) {
    int covered = 0, uncovered = 0;
    overlay->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK, [&] { ++covered; });
    EXPECT_TRUE(overlay->FrontFadeAnimPlaying());
    Seconds(1);
    EXPECT_EQ(covered, 1);
    overlay->FrontScreenFadeOut([&] { ++uncovered; });
    EXPECT_TRUE(overlay->IsDuringFadeOut());
    Seconds(1);
    // The end of fading out must not run the callback of fading in again.
    EXPECT_EQ(covered, 1);
    EXPECT_EQ(uncovered, 1);
    EXPECT_FALSE(overlay->FrontFadeAnimPlaying());
    EXPECT_FALSE(overlay->IsDuringFadeOut());
    overlay->FrontScreenFadeOut([&] { ++uncovered; });
    EXPECT_EQ(uncovered, 2) << "nothing covers the screen: at once";
    EXPECT_FALSE(overlay->IsDuringFadeOut());
}
