/*
 * Plays through the development screens the way a player would: a scene is opened, its panel
 * found, and its click handlers called in turn. Time moves on only through Frames and Seconds, so
 * each click is followed by enough of it for requests, dialogs and animations. Entries in replies
 * replace the server's answer for an action, and TakeRequests returns what has been sent and
 * empties the log. The checks then look at the requests, at the roster in DugoutData and at which
 * dialogs or rows are active.
 */
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/detail/DugoutCardUI.h"
#include "game/dugout/development/DugoutFarmSelectUI.h"
#include "game/dugout/development/DugoutGradeManager.h"
#include "game/dugout/development/DugoutMainAbilityUI.h"
#include "game/dugout/development/DugoutMainAbilityUIContent.h"
#include "game/dugout/development/DugoutMessageEditDialog.h"
#include "game/dugout/development/DugoutSubAbilityItemUseDialog.h"
#include "game/dugout/development/DugoutSubAbilityUI.h"
#include "game/dugout/development/DugoutTrainingListUI.h"
#include "game/dugout/development/DugoutTrainingScene.h"
#include "game/dugout/development/ParameterChoiceDialog.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lists/DugoutFarmListItem.h"
#include "game/dugout/lists/DugoutHighRarityCheckDialog.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;
using namespace game::Dugout;

namespace {

using SUBSCENE = Dugout2016SceneRoot::SUBSCENE;

class DevelopmentSceneTest : public SceneTest {
protected:
    static Chara Member(const std::string& id) {
        return DugoutData::topData->memberData.GetCharaData(id);
    }

    /// The panel for that development.
    template <class Panel>
    Ref<Panel> OpenTraining(TrainingSelectMode mode, const std::string& id) {
        Open<Dugout2016SceneRoot>("DUGOUT_2016");
        Dugout2016SceneRoot::I()->ChangeTrainingScene(mode, Member(id), {.charaDetail = true});
        Seconds(2);
        // Opening a panel sends requests of its own; they are thrown away here so that a test
        // finds only what its clicks have sent.
        TakeRequests();
        // The result is null if the panel hasn't appeared, hence the ASSERT_TRUE in the tests
        // before they use it.
        return World::FindType<Panel>();
    }

    void CloseNotice() {
        const auto notice = Dialog<InfomationDialog>();
        // Callers needn't know whether a notice has opened: without one this just lets a second
        // pass.
        if (notice->bAcicve()) notice->OnClickClose(&notice->Owner());
        Seconds(1);
    }
};

}  // namespace

TEST_F(DevelopmentSceneTest, APointForAParameterBelongsToTheMaterialsThatGiveIt) {
    const auto panel = OpenTraining<DugoutTrainingListUI>(TrainingSelectMode::NORMAL, "5306");
    ASSERT_TRUE(panel);
    const auto choose = [&](const std::string& material, const std::string& check) {
        // The answer has to be in place before the clicks below, since the panel asks for the
        // check while the material is being chosen.
        replies["dugout/checkcompo"] = check;
        panel->OnClickSelect(nullptr, 1);
        Frames(2);
        panel->OnClickCharaDataList(DugoutListManager::I()->GetCharaList(material));
        panel->OnClickOK(nullptr);
        Seconds(0.5f);
    };
    choose("5701", R"({"addParam": 30, "lv": 26, "lbLv": 1, "lbExp": 0})");
    choose("5702", R"({"addParam": 0, "lv": 27, "lbLv": 0, "lbExp": 0})");
    TakeRequests();
    panel->OnClickOK(nullptr);
    Seconds(1);
    // The first check promised 30 points, the second, with both materials, none. Had the 30 been
    // kept, this dialog would open and ask for a slot before anything is sent.
    EXPECT_FALSE(Dialog<DugoutTrainingSelectSPSlotDialog>()->bAcicve());
    EXPECT_NE(TakeRequests().find(R"("mateIds":"5701,5702","slots":"")"), std::string::npos);
    EXPECT_FALSE(Member("5701"));
}

TEST_F(DevelopmentSceneTest, ThePlayerGoesOnWithACardThatHasEvolved) {
    const auto panel = OpenTraining<DugoutTrainingListUI>(TrainingSelectMode::EVOLUTION, "5338");
    ASSERT_TRUE(panel);
    // The number is copied before the evolution, so the later comparison doesn't depend on which
    // record the roster holds by then.
    const int rank = Member("5338")->rarityRank;
    panel->OnClickSelect(nullptr, 1);
    Frames(2);
    for (const char* material : {"5339", "5340"}) {
        panel->OnClickCharaDataList(DugoutListManager::I()->GetCharaList(material));
    }
    for (int step = 0; step < 2; ++step) {  // the materials, then the evolution
        panel->OnClickOK(nullptr);
        Seconds(1);
    }
    // Whether the warning opens depends on the rarity of the cards, so it is confirmed only if it
    // is there.
    if (const auto warning = Dialog<DugoutHighRarityCheckDialog>(); warning->bAcicve()) {
        warning->OnClickOK(nullptr);
    }
    Seconds(10);
    CloseNotice();  // it has evolved
    Seconds(2);
    EXPECT_GT(Member("5338")->rarityRank, rank);
    EXPECT_FALSE(Member("5339"));
    EXPECT_FALSE(Dialog<DugoutCardUI>()->bAcicve()) << "the card's page leaves by itself";
    EXPECT_TRUE(panel->Owner().ActiveInTree());
    const auto row = DugoutListManager::I()->GetCharaList("5338");
    EXPECT_TRUE(panel->Owner().Contains(row->Owner()) && row->Owner().ActiveInTree());
}

