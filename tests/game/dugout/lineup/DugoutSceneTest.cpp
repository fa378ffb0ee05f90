/*
 * Plays the dugout scenes as a player would, with canned server replies, and looks at what the
 * screen, the stored team and the requests say afterwards. Two copies of the team matter:
 * DugoutData::topData holds the saved one, and the scene's Lineup holds the one being changed. A
 * drag alters the second, and the first must stay as it was until the change is saved. Replies
 * have to be set before the step that asks for them, and time must pass before the result is read.
 * The CardDevelopment tests at the end need no scene.
 */
#include "engine/graphics/Screen.h"
#include "game/app/Hold.h"
#include "game/cups/dugout/DugoutSOCMainScene.h"
#include "game/cups/dugout/DugoutSOCSceneRoot.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/detail/CardDevelopment.h"
#include "game/dugout/detail/DugoutCharaDataDetailUI.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutFieldEffect.h"
#include "game/dugout/lineup/DugoutFieldUI.h"
#include "game/dugout/lineup/DugoutMainScene.h"
#include "game/dugout/lineup/Lineup.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/PlaceRow.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/TextDialog.h"
#include "tests/game/SceneTest.h"
#include "toolkit/ScrollView.h"

using namespace game;
using namespace game::Dugout;

namespace {

constexpr auto SECOND = DUGOUT_POSLINEUP::L_2B;

class DugoutSceneTest : public SceneTest {
protected:
    /// In the change mode, where cards are dragged.
    void OpenChangeMode() {
        ASSERT_TRUE(Open<Dugout2016SceneRoot>("DUGOUT_2016"));
        DugoutMainScene::I()->SetChangeMode(true);
        Seconds(1);
        // Opening the scene sends requests of its own; they are taken out so that a test finds
        // just those it causes.
        TakeRequests();
    }

    static Ref<DugoutCharaDataListUI> Row(const std::string& id) {
        return DugoutListManager::I()->GetCharaList(id);
    }
    // Goes by the saved team, so during a change it still gives the row of the player who held the
    // slot before. The slot must be filled, since the card's id is read from it.
    static Ref<DugoutCharaDataListUI> At(DUGOUT_POSLINEUP slot) {
        return Row(DugoutData::topData->memberData.PositionOrder[slot]->id);
    }

    /// A card in the strip that can play there.
    static Ref<DugoutCharaDataListUI> Spare(DUGOUT_POSLINEUP slot) {
        // Rows of empty slots have no card, and hidden rows can't be touched, so both are passed
        // over. A null result means that nobody on the bench fits.
        for (const auto& row : DugoutListManager::I()->GetAll()) {
            const Chara& card = row->GetCharaData();
            if (card && row->GetPosLineup() == DUGOUT_POSLINEUP::L_NONE &&
                row->Owner().ActiveInTree() &&
                card->GetProperPosition(slot) != DUGOUT_GRADE::NONE) {
                return row;
            }
        }
        return nullptr;
    }

    // Takes the root's origin as the middle of the screen: on one 800 wide, a node 100 units to
    // its right at 0.5 pixels per unit lies at 400 + 50 = 450.
    static Vec2 PixelsOf(const Node& node) {
        const Ref<UiRoot> root = UiRoot::Of(node);
        const Vec2 middle(float(Screen::Width()) / 2, float(Screen::Height()) / 2);
        return middle + Vec2(root->Owner().ToLocal(node.Position())) * root->PixelsPerUnit();
    }

    void Drag(const Ref<DugoutCharaDataListUI>& from, const Ref<DugoutCharaDataListUI>& to) {
        auto& gestures = World::Get<SceneGestures>();
        // Both ends are measured before the touch begins, because a row may move once it is held.
        const Vec2 start = PixelsOf(from->Owner()), end = PixelsOf(to->Owner());
        gestures.onTouchDown(start);
        Frames(1);
        gestures.onTouch(start + Vec2(0, 40));
        Frames(1);
        gestures.onTouchUp(end);
        Seconds(1);
    }

