/*
 * Checks how replies are made from JSON files, whose texts beginning with = are Lua expressions,
 * and from Lua scripts, which run before the JSON file of the same name. Scripts read args and
 * change player, which lasts from one request to the next until another boot document is set.
 * SampleRepliesTest writes small files to pin down these rules, while SamplePlayerTest copies the
 * game's files and checks what they compute.
 */
#include "host/SampleReplies.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>

#include "tests/TestFolder.h"

using host::SampleReplies;
using testing::AllOf;
using testing::HasSubstr;

namespace {

/// Small files of the test's own.
class SampleRepliesTest : public testing::Test {
protected:
    void Write(const std::string& name, const std::string& text) {
        m_folder.Write("server/" + name, text);
    }
    std::string Ask(const std::string& action, const std::string& arguments = "{}") {
        try {
            // A mistake comes back as text, so tests can compare replies and messages in the same
            // way.
            return m_replies.Ask("/ajax/" + action, arguments);
        } catch (const std::exception& error) {
            return error.what();
        }
    }

    TestFolder m_folder;
    // Declared after m_folder because it is built from that folder's path, and members are built
    // in the order of their declaration.
    SampleReplies m_replies{m_folder.Path()};
};

/// The files that come with the game. Expressions in a file of the test's own see their functions.
class SamplePlayerTest : public testing::Test {
protected:
    SamplePlayerTest() {
        // A copy lets a test add files beside the game's own. The path is relative, so the tests
        // must run from the folder that holds samples. m_replies is built before this copy, so it
        // can't rely on files that its constructor would find.
        std::filesystem::copy("samples/server", m_folder.Path() / "server",
                              std::filesystem::copy_options::recursive);
    }
    std::string Value(const std::string& expression) {
        // Wraps the expression in a list of one and cuts the brackets off again: 1+1 gives [2],
        // then 2. A double quote would end the JSON text, so expressions use single ones.
        const std::string reply = m_replies.Fill("[\"=" + expression + "\"]", "test");
        return reply.substr(1, reply.size() - 2);
    }
    std::string Ask(const std::string& action, const std::string& arguments = "{}") {
        return m_replies.Ask("/ajax/" + action, arguments);
    }

    TestFolder m_folder;
    SampleReplies m_replies{m_folder.Path()};
};

}  // namespace

TEST_F(SampleRepliesTest, ScriptsChangeWhatLaterRepliesShow) {
    Write("player/league.json", R"({"mn": 100, "log": []})");
    // The first line shows an example of the arguments. Here mn comes as a string, so the script
    // turns it into a number: 100 + 20 = 120.
    Write("ajax/guild/invest.lua", R"(-- {"mn": "20", "name": "a"}
        player.league.mn = player.league.mn + tonumber(args.mn)
        table.insert(player.league.log, args.name)
        gained = 2 / 2)");
    // A bare = takes the value that has the member's own name, here gained. A null in the file
    // stays, while an expression that gives nil drops its member, as "none" in top.json shows.
    Write("ajax/guild/invest.json", R"({"gained": "=", "left": "=player.league.mn", "no": null})");
    Write("ajax/guild/top.json", R"({"league": "=player.league", "none": "=nil"})");
    // What the player types is no expression.
    EXPECT_EQ(Ask("guild/invest", R"({"mn": "20", "name": "=1+1"})"),
              R"({"gained":1,"left":120,"no":null})");
    EXPECT_EQ(Ask("guild/top"), R"({"league":{"log":["=1+1"],"mn":120}})");
}

