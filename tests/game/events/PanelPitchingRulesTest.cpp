/*
 * Checks the rules of the panel pitching event by calling them with small hand-made values: what a
 * ball and its bombs break, how broken slots are refilled, what a throw scores, and which texts
 * and choices the top screens derive. Slots count from 0 along the rows of a nine-panel board
 * while panel ids count from 1, so an expected number depends on which of the two a call returns.
 * Tests of energy, stage choice and ranking share a fixture with a hand-set clock, because Date's
 * clock and StruckoutTopData::StageId are global and would carry over into later tests.
 */
#include "game/events/panelpitching/PanelBoard.h"
#include "game/events/panelpitching/StruckoutScoreInfo.h"
#include "game/events/panelpitching/StruckoutStatus.h"
#include "game/events/panelpitching/StruckoutTopData.h"
#include "game/events/panelpitching/top/StageSelectPitcher.h"
#include "game/events/panelpitching/top/StageSelectUI.h"
#include "game/events/panelpitching/top/StruckoutRankingData.h"
#include "game/events/panelpitching/top/StruckoutTopUI.h"
#include "game/events/panelpitching/top/Struckout_EnergyRecoverDialog.h"
#include "game/events/panelpitching/tutorial/EmphasizeManager.h"
#include "tests/TestWorld.h"

using namespace game;
using namespace game::Struckout;
using testing::Test;

namespace {

using Slots = std::vector<int>;

/// A board of one kind, with bombs in some slots.
PanelBoard::Panels Board(PanelKind kind, const std::map<int, SpecialPanelKind>& bombs = {}) {
    // A slot named in bombs becomes PanelKind::BOMB whatever kind is asked for. Ids are slot + 1,
    // so slot 8 holds id 9.
    PanelBoard::Panels panels;
    for (int slot = 0; slot < PanelBoard::PANEL_NUM; ++slot) {
        const auto bomb = bombs.find(slot);
        panels[static_cast<size_t>(slot)] =
            bomb == bombs.end() ? PanelData{slot + 1, kind, SpecialPanelKind::NORMAL, true}
                                : PanelData{slot + 1, PanelKind::BOMB, bomb->second, true};
    }
    return panels;
}

// An empty slot turns into 0, which is below the first id, so it shows up in a comparison instead
// of being skipped.
Slots IdsOf(const auto& slots) {
    Slots ids;
    for (const auto& id : slots) ids.push_back(id.value_or(0));
    return ids;
}

StruckoutStage Stage(int id, bool isPlayable, bool isUnlocked = false) {
    StruckoutStage stage;
    stage.id = id;
    stage.rank = id - 100;
    stage.playable = isPlayable;
    stage.unlock = isUnlocked;
    // Level 1 asks for 40 and level 2 for 60 in each of the three values. The grade test below
    // relies on these limits.
    stage.levels = {{1, {40, 40, 40}}, {2, {60, 60, 60}}};
    return stage;
}

}  // namespace

// The board

TEST(PanelBoardTest, BallTakesWhatTheSizeOfPanelsLetsItTouch) {
    struct Case {
        float size;
        Vec2 aim;
        Slots broken;
    };
    // The aim (75, 0) lies between slots 4 and 5, and (75, -75) lies where 4, 5, 7 and 8 meet. At
    // size 0.65 a ball between two panels slips through, at 0.775 it takes both but still passes
    // through the corner, and at 0.95 it takes all four.
    for (const Case& each :
         {Case{0.65f, {0, 0}, {4}}, Case{0.65f, {75, 0}, {}}, Case{0.775f, {75, 0}, {4, 5}},
          Case{0.775f, {75, -75}, {}}, Case{0.95f, {75, -75}, {4, 5, 7, 8}}}) {
        PanelBoard::Sizes sizes;
        sizes.fill(each.size);
        EXPECT_EQ(PanelBoard::Hit(PanelBoard::CourseOf(each.aim), Board(PanelKind::NORMAL), sizes),
                  each.broken)
            << each.size << " at " << each.aim.x << " " << each.aim.y;
    }
}

TEST(PanelBoardTest, BombsSetEachOtherOffAndBreakNothingTwice) {
    using enum SpecialPanelKind;
    // The ball breaks slot 8, whose bomb reaches two to the left, 7 and 6. Slot 6 is a bomb too
    // and reaches two up, 3 and 0. The result leaves out slot 8, which the ball broke itself, and
    // names 6 among the broken slots but not among the bombs.
    const auto chain = PanelBoard::Explode(
        {8}, Board(PanelKind::NORMAL, {{8, BOMB_DOUBLE_LEFT}, {6, BOMB_DOUBLE_UP}}));
    EXPECT_EQ(chain.broken, (Slots{7, 6, 3, 0}));
    EXPECT_EQ(chain.bombs, Slots{8});
    // The bomb in slot 4 reaches one to the right, slot 5, which the same ball has already broken.
    // A bomb that adds nothing is not reported as a bomb either.
    const auto vain =
        PanelBoard::Explode({4, 5}, Board(PanelKind::NORMAL, {{4, BOMB_SINGLE_RIGHT}}));
    EXPECT_TRUE(vain.broken.empty());
    EXPECT_TRUE(vain.bombs.empty()) << "it reached only what the ball had broken";
}

