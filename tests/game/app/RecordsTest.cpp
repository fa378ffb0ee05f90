/*
 * Checks the records and small rules shared between scenes: signed results and base addresses from
 * the host, the batting order, advice for beginners, and how records are filled from JSON. Much of
 * this lives in static fields of GameData, so the fixture clears those it uses before and after a
 * test. Settings go to the test's own folder.
 */
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/app/CheckLoginBonusData.h"
#include "game/app/Common.h"
#include "game/app/CommonDef.h"
#include "game/app/ConditionData.h"
#include "game/app/EnumRandom.h"
#include "game/app/GameData.h"
#include "game/app/MascotBonusData.h"
#include "game/app/Native.h"
#include "game/app/Property.h"
#include "game/app/QuestCalls.h"
#include "game/data/JSONElement.h"
#include "tests/game/HostTest.h"

using namespace game;

namespace {

class RecordsTest : public HostTest {
protected:
    RecordsTest() {
        Files::SetDataFolder(Folder());
        GameData::Quest = nullptr;
        GameData::m_BatterParamArray.clear();
        // Stands before the first batter, so the first ChangeNextBatter gives index 0.
        GameData::m_NowBatterOrder = -1;
    }
    ~RecordsTest() override {
        GameData::Quest = nullptr;
        GameData::m_BatterParamArray.clear();
        Settings::Close();
    }

    /// Stands for a record that the play scenes define.
    template <class T>
    static std::shared_ptr<T> Some() {
        // The pointer shares ownership of an int and merely carries its address as a T. It may be
        // compared and tested for null, but never read through; T can stay an incomplete type.
        const auto held = std::make_shared<int>();
        return {held, reinterpret_cast<T*>(held.get())};
    }
};

}  // namespace

TEST_F(RecordsTest, PlayResultsAreSignedByTheHost) {
    // The second argument is appended to the host's hash, so "H" becomes "H:7".
    answers["getAnotherString"] = std::string(R"({"time":12,"hash":"H"})");
    EXPECT_EQ(Native::getAnotherString("abc", 7).ToString(), R"({"time":12,"hash":"H:7"})");
    EXPECT_EQ(TakeCalls(), "getAnotherString(abc:7)\n");
    // When the answer cannot be parsed, the time is 0 and the hash is made from the text sent,
    // "abc:7", with ":7" appended as usual.
    answers["getAnotherString"] = std::string("not JSON");
    EXPECT_EQ(Native::getAnotherString("abc", "7").ToString(), R"({"time":0,"hash":"abc:7:7"})");
}

TEST_F(RecordsTest, BaseUrlsAreAskedForOnceAndNeverEmpty) {
    answers.erase("getImageBaseUrl");
    EXPECT_EQ(Native::getImageBaseUrl(), Property::DEFAULT_IMG_URL);
    answers["getBaseUrl"] = std::string("http://game/");
    Native::getBaseUrl();
    // The host would answer differently now, but the first address is kept, and the call list
    // shows a single question.
    answers["getBaseUrl"] = std::string("http://other/");
    EXPECT_EQ(Native::getBaseUrl(), "http://game/");
    EXPECT_EQ(TakeCalls(), "getImageBaseUrl()\ngetBaseUrl()\n");
}

TEST_F(RecordsTest, BattersTakeTurns) {
    EXPECT_FALSE(GameData::NowBatterParam());
    EXPECT_FALSE(GameData::NowPitcherParam());
    auto& order = GameData::m_BatterParamArray;
    order = {Some<BatterParam>(), Some<BatterParam>(), Some<BatterParam>()};
    for (const size_t batter : {0, 1, 2, 0}) {
        EXPECT_EQ(GameData::ChangeNextBatter(), order[batter]);
    }
    // Takes the entry at index 3 if there is one; with three batters it falls back to order[0].
    EXPECT_EQ(GameData::HRDBNowBatterParam(), order[0]) << "there is no fourth";
    order.push_back(Some<BatterParam>());
    EXPECT_EQ(GameData::HRDBNowBatterParam(), order[3]);
}