TEST_F(SampleRepliesTest, ListsAndObjectsStayWhatTheyAre) {
    Write("player/a.json", R"({"none": {}, "list": [], "counts": {"12": 1, "2": 3}})");
    // "12" and 12 reach the same member. Empty tables from a file stay object or list as they
    // were; a new one becomes a list unless object marks it, which also keeps the key of {[1] =
    // 2}.
    Write("ajax/a/b.lua", R"(
        player.a.counts["12"] = player.a.counts[12] + 1
        return {a = player.a, made = {}, object = object {[1] = 2}, order = {1, 2}})");
    EXPECT_EQ(Ask("a/b"), R"({"a":{"counts":{"2":3,"12":2},"list":[],"none":{}},)"
                          R"("made":[],"object":{"1":2},"order":[1,2]})");
}

TEST_F(SampleRepliesTest, FilesOfABootDocumentComeFirst) {
    Write("player/league.json", R"({"id": 77})");
    Write("ajax/a/top.json", R"({"id": "=player.league and player.league.id or 0"})");
    Write("ajax/a/join.lua", "player.league = {id = 78}");
    Write("NoLeague/player/league.json", "null");
    Write("Other/ajax/a/top.json", R"({"other": true})");
    // The null in NoLeague's folder hides the common league, so the id is 0 until the join sets
    // 78.
    m_replies.SetDocument("NoLeague");
    EXPECT_EQ(Ask("a/top"), R"({"id":0})");
    Ask("a/join");
    EXPECT_EQ(Ask("a/top"), R"({"id":78})");
    m_replies.SetDocument("Other");
    EXPECT_EQ(Ask("a/top"), R"({"other":true})");
    // Third has no files of its own, so the common ones hold again. The 78 of the earlier join is
    // gone, because player starts anew with a document.
    m_replies.SetDocument("Third");
    EXPECT_EQ(Ask("a/top"), R"({"id":77})");
}

TEST_F(SampleRepliesTest, MistakesNameFileAndLine) {
    Write("scripts/half.lua", "function half(x)\n    return x / 2\nend\nfunction leak() x = 1 end");
    struct Case {
        const char* file;
        const char* text;
        std::vector<const char*> message;
    };
    // When a function from scripts fails, the message names its line and that of the caller. The
    // endless loop and the string that doubles at each turn have to be stopped, and 0 / 0 and a
    // table within itself have no form in JSON.
    const Case cases[] = {
        {"a.json",
         "{\n\"x\": \"=haf(2)\"}",
         {"a.json:2: nothing is called haf; did you mean half"}},
        {"b.json", "{\n\n\"x\": \"=half({})\"}", {"half.lua:2: ", "b.json:3"}},
        {"c.json", R"({"half": "="})", {"c.json:1: half is a function"}},
        {"d.json", "{\"x\": 1\n\"y\": 2}", {"d.json:2: Missing a comma"}},
        {"e.json", R"({"x": "=1 +"})", {"e.json:1: unexpected symbol"}},
        {"f.lua", "local x = 1\nif x then", {"f.lua:2: "}},
        {"g.lua", "leak()", {"half.lua:4: x must be local", "g.lua:1"}},
        {"h.lua", "while true do end", {"h.lua:1: this goes on for ever"}},
        {"i.lua", "local x = 'x' while true do x = x .. x end", {"/ajax/i takes all memory"}},
        {"j.lua", "return {n = {0 / 0}}", {"/ajax/j: n.1 is"}},
        {"k.lua", "local t = {} t.t = t return t", {"contains itself"}},
    };
    for (const Case& test : cases) {
        Write(std::string("ajax/") + test.file, test.text);
        // The action is the first letter of the file name, so each case needs a letter of its own.
        const std::string message = Ask(std::string(test.file, 1));
        for (const char* part : test.message) EXPECT_THAT(message, HasSubstr(part));
    }
    EXPECT_THAT(SampleReplies::Check(m_folder.Path()), testing::SizeIs(std::size(cases)));
}