    static Lineup& Team() { return DugoutMainScene::I()->Team(); }
};

}  // namespace

TEST_F(DugoutSceneTest, ADraggedCardIsSavedOnlyWhenThePlayerSaysSo) {
    OpenChangeMode();
    const auto leaver = At(SECOND), comer = Spare(SECOND);
    const Chara before = leaver->GetCharaData(), after = comer->GetCharaData();
    const auto bonus = DugoutData::topData->incentiveBonus;
    Drag(comer, leaver);
    // The drop is sent at once, but marked with finish 0, and it reaches just the scene's lineup;
    // the stored order below still has the old player.
    EXPECT_NE(TakeRequests().find("\"finish\":\"0\""), std::string::npos);
    EXPECT_EQ(Team().GetPosLineup()[SECOND], after);
    EXPECT_EQ(DugoutData::topData->memberData.PositionOrder[SECOND], before);
    DugoutMainScene::I()->CancelChange();
    EXPECT_EQ(Team().GetPosLineup()[SECOND], before);
    // The bonus is kept in topData, outside the lineup, so cancelling has to bring it back as
    // well.
    EXPECT_EQ(DugoutData::topData->incentiveBonus, bonus);
    EXPECT_EQ(At(SECOND)->GetPosLineup(), SECOND);
}

TEST_F(DugoutSceneTest, TheHeaderTellsOfTheChangedTeamInBothHalves) {
    // Joins the texts of the labels below Top, so a change in one of them is enough to make the
    // results differ.
    const auto header = [] {
        std::string texts;
        const auto top = DugoutMainScene::I()->Owner().Find("Top");
        for (const auto& label : top->GetAllBelow<Label>()) texts += label->Text() + "\n";
        return texts;
    };
    OpenChangeMode();
    const std::string stored = header();
    Drag(Spare(SECOND), At(SECOND));
    const std::string changed = header();
    EXPECT_NE(changed, stored);
    DugoutMainScene::I()->ChangeScene(DugoutMainScene::Scene::Bullpen);
    EXPECT_EQ(header(), changed);
    DugoutMainScene::I()->CancelChange();
    EXPECT_EQ(header(), stored);
}

TEST_F(DugoutSceneTest, TheTitlesTellOfAChangeWhileItWaits) {
    using enum DugoutPanelOwner::Scene;
    // Captured by reference and null until the scene is open, so title must not be called before
    // main is set.
    DugoutPanelOwner* main = nullptr;
    const auto title = [&](DugoutPanelOwner::Scene panel) {
        main->ChangeScene(panel);
        const auto node = main->Owner().Find(panel == Field ? "Field/Title" : "Bullpen/Title");
        return node->Get<Label>()->Text();
    };
    OpenChangeMode();
    main = DugoutMainScene::I().Get();
    EXPECT_EQ(title(Field), "FIELD 選手入替");
    Drag(Spare(SECOND), At(SECOND));
    // C++ leaves open which title is read first. That makes no difference, as the call itself
    // switches to the panel it reads.
    EXPECT_EQ(title(Bullpen) + title(Field), "BULLPEN 選手入替中FIELD 選手入替中");
    main->CancelChange();
    EXPECT_EQ(title(Field), "FIELD");
    main->SetChangeMode(true);
    EXPECT_EQ(title(Bullpen) + title(Field), "BULLPEN 選手入替FIELD 選手入替");
    main->CancelChange();
    main->ChangeScene(BattingOrder);
    // Saving from the batting order has to clear the mark on both other panels, though neither is
    // the current one at that time.
    main->StartRoutine(main->DBRequestChangeChara(nullptr));
    Seconds(1);
    EXPECT_EQ(title(Bullpen) + title(Field), "BULLPENFIELD") << "the order wasn't saved";
}

