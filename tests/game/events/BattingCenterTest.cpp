/*
 * Checks the batting center event on two levels. Plain tests hand JSON replies straight to the
 * data classes and compare what was parsed, while the scene tests open the top screen through
 * SceneTest, press buttons by their path in the node tree and then look at labels or at the
 * requests that went out. Simulated time must pass between the steps, because replies and screen
 * changes arrive only while it runs. TakeRequests hands over what has gathered and empties it, so
 * tests call it once before the step that matters and once after.
 */
#include <gtest/gtest.h>

#include "game/events/battingcenter/BattingCenterEnergyDialogs.h"
#include "game/events/battingcenter/BattingCenter_BattingScene.h"
#include "game/events/battingcenter/BattingCenter_TopScene.h"
#include "game/events/battingcenter/HelpSkillUse.h"
#include "game/events/battingcenter/TargetData.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/SceneTest.h"

using namespace game;
using BattingCenter::EHELPSKILL;
using BattingCenter::TargetData;

TEST(BattingCenterTest, AnInterruptedPlayKeepsTheUsesThatAreLeft) {
    BattingCenter_Data::CreateDataWithJSON(JSONElement(R"({"event":{
        "helpSkill":[{"id":0,"lv":4},{"id":2,"lv":3}],
        "restartData":{"alreadyStart":true,"ballCount":4,"useSkill":[0],
                       "skill_EnableCount":[2,0,0,0,0,0]}}})"));
    // UsesLeft counts the skills that may still be chosen, not the balls they last. It is 2 here
    // although skill 0 is running, and 1 at the end because FORCE_CENTER was chosen too.
    HelpSkillUse skills(*BattingCenter_Data::GetData());
    // It is among the uses already, though it still works.
    EXPECT_EQ(skills.UsesLeft(), 2);
    ASSERT_TRUE(skills.GetUseHelpSkill(EHELPSKILL::ANTI_HIDEBALL));
    // The stored skill_EnableCount for this skill is 2, so two calls use it up and the skill is no
    // longer in use.
    skills.Consume(false);
    skills.Consume(false);
    EXPECT_FALSE(skills.GetUseHelpSkill(EHELPSKILL::ANTI_HIDEBALL));

    ASSERT_TRUE(skills.UseSkill(EHELPSKILL::FORCE_CENTER));
    // Consume(true) must leave the count alone. Only the Consume(false) after it ends
    // FORCE_CENTER, which lasts for a single one.
    skills.Consume(true);  // nobody was helped to hit
    EXPECT_TRUE(skills.GetUseHelpSkill(EHELPSKILL::FORCE_CENTER));
    skills.Consume(false);
    EXPECT_FALSE(skills.GetUseHelpSkill(EHELPSKILL::FORCE_CENTER));
    EXPECT_FALSE(skills.UseSkill(EHELPSKILL::HISPEED_SWING));  // never learnt
    // The refused HISPEED_SWING has cost nothing. Only FORCE_CENTER took one away, 2 - 1 = 1.
    EXPECT_EQ(skills.UsesLeft(), 1);
}

TEST(BattingCenterTest, ATargetOutsideTheWallIsLeftOutAndTheOthersKeepTheirNumbers) {
    const auto targets = TargetData::Deserialize(JSONElement(
        R"({"targetData":[{"dir":0,"color":1},{"dir":3,"color":1},{"dir":2,"color":0,"star":true}]})"));
    ASSERT_TRUE(targets);
    // The entry with dir 3 is dropped, which leaves two of three. The last one must still have
    // m_nStart 2, not 1, which would be its place in the shortened list.
    ASSERT_EQ(targets->size(), 2u);
    EXPECT_EQ(targets->back().m_nStart, 2);
    EXPECT_TRUE(targets->back().m_bStar);
    EXPECT_FALSE(TargetData::Deserialize(JSONElement("{}")));  // the machine's own ones come
}

// The screens

