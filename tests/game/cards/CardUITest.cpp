/*
 * Drives card faces, the viewer, the thumbnail and the card of a draw frame by frame and reads the
 * result from their nodes. Most tests make card data, put a face for its season under the root,
 * and then ask it to turn, grow or show other data. Such work ends in a callback, so a test runs
 * frames until the callback has come and only then looks at labels and active parts. Several tests
 * make a second request while the first is still under way, to pin down which callbacks come and
 * how often.
 */
#include "game/cards/CardUI.h"

#include <limits>
#include <thread>

#include "engine/core/SceneFile.h"
#include "game/cards/FrameTop_Card.h"
#include "game/cards/LazyLoadCardUIContainer.h"
#include "game/cards/faces/Card_BackSide.h"
#include "game/cards/viewer/CardViewerUI.h"
#include "game/dugout/data/CharaData.h"
#include "tests/TestScreen.h"
#include "toolkit/AddChild.h"

using namespace game;

namespace {

/// Real templates, without a network: all pictures fail.
class CardUITest : public ScreenTest {
protected:
    // Each call gives a new object, so a test can change the card after without touching the card
    // before. The values are those the tests expect on the labels, such as 80 for the first
    // parameter.
    static Dugout::Chara MakeCard(int season, int level = 10) {
        auto card = std::make_shared<Dugout::CharaData>();
        card->id = "5301";
        card->charaId = "301";
        card->season = season;
        card->lv = level;
        card->maxLv = 50;
        card->exp = 40;
        card->p1 = 80, card->p2 = 70, card->p3 = 60;
        card->uniform = "07";
        card->team = 3;
        card->mainPos = MemberParam::POSITION_3B;
        card->role = CharaRole::BATTER;
        card->Positions.Set(Dugout::DUGOUT_POSITION::P_3B, Dugout::DUGOUT_GRADE::STRONG);
        // The year of birth is 0000, and the back then shows just month and day, without leading
        // zeros.
        card->prof = Dugout::CharaProfile{.eng = "Yamada", .bd = "0000-07-04"};
        return card;
    }

    // With false the labels are filled when this returns, so tests read them without running a
    // frame. The season must have a face, since CreateCard returns null otherwise.
    Ref<CardUI> Show(const Dugout::Chara& card) {
        const Ref<CardUI> shown = Card_Util::CreateCard(card->season, &root);
        shown->Show(card, nullptr, false);
        return shown;
    }

