/*
 * Checks the league's records and texts without opening a screen. Most tests send a JSON reply
 * through LeagueData into the shared TopData and then ask that record for emblem parts, feed
 * entries, prices or remaining times; the last two fill pressure home run records of their own.
 * All of them run on a clock that stands still, so that ages come out as exact strings. Records
 * and clock belong to the whole process, which is why the fixture takes both back when a test
 * ends.
 */
#include "engine/data/Date.h"
#include "game/league/activity/LeagueMainViewInterLeagueUI.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueText.h"
#include "game/league/pressurehomerun/PressureHomeRunBattingData.h"
#include "tests/TestWorld.h"

using namespace game;
using namespace game::League;

namespace {

class LeagueDataTest : public WorldTest {
protected:
    LeagueDataTest() {
        engine::Date::SetClock([] { return Now; });
    }
    ~LeagueDataTest() override {
        // A fixed clock or a filled record left behind would reach the next test in the same
        // process.
        engine::Date::SetClock(nullptr);
        LeagueData::ReleaseDataAll();
    }

    static std::string Before(int64_t seconds) {
        return engine::Date::Local(Now - seconds).Format("yyyy-MM-dd HH:mm:ss");
    }
    // The reference leads into the shared record, so it must not be used once ReleaseDataAll has
    // run.
    static TopData& Read(const char* reply) {
        LeagueData::DeserializeTopData(JSONElement(reply));
        return LeagueData::Top();
    }

    static constexpr int64_t Now = 1'744'772'400, Hour = 3600;
};

}  // namespace

TEST_F(LeagueDataTest, AgesAreRoundedToTheEvenNumber) {
    EXPECT_EQ(LeagueText::Ago(Before(30)), "たった今");
    // Halves go to the even neighbour: 1.5 hours and 1.5 days both become 2, and the 2.5 days of
    // the last login below become 2 as well, not 3.
    EXPECT_EQ(LeagueText::Ago(Before(90 * 60)), "2時間前");
    EXPECT_EQ(LeagueText::Ago(Before(36 * Hour)), "2日前");
    // Text that can't be read as a date gives no age at all.
    EXPECT_EQ(LeagueText::Ago("soon"), "");
    EXPECT_EQ(LeagueText::LastLogin(Before(24 * Hour)), "最終ログイン:1日前");
    EXPECT_EQ(LeagueText::LastLogin(Before(23 * Hour)), "最終ログイン:24時間以内");
    EXPECT_EQ(LeagueText::LastLogin(Before(60 * Hour)), "最終ログイン:2日前");
    EXPECT_EQ(LeagueText::Countdown(51 * Hour + 62), "51時間1分2秒");
}

TEST_F(LeagueDataTest, NamesAreMeasuredAsTheServerCounts) {
    // An empty answer means that the name is fine. These twelve characters take 36 bytes in UTF-8,
    // so the limit of 12 has to be counted in characters.
    EXPECT_EQ(LeagueText::NameFault("一二三四五六七八九十一二"), "");
    EXPECT_EQ(LeagueText::NameFault("一二三四五六七八九十一二三"),
              "リーグ名は12文字以内で入力してください");
    // Full-width and ordinary spaces both count as blank.
    EXPECT_EQ(LeagueText::NameFault("　 　"), "リーグ名にはスペース以外の文字も入力してください");
    EXPECT_EQ(LeagueText::NameFault(""), "リーグ名を入力してください");
}

TEST_F(LeagueDataTest, PicturesLieWhereTheirKeySays) {
    const BaseUrlInfo base{.em = "img/emblem/", .tp = "p/"};
    EXPECT_EQ(base.ReplaceBaseUrl("em:77.png"), "img/emblem/77.png");
    // The key is replaced wherever it stands, not just at the start; an unknown key or none leaves
    // the text as it was.
    EXPECT_EQ(base.ReplaceBaseUrl("tp:a/tp:b.png"), "p/a/p/b.png");
    EXPECT_EQ(base.ReplaceBaseUrl("xy:77.png"), "xy:77.png");
    EXPECT_EQ(base.ReplaceBaseUrl("77.png"), "77.png");
}

TEST_F(LeagueDataTest, EmblemPartsComeByPatternAndColour) {
    TopData& top = Read(R"({"baseUrlInfo":{"emp":"p/"},"emblemPartsUrlInfo":[
        {"mc":2,"mp":2,"ur":"emp:b%COLOR%_%PATTERN%"},{"mc":0,"mp":3,"ur":"emp:m%PATTERN%"}]})");
    const EmblemPartsInfo& base = *top.GetEmblemPartsInfo(EmblemPartsType::BASE);
    const auto parts = base.EmblemPartsList();
    ASSERT_EQ(parts.size(), 4u);
    // Colours run fastest: with two colours and two patterns the order is 01_01, 02_01, 01_02,
    // 02_02, so index 2 is colour 1 of pattern 2.
    EXPECT_EQ(parts[2].url, "p/b01_02");
    EXPECT_EQ(base.IndexOf(1, 2), 2);
    // The range has to be checked first, since (1 - 1) * 2 + (3 - 1) is also 2, the index of
    // another part.
    EXPECT_EQ(base.IndexOf(3, 1), -1);
    const EmblemPartsInfo& plain = top.emblemPartsUrlInfo[1];
    // A part without colours still yields one entry for each pattern, with colour 0.
    EXPECT_EQ(plain.EmblemPartsList().back().Color, 0);
    EXPECT_EQ(plain.IndexOf(0, 3), 2);
    EXPECT_EQ(top.GetEmblemPartsInfo(EmblemPartsType::MOTIF), nullptr);
}