namespace {

class BattingCenterSceneTest : public SceneTest {
protected:
    // These are static and outlive the scene, so they are put back here. Otherwise the next test
    // would begin at the machine where this one stopped.
    ~BattingCenterSceneTest() override {
        BattingCenter::BattingCenterSelectData::MachineIndex = 0;
        BattingCenter::BattingCenterSelectData::IsJumpEntrance = false;
    }

    /// Presses a button that the player sees, and waits for what follows.
    void Press(const char* path, float seconds = 2) {
        const Ref<Node> node = World::Find(path);
        ASSERT_TRUE(node) << path;
        // The handler is called directly below, so nothing else would keep a disabled button from
        // being pressed. A failed ASSERT leaves only Press, and the calling test goes on.
        ASSERT_TRUE(node->Get<Button>()->Enabled()) << path;
        node->Get<Button>()->onClick(*node);
        Seconds(seconds);
    }
    static std::string TextOf(const char* path) { return World::Find(path)->Get<Label>()->Text(); }
};

}  // namespace

TEST_F(BattingCenterSceneTest, InterruptedPlayGoesOnWhereItWas) {
    Open("BATTINGCENTER_TOP_2016_interrupted");
    Seconds(2);
    TakeRequests();
    Press("InfomationDialog/Bottom/Select0", 6);
    ASSERT_TRUE(World::FindType<BattingCenter_BattingScene>());
    const std::string requests = TakeRequests();
    // The closing brace in the searched text pins the end of the request, so machine must be
    // exactly 0 and the last key.
    EXPECT_NE(requests.find(R"("difficulity":1,"machine":0})"), requests.npos) << requests;
    EXPECT_EQ(TextOf("BattingHeader/BallNum"), "3");
    EXPECT_EQ(TextOf("BattingHeader/Points"), "450Pt");
}

TEST_F(BattingCenterSceneTest, RefusedReleaseLeavesThePlayerWhereHeIs) {
    const auto top = Open<BattingCenter_TopScene>("BATTINGCENTER_TOP_2016");
    Seconds(2);
    // The first reply brings its own error text, which has to be shown. The second has none, so
    // the general text to try again later takes its place.
    for (const auto& [reply, text] :
         {std::pair(R"({"result":false,"error":"まだです"})", "まだです"),
          std::pair(R"({"result":false})", "時間を置いてから再度お試しください")}) {
        replies["eventbattingcenter/releasemachine/"] = reply;
        top->ReleaseMachine(5);
        Seconds(2);
        EXPECT_NE(TextOf("InfomationDialog/Text").find(text), std::string::npos) << reply;
        Press("InfomationDialog/Bottom/Select0");
    }
    EXPECT_TRUE(top);
    // Press calls handlers directly and doesn't pass through touch input, so a block left behind
    // by the refusals has to be looked for separately.
    EXPECT_FALSE(GUIOverlayManager::I()->IsActiveBlockTouch());
    Press("Entrance/Entry/Face/OKButton", 3);
    EXPECT_TRUE(World::Find("Select"));
}

TEST_F(BattingCenterSceneTest, NothingIsSpentNorBegunOnceTheEventHasEnded) {
    const auto top = Open<BattingCenter_TopScene>(
        "BATTINGCENTER_TOP_2016",
        R"({"eventInfo":{"inEventSession":true,"isOpen":true,"restSeconds":60}})");
    Seconds(2);
    top->ShowEnergyRecoveryPopup();
    Seconds(1);
    Click<BattingCenterEnergyRecoverDialog>("BrixaBallButton");
    TakeRequests();
    // Seventy frames of one second each go beyond the 60 restSeconds of the reply, so the event
    // ends while the dialog is open.
    Frames(70, 1);
    Click<BattingCenterEnergyRecoverDialog2>("Select1", 0.5f);
    // This start bypasses the buttons, so the scene itself has to notice that the event is over.
    // Together with the dialog above it must send no request.
    top->GotoBattingCenterBattingScene(0, 0);
    Seconds(0.5f);
    EXPECT_EQ(TakeRequests(), "");
}

