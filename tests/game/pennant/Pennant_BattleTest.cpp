/*
 * Watches replays of made-up matches and reads the board while they run. Play, Plays and Match
 * build the server's reply, and Watch starts the replay and returns when the first card shows or
 * the replay has ended. From there the tests step through time, either by seconds or frame by
 * frame, and read scores, cards, clips and labels below the match node. What happens on the board
 * between two plays can be seen only by the tests that go frame by frame.
 */
#include "game/pennant/PennantRoot.h"
#include "game/pennant/Pennant_BattleUI.h"
#include "tests/game/SceneTest.h"

using namespace game;

namespace {

/// A match of so many innings. A play is its batter, outs and code, then what else there is of it.
struct Play {
    // The outs are those after the play, so a half inning ends with a play whose out is 3. The
    // rest in more is raw JSON and has to begin with a comma; runner lists the occupied bases
    // after the play and runnerLineup, entry by entry, who stands there.
    int batter, out, event;
    const char* more = "";
};
using Half = std::vector<Play>;

std::string Plays(const Half& half) {
    std::string text;
    for (const Play& play : half) {
        // The comma goes before each play but the first, so an empty half gives an empty list.
        text += fmt::format(R"({}{{"lineup":{},"out":{},"event":{}{}}})", text.empty() ? "" : ",",
                            play.batter, play.out, play.event, play.more);
    }
    return text;
}

std::string Match(const Half& top, const Half& bottom, const char* score) {
    std::string players;
    // Each entry ends with a comma, which the pitcher's entry after the loop needs in front of it.
    // Both sides get the same players, so a card's name doesn't tell its side.
    for (int key = 1; key <= 9; ++key) {
        players += fmt::format(R"("{0}":{{"id":{0},"position":{0},"corrected1":50,"profile":)"
                               R"({{"name":"B{0} x"}}}},)",
                               key);
    }
    players += R"("11":{"position":11,"corrected1":60,"profile":{"name":"P"}})";
    return fmt::format(
        R"({{"battleStatusId":7,"side":0,"battleData":{{"user":[{{"name":"v","team":1}},)"
        R"({{"name":"h","team":2}}],"lineup":[{{{0}}},{{{0}}}],"pitchers":[{{"1":11}},{{"1":11}}],)"
        R"({3},"detail":[{{"1":[{1}]}},{{"1":[{2}]}}]}}}})",
        players, Plays(top), Plays(bottom), score);
}

const Half ThreeOuts{{1, 1, 300}, {2, 2, 300}, {3, 3, 300}};

class Pennant_BattleTest : public SceneTest {
protected:
    /// Up to the first play.
    void Watch(const std::string& match) {
        // Opened once for each test, so that a second Watch runs in the same scene and shows what
        // an earlier replay left behind.
        if (!m_root) m_root = Open<PennantRoot>("PENNANT_2016");
        replies["pennant2016/getbattle/"] = match;
        m_play = m_root->StartRoutine(m_root->ShowReplayView(7, PennantViewType::TOP));
        Seconds(4.5f);
        m_match = World::Find("/Replay/Match");
        // The replay waits for this button. The loop after it also ends when the routine does, or
        // a match without any play would keep it waiting forever.
        Tap("Set/OK");
        while (Cards() == 0 && m_play.Running()) Frames(1);
    }
    void Tap(const std::string& path) {
        const Ref<Node> node = Part(path);
        node->Get<Button>()->onClick(*node);
    }
    Ref<Node> Part(const std::string& path) const { return m_match->Find(path); }
    std::string Total() const {
        const auto digits = [this](const char* name) {
            return Part(name)->Get<SOC_ScoreDigits>()->GetScore();
        };
        // The left number is that of the side batting second: a total of [0,3] reads "3-0".
        return fmt::format("{}-{}", digits("Board/TotalLeft"), digits("Board/TotalRight"));
    }
    std::string Cell(const std::string& name) const {
        const auto cell = Part("Board/Score/" + name);
        // A cell that isn't switched on yet gives an empty text, which differs from "00" for an
        // inning without a run.
        return cell->Active() ? cell->Get<SpriteView>()->Sprite() : "";
    }
    /// Of the batter and the runners.
    int Cards() const {
        int shown = 0;
        for (int i = 1; i <= 4; ++i) {
            const auto card = Part(fmt::format("Board/Field/Runner{}/Picture", i));
            shown += card->Get<PictureView>()->Alpha() > 0;
        }
        return shown;
    }

