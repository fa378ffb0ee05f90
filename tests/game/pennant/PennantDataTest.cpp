/*
 * Reads replies into PennantData and checks what the screens take from it: the calendar strip,
 * resting pitchers, events and the texts of the results. Time comes from a clock that the fixture
 * controls, so a test lets seconds pass by raising its now member. Read() applies each reply to
 * the same object, which shows what a reply replaces and what survives when it is missing. The
 * last test checks the date texts of the incentive dialog without the fixture.
 */
#include "game/pennant/PennantData.h"

#include <gtest/gtest.h>

#include "game/pennant/top/UI_PennantIncentiveDialog.h"

using namespace game;

namespace {

class PennantDataTest : public testing::Test {
protected:
    PennantDataTest() {
        // The clock reads a member of this fixture, so the destructor has to remove it before the
        // object is gone.
        Date::SetClock([this] { return now; });
    }
    ~PennantDataTest() override {
        Date::SetClock(nullptr);
        // This value is static and would be carried into the next test.
        PennantData::m_befoureGauge = -1;
    }

    void Read(std::string reply) { data.Deserialize(JSONElement(reply)); }
    std::string Days(const std::string& nowDt) {
        Read(fmt::format(R"({{"nowDt":"{}"}})", nowDt));
        std::string days;
        for (const auto& day : data.calendar) {
            // An "x" marks a day that is over and "!" marks today.
            days += day.date + (day.isFinish ? "x " : day.currentDay ? "! " : " ");
        }
        return days;
    }

    int64_t now = 1'000'000;
    PennantData data;
};

}  // namespace

TEST_F(PennantDataTest, TheStripShowsThisWeekUpToNextMonday) {
    // The month is written for the days up to today and for the first of a month, as in 5/1. Later
    // days show their number alone, and a date that can't be read leaves the strip empty.
    EXPECT_EQ(Days("2019-04-15 12:00:00"), "4/15! 16 17 18 19 20 21 22 ");
    EXPECT_EQ(Days("2019-04-21 23:59:59"), "4/15x 4/16x 4/17x 4/18x 4/19x 4/20x 4/21! 22 ");
    EXPECT_EQ(Days("2019-04-30 00:00:00"), "4/29x 4/30! 5/1 2 3 4 5 6 ");
    EXPECT_EQ(Days("soon"), "");
}

TEST_F(PennantDataTest, RestsRunDownAndCansEndThem) {
    Read(
        R"({"portionAceCount":2,"pennant":{"rotation":[{"name":"一","isSelect":true,"restSec":90000},
            {"name":"二","restSec":42},{"name":"三","restSec":303},{"name":"四"}]}})");
    auto& rotation = data.pennant.rotation;
    // 90000 seconds are 25 hours, which aren't turned into days. 303 seconds give 05:03, and below
    // a minute the bare number is shown.
    EXPECT_EQ(rotation[0].RestTime(), "回復まで\n25:00:00");
    EXPECT_EQ(rotation[1].RestTime(), "回復まで\n42");
    EXPECT_EQ(rotation[2].RestTime(), "回復まで\n05:03");
    EXPECT_FALSE(rotation[3].isRest());
    // No new reply is read: the rest of 42 seconds ends because the clock has moved on by 43.
    now += 43;
    EXPECT_FALSE(rotation[1].isRest());
    EXPECT_EQ(rotation[1].RestTime(), "");

    const JSONElement reply(R"({"item":{"id":13,"cnt":0},"recoveredPitcherIndex":"0,2,9,x,-1,"})");
    // Of the list only 0 and 2 name a pitcher. 9 and -1 are outside the rotation of four, "x" is
    // no number, and the last comma leaves an empty entry; these are skipped. The text counts from
    // 1.
    EXPECT_EQ(data.ReceiveRecoveryJson(reply), "先発1: [ffff00]一[-]\n先発3: [ffff00]三[-]\n");
    EXPECT_EQ(data.portionAceCount, 0);
    EXPECT_FALSE(rotation[0].isRest() || rotation[2].isRest());
    EXPECT_EQ(data.ReceiveRecoveryJson(JSONElement(R"({"recoveredPitcherIndex":""})")), "");
}