// The game

TEST(StruckoutStatusTest, StackFillsBrokenSlotsAndIdsGoRound) {
    // The board starts with ids 1 to 9. Slots 1 and 4 lose ids 2 and 5 and take 10 and 11 from the
    // front of the stack, and charging then leaves 12 to 16 waiting. The order matters: the slots
    // are filled first and the stack is topped up afterwards.
    StruckoutStatus game(45, 9);
    game.WillBeDestroyedPanelIndexs = {1, 4};
    game.MovePanelsFromStackToStruckout();
    game.ChargePanelsToStack();
    EXPECT_EQ(IdsOf(game.StruckoutPanelIds), (Slots{1, 10, 3, 4, 11, 6, 7, 8, 9}));
    EXPECT_EQ(IdsOf(game.StackPanelIds), (Slots{12, 13, 14, 15, 16}));
    game.WillBeDestroyedPanelIndexs = {0, 1, 2, 3, 4, 5, 6, 7, 8};  // more than the stack holds
    // Refilling nine slots in four rounds would use 36 ids from 12 on, which runs past 45, so the
    // ids have to start again at 1.
    for (int i = 0; i < 4; ++i) {
        game.MovePanelsFromStackToStruckout();
        game.ChargePanelsToStack();
    }
    // A slot left empty reads as 0 here and fails the lower bound, so this also proves that the
    // board is full.
    for (const int id : IdsOf(game.StruckoutPanelIds)) EXPECT_TRUE(id >= 1 && id <= 45) << id;
}

TEST(StruckoutStatusTest, RestoresOnlyThrowsThatFitTheGame) {
    StruckoutStatus game(45, 9);
    // Id 99 is on no slot and is dropped, while the rest of the throw is still accepted.
    const auto first = game.RestorePanelStatus({0, {5, 99, 2}});
    ASSERT_TRUE(first);
    EXPECT_EQ(first->DestroyedPanelIds, (Slots{2, 5})) << "in the order of the slots";
    EXPECT_FALSE(game.RestorePanelStatus({0, {1}})) << "he has thrown";
    // With nine pitchers the valid indexes are 0 to 8, so -1 and 9 fall just outside on either
    // side.
    EXPECT_FALSE(game.RestorePanelStatus({-1, {1}}));
    EXPECT_FALSE(game.RestorePanelStatus({9, {1}}));
    EXPECT_EQ(game.CalcCurrentPitcherIndexFromPitchingResult(), 1);
    // A throw that hit nothing is a valid result. After the last pitcher the index stays at 8
    // instead of moving on to 9, and GoToNextPitcher must keep to the same limit.
    game.RestorePanelStatus({8, {}});
    EXPECT_EQ(game.CalcCurrentPitcherIndexFromPitchingResult(), 8);
    game.GoToNextPitcher();
    EXPECT_LE(game.currentPitcherIndex, 8);
}

TEST(StruckoutScoreInfoTest, ManyPanelsAtOnceAreWorthMore) {
    ScoreSetting setting;
    setting.BasePanelPoint = 100;
    setting.DoubleBonusRate = 2;
    setting.TripleBonusRate = 3;
    setting.QuadraBonusRate = 4;
    setting.StrengthBonus = 50;
    // Up to four panels the score is count times 100 times the rate for that count, so three give
    // 300 * 3 = 900. Five give 3000, more than the 500 * 4 = 2000 that the highest rate alone
    // would yield.
    const std::map<int, int> points{{0, 0},    {1, 100},  {2, 400},  {3, 900},
                                    {4, 1600}, {5, 3000}, {9, 10600}};
    StruckoutScoreInfo game;
    // The strength bonus counts once for the whole game and not per throw. The seven throws add up
    // to 16600, so the total has to be 16650.
    int sum = setting.StrengthBonus;
    for (const auto& [count, expected] : points) {
        const std::vector<PanelData> panels(static_cast<size_t>(count));
        EXPECT_EQ(StruckoutScoreInfo::GetScore(setting, {}, 0, panels), expected) << count;
        game.AddResult({}, count, panels);
        sum += expected;
    }
    EXPECT_EQ(game.GetCurrentScore(setting, true), sum);
}