TEST_F(SampleRepliesTest, ScriptsCannotReachTheMachine) {
    for (const char* name : {"io", "os", "package", "debug", "require", "load", "loadfile",
                             "dofile", "_G", "setmetatable", "string.dump"}) {
        Write("ajax/a.lua", fmt::format("return {{x = {}(1)}}", name));
        EXPECT_THAT(Ask("a"),
                    testing::AnyOf(HasSubstr("nothing is called"), HasSubstr("nil value")))
            << name;
    }
    Write("secret.json", R"({"secret": 1})");
    // The file lies beside ajax, so this path would lead to it if dots were followed.
    EXPECT_THAT(Ask("../secret"), HasSubstr("no request"));
}

TEST_F(SampleRepliesTest, ArgumentsInAScriptsFirstLineLetItBeChecked) {
    // Check runs the script with the example values, so count is 2 and x is 3. The ? lets requests
    // leave the argument out. Without this line count is nil, and adding 1 fails.
    Write("ajax/a.lua", "-- {\"count?\": 2}\nreturn {x = args.count + 1}");
    EXPECT_THAT(SampleReplies::Check(m_folder.Path()), testing::IsEmpty());
    Write("ajax/a.lua", "return {x = args.count + 1}");
    EXPECT_THAT(SampleReplies::Check(m_folder.Path()), testing::ElementsAre(HasSubstr("a.lua:1")));
}

TEST_F(SampleRepliesTest, RequestsAreHeldToTheArgumentsThatTheirScriptShows) {
    Write("ajax/a.lua", R"(-- {"id": 3, "name": "x", "all?": false})");
    Write("ajax/none.lua", "return {}");
    Write("ajax/json.json", "{}");
    // Arguments are held to the kind of the example, not its value: 2.5 passes for 3, but "2"
    // doesn't. An optional one must be of its kind when it is sent, and _type is let through. A
    // script without such a line takes no arguments, while an action with just a JSON file isn't
    // checked.
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {"a", R"({"_type": 5, "id": 2.5, "name": "y"})", "{}"},
        {"a", R"({"id": 2, "name": "y", "all": true})", "{}"},
        {"a", R"({"id": 2})", R"(a.lua:1: /ajax/a came without "name", such as "x")"},
        {"a", R"({"id": "2", "name": "y"})", R"(with "id": "2", which isn't a number such as 3)"},
        {"a", R"({"id": 2, "name": "y", "all": 1})", "which isn't true or false such as false"},
        {"a", R"({"id": 2, "name": "y", "nane": 1})", R"(with "nane": 1, which this line doesn't)"},
        {"a", R"({"id": 2, "name": "y", "nane": 1})", "did you mean name?"},
        {"none", R"({"id": 2})", "none.lua:1: "},
        {"json", R"({"id": 2})", "{}"},
    };
    for (const auto& [action, arguments, answer] : cases) {
        EXPECT_THAT(Ask(action, arguments), HasSubstr(answer));
    }
}

TEST_F(SamplePlayerTest, WhoCannotPayGetsBackWhatTheRequestHasPaid) {
    // The money is paid before the cans, of which there are 3. Asking for 4 must give back the 100
    // and stop before gain; with 3, bc grows from 3 to 5. A negative price is refused, as it would
    // add money.
    m_folder.Write("server/ajax/shop/buy.lua", R"(-- {"money": 100, "cans": 4}
        pay("money", args.money)
        pay(3, args.cans)
        gain("bc", 2))");
    EXPECT_EQ(Ask("shop/buy", R"({"money": 100, "cans": 4})"),
              R"({"error":"回復缶Lightが足りません"})");
    EXPECT_EQ(Value("{player.user.money, player.items[3], player.user.bc}"), "[125000,3,3]");
    EXPECT_EQ(Ask("shop/buy", R"({"money": 100, "cans": 3})"), "{}");
    EXPECT_EQ(Value("{player.user.money, player.items[3], player.user.bc}"), "[124900,0,5]");
    EXPECT_THAT(Ask("shop/buy", R"({"money": -100, "cans": 0})"), HasSubstr("error"));
    EXPECT_EQ(Value("player.user.money"), "124900");
}