TEST_F(LeagueDataTest, AFurtherPageAddsOnlyNewEntries) {
    TopData& top = Read(R"({"activityInfo":[{"id":"3","ty":19,"dl":["4","500"]},{"id":"2"}],
        "activityMessageMaster":[{"ty":19,"fm":"%PARAM1%練習場%PARAM2%"}]})");
    EXPECT_EQ(top.activityInfo[0].FormatText(), "打力練習場500");
    EXPECT_EQ(top.activityInfo[1].FormatText(), "");
    // Entry 2 is already held, so only 1 is added to the two; the message texts survive because a
    // further page doesn't carry them.
    top.DeserializeActivity(JSONElement(R"({"activityInfo":[{"id":"2"},{"id":"1"}]})"), true);
    EXPECT_EQ(top.activityInfo.size(), 3u);
    EXPECT_EQ(top.activityMessageMaster.size(), 1u);
    // A first page replaces everything, including message texts that it lacks.
    top.DeserializeActivity(JSONElement(R"({"activityInfo":[{"id":"2"}]})"), false);
    EXPECT_EQ(top.activityInfo.size(), 1u);
    EXPECT_TRUE(top.activityMessageMaster.empty());
}

TEST_F(LeagueDataTest, ReplyKeepsWhatItLacks) {
    TopData& top = Read(R"({"adInfo":{"remainCnt":2,"remainSec":125,"items":[{"id":11,"price":5}],
        "openHms":[[930,1200]]},"GuildBattleImg":{"im":"a","fm":"b"},
        "GuildBattleAdCampaignImg":{"im":"c"},"battleInfo":{"st":2}})");
    top.Deserialize(JSONElement("{}"));
    EXPECT_EQ(top.adInfo.OpenHmList().at(0).closeAt, 1200);
    EXPECT_EQ(top.adInfo.AdItems().at(0).Price(), 5);
    // The campaign picture has only an im, which takes the place of "a", while fm keeps its "b".
    EXPECT_EQ(top.GuildBattleImg.im + top.GuildBattleImg.fm, "cb");
    EXPECT_EQ(top.battleInfo.Status(), InterLeagueState::ACTIVE);
    EXPECT_EQ(
        LeagueMainViewInterLeagueUI::GetTimeText(LeagueMainViewInterLeagueUI::GetRemainSecond()),
        "02:05");
}

TEST_F(LeagueDataTest, FacilityGrowsAsFarAsMoneyAndLevelGo) {
    // Doubled braces are literal ones; the three empty pairs take money, level and highest rank in
    // that order.
    const char* reply = R"({{"guildInfo":{{"id":1,"mn":{},"lv":{}}},"stadiumMaster":[{{"id":1}}],
        "facilityInfo":[{{"ty":1,"rk":1,"mrk":{}}}],
        "facilityMaster":[{{"ty":1,"rk":2,"pr":100,"lv":5}}]}})";
    struct Case {
        int money, level, most;
        bool grows;
    };
    // The first case meets the price of 100 and the level of 5 exactly, and each other case misses
    // just one condition.
    for (const Case& it : {Case{100, 5, 2, true}, Case{99, 5, 2, false}, Case{100, 4, 2, false},
                           Case{100, 5, 1, false}}) {
        TopData& top = Read(fmt::format(fmt::runtime(reply), it.money, it.level, it.most).c_str());
        EXPECT_EQ(top.facilityInfo[0].IsUpgrade(), it.grows) << it.money << ' ' << it.level;
    }
}

TEST_F(LeagueDataTest, PlaysAreHeldOnceAndInTheirOrder) {
    PressureHomeRunTopData top;
    // This number is 2^53 + 1, which a double can't hold, so reading it as one would change the
    // last digit.
    top.Deserialize(JSONElement(R"({"battingHistories":[{"userPHHId":9007199254740993},
        {"userPHHId":5}],"eventData":{"comboCount":20},"rewards":[{"requiredComboCount":15}]})"));
    top.DeserializeBattingHistory(
        JSONElement(R"({"battingHistories":[{"userPHHId":5},{"userPHHId":4}],
                        "battingHistoryPageNum":1})"));
    ASSERT_EQ(top.battingHistories.size(), 3u);
    EXPECT_EQ(top.battingHistories[0].userPHHId, 4u);
    EXPECT_EQ(top.battingHistories[2].userPHHId, 9007199254740993u);
    EXPECT_EQ(top.battingHistoryPageNum, 1);
    // 15 less 20 must stop at 0, as an unsigned count would wrap.
    EXPECT_EQ(top.GetRewardRemainingCount(), 0u) << "the combo is past the reward";
    top.DeserializeBattingHistory(
        JSONElement(R"({"battingHistories":[{"userPHHId":7},{"userPHHId":7},{"userPHHId":4}]})"));
    EXPECT_EQ(top.battingHistories.size(), 5u) << "only plays that were held before are left out";
}

TEST_F(LeagueDataTest, AResultWithoutPlaysIsAFailure) {
    PressureHomeRun::PressureHomeRun_BattingResultData data;
    PressureHomeRun::PressureHomeRun_BattingResultData::Deserialize(data, JSONElement("{}"));
    EXPECT_EQ(data.GetBattingResult(), PressureHomeRun::BattingResultType::FAILURE);
    EXPECT_FALSE(data.rewards);
}
