/*
 * Checks the arithmetic and lookup rules behind a batting turn: where a pitched ball is at a given
 * second, which angle and result a swing's offset gives, which word of a name BackName picks, and
 * which stage maps pass the file check. Paths share one fixed hand and bat point, so the expected
 * positions can be worked out by hand. Tables are filled row by row in the test, while the stage
 * map cases go through an XML file and SceneFile::Check.
 */
#include "engine/data/Random.h"
#include "game/batting/BatterController.h"
#include "game/batting/BattingData.h"
#include "game/batting/BattingManager.h"
#include "game/play/ball/PitchPath.h"
#include "game/play/players/BackName.h"
#include "tests/TestWorld.h"

using namespace game;

class PitchPathTest : public testing::Test {
protected:
    static constexpr Vec3 Hand{-0.52f, 1.93f, 16.88f}, Bat{0.02f, 0.9f, 0.42f};
    static constexpr float Seconds = 1.32768f;  // at 100 km/h

    static PitchPath Path(PitchPath::Kind kind, Vec2 bow, float changePos = 0.5f) {
        return {kind, Hand, Bat, bow, changePos, Seconds};
    }
    static void ExpectNear(Vec3 a, Vec3 b) { EXPECT_LT(glm::distance(a, b), 1e-3f); }
};

TEST_F(PitchPathTest, BowsOutAndComesBackToTheBat) {
    const PitchPath path = Path(PitchPath::Kind::NORMAL, {-0.55f, 0.2f}, 0.6f);
    const Vec3 middle = glm::mix(Hand, Bat, 0.6f);
    ExpectNear(path.At(0), Hand);
    ExpectNear(path.At(Seconds * 0.6f), middle + Vec3(-0.55f, 0.2f, 0));
    ExpectNear(path.At(Seconds), Bat);
    // A late swing must find it behind the fouls' window.
    EXPECT_NEAR(path.At(path.Seconds()).z, Bat.z - 3, 1e-3f);
    // The flight runs on 3 past the bat at the same pace: hand and bat are 16.88 - 0.42 = 16.46
    // apart in z, so 1.328 s becomes about 1.570 s.
    EXPECT_NEAR(path.Seconds(), Seconds * (1 + 3 / 16.46f), 1e-3f);
}

TEST_F(PitchPathTest, MeteorFallsFromFiveMetresAboveTheLine) {
    const PitchPath path = Path(PitchPath::Kind::METEOR, {0.4f, 0.1f});
    ExpectNear(path.At(Seconds / 2), glm::mix(Hand, Bat, 0.5f) + Vec3(0, 5, 0));
    ExpectNear(path.At(Seconds), Bat);
}

TEST_F(PitchPathTest, RisingBallSkimsTheGroundAndClimbs) {
    const PitchPath path = Path(PitchPath::Kind::RISING, {0.4f, 0.1f});
    float lowest = 10;
    // An exact minimum from samples 0.01 s apart means the path must lie on the 0.15 floor for a
    // while, not just dip to it between two samples.
    for (float t = 0; t < Seconds; t += 0.01f) lowest = std::min(lowest, path.At(t).y);
    EXPECT_FLOAT_EQ(lowest, 0.15f);
    ExpectNear(path.At(Seconds), Bat);
}

TEST(BattingData, MirrorsEarlyAndLeftHandedSwings) {
    const auto theta = [](float offset, bool isLeft) {
        return GenerateBattingTheta(0, 1, offset, 10, 30, 0, isLeft);
    };
    EXPECT_FLOAT_EQ(theta(-0.5f, false), 20);
    // A positive offset is an early swing and flips the sign; left-handedness flips it once more.
    // Halfway through the window, 10 to 30 gives 20.
    EXPECT_FLOAT_EQ(theta(0.5f, false), -20);
    EXPECT_FLOAT_EQ(theta(0.5f, true), 20);
    EXPECT_FLOAT_EQ(theta(0, false), 10);  // in time counts as late
}

TEST(BattingData, FirstRowOfTwoWinsAndRowsMustBeSound) {
    BattingDataTable table;
    table.Add(BattingResult::SINGLE_HIT, {.m_MinPos = 0, .m_MaxPos = 1});
    table.Add(BattingResult::FOUL, {.m_MinPos = 0, .m_MaxPos = 2});
    // Both rows contain 1, so the row added first wins, and its upper end still belongs to it.
    EXPECT_EQ(table.Find(1)->first, BattingResult::SINGLE_HIT);
    EXPECT_EQ(table.Find(1.01f)->first, BattingResult::FOUL);
    EXPECT_FALSE(table.IsWhiff(2));
    EXPECT_TRUE(table.IsWhiff(2.001f));
    EXPECT_THROW(table.Add(BattingResult::FOUL, {.m_MinPos = 0, .m_MaxPos = 3}), std::exception);
    EXPECT_THROW(table[BattingResult::HOMERUN], std::exception);
}

TEST(BackName, TakesTheFamilyName) {
    EXPECT_EQ(BackName("Yamada"), "YAMADA");
    EXPECT_EQ(BackName("Taro Yamada"), "YAMADA");
    EXPECT_EQ(BackName("Alex De Silva"), "SILVA");
    // With two or three words the last one is taken, with four the second.
    EXPECT_EQ(BackName("A B C D"), "B");
    EXPECT_EQ(BackName(""), "");
}

class StageMapTest : public WorldTest {
protected:
    std::string Load(const std::string& rows) {
        const auto file = WriteFile(
            "Map.xml", "<BattingStageMap><m_Param>" + rows + "</m_Param></BattingStageMap>");
        const auto mistakes = SceneFile::Check(file);
        return mistakes.empty() ? "" : mistakes.front();
    }
};

TEST_F(StageMapTest, RejectsWhatWouldStopTheGame) {
    const std::string hit = R"(<item m_Result="SINGLE_HIT" m_MinPos="0" m_MaxPos="1"/>)";
    EXPECT_EQ(Load(hit + R"(<item m_Result="FOUL" m_MinPos="1" m_MaxPos="2.9"/>)"), "");
    // The gap from 1 to 1.1 would leave swings without a result.
    EXPECT_NE(Load(hit + R"(<item m_Result="FOUL" m_MinPos="1.1" m_MaxPos="2.9"/>)"), "");
    EXPECT_NE(Load(hit), "");
}