TEST_F(RecordsTest, AdviceEndsWithPractice) {
    EXPECT_TRUE(GameData::IsNeedShowAdvice()) << "without a quest";
    GameData::Quest = Some<QuestData>();
    // The quest here is a mere address, so its id has to come from a replaced hook that does not
    // look into it.
    const auto questId = std::exchange(QuestCalls::QuestId, [](const QuestData&) { return 5; });
    EXPECT_TRUE(GameData::IsNeedShowAdvice());
    // The count stops at 100 after 150 calls, and by then the advice is over.
    for (int i = 0; i < 150; ++i) GameData::AddBattingCount();
    EXPECT_EQ(Settings::GetInt("BattingCount"), 100);
    EXPECT_FALSE(GameData::IsNeedShowAdvice());
    QuestCalls::QuestId = questId;
}

TEST_F(RecordsTest, RecordsKeepWhatStoodBeforeAMissingKey) {
    ConditionData condition;
    EXPECT_TRUE(condition.SetDataByJSON(JSONElement()));
    // A missing key returns false, but fields read before it keep their new values: 250000 becomes
    // 250 thousands, limited to 200, while IsShow is left alone.
    EXPECT_FALSE(condition.SetDataByJSON(JSONElement(R"({"type":2,"point":250000})")));
    EXPECT_EQ(condition.Point, 200);
    EXPECT_FALSE(condition.IsShow);
    // 1999 is rounded down to 1, and the time is too large for 32 bits, so it must be held in a
    // wider type.
    EXPECT_TRUE(condition.SetDataByJSON(
        JSONElement(R"({"type":1,"point":1999,"nextBattle":3,"nextBattleTime":5000000000})")));
    EXPECT_EQ(condition.Point, 1);
    EXPECT_EQ(condition.NextBattleTime, 5000000000);

    MascotBonusData mascot;
    // The season and team are missing, yet the id was already stored.
    EXPECT_FALSE(mascot.SetDataByJSON(JSONElement(R"({"prof":{"appear":"x"},"chara":{"id":9}})")));
    EXPECT_EQ(mascot.Id, 9);
    EXPECT_TRUE(mascot.SetDataByJSON(
        JSONElement(R"({"prof":{"appear":"x"},"chara":{"id":930,"season":"2301","team":5}})")));
    // Built from season, team and id, with the team padded to two digits: 5 becomes "05".
    EXPECT_EQ(mascot.ImageUrl, "2301/05/930.jpg");

    const auto bonus = CheckLoginBonusData::CreateDataFromResponse(
        JSONElement(R"({"bonusInfo":"gold","ticketAlert":{"url":"/ticket"}})"));
    // The title is absent from the response and stays empty, so the sum is just "gold".
    EXPECT_EQ(bonus.bonusInfo + bonus.infoTitle, "gold");
    ASSERT_TRUE(bonus.ticketAlert);
    EXPECT_EQ(bonus.ticketAlert->url, "/ticket");
    EXPECT_FALSE(CheckLoginBonusData::CreateDataFromResponse(JSONElement("{}")).ticketAlert);
}

TEST_F(RecordsTest, TypedTextLosesWhatTheServerCannotTake) {
    // The emoji, four bytes long in UTF-8, is removed; kanji, kana, é and ASCII stay.
    EXPECT_EQ(Common::UpdateValidEncoding("猫🐱はé!"), "猫はé!");
    EXPECT_EQ(Common::UpdateValidEncoding(""), "");
}

TEST_F(RecordsTest, RunnersGoAroundTheBases) {
    using CommonDef::Base;
    // From NoBase the way leads to HomeBase, and after ThirdBase it comes back there.
    Base base = Base::NoBase;
    for (const Base next :
         {Base::HomeBase, Base::FirstBase, Base::SecondBase, Base::ThirdBase, Base::HomeBase}) {
        base = CommonDef::GetNextBase(base);
        EXPECT_EQ(base, next);
    }
    // A value outside the enum does not advance but yields NoBase.
    EXPECT_EQ(CommonDef::GetNextBase(static_cast<Base>(9)), Base::NoBase);
    // The draw is random, so it is repeated to give a value outside the enum a chance to appear.
    for (int i = 0; i < 50; ++i) {
        EXPECT_NE(ToText(EnumRandom::RandomEnumValue<PitchCourse>()), "0") << "only members";
    }
}