TEST_F(DevelopmentSceneTest, AnItemThatGivesNothingCantBeChosen) {
    Open<Dugout2016SceneRoot>("DUGOUT_2016");
    // With no rates, the magazine would add nothing. The reply has to be set before the panel
    // opens, because that is when the list is asked for, so OpenTraining can't be used after it.
    replies["dugout/subabilitymagazines"] =
        R"({"subAbilityMagazines": [{"id": 23, "name": "a", "cnt": 5}], "compoAbilityRates": {}})";
    Dugout2016SceneRoot::I()->ChangeTrainingScene(TrainingSelectMode::MAINABI, Member("5306"),
                                                  {.charaDetail = true});
    Seconds(2);
    const auto magazine = World::FindType<SubAbiMagazineSet>();
    magazine->Get<Button>()->OnClick({});
    Seconds(1);
    const auto chooser = World::FindType<SubAbiMagazineAddDialog>();
    EXPECT_TRUE(chooser->Owner().Active());
    // Five are owned, yet the count stays at 0.
    EXPECT_EQ(chooser->Owner().Find("Box/Count")->Get<Label>()->Text(), "0/5");
}

TEST_F(DevelopmentSceneTest, SpentMagazinesAreGoneBeforeTheyAreListedAnew) {
    const auto magazines =
        OpenTraining<DugoutMainAbilityUIContent>(TrainingSelectMode::MAINABI, "5306");
    ASSERT_TRUE(magazines);
    const int before = DugoutData::topData->subAbMagsCnt;
    replies["dugout/compoabilityrecommend"] = R"({"recommends": {"23": {"use": 2}}})";
    // The handler is a routine that waits for the server, so it has to be started on the object
    // and given time. The recommendation then picks two of magazine 23.
    magazines->StartRoutine(magazines->OnClickOmakaseButton());
    Seconds(1);
    magazines->StartRoutine(magazines->OnClickMainAbiButton());
    Seconds(1);
    Click<YesDialog>("Select0", 1);
    // The count falls by the two that were used, without waiting for a new list from the server.
    EXPECT_EQ(DugoutData::topData->subAbMagsCnt, before - 2);
}