TEST_F(DugoutSceneTest, CardsGoBackWhenTheServerRefusesTheChange) {
    OpenChangeMode();
    const auto leaver = At(SECOND), comer = Spare(SECOND);
    const Chara before = leaver->GetCharaData();
    const Ref<Node> slot = leaver->Owner().Parent();
    // Set before the drag, because the drop itself sends this request.
    replies["dugout/position2"] = R"({"error": "調整中です"})";
    Drag(comer, leaver);
    const auto notice = Dialog<InfomationDialog>();
    ASSERT_TRUE(notice->bAcicve());
    notice->OnClickClose(&notice->Owner());
    Seconds(1);
    EXPECT_EQ(Team().GetPosLineup()[SECOND], before);
    EXPECT_EQ(leaver->Owner().Parent(), slot);
    EXPECT_EQ(leaver->GetPosLineup(), SECOND);
    EXPECT_FALSE(DugoutMainScene::I()->IsCatching()) << "the next card can be dragged";
}

TEST_F(DugoutSceneTest, AnAutomaticOrderCountsOnlyWithTheNewTeam) {
    const auto scene = Open<Dugout2016SceneRoot>("DUGOUT_2016");
    TakeRequests();
    replies["dugout/autoorder"] = R"({"msg": "組みました"})";
    // The automatic order succeeds but the fetch of the new team fails, so the scene still has the
    // old team and must not tell of success.
    replies["dugout/top"] = R"({"errorMsg": "混み合っています"})";
    scene->StartRoutine(UtilDugout::DBRequestAutoOrder(1));
    Seconds(1);
    // Removed before the click, so that the fetch it sets off isn't refused again.
    replies.erase("dugout/top");
    Click<InfomationDialog>("Select0");
    EXPECT_FALSE(Dialog<InfomationDialog>()->bAcicve()) << "nothing is told of the old team";
    const std::string asked = TakeRequests();
    // The first and last places differ only if the request was sent at least twice; with none or
    // one they are equal.
    EXPECT_NE(asked.find("dugout/top"), asked.rfind("dugout/top")) << "the dugout opens anew";
}

TEST_F(DugoutSceneTest, ATeamThatCouldNotBeSavedStaysUntilThePlayerGivesItUp) {
    // A refusal that arrives leaves no doubt about the server's team, so giving up can restore it
    // from memory. Without an answer the change may have gone through, so giving up has to fetch
    // the team.
    struct {
        const char* reply;
        bool isKnown;  // what the server has
    } const cases[] = {
        {R"({"errorMsg": "調整中です"})", true},
        {R"({"error": "通信が途中で切れました。", "noAnswer": true})", false},
    };
    for (const auto& c : cases) {
        OpenChangeMode();
        const Chara before = At(SECOND)->GetCharaData(), after = Spare(SECOND)->GetCharaData();
        Drag(Row(after->id), At(SECOND));
        replies["dugout/position2"] = c.reply;
        DugoutMainScene::I()->StartRoutine(DugoutMainScene::I()->FinishChangeMode());
        Seconds(1);
        Click<InfomationDialog>("Select0");
        EXPECT_TRUE(DugoutMainScene::I()->IsChangeMode()) << c.reply;
        EXPECT_EQ(Team().GetPosLineup()[SECOND], after) << c.reply;
        // No fetch yet: it would replace the lineup that the player may still want to save.
        EXPECT_EQ(TakeRequests().find("dugout/top"), std::string::npos) << c.reply;

        replies.clear();
        DugoutMainScene::I()->CancelChange();
        Seconds(2);
        // Compared by id, since a fetched team may consist of new objects for the same cards.
        EXPECT_EQ(Team().GetPosLineup()[SECOND]->id, before->id) << c.reply;
        const bool isFetched = TakeRequests().find("dugout/top") != std::string::npos;
        EXPECT_EQ(isFetched, !c.isKnown) << c.reply;
    }
}