TEST(StruckoutPitcherTest, WithoutASpecialAttackHeMeetsNoPanel) {
    StruckoutPitcher pitcher;
    // NORMAL stands for having no special attack, so a pitcher with NORMAL does not meet a NORMAL
    // panel although the two values are equal.
    for (const auto& [attack, met] :
         {std::pair(SpecialPanelKind::NORMAL, false), std::pair(SpecialPanelKind::GR, true)}) {
        pitcher.specialAttack = attack;
        EXPECT_EQ(pitcher.MeetsSpecialAttack(attack), met) << ToText(attack);
    }
}

// The top

class StruckoutTopDataTest : public WorldTest {
protected:
    StruckoutTopDataTest() {
        // The clock reads the member now, so a test moves time by assigning to it.
        Date::SetClock([this] { return now; });
    }
    ~StruckoutTopDataTest() override {
        // The clock captured this fixture, so it has to be taken away before the fixture is gone.
        Date::SetClock(nullptr);
        StruckoutTopData::StageId = 0;
    }

    int64_t now = 1'700'000'000;
};

TEST_F(StruckoutTopDataTest, EnergyComesBackUpToItsMost) {
    StruckoutEnergy energy;
    energy.energy = 3;
    energy.maxEnergy = 5;
    energy.refreshEnergySec = 100;
    energy.maxRefreshEnergySec = 300;
    const int64_t start = now;
    // Seconds count from start and not from the previous call, so the calls may go back in time or
    // repeat a moment.
    const auto after = [&](int seconds) {
        now = start + seconds;
        return energy.GetEnergyCount();
    };
    EXPECT_EQ(after(99), 3);
    EXPECT_EQ(after(100), 4);
    EXPECT_EQ(after(150), 4);
    // The first unit returns after refreshEnergySec, 100, and the following one
    // maxRefreshEnergySec later, at 100 + 300 = 400. At 150 that leaves 250 seconds.
    EXPECT_EQ(energy.GetNextEnergyRefreshSeconds(), 250);
    EXPECT_EQ(after(400), 5);
    EXPECT_EQ(after(4000), 5);
    energy.energy = 7;
    EXPECT_EQ(after(4000), 7) << "a gift above the most stays";
    energy.energy = 1;
    // With an interval of 0 just the first unit returns, so 1 becomes 2 however long one waits,
    // and there is no next refresh to count down to.
    energy.maxRefreshEnergySec = 0;
    EXPECT_EQ(after(4000), 2);
    EXPECT_EQ(energy.GetNextEnergyRefreshSeconds(), 0);
}

TEST_F(StruckoutTopDataTest, ChoiceOpensWhereThePlayerCanGoOn) {
    StruckoutTopData data;
    // StageId is still 0 here, meaning that nothing has been played, and the choice opens at the
    // first stage rather than at the last playable one.
    data.stages = {Stage(101, true), Stage(102, true), Stage(103, false)};
    EXPECT_EQ(StageSelectUI::OpeningRank(data), 1);
    StruckoutTopData::StageId = 102;
    EXPECT_EQ(StageSelectUI::OpeningRank(data), 2) << "the one he has just played";
    StruckoutTopData::StageId = 103;
    EXPECT_EQ(StageSelectUI::OpeningRank(data), 1) << "a locked one can't be shown";
    // A newly unlocked stage goes before the one just played: 101 is playable and was the last
    // one, yet rank 3 is chosen.
    data.stages[2] = Stage(103, true, true);
    StruckoutTopData::StageId = 101;
    EXPECT_EQ(StageSelectUI::OpeningRank(data), 3) << "the newly opened one";
    // Rank 0 means that there is no stage to open at.
    data.stages = {Stage(101, false)};
    EXPECT_EQ(StageSelectUI::OpeningRank(data), 0);
}

TEST_F(StruckoutTopDataTest, RankingWithoutItsPartsIsEmpty) {
    StruckoutRankingData ranking;
    // The reply has myRecord, top and rankingRewards but no list around the user and no league.
    // The player's place in the top list is found by his id, 7, which occurs in both parts.
    ranking.Deserialize(JSONElement(R"({"myRecord": {"userSummary": {"id": 7}}, "top": {"time":
        "12/23 07:00 時点", "list": [{"ranking": {"rank": 4, "point": 10, "time": 1}, "userSummary":
        {"id": 7}}]}, "rankingRewards": [{"headRank": 1, "tailRank": 3, "border": 500,
        "incentives": [{"text": "money", "imgUrl": "a.png"}]}]})"));
    EXPECT_EQ(ranking.Currenttop30Ranking(), 4);
    // A missing list gives rank -1 and a time made of dashes, so the screen has something to show.
    EXPECT_EQ(ranking.CurrentUserRanking(), -1);
    EXPECT_EQ(ranking.userRanking.time, "--/-- --:-- 時点");
    EXPECT_FALSE(ranking.isJoinLeague);
    ASSERT_EQ(ranking.rankingReward.rewards.size(), 1u);
    EXPECT_EQ(ranking.rankingReward.rewards[0].borderText, "報酬ボーダー　500PT");
    EXPECT_EQ(ranking.rankingReward.rewards[0].RewardList.at(0).name, "money");
    EXPECT_EQ(ranking.rankingReward.time, "--/-- --:--");
}