TEST_F(PennantDataTest, EachReplyBringsItsOwnNewsAndKeepsWhatItLacks) {
    Read(
        R"({"user":{"nowClass":3,"isBrixaClass":true},"pennant":{"currentWinNum":4},"tournament":{"border":{"rp":900}},
            "eventData":{"miracle":{"parameters":{"currentPoint":5}},"miracleSlot":{}},
            "action":{"classDiff":1,"prevWeek":{"winCount":9},"prevDaily":{"incentives":[]}}})");
    EXPECT_TRUE(data.IsQVXOpen() && data.IsBrixaClass());
    EXPECT_EQ(data.pennant.tournament->border.rp, 900);
    EXPECT_EQ(data.action.classDiff, 1);
    EXPECT_FALSE(data.action.prevWeek->incentives);
    // An empty list is still a list, unlike the missing one in prevWeek.
    EXPECT_TRUE(data.action.prevDaily->incentives);
    EXPECT_TRUE(data.eventData.IsMiracleSlot()) << "without parameters, too";
    EXPECT_EQ(data.GetViewStatusMiracleSlot_Matching(), 1);

    // The action, the tournament and the slot belong to a single reply and are gone after this
    // one, while the user, the wins and the miracle event stay.
    Read(R"({"eventData":{}})");
    EXPECT_FALSE(data.IsQVXOpen());
    EXPECT_EQ(data.action.classDiff, PennantData::Action::NoClassDiff);
    EXPECT_EQ(data.pennant.currentWinNum, 4);
    EXPECT_EQ(data.user.nowClass, 3);
    EXPECT_TRUE(data.eventData.IsMiracleBatting());
    EXPECT_FALSE(data.eventData.IsMiracleSlot());
}

TEST_F(PennantDataTest, TheMascotsRushAndTheChallengeWorldRunDown) {
    Read(R"({"eventData":{"challengeWorld":{"isOpen":1,"isOpenSec":90},
            "miracle":{"schedules":{"endAt":1005000},"parameters":{"isRush":true,"feverEndAt":1004209}}}})");
    const auto& events = data.eventData;
    // 1004209 - 1000000 = 4209 seconds, which is 70 minutes and 9 seconds; minutes go on past 60.
    EXPECT_EQ(events.miracle->GetRashEndAt(), "70分09秒");
    EXPECT_TRUE(events.IsEventWorldOpen() && data.IsTobboRash() && events.IsEventRunning());
    EXPECT_EQ(data.GetViewStateMiracle_Matching(), 2);
    EXPECT_EQ(events.miracle->strIncentiveName(), "すべて獲得しました");
    // The clock now stands exactly at endAt, and the event already counts as over.
    now += 5000;
    EXPECT_EQ(events.miracle->GetRashEndAt(), "00分00秒");
    EXPECT_FALSE(events.IsEventWorldOpen() || data.IsTobboRash() || events.IsEventRunning());
}

TEST_F(PennantDataTest, TheSlotRemembersItsGaugeBeforeTheLastGain) {
    const auto slot = [this](const std::string& parameters) {
        Read(R"({"eventData":{"miracleSlot":{"parameters":{)" + parameters + "}}}}");
        // Hands out a copy, so that the first state can still be checked after another reply.
        return *data.eventData.miracleSlot;
    };
    const auto rush =
        slot(R"("currentPoint":20000000000,"gainedPoint":5,"rushPoint":70,"rushMode":0,
                              "gainedSymbolBonusPoint":10,"modeAnimation":1,"reels":[])");
    // The 20000000000 points exceed an int and are held at its largest value. The number for
    // display stops at seven digits.
    EXPECT_EQ(rush.nMedalNum(), 2147483647);
    EXPECT_EQ(rush.nViewMedalNum(), 9999999);
    EXPECT_EQ(rush.nCurrentGauge(), 70);
    // The gauge stands at 70 after a gain of 10, so it was at 60 before.
    EXPECT_EQ(PennantData::m_befoureGauge, 60);
    EXPECT_EQ(rush.parameters.reels, (std::vector{0, 0, 0}));
    EXPECT_TRUE(rush.IsTobboRashEffect && !rush.IsMiracleZone());

    const auto after = slot(R"("feverPoint":30,"beforeMode":2,"gainedSymbolBonusPoint":10)");
    EXPECT_TRUE(after.IsFinishTobboRash);
    // Here the rush has ended, so no earlier gauge is kept, although 10 points were gained again.
    EXPECT_EQ(PennantData::m_befoureGauge, -1);
}

TEST(PennantResultTexts, NameTheWeekAndTheDayBefore) {
    using Dialog = UI_PennantIncentiveDialog;
    // The Sunday still belongs to the week from 4/8, so the week before it is the one from 4/1.
    // One day later the text moves on by a week.
    EXPECT_EQ(Dialog::WeekText("2019-04-14 10:00:00"), "4/1〜4/7") << "a Sunday";
    EXPECT_EQ(Dialog::WeekText("2019-04-15 10:00:00"), "4/8〜4/14") << "a Monday";
    EXPECT_EQ(Dialog::DayText("2019-04-01 00:10:00"), "3/31");
    PennantData data;
    data.nowDt = "2019-04-15 10:00:00";
    // There are no days to look the class up in, which gives -1.
    EXPECT_EQ(Dialog::DayClass(data), -1);
    data.lastWeek = {{.dateTime = "2019-04-13", .dateClass = 2},
                     {.dateTime = "2019-04-14", .dateClass = 3}};
    EXPECT_EQ(Dialog::DayClass(data), 3) << "yesterday was in the last week";
    EXPECT_EQ(Dialog::WeekClass(data), 3);
}
