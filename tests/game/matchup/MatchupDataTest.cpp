/*
 * Checks how match-up data is merged from replies and turned into goals, texts and level limits.
 * Every test builds its own objects, so they share no state and need no scene.
 */
#include "game/cards/data/MemberParam.h"
#include "game/matchup/MatchupStageText.h"
#include "game/matchup/MatchupTop.h"
#include "game/matchup/training/RarityMaxLevels.h"
#include "tests/TestWorld.h"

using namespace game;
using namespace game::MatchupData;

TEST(MatchupDataTest, AReplyAboutOneAreaKeepsWhatIsKnownOfTheOthers) {
    Top top;
    top.Deserialize(JSONElement(R"({"world":{"id":1,"name":"a"},"area":[
        {"id":11,"state":2,"stage":[{"normal":{"id":5,"state":2}}]},{"id":12,"state":3}]})"));
    ASSERT_TRUE(top.lastGetWorld());
    // Here area is a single object, while the first reply had a list; both forms are accepted.
    // Area 11 gets its new state, and area 12 and the stages of 11 stay although this reply omits
    // them.
    top.Deserialize(JSONElement(R"({"world":{"id":1,"name":"a"},"area":{"id":11,"state":3}})"));
    MatchupData::World& world = *top.GetWorld(1);
    ASSERT_EQ(world.area.size(), 2u);
    EXPECT_EQ(world.GetArea(11)->state, 3);
    EXPECT_EQ(world.GetArea(11)->stage.size(), 1u) << "its stages stay";
    world.DeserializeArea(JSONElement(R"({"id":99,"state":3})"));
    EXPECT_EQ(world.area.size(), 2u) << "an unknown area is dropped";
}

TEST(MatchupDataTest, TheNextGoalIsTheSmallestThatIsLeft) {
    StageDifficulty stage;
    stage.stageType = static_cast<int>(PLAYTYPE::BOSS);
    const auto add = [&](int target, bool isCleared) {
        StageMission mission;
        mission.targetCount = target;
        mission.isCleared = isCleared;
        mission.type = 3;
        stage.missions.push_back(mission);
    };
    add(300, true);
    add(9000, false);
    add(3000, false);
    // The cleared 300 is passed over, so 3000 is the smallest goal that is left.
    EXPECT_EQ(stage.GetMissionClearTargetCountMin(), 3000);
    EXPECT_EQ(stage.GetMissionClearTargetCountMax(), 9000);
    EXPECT_EQ(MatchupStageText::CreateTargetCountText(stage.missions[0]), "300PT");
    for (StageMission& mission : stage.missions) mission.isCleared = true;
    // With every mission cleared the answer is the largest target, not 300 again.
    EXPECT_EQ(stage.GetMissionClearTargetCountMin(), 9000);
}

TEST(MatchupDataTest, PitchingStagesNameTheirNextMissionAndPraiseWhenNoneIsLeft) {
    StageDifficulty stage;
    stage.stageType = static_cast<int>(PLAYTYPE::COMBOPITCHING);
    StageMission mission;
    mission.title = "連続3ストライク";
    mission.type = 4;
    mission.targetCount = 3;
    stage.missions = {mission};
    EXPECT_EQ(MatchupStageText::GetPitchingGoalText(stage), "[00ccff]連続3ストライク[-]");
    stage.missions[0].isCleared = true;
    // Once cleared, the text is composed from the mission's type and count instead of its title.
    EXPECT_NE(MatchupStageText::GetPitchingGoalText(stage).find("ストライク連続3回"),
              std::string::npos);
    stage.missions.clear();
    EXPECT_EQ(MatchupStageText::GetPitchingGoalText(stage), "");
}

TEST(MatchupDataTest, OnlyCardsBelowTheHighestRankGoOneLevelBeyondTheirLimit) {
    RarityMaxLevels levels;
    EXPECT_FALSE(levels.HighestRank());
    levels.Deserialize(JSONElement(R"({"291":70,"333":80,"382":90})"));
    ASSERT_TRUE(levels.HighestRank());
    EXPECT_EQ(*levels.Of(*levels.HighestRank()), 90);
    // Rarity 291 is below the highest rank, so its 70 becomes 71, while the top rank keeps exactly
    // 90. A rank that isn't in the table has no limit at all.
    EXPECT_EQ(*levels.Of(MemberParam::RarityToRarityRankForRA(291)), 71);
    EXPECT_FALSE(levels.Of(-5));
}