TEST_F(DugoutSceneTest, TheBenchStaysInPlaceWhenThePlayerHasLookedAtACard) {
    OpenChangeMode();
    const auto bench = DugoutMainScene::I()->Owner().Find("Bench/Scroll")->Get<ScrollView>();
    const auto look = [this](const Ref<DugoutCharaDataListUI>& row) {
        UtilDugout::OnClickCharaDataList(row, false);
        Seconds(1);
        const auto detail = Dialog<DugoutCharaDataDetailUI>();
        detail->OnClickClose(detail->Owner().FindDeep("Close"));
        Seconds(2);
    };
    bench->SetPosition(0.5f, 0);
    Frames(2);
    look(Spare(SECOND));
    // Read after the first look, which may shift the bench a little; 0.3 merely tells it from a
    // jump back to the start at 0.
    const float place = bench->Position().x;
    EXPECT_GT(place, 0.3f);
    look(At(SECOND));
    EXPECT_NEAR(bench->Position().x, place, 0.01f) << "that one isn't on the bench";
}

TEST_F(DugoutSceneTest, TheCupsBenchStaysInPlaceWhenItsLastCardFillsASlot) {
    // bSOC is static and would outlast the test, so the lambda given to cup puts it back for the
    // tests that follow.
    const game::Hold cup([] { DugoutData::bSOC = false; });
    ASSERT_TRUE(Open<DugoutSOCSceneRoot>("DUGOUT_SOC_2016_clubs"));
    Seconds(1);
    const auto bench = DugoutSOCMainScene::I()->Owner().Find("Bench/Scroll")->Get<ScrollView>();
    bench->SetPosition(1, 0);
    Frames(2);
    // Finds the visible bench row furthest to the right, whatever the order of the manager's list.
    Ref<DugoutCharaDataListUI> last;
    for (const auto& row : DugoutListManager::I()->GetAll()) {
        const Node& node = row->Owner();
        if (!bench->Owner().Contains(node) || !node.ActiveInTree()) continue;
        if (!last || node.Position().x > last->Owner().Position().x) last = row;
    }
    ASSERT_TRUE(last);
    Drag(last, DugoutListManager::I()->GetCharaList(DUGOUT_POSLINEUP::L_DH));
    Seconds(1);
    EXPECT_TRUE(DugoutSOCMainScene::I()->IsChangeMode());
    EXPECT_GT(bench->Position().x, 0.9f);
}

TEST_F(DugoutSceneTest, AbilitiesAreCountedAnewWhenACardOfTheTeamHasChanged) {
    const auto scene = Open<Dugout2016SceneRoot>("DUGOUT_2016");
    const Chara card = DugoutData::topData->memberData.GetCharaData("5301");
    // Leaves the main scene, so that the new abilities arrive while its buttons aren't shown and
    // the count must be right on return.
    scene->ChangeTrainingScene(TrainingSelectMode::GRADE, card, {.charaDetail = true});
    Seconds(2);
    replies["dugout/compoability"] =
        R"({"userCharas":[{"id":"5301","lineup":1,"chara":{"mainPos":8}}]})";
    replies["dugout/abilitycheck"] = R"({"abilities":[{"id":1,"active":true},{"id":2}]})";
    UtilDugout::DBRequestCompoAbility(card, "");
    Seconds(1);
    scene->ChangeSubScene(Dugout2016SceneRoot::SUBSCENE::MAIN);
    Seconds(2);
    const Node& buttons = *DugoutMainScene::I()->Owner().Find("Buttons");
    EXPECT_EQ(buttons.Find("Ability/Count")->Get<Label>()->Text(), "1");
}