TEST_F(SamplePlayerTest, StrengthFollowsTheAptitudes) {
    const auto strength = [&](const char* position, const char* order, int field) {
        return Value(
            fmt::format("cardStrength({{p1 = 1000, p2 = 800, p3 = 600, chara = {{mainPos = 5, "
                        "positions = {{[5] = {}}}, lineups = {{[4] = {}}}}}}}, {}, 4)",
                        position, order, field));
    };
    // The card's three values add up to 2400. At field 9 an order of 2 gives 2600 and an order of
    // 1 gives 2470, which is 95 percent of it.
    EXPECT_EQ(strength("3", "1", 5), "2360");
    EXPECT_EQ(strength("3", "2", 9), "2600");
    EXPECT_EQ(strength("3", "1", 9), "2470");
    EXPECT_EQ(strength("3", "2", 6), "2000") << "no grade for that place";
    EXPECT_EQ(strength("3", "2", 0), "0");
}

TEST_F(SamplePlayerTest, TheLineUpChangesOnAllScreens) {
    const std::string before = Value("strength()");
    EXPECT_EQ(Value("batters(2)[1].prof.eng"), "\"TAKAMORI\"");
    m_folder.Write("server/ajax/team.lua",
                   "-- {\"lineup\": \"\", \"pos\": \"\"}\nlineUp(args.lineup, args.pos)");
    // 5301 is second in lineup and eighth in pos, hence 2 and 8 below. 5303 is in neither list, so
    // its lineup is 0.
    EXPECT_EQ(Ask("team", R"({"lineup": "5302,5301,0", "pos": "0,0,5302,0,0,0,0,5301"})"), "{}");
    EXPECT_EQ(Value("batters(2)[1].prof.eng"), "\"FUJISHIRO\"");
    EXPECT_EQ(
        Value("{player.cards[5301].lineup, player.cards[5301].pos, player.cards[5303].lineup}"),
        "[2,8,0]");
    EXPECT_NE(Value("strength()"), before);
}

TEST_F(SamplePlayerTest, EnergyIsPaidForInEachEventsOwnWay) {
    struct Case {
        const char* arguments;
        int energy;
        const char* left;  // balls, stamina, cost, cans, light cans, ace cans
    };
    // Each row begins with energy 0 and stores of [3,60,110,2,3,2]. Energy stops at 5 even when
    // more is paid for: one light can gives 3, so two would give 6, and both are used up. Item 9
    // fills the energy and takes nothing from these stores.
    const Case cases[] = {
        {"by = 'qBall', cost = 2", 2, "[1,60,110,2,3,2]"},
        {"by = 'actionHalf', cost = 3", 3, "[3,30,110,2,3,2]"},
        {"by = 'attack', cost = 6", 5, "[3,60,0,2,3,2]"},
        {"by = 'item', itemId = 3, count = 1", 3, "[3,60,110,2,2,2]"},
        {"by = 'item', itemId = 1", 5, "[3,60,110,1,3,2]"},
        {"means = 2, useCount = 3", 3, "[0,60,110,2,3,2]"},
        {"means = 4", 3, "[3,30,110,2,3,2]"},
        {"itemId = 0, itemCount = 2", 5, "[3,0,110,2,3,2]"},
        {"itemId = 3, itemCount = 2", 5, "[3,60,110,2,1,2]"},
        {"itemId = 9, itemCount = 1", 5, "[3,60,110,2,3,2]"},
        {"cost = 2, itemId = 13, count = 2", 2, "[3,60,110,2,3,0]"},
    };
    // Each row sends a few of the arguments, so all are optional. The script first sets user and
    // items back, or one row would pay with what the last one left.
    m_folder.Write("server/ajax/refill.lua",
                   R"(-- {"by?": "", "means?": 1, "itemId?": 1, "cost?": 1, "count?": 1, )"
                   R"("itemCount?": 1, "useCount?": 1}
        player.user = copy(start)
        player.items = object {[1] = 2, [3] = 3, [13] = 2}
        local event, user, items = {energy = 0, most = 5}, player.user, player.items
        refill(event, args)
        return {e = event.energy, l = {user.bc, user.act, user.atk, items[1], items[3], items[13]}})");
    m_folder.Write("server/scripts/start.lua", "start = copy(player.user) start.atk = 110");
    for (const Case& test : cases) {
        const std::string arguments = Value(fmt::format("object {{{}}}", test.arguments));
        EXPECT_EQ(Ask("refill", arguments),
                  fmt::format(R"({{"e":{},"l":{}}})", test.energy, test.left))
            << test.arguments;
    }
}