TEST(StruckoutTopTest, SaysHowAPitcherMeetsTheStage) {
    const StruckoutStage stage = Stage(101, true);
    const auto grade = [&](int value) {
        return StageSelectPitcher::GradeOf(value, &stage, ParameterKind::SPEED);
    };
    // The limits belong to the better grade: 60 still earns 1 and 40 still earns 2. A missing
    // stage gives 0, which is none of the three grades.
    EXPECT_EQ((Slots{grade(60), grade(59), grade(40), grade(39)}), (Slots{1, 2, 2, 3}));
    EXPECT_EQ(StageSelectPitcher::GradeOf(60, nullptr, ParameterKind::SPEED), 0);
    EXPECT_EQ(StruckoutTopUI::DifferenceText(70, 70, 0), "");
    EXPECT_EQ(StruckoutTopUI::DifferenceText(60, 70, 0), "[0099ff]- 10[-]");
    EXPECT_EQ(StruckoutTopUI::DifferenceText(90, 70, 0), "[ff9900]+ 20[-]");
    // With 1 as the last argument, 60 against 70 reads as a gain of 10 in a colour of its own,
    // where 0 shows a loss.
    EXPECT_EQ(StruckoutTopUI::DifferenceText(60, 70, 1), "[fff000]+ 10[-]");
}

TEST(StruckoutTopTest, NamesTheSpeedOfTheCircle) {
    // Both ends decide the word. A least of 3 gives three different words when the most is 5, 9 or
    // 10.
    for (const auto& [least, most, text] :
         {std::tuple{3, 9, "ふつう"}, {3, 10, "ランダム"}, {3, 5, "遅い"}, {6, 8, "速い"}}) {
        StruckoutStage stage;
        stage.minScalingSpeed = least;
        stage.maxScalingSpeed = most;
        EXPECT_STREQ(StageSelectUI::ScalingSpeedText(stage), text) << least << " " << most;
    }
}

TEST(StruckoutTopTest, SpendsNoMoreCansThanFit) {
    using Dialog = Struckout_EnergyRecoverDialog;
    const auto use = [](int select, int aceCans, int missing) {
        const Dialog::Use asked = Dialog::UseOf(select, aceCans, missing);
        return Slots{asked.cost, asked.itemId, asked.count};
    };
    // One can of item 1 covers the 4 that are missing, so cost and count differ. An ace can, item
    // 13, restores one unit, so there the two are equal.
    EXPECT_EQ(use(Dialog::SELECT_Potion, 0, 4), (Slots{4, 1, 1}));
    EXPECT_EQ(use(Dialog::SELECT_Potion_Ace, 3, 3), (Slots{1, 13, 1}));
    // The count is the smaller of the cans owned and the energy missing: 7 cans for 5 missing use
    // 5, and 2 cans for 5 use 2. An unknown choice uses nothing.
    EXPECT_EQ(use(Dialog::SELECT_Potion_Aces, 7, 5), (Slots{5, 13, 5}));
    EXPECT_EQ(use(Dialog::SELECT_Potion_Aces, 2, 5), (Slots{2, 13, 2}));
    EXPECT_EQ(use(9, 2, 5), (Slots{0, 0, 0}));
}

// Lessons

TEST(EmphasizeManagerTest, DarkensAllButTheWindows) {
    const Rectangle screen{Vec2(-10), Vec2(10)};
    // The first two windows overlap, and the third reaches beyond the screen, so the dark areas
    // have to cope with shared and cut-off parts.
    const std::vector<Rectangle> windows{{{-4, -4}, {2, 2}}, {{0, 0}, {6, 6}}, {{8, 8}, {30, 30}}};
    const auto dark = EmphasizeManager::Around(screen, windows);
    // The samples lie at the middle of unit squares and the edges at whole numbers, so no sample
    // falls on an edge. A count of 2 would mean that dark areas overlap, and 0 outside the windows
    // that there is a gap.
    for (float x = -9.5f; x < 10; ++x) {
        for (float y = -9.5f; y < 10; ++y) {
            const auto contains = [&](const Rectangle& area) { return area.Contains({x, y}); };
            const bool isOpen = std::ranges::any_of(windows, contains);
            EXPECT_EQ(std::ranges::count_if(dark, contains), isOpen ? 0 : 1) << x << " " << y;
        }
    }
}