TEST_F(DugoutSceneTest, WhoReplacesTheCaptainBecomesCaptain) {
    OpenChangeMode();
    const Chara captain = DugoutData::topData->memberData.Leader;
    const auto leaver = Row(captain->id), comer = Spare(SECOND);
    Lineup team;
    team.Reset();
    // The same two rows change places twice: the first round makes the comer captain, the second
    // gives the role back and restores both orders. The expected cards are read before the first
    // exchange.
    for (const Chara& expected : {comer->GetCharaData(), captain}) {
        team.ChangeCharaLineup(*leaver, *comer, false);
        team.ChangeCharaPos(*leaver, *comer);
        EXPECT_EQ(team.Leader(), expected);
    }
    EXPECT_EQ(team.GetPosLineup().Cards(), DugoutData::topData->memberData.PositionOrder.Cards());
    EXPECT_EQ(team.GetLineup().Cards(), DugoutData::topData->memberData.LineupOrder.Cards());
}

TEST_F(DugoutSceneTest, RareCardsShineWhenTheirPageOfTheBenchComesBack) {
    ASSERT_TRUE(Open<Dugout2016SceneRoot>("DUGOUT_2016"));
    Seconds(1);
    const auto field = DugoutMainScene::I()->Owner().Find("Field");
    const auto shining = [&] { return field->GetAllBelow<DugoutFieldEffect>().size(); };
    // Turning twice leads back to the first page, so the second count must equal this one; cards
    // that come back without their effect would make it smaller.
    const size_t atFirst = shining();
    std::vector<size_t> pages;
    for (int turn = 0; turn < 2; ++turn) {
        field->Get<DugoutFieldUI>()->OnClickMisc(field->Find("BenchSwitchButton"));
        Seconds(1);
        pages.push_back(shining());
    }
    EXPECT_LT(pages[0], atFirst) << "the second page has fewer";
    EXPECT_EQ(pages[1], atFirst);
}

TEST_F(DugoutSceneTest, APlaceHoldsTheRowOfOneCard) {
    OpenChangeMode();
    const Chara first = At(SECOND)->GetCharaData(), second = Spare(SECOND)->GetCharaData();
    auto& place = DugoutMainScene::I()->Owner().AddChild("Place");
    PlaceRow(first, &place);
    const auto row = PlaceRow(second, &place);
    // The second call has to remove the row of the first card, or the place would hold both.
    EXPECT_EQ(place.Children(), std::vector<Ref<Node>>{&row->Owner()});
}

TEST_F(DugoutSceneTest, OnlyPlayersOfTheTeamBecomeCaptain) {
    OpenChangeMode();
    const auto detail = Dialog<DugoutCharaDataDetailUI>();
    const auto press = [&](const Chara& card) {
        detail->Show(card, nullptr, false, true, false);
        Seconds(1);
        detail->SetChangeMode(false);
        detail->OnClickMisc(detail->Owner().Find("Info/CaptainButton"));
        return Dialog<YesDialog>()->bAcicve();
    };
    // The press that opens the question comes last, since nothing here closes it and a later press
    // would find it still open.
    EXPECT_FALSE(press(Spare(SECOND)->GetCharaData()));
    EXPECT_FALSE(press(DugoutData::topData->memberData.Leader)) << "he is";
    EXPECT_TRUE(press(At(SECOND)->GetCharaData()));
}

TEST_F(DugoutSceneTest, TheDetailsSayWhenACardSupportsTheCupsTeam) {
    OpenChangeMode();
    const Chara card = Spare(SECOND)->GetCharaData();
    const auto detail = Dialog<DugoutCharaDataDetailUI>();
    const auto mark = detail->Owner().Find("Info/Row/MemberType")->Get<SpriteView>();
    for (const bool supports : {false, true}) {
        card->subdugoutservant = supports;
        detail->Show(card, nullptr, false, true, false);
        EXPECT_EQ(mark->Enabled(), supports);
    }
    EXPECT_EQ(mark->Sprite(), "support_member");
}