TEST_F(DevelopmentSceneTest, TheCountOfAnItemRunsFasterTheLongerAnArrowIsHeld) {
    ASSERT_TRUE(OpenTraining<DugoutMainAbilityUI>(TrainingSelectMode::MAINABI, "5306"));
    World::FindType<SubAbiMagazineSet>()->Get<Button>()->OnClick({});
    constexpr int Plenty = 1'000'000;
    const auto chooser = World::FindType<SubAbiMagazineAddDialog>();
    std::map<int, int> frames;  // by step
    int last = 0;
    // Notes the size of each step upwards, so that frames ends up with the number of steps for
    // each speed. Calls that leave the count as it was are passed over.
    const auto onChange = [&](int, int count) {
        if (count > last) ++frames[count - last];
        last = count;
        return false;
    };
    chooser->Initialize(onChange, nullptr);
    // Both limits lie far above the 100,000 at which the loop stops, so neither can cut a step
    // short.
    chooser->Show({.owned = Plenty, .needed = Plenty});
    const auto arrow = chooser->Owner().Find("Box/UpButton")->Get<Button>();
    arrow->SetState(ButtonState::Pressed);
    Seconds(0.9f);
    // The arrow has been held for 0.9 seconds and still nothing is counted: repeating starts after
    // a delay.
    EXPECT_EQ(last, 0);
    while (last < 100'000) Frames(1);
    arrow->SetState(ButtonState::Normal);
    Frames(1);
    // The slower steps add up to 10 × 1 + 11 × 10 + 21 × 100 + 31 × 1000 = 33,220. From there
    // seven steps of 10,000 reach 103,220 and end the loop. How many of those there are follows
    // from the stopping point, not from the arrow, so they are left out.
    frames.erase(10'000);
    EXPECT_EQ(frames, (std::map<int, int>{{1, 10}, {10, 11}, {100, 21}, {1000, 31}}));
}

TEST_F(DevelopmentSceneTest, AChosenSubAbilityIsForgottenWithItsList) {
    const auto panel = OpenTraining<DugoutSubAbilityUI>(TrainingSelectMode::SUBABI, "5301");
    ASSERT_TRUE(panel);
    const auto magazine = panel->Owner().Find("Magazines/Shelf/Grid/SubAbilityMagazineIcon01");
    panel->OnClickMisc(magazine);
    Seconds(1);
    const auto dialog = Dialog<DugoutSubAbilityItemUseDialog>();
    dialog->OnClickMisc(dialog->Owner().Find("Bottom/UseButton"));
    Seconds(1);
    panel->OnClickSelect(nullptr, 0);
    panel->OnClickBack(nullptr);
    TakeRequests();
    panel->OnClickOK(nullptr);
    Seconds(1);
    // Going back drops the ability along with the list it was chosen from. OK then has nothing to
    // send and opens a notice instead.
    EXPECT_EQ(TakeRequests(), "");
    EXPECT_TRUE(Dialog<InfomationDialog>()->bAcicve());
}

TEST_F(DevelopmentSceneTest, BooksForManyGradesArentLeftForTheNextOne) {
    const auto grades = OpenTraining<DugoutGradeManager>(TrainingSelectMode::GRADE, "5306");
    ASSERT_TRUE(grades);
    // The server's choice of books succeeds, but the check after it is refused, so those books
    // have been picked and not spent.
    replies["dugout/checkgradeup"] = R"({"errorMsg": "混み合っています"})";
    grades->StartRoutine(grades->OnClickMultipleGradeUpButton());
    Seconds(1);
    // Reading the log here also empties it, so the search below can only match the second click.
    EXPECT_NE(TakeRequests().find("dugout/bulkgradeuprecommend"), std::string::npos);
    CloseNotice();
    grades->StartRoutine(grades->OnClickGradeUpButton());
    Frames(2);
    // The zeros show that the picked books were put back. Otherwise a single grade would be sent
    // with the books meant for many.
    EXPECT_NE(TakeRequests().find(R"("materials":"0,0,0)"), std::string::npos);
}

TEST_F(DevelopmentSceneTest, WithoutBooksNoGradesArePromised) {
    const auto grades = OpenTraining<DugoutGradeManager>(TrainingSelectMode::GRADE, "5306");
    ASSERT_TRUE(grades);
    replies["dugout/bulkgradeuprecommend"] = R"({"recommends": {}})";
    grades->StartRoutine(grades->OnClickMultipleGradeUpButton());
    Seconds(1);
    // An empty recommendation ends the routine before the check, which would have no books to
    // send.
    EXPECT_EQ(TakeRequests().find("dugout/checkgradeup"), std::string::npos);
    CloseNotice();
}

TEST_F(DevelopmentSceneTest, BooksThatCouldntBeListedAreAskedForBeforeTheServerChooses) {
    Open<Dugout2016SceneRoot>("DUGOUT_2016");
    // The list of books fails as the panel opens. Scene and panel are opened separately so that
    // this reply can be set in between.
    replies["dugout/gradeuptop"] = R"({"errorMsg": "混み合っています"})";
    Dugout2016SceneRoot::I()->ChangeTrainingScene(TrainingSelectMode::GRADE, Member("5306"),
                                                  {.charaDetail = true});
    Seconds(2);
    CloseNotice();
    // From here the server answers normally, so the list can be fetched again and the choice can
    // get as far as the check.
    replies.clear();
    const auto grades = World::FindType<DugoutGradeManager>();
    grades->StartRoutine(grades->OnClickOmakaseButton());
    Seconds(1);
    EXPECT_NE(TakeRequests().find("dugout/checkgradeup"), std::string::npos);
}

TEST_F(DevelopmentSceneTest, ARefusedNameLeavesTheRoomItsOwn) {
    Open<Dugout2016SceneRoot>("DUGOUT_2016");
    Dugout2016SceneRoot::I()->ChangeSubScene(SUBSCENE::FARM);
    Seconds(2);
    const auto rename = [&](const std::string& name) {
        // Panel and row are looked up for each rename, and the returned name is read from the row
        // after the server has answered and the notice is closed.
        const auto panel = World::FindType<DugoutFarmSelectUI>();
        const auto row = World::FindType<DugoutFarmListItem>();
        panel->OnClickMisc(row->Owner().Find("ChangeName"));
        Seconds(1);
        const auto dialog = Dialog<DugoutFarmMessageEditDialog>();
        dialog->Owner().GetBelow<TextInput>()->SetValue(name);
        dialog->OnClickOK(nullptr);
        Seconds(1);
        CloseNotice();
        return row->GetFarmName();
    };
    const std::string before = DugoutData::lstFarm.front().name;
    replies["dugout/updatestoragename"] = R"({"errorMsg": "使えない名前です"})";
    // The row must not take the new name before the server has accepted it.
    EXPECT_EQ(rename("若手"), before);
    replies.clear();
    TakeRequests();
    // Straight quotes are replaced by typographic ones before sending, so the row and the request
    // carry the same text.
    EXPECT_EQ(rename("\"若手\"'"), "”若手”’");
    EXPECT_NE(TakeRequests().find("”若手”’"), std::string::npos);
}