    /// Where the cards run in the top half, each in its order: "1 3 4" is a run, "1 2Out" an out.
    std::array<std::string, 3> Ways() {
        // Looks at the clips in each frame until the half is over. A clip plays for many frames
        // but is noted once, as it is added only if the way doesn't end with it already.
        std::array<std::string, 3> ways;
        while (Part("Board/Inning")->Get<Label>()->Text() == "1回表") {
            for (size_t card = 0; card < ways.size(); ++card) {
                const auto clips =
                    Part(fmt::format("Board/Field/Runner{}", card + 1))->Get<ClipPlayer>();
                for (const char* to : {"1", "2", "3", "4", "1Out", "2Out", "3Out", "4Out"}) {
                    const bool runs =
                        clips->Playing(std::string("RegularTournament_ReplayCard") + to);
                    if (runs && !ways[card].ends_with(to)) ways[card].append(" ").append(to);
                }
            }
            Frames(1);
        }
        return ways;
    }

    Ref<PennantRoot> m_root;
    Ref<Node> m_match;
    engine::RoutineHandle m_play;
};

}  // namespace

TEST_F(Pennant_BattleTest, TheScoreIsThatOfThePlaysAlsoAfterAWalkOff) {
    // Two runs on a double; then one that brings nobody's card home, as a careless server may send.
    const Half bottom{{1, 0, 65, R"(,"runner":[1],"runnerLineup":[1])"},
                      {2, 0, 220, R"(,"runner":[1,2],"runnerLineup":[2,1])"},
                      {3, 0, 81, R"(,"runner":[2],"runnerLineup":[3],"add":2)"},
                      {4, 1, 0, R"(,"runner":[2],"runnerLineup":[3],"add":1)"}};
    const std::string match =
        Match(ThreeOuts, bottom, R"("total":[0,3],"score":[{"1":0},{"1":3}])");
    for (int replay = 0; replay < 2; ++replay) {
        Watch(match);
        // In the second pass the runner who was on second at the end of the first would make this
        // 2.
        EXPECT_EQ(Cards(), 1) << "nobody stands on second any more";
        Seconds(7);
        EXPECT_TRUE(m_play.Running());
        Seconds(16);
        // 2 runs and 1 run make 3, though the last play still lists batter 3 on second.
        EXPECT_EQ(Total(), "3-0");
        EXPECT_EQ(Cell("T1") + Cell("B1"), "0003");
        EXPECT_FALSE(m_play.Running()) << "and the way back is open";
        Seconds(1);
    }
}

TEST_F(Pennant_BattleTest, ASkipEndsThePlayThatRuns) {
    const Half top{{1, 0, 120, R"(,"add":1)"}, {2, 1, 300}, {3, 2, 300}, {4, 3, 300}};
    Watch(Match(top, ThreeOuts, R"("total":[1,0],"score":[{"1":1},{"1":0}])"));
    // Pressed while the play with the run is under way; counting it both there and in the final
    // score would give 0-2.
    Tap("Board/SkipBotton");
    Seconds(3);
    EXPECT_EQ(Total(), "0-1") << "the run isn't counted again";
    EXPECT_EQ(Cell("T1"), "01");
}

TEST_F(Pennant_BattleTest, AfterACaughtRunnerTheNextSideBeginsWithItsBatter) {
    const Half top{{1, 0, 65, R"(,"runner":[1],"runnerLineup":[1])"},
                   {2, 1, 300, R"(,"runner":[1],"runnerLineup":[1])"},
                   {3, 2, 300, R"(,"runner":[1],"runnerLineup":[1])"},
                   {4, 3, 321}};
    Watch(Match(top, ThreeOuts, R"("total":[0,0],"score":[{},{}])"));
    while (Part("Board/Inning")->Get<Label>()->Text() != "1回裏") Frames(1);
    // The reply has no number for this inning, so the 00 comes from the plays.
    EXPECT_EQ(Cell("T1"), "00");
    // The board is empty at the change of sides, and shortly afterwards only the new batter's card
    // is there.
    EXPECT_EQ(Cards(), 0);
    Seconds(0.6f);
    EXPECT_EQ(Cards(), 1);
}

