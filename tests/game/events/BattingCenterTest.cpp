#include <gtest/gtest.h>

#include "game/events/battingcenter/HelpSkillUse.h"
#include "game/events/battingcenter/TargetData.h"

using namespace game;
using BattingCenter::EHELPSKILL;
using BattingCenter::TargetData;

TEST(BattingCenterTest, AnInterruptedPlayKeepsTheUsesThatAreLeft) {
    BattingCenter_Data::CreateDataWithJSON(JSONElement(R"({"event":{
        "helpSkill":[{"id":0,"lv":4},{"id":2,"lv":3}],
        "restartData":{"alreadyStart":true,"ballCount":4,"useSkill":[0],
                       "skill_EnableCount":[2,0,0,0,0,0]}}})"));
    HelpSkillUse skills(*BattingCenter_Data::GetData());
    // It is among the uses already, though it still works.
    EXPECT_EQ(skills.UsesLeft(), 2);
    ASSERT_TRUE(skills.GetUseHelpSkill(EHELPSKILL::ANTI_HIDEBALL));
    skills.Consume(false);
    skills.Consume(false);
    EXPECT_FALSE(skills.GetUseHelpSkill(EHELPSKILL::ANTI_HIDEBALL));

    ASSERT_TRUE(skills.UseSkill(EHELPSKILL::FORCE_CENTER));
    skills.Consume(true);  // nobody was helped to hit
    EXPECT_TRUE(skills.GetUseHelpSkill(EHELPSKILL::FORCE_CENTER));
    skills.Consume(false);
    EXPECT_FALSE(skills.GetUseHelpSkill(EHELPSKILL::FORCE_CENTER));
    EXPECT_FALSE(skills.UseSkill(EHELPSKILL::HISPEED_SWING));  // never learnt
    EXPECT_EQ(skills.UsesLeft(), 1);
}

TEST(BattingCenterTest, ATargetOutsideTheWallIsLeftOutAndTheOthersKeepTheirNumbers) {
    const auto targets = TargetData::Deserialize(JSONElement(
        R"({"targetData":[{"dir":0,"color":1},{"dir":3,"color":1},{"dir":2,"color":0,"star":true}]})"));
    ASSERT_TRUE(targets);
    ASSERT_EQ(targets->size(), 2u);
    EXPECT_EQ(targets->back().m_nStart, 2);
    EXPECT_TRUE(targets->back().m_bStar);
    EXPECT_FALSE(TargetData::Deserialize(JSONElement("{}")));  // the machine's own ones come
}