TEST_F(BattingCenterSceneTest, OnlyTheMachineInTheMiddleCanBePlayed) {
    Open("BATTINGCENTER_TOP_2016");
    Seconds(2);
    Press("Entrance/Entry/Face/OKButton", 3);
    const auto screen = World::FindType<BattingCenterSelectUI>();
    // Machine 0 is in the middle, so a tap that arrives for machine 1 must be ignored. The screen
    // would be gone after three seconds if the play had begun.
    screen->OnClickDifficulty(1, 0);
    Seconds(3);
    ASSERT_TRUE(screen) << "another machine has slid under the finger";
    Press("SelectMachineListArrow1");
    Press("SelectMachineListArrow1");
    EXPECT_EQ(screen->CurrentMachine(), 2);
    TakeRequests();
    Press("BattingMachineSet2/Select3", 6);
    EXPECT_NE(TakeRequests().find(R"("difficulity":3,"machine":2})"), std::string::npos);
}

TEST_F(BattingCenterSceneTest, TheChoiceFollowsALaterListAndShowsModelsOnlyWhileItIsOpen) {
    const auto top = Open<BattingCenter_TopScene>("BATTINGCENTER_TOP_2016");
    Seconds(2);
    // Counts the pooled models that are really visible: ActiveInTree also takes the parents into
    // account, so a model under a hidden parent doesn't count.
    const auto models = [] {
        return std::ranges::count_if(World::Find("/BattingCenterPool")->Children(),
                                     [](const auto& model) { return model->ActiveInTree(); });
    };
    EXPECT_EQ(models(), 0) << "else they stand inside one another";
    // A detour to the training and back comes first, so that the choice is opened after another
    // screen has been shown.
    Press("Entrance/GetHelpSkillButton", 2);
    Press("Training/BackButton", 2);
    Press("Entrance/Entry/Face/OKButton", 3);
    const auto screen = World::FindType<BattingCenterSelectUI>();
    Press("SelectMachineListArrow1");
    EXPECT_EQ(models(), 11);
    // The new list has a single machine while machine 1 is chosen. The index must fall back to 0,
    // and the 11 models must shrink to one without reopening the screen.
    top->RefreshDataFromRA(JSONElement(R"({"battingMachineDatas":[{"level":0,"released":true}]})"));
    Seconds(1);
    EXPECT_EQ(screen->CurrentMachine(), 0);
    EXPECT_EQ(models(), 1);
}

TEST(BattingCenterTest, RatesHaveAtMostSevenDigits) {
    BattingCenter::BattingCenterRankingData data;
    data.Deserialize(JSONElement(R"({"ranking":{"clearRate":{"friendRanking":[
        {"point":33.333333333333336},{"point":87.5},{"point":"100"}]}}})"));
    std::vector<std::string> shown;
    // Seven significant digits remain, so 33.333333333333336 becomes 33.33333, while 87.5 gets no
    // zeros added. A point sent as a string, like "100", works as well.
    for (const RankingLine& line : data.LinesOf(data.friendRanking, "%")) {
        shown.push_back(line.point);
    }
    EXPECT_EQ(shown, (std::vector<std::string>{"33.33333%", "87.5%", "100%"}));
}

TEST_F(BattingCenterSceneTest, EntranceLivesWithNearlyNothing) {
    const auto top = Open<BattingCenter_TopScene>(
        "BATTINGCENTER_TOP_2016", R"({"eventInfo":{"inEventSession":true,"isOpen":true},
            "battingMachineDatas":[{},{"released":true,"difficultyList":[{"difficulty":2}]}]})");
    ASSERT_TRUE(top);
    Seconds(2);
    Press("Entrance/Select0");
    Press("Entrance/GetHelpSkillButton");
    Press("Entrance/Entry/Face/OKButton", 3);
    Press("SelectMachineListArrow1");
    // Buttons are numbered by the difficulty value and not by the place in the list. The only
    // entry has difficulty 2, so there is a Select2 and no Select0.
    EXPECT_FALSE(World::Find("BattingMachineSet1/Select0"));
    TakeRequests();
    Press("BattingMachineSet1/Select2", 6);
    EXPECT_NE(TakeRequests().find(R"("difficulity":2,"machine":1})"), std::string::npos);
}