TEST_F(SamplePlayerTest, AWonStageOpensTheNext) {
    m_replies.SetDocument("BATTING_BOSS_2016");
    const char* const result = R"({"stageId": 108, "score": 9000, "success": true,
                                   "doesDropOut": false, "hSeed": "h", "hTime": "1"})";
    const std::string won = Ask("quest2016/bossbattingresult", result);
    EXPECT_THAT(won, AllOf(HasSubstr(R"("addMoney":1800)"), HasSubstr("マネー500"),
                           HasSubstr(R"("growing":3)")));
    EXPECT_EQ(Value("{player.quest.worlds[1].area[1].state, stage(108).state}"), "[3,4]");
    // The start's 125000, the reply's addMoney and the reward of 500. Sending the same result
    // again brings no mission rewards.
    EXPECT_EQ(Value("player.user.money"), std::to_string(125000 + 1800 + 500));
    EXPECT_THAT(Ask("quest2016/bossbattingresult", result), HasSubstr(R"("missionIncentives":[])"));
}

TEST_F(SamplePlayerTest, FirstPageAndRankingTellTheSamePlace) {
    for (int pitcher = 1; pitcher <= 9; ++pitcher) {
        Ask("eventstruckout/pitching-play",
            fmt::format(R"({{"pitcher":{},"panel":"2","point":5000,"time":1,"control":2}})",
                        pitcher));
    }
    // Each text is the tail of an expression, and value puts like(' in front. The first becomes
    // like('eventstruckout/top', {}).eventBestRanking, which reads one member of another action's
    // reply.
    const std::pair<const char*, const char*> pages[] = {
        {"eventstruckout/top', {}).eventBestRanking", "eventstruckout/ranking', {}).myRecord.rank"},
        {"pennant2016/top', {}).user.ranking",
         "pennant2016/rankinglist', {}).playerStatus.rankInfo.rank"},
        {"eventraid/top', {}).guildRanking",
         "eventraid/rankingtypelist', {}).guildRanking.guildRank"}};
    for (const auto& [first, ranking] : pages) {
        const auto value = [this](const char* page) {
            return Value(fmt::format("like('{}", page));
        };
        EXPECT_EQ(value(first), value(ranking)) << first;
    }
}

TEST_F(SamplePlayerTest, AGameWithoutPointsIsNeitherPraisedNorPaid) {
    Ask("eventslugger/batting-ready", R"({"target": 2002, "index": 0, "rush": 0})");
    std::string last;
    for (int batter = 1; batter <= 3; ++batter) {
        last = Ask("eventslugger/batting-play",
                   fmt::format(R"({{"batter":{},"panel":0,"panelScale":1,"nTime":1}})", batter));
    }
    EXPECT_THAT(last, AllOf(HasSubstr(R"("finish":true)"), HasSubstr(R"("isHighScore":false)")));
    EXPECT_THAT(Ask("eventslugger/top"), HasSubstr(R"("incentives":[])"));
}

TEST(SampleFilesTest, AllRepliesOfTheGameEvaluate) {
    // Scripts run with the examples from their first lines, so a new script that calculates with
    // its arguments needs such a line to pass.
    EXPECT_THAT(SampleReplies::Check("samples"), testing::IsEmpty());
}