    /// Frames until it holds. A refused connection takes a moment.
    void Await(const std::function<bool()>& holds) {
        // At most 3000 rounds, each with a millisecond of real time, because connections don't
        // follow the game's clock. It doesn't tell whether the condition came true, so callers
        // have to check that afterwards.
        for (int i = 0; i < 3000 && !holds(); ++i) {
            Frames(1);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    }

    static std::string TextOf(const Ref<CardUI>& card, const char* name) {
        return card->Owner().FindDeep(name)->Get<Label>()->Text();
    }
};

}  // namespace

TEST_F(CardUITest, EachYearHasItsFace) {
    for (int year = 12; year <= 27; ++year) {
        const auto card = MakeCard(year * 100 + 1);
        // The empty slot lies between two filled ones. Slots count from 1 here and parts from 0,
        // so slot2 is SP1.
        card->limitBreak = Dugout::CharaLimitBreak{.lv = 5, .slot1 = 3, .slot2 = 0, .slot3 = 1};
        const auto shown = Show(card);
        EXPECT_EQ(TextOf(shown, "Param1"), "80") << year;
        EXPECT_NE(TextOf(shown, "Name").find("YAMADA"), std::string::npos) << year;
        EXPECT_FALSE(shown->Owner().FindDeep("SP1")->Active()) << "no such slot, " << year;
        shown->Rotate();
        // Long enough for the turn to end; the back is read after it.
        Seconds(0.6f);
        EXPECT_FALSE(shown->IsFront()) << year;
        EXPECT_EQ(TextOf(shown, "Birth"), "生年月日： 7月4日") << year;
    }
    // A season beyond the known ones gets the same face as 2601, even the largest int.
    EXPECT_EQ(CardUI::FacePath(std::numeric_limits<int>::max()), CardUI::FacePath(2601));
    // Before the first face there is nothing to fall back on: the result is null and an error
    // names the season.
    EXPECT_FALSE(Card_Util::CreateCard(1101, &root));
    EXPECT_NE(TakeErrors().find("no card face for season 1101"), std::string::npos);
}

TEST_F(CardUITest, CardGrowsStepByStepToItsNewValues) {
    // The card starts with 40 at level 10 and ends at level 13, so the bar stops below, at and
    // above the place where it began.
    for (const int exp : {0, 40, 100}) {
        const auto before = MakeCard(2501), after = MakeCard(2501, 13);
        after->exp = exp;
        after->p2 = 95;
        after->limitBreak = Dugout::CharaLimitBreak{.lv = 4, .slot1 = 1, .slot2 = 2, .slot3 = 3};
        after->grade = Dugout::GradeData{.lv = 1, .param2 = 1};
        const auto card = Show(before);
        // A count instead of a flag, so that two calls within one frame would be noticed.
        int ends = 0;
        card->Compo(before, after, [&] { ++ends; });
        Await([&] { return ends > 0; });
        EXPECT_EQ(ends, 1) << exp;
        EXPECT_EQ(TextOf(card, "Param2"), "95");
        EXPECT_EQ(TextOf(card, "Level"), "13");
        EXPECT_TRUE(card->Owner().FindDeep("Kakusei")->Active());
        // Only the second grade parameter is set, but its badge takes the first place, as empty
        // ones are passed over.
        EXPECT_TRUE(card->Owner().FindDeep("Grade0")->Active());
    }
}

TEST_F(CardUITest, ANewSubAbilityComesInWhereOneWasForgotten) {
    const auto before = MakeCard(2501), after = MakeCard(2501);
    before->maxSubabilityNum = after->maxSubabilityNum = 5;
    // The id 0 with an empty name marks the forgotten one. The new ability has to take this place,
    // and the one after it must not move.
    before->SubabilityIds = {0, 8}, before->SubabilityNames = {"", "粘り"};
    after->SubabilityIds = {7, 8}, after->SubabilityNames = {"初球", "粘り"};
    const auto card = Show(before);
    const Ref<Node> list = card->Owner().FindDeep("SubAbilities");
    bool told = false;
    card->LearnSubAbility(before, after, false, [&] { told = true; });
    Await([&] { return told; });
    EXPECT_EQ(list->Find("Ability0")->Get<Label>()->Text(), "初球");
    EXPECT_EQ(list->Find("Ability1")->Get<Label>()->Text(), "粘り");
}

TEST_F(CardUITest, OfThingsAskedForMeanwhileTheLastFollows) {
    const auto card = MakeCard(2501);
    const auto shown = Card_Util::CreateCard(card->season, &root);
    std::string heard;
    shown->Show(
        card, [&] { heard += "shown "; }, true);
    // Both requests arrive while the card is still coming in. Only one can wait, so the second
    // replaces the first, whose callback isn't called at all.
    for (const char* name : {"first ", "second "}) {
        // The name is captured by value, because the loop variable is gone by the time the
        // callback runs.
        shown->Compo(card, card, [&heard, name] { heard += name; });
    }
    Await([&] { return heard.ends_with("second "); });
    EXPECT_EQ(heard, "shown second ");
}

TEST_F(CardUITest, FilledAgainWhileItComesInItTellsNobodyTwice) {
    const auto card = MakeCard(2501);
    const auto shown = Card_Util::CreateCard(card->season, &root);
    int loaded = 0, done = 0;
    shown->SetCallbackOnCompleteLoadFrontImage([&] { ++loaded; });
    shown->Show(
        card, [&] { ++done; }, true);
    // Stops between the two callbacks: the front picture is settled, but the card hasn't finished
    // coming in. The new data arrives in this gap.
    Await([&] { return loaded == 1; });
    EXPECT_EQ(done, 0) << "it comes in";
    shown->UpdateCardData(card);
    // The condition only counts, which makes Await run 200 frames with real time between them. A
    // late second call would have come by then.
    Await([frames = 0]() mutable { return ++frames > 200; });
    EXPECT_EQ(loaded, 1);
    EXPECT_EQ(done, 1);
}

TEST_F(CardUITest, SameCardShowsAnotherPlayerWithoutTracesOfTheFirst) {
    const auto special = MakeCard(2501);
    // The 20 points on the first parameter give its label another colour, which is compared at the
    // end.
    special->limitBreak = Dugout::CharaLimitBreak{.lv = 4, .slot1 = 1, .p1 = 20};
    special->serial = Dugout::CharaSerial{7, 100};
    const auto card = Show(special);
    // The number is padded with zeros, so 7 of 100 reads 007.
    EXPECT_EQ(TextOf(card, "Serial"), "Serial No. 007/100");
    const Colour raised = card->Owner().FindDeep("Param1")->Get<Label>()->GetColour();
    // The same face is filled again with a card that has none of these extras, so each part must
    // be switched off and not just left alone.
    card->UpdateCardData(MakeCard(2502));
    for (const char* part : {"SP0", "Kakusei", "Serial"}) {
        EXPECT_FALSE(card->Owner().FindDeep(part)->Active()) << part;
    }
    EXPECT_FALSE(card->Owner().FindDeep("Param1")->Get<Label>()->GetColour() == raised);
}

TEST_F(CardUITest, ViewerGoesRoundAndAnswersOnce) {
    const Ref<CardViewerUI> viewer =
        AddChild(root, *Template::Load("Cards/CardViewerUI")).Get<CardViewerUI>();
    CardViewData data;
    for (const char* id : {"1", "2", "3"}) {
        data.charas.push_back(MakeCard(2501));
        data.charas.back()->charaId = id;
    }
    // The viewer starts at the chosen id, not at the first card. Node names count from 0, so the
    // third card is Card:2.
    data.selectId = "3";
    // Collects all answers in one string, so that one too many would show.
    std::string answers;
    viewer->Setup(data);
    viewer->Show(false, [&](const std::string& text) { answers += "<" + text + ">"; });
    const auto centre = [&] {
        // The centre has no child until the first card is there.
        const Ref<Node> card = viewer->Owner().FindDeep("Center")->Child(0);
        return card ? card->Name() : "none";
    };
    Await([&] { return centre() != "none"; });
    EXPECT_EQ(centre(), "Card:2");
    const auto press = [&](const char* name) { viewer->OnClick(viewer->Owner().FindDeep(name)); };
    const auto hasTurned = [&] { return centre() != "Card:2"; };
    // The comma expression presses the button and then gives false, so Next is pressed in each
    // round until the centre changes. Presses during a turn must not add up: from the last card it
    // goes round to Card:0, not further.
    Await([&] { return hasTurned() || (press("Next"), false); });  // one turn, however often
    EXPECT_EQ(centre(), "Card:0");
    press("Next");
    Seconds(0.7f);
    EXPECT_EQ(centre(), "Card:1");
    press("Prev");
    Seconds(0.7f);
    EXPECT_EQ(centre(), "Card:0");
    // The first button that answers settles it. Close and Next after it add nothing.
    press("tradeRemove");
    press("Close");
    press("Next");
    Seconds(1);
    EXPECT_EQ(answers, R"(<{"type": "tradeRemove"}>)");
}

TEST_F(CardUITest, ThumbnailTurnsOverInSevenFrames) {
    Node& node = root.AddChild("Thumbnail");
    auto& back = Make<SpriteView>("Back", node);
    auto& image = Make<PictureView>("Image", node);
    auto& card = node.Add<FrameTop_Card>();
    for (auto& [field, part] :
         {std::pair<const char*, Object*>{"m_back", &back}, {"m_image", &image}}) {
        // The two parts are put into the fields by name through the class's field table, before
        // init() runs.
        const Field* found = card.Class().fields().Find(field);
        found->type->point(found->In(static_cast<Object*>(&card)), part);
    }
    card.init();
    bool open = false;
    card.doOpen(0.25f, "img/thumb/2501/03/301.jpg", [&] { open = true; });
    Frames(3);
    EXPECT_TRUE(back.Owner().Active()) << "no picture yet";
    // The end of the request is reported by hand, without a picture, and the turn counts from
    // here. After 4 frames the back is gone and the image stands at 0.3 of its width; 3 more
    // frames bring the callback, 7 in all.
    card.callbackOnRequestDone(nullptr);
    Frames(4);
    EXPECT_FALSE(back.Owner().Active());
    EXPECT_FLOAT_EQ(image.Owner().LocalScale().x, 0.3f);
    EXPECT_FALSE(open);
    Frames(3);
    EXPECT_TRUE(open);
}

TEST_F(CardUITest, CardOfADrawIsReadyBelowTheOthersOrGoneForGood) {
    const auto card = MakeCard(2501), dummy = MakeCard(2401);
    Gacha::GachaChara entry;
    entry.charaData = card;
    // Made while the entry has no dummy yet; the container for the drawn card is made after one is
    // set.
    LazyLoadCardUIContainer skipped(entry, &root, nullptr);
    entry.gachaEffect.dummyEffectGroup = 1;
    entry.gachaEffect.dummyChara = dummy;
    LazyLoadCardUIContainer drawn(entry, &root, nullptr);
    EXPECT_FALSE(drawn.GetCharaCard()->Owner().Active());
    drawn.Load();
    Await([&] { return drawn.IsLoadFinish(); });
    EXPECT_TRUE(drawn.IsLoadFinish());
    EXPECT_EQ(drawn.GetCharaCard()->Owner().Get<Panel>()->sortingOrder, -50);

    skipped.Load();
    // Released straight after loading began. A second later it must still be destroyed, whatever
    // the loading brings in the meantime.
    skipped.Release();
    Seconds(1);
    EXPECT_EQ(skipped.Status(), LazyLoadCardUIContainer::LoadState::DESTROYED);
}