TEST_F(Pennant_BattleTest, TheMarkerStandsOnTheBatterAlsoAfterASteal) {
    const Half top{{1, 0, 65, R"(,"runner":[1],"runnerLineup":[1])"},
                   {2, 0, 320, R"(,"runner":[2],"runnerLineup":[1])"},
                   {2, 1, 300, R"(,"runner":[2],"runnerLineup":[1])"},
                   {3, 2, 300, R"(,"runner":[2],"runnerLineup":[1])"},
                   {4, 3, 300}};
    Watch(Match(top, ThreeOuts, R"("total":[0,0],"score":[{},{}])"));
    const auto height = [this](const std::string& name) {
        return Part("Board/Away/" + name)->LocalPosition().y;
    };
    std::string rows;
    while (Part("Board/Inning")->Get<Label>()->Text() == "1回表") {
        for (int row = 1; row <= 9; ++row) {
            const std::string name = std::to_string(row);
            // The heights are compared exactly, so a marker on its way between two rows belongs to
            // none.
            const bool isMarked = height("Current") == height("Rows/" + name);
            if (isMarked && !rows.ends_with(name)) rows += name;
        }
        Frames(1);
    }
    // Batter 2 has two plays because of the steal. A marker that moved on with each of the five
    // plays would give 12345.
    EXPECT_EQ(rows, "1234");
}

TEST_F(Pennant_BattleTest, WhoIsLeftOnBaseStaysThere) {
    const Half top{
        {1, 1, 300}, {2, 2, 300}, {3, 2, 65, R"(,"runner":[1],"runnerLineup":[3])"}, {4, 3, 300}};
    Watch(Match(top, ThreeOuts, R"("total":[0,0],"score":[{},{}])"));
    bool isHome = false;
    while (Part("Board/Inning")->Get<Label>()->Text() == "1回表") {
        for (int i = 1; i <= 4; ++i) {
            const auto clips = Part(fmt::format("Board/Field/Runner{}", i))->Get<ClipPlayer>();
            // Collected over all frames, since the clip that leads home could be over by the time
            // the half ends.
            isHome |= clips->Playing("RegularTournament_ReplayCard4");
        }
        Frames(1);
    }
    EXPECT_FALSE(isHome);
}

TEST_F(Pennant_BattleTest, OnADoublePlayTheManFromThirdScoresAndTheManFromFirstIsOut) {
    // With two outs the half goes on and the run counts; with the third out the man from third
    // stays where he is.
    const Play ends[] = {{3, 2, 200, R"(,"add":1)"}, {3, 3, 200}};
    const char* runners[] = {R"(,"runner":[1,3],"runnerLineup":[2,1])",
                             R"(,"runner":[3,1],"runnerLineup":[1,2])"};
    for (const char* order : runners) {
        for (const Play& end : ends) {
            Half top{{1, 0, 65, R"(,"runner":[1],"runnerLineup":[1])"}, {2, 0, 67, order}};
            // A double play that ends the half needs one out before it, or the outs would jump
            // from 0 to 3.
            if (end.out == 3) top.push_back({9, 1, 300, order});
            top.push_back(end);
            if (end.out < 3) top.push_back({4, 3, 300});
            Watch(Match(top, ThreeOuts, R"("total":[0,0],"score":[{},{}])"));
            const std::string third = end.out == 3 ? " 1 2 3" : " 1 2 3 4";
            EXPECT_EQ(Ways(), (std::array<std::string, 3>{third, " 1 2Out", " 1Out"})) << order;
            // The half after this one is still to come; it is stopped so that the next Watch
            // doesn't run beside it.
            m_play.Stop();
        }
    }
}

// Without plays no card ever shows, so Watch returns only because the routine has ended.
TEST_F(Pennant_BattleTest, AMatchOfWhichNothingIsKnownEndsAtOnce) {
    Watch(R"({"battleStatusId":7,"battleData":{}})");
    Seconds(12);
    EXPECT_FALSE(m_play.Running());
}