TEST_F(DugoutSceneTest, WithoutTheTeamThePlayerComesToTheNews) {
    Open("DUGOUT_2016", R"({"error": "メンテナンス中です"})");
    Seconds(1);
    EXPECT_TRUE(Dialog<InfomationDialog>()->bAcicve());
    EXPECT_FALSE(DugoutMainScene::I());
}

TEST(CardDevelopmentTest, YearAndRankSayHowFarACardGoes) {
    CharaData card;
    card.limitBreak = CharaLimitBreak();
    // Raises the level until the card counts as complete and returns that level. For season 1403
    // and rank 5 the loop passes 0 to 4 and stops at 5; a result of 20 would mean that no level up
    // to 19 was complete.
    const auto last = [&card](int season, int rank) {
        card.season = season;
        card.rarityRank = rank;
        for (card.limitBreak->lv = 0; card.limitBreak->lv < 20; ++card.limitBreak->lv) {
            if (CardDevelopment(card, 12).IsCompleteAwakeningButton()) break;
        }
        return card.limitBreak->lv;
    };
    EXPECT_EQ(last(1403, 5), 5);
    EXPECT_EQ(last(1501, 5), 6);
    EXPECT_EQ(last(1600, 5), 7);
    EXPECT_EQ(last(2000, 5), 8);
    EXPECT_EQ(last(2103, MemberParam::RARITY_RANK_SKW), 9);
    EXPECT_EQ(last(2401, MemberParam::RARITY_RANK_PRM), 10);
    EXPECT_EQ(last(2401, MemberParam::RARITY_RANK_HRC), 11);
    EXPECT_EQ(last(2403, MemberParam::RARITY_RANK_HRC), 12);
}

TEST(CardDevelopmentTest, TheRarerTheHeadCoachTheFewerItTakes) {
    using enum TrainingSelectMode;
    struct Case {
        int rank, level;
        std::array<TrainingSelectMode, 4> modes;  // glorious, extreme, diamond, ultimate ones
    };
    // At rank SKW one level makes the difference: at 8 diamond coaches have a way of their own, at
    // 7 they fall back to KAKUSEI_HEADCOACH.
    const Case cases[] = {
        {MemberParam::RARITY_RANK_MJS,
         10,
         {KAKUSEI_GLORIOUS_HEADCOACH_2, KAKUSEI_EXTREME_HEADCOACH_4, KAKUSEI_DIAMOND_HEADCOACH_8,
          KAKUSEI_ULTIMATE_HEADCOACH_5}},
        {MemberParam::RARITY_RANK_PRM,
         9,
         {KAKUSEI_HEADCOACH, KAKUSEI_EXTREME_HEADCOACH_3, KAKUSEI_DIAMOND_HEADCOACH_5,
          KAKUSEI_ULTIMATE_HEADCOACH_5}},
        {MemberParam::RARITY_RANK_SKW,
         8,
         {KAKUSEI_HEADCOACH, KAKUSEI_HEADCOACH, KAKUSEI_DIAMOND_HEADCOACH_2,
          KAKUSEI_ULTIMATE_HEADCOACH_10}},
        {MemberParam::RARITY_RANK_SKW,
         7,
         {KAKUSEI_HEADCOACH, KAKUSEI_HEADCOACH, KAKUSEI_HEADCOACH, KAKUSEI_ULTIMATE_HEADCOACH_5}}};
    for (const auto& [rank, level, modes] : cases) {
        CharaData card;
        card.rarityRank = rank;
        card.limitBreak = CharaLimitBreak{.lv = level};
        const CardDevelopment rules(card, 12);
        // The extra parentheses are needed: without them the preprocessor would split the macro's
        // arguments at the commas inside the braces.
        EXPECT_EQ(modes, (std::array{rules.AwakeningByGlorious(), rules.AwakeningByExtreme(),
                                     rules.AwakeningByDiamond(), rules.AwakeningByUltimate()}))
            << rank << ", level " << level;
    }
}
