/*
 * Checks how a battle reply becomes a MatchResult, and what the playback derives from it: the
 * current pitcher, who won an ability duel, the commentary to speak and the bases a runner passes.
 * Helpers compose the JSON from a player, the fixed part of a match and optional extras. The
 * commentary tests set the play in the match's Progress first, since FindVoice reads it from there
 * and not from an argument.
 */
#include "game/playback/battle/MatchResult.h"

#include "game/playback/battle/AbilitySmallContoller.h"
#include "game/playback/battle/CharacterManager.h"
#include "game/playback/battle/VoicePlayer.h"
#include "tests/game/HostTest.h"

using namespace game;
using namespace game::Playback;

using MatchResultTest = HostTest;

namespace {

// Doubled braces are literal ones for fmt. The second value becomes 45 in ParamList, which is
// param2 40 plus servant2 5, and the name is split at its blank into family name and the rest.
std::string Player(int position) {
    return fmt::format(
        R"({{"position":{},"param1":60,"param2":40,"servant2":5,"chara":{{"uniform":"7","team":5,)"
        R"("season":1901,"id":"301","pv":1,"rarityGroup":"SR"}},"profile":{{"name":"見本 打者"}}}})",
        position);
}

// The extra text lands inside battleData right behind the score, so it has to begin with a comma.
std::string Param(const std::string& more = "") {
    return fmt::format(
        R"({{"side":1,"battleData":{{"user":[{{"id":1,"pref":1,"name":"v","team":8}},)"
        R"({{"id":2,"pref":1,"name":"h","team":5}}],"lineup":[{{"1":{0},"11":{1}}},{{"1":{0},)"
        R"("11":{1}}}],"total":[1,0],"score":[{{"1":1}},{{}}]{2}}}}})",
        Player(3), Player(11), more);
}

std::shared_ptr<MatchResult> Read(const std::string& param) {
    return MatchResult::InitWithParam(JSONElement(param));
}

}  // namespace

TEST_F(MatchResultTest, AMatchIsReadWithPlayersAndPlays) {
    const auto match = Read(Param(
        R"(,"pitchers":[{"1":11},{"1":11}],"detail":[{"1":[{"lineup":1,"out":0,"runner":[3,1,0],)"
        R"("event":3,"add":1,"ability":{"id":2201,"side":0,"match":[1,11],"name":"強打"}}]},{}])"));
    const auto player = match->TeamDataList[0].Player(1);
    EXPECT_EQ(player->FamilyName, "見本");
    EXPECT_EQ(player->ParamList, (std::vector{60, 45, 0}));
    EXPECT_EQ(match->Scores[0][MatchResult::Total], 1);

    const BattingResult& play = *match->GetBattingResult(1, 0, 1);
    // Base n sets bit n - 1: base 3 gives 4 and base 1 gives 1, together 5. The 0 in the list adds
    // nothing.
    EXPECT_EQ(play.RunnersFlag, 5) << "there is no base 0";
    EXPECT_EQ(play.Result, CommonDef::ResultType::ThreeBaseHit);
    EXPECT_FALSE(match->GetBattingResult(1, 0, 2));
    // The second side has no details, so its half of the first inning counts as not played. It
    // still ends with three outs, like a played one.
    const InningResult& unplayed = match->GetInningResult(1, 1);
    EXPECT_TRUE(unplayed.IsNoAttack);
    EXPECT_EQ(unplayed.BattingResultList.back().OutCountAfter, 3);

    // The pitchers are listed for inning 1 only, so inning 7 has to fall back to an earlier entry.
    match->Progress.Inning = 7;
    EXPECT_EQ(match->GetCurrentPitcher()->BattingOrder, 11) << "the last known one";
    EXPECT_FALSE(match->GetCurrentPitcher(1));
    EXPECT_TRUE(AbilitySmallContoller::IsMyWinInAbility(play.Ability)) << "they have lost it";
}

TEST_F(MatchResultTest, WhatIsMissingLeavesAMatchThatCanBePlayed) {
    // The three replies are a match without pitchers and details, an empty object and a side that
    // doesn't exist. All must yield nine innings for both halves and no pitcher.
    for (const std::string& param : {Param(), std::string("{}"), std::string(R"({"side":7})")}) {
        const auto match = Read(param);
        EXPECT_EQ(match->InningDataListTop.size(), 9u);
        EXPECT_EQ(match->InningDataListBottom.size(), 9u);
        EXPECT_EQ(match->MyOffenceOrder, 1);
        EXPECT_FALSE(match->GetCurrentPitcher());
    }
}

TEST_F(MatchResultTest, TheCommentaryKnowsWhoHasWon) {
    const auto match = Read(Param());
    AbilityData ability{CommonDef::AbilityId::Pitcher1, 1, false, {1, 11}, "剛腕"};
    BattingResult play;
    play.Result = CommonDef::ResultType::TwoBaseHit;
    match->Progress.SetCurrentBattingResult(play);
    EXPECT_EQ(VoicePlayer::FindVoice(*match, ability), "5") << "the batter has won";
    ability.Won = true;
    EXPECT_EQ(VoicePlayer::FindVoice(*match, ability).substr(0, 1), "4");
    // A flag of 2 is a runner on second base, and it settles the second digit of the voice.
    play.RunnersFlag = 2;
    match->Progress.SetCurrentBattingResult(play);
    EXPECT_EQ(VoicePlayer::FindVoice(*match, ability), "47");

    // It speaks before a play is counted: of the third out, and of who stood on first.
    match->TeamDataList[1].PlayerDict.at(11)->Position = 13;
    // With two outs counted already, the out set next is the third, although OutCount still says
    // 2.
    match->Progress.BatterCountInThisInning = match->Progress.OutCount = 2;
    play = {.Result = CommonDef::ResultType::Out};
    match->Progress.SetCurrentBattingResult(play);
    EXPECT_EQ(VoicePlayer::FindVoice(*match, ability), "42");
    // Two plays are set in a row because the runner on first belongs to the earlier one. The
    // double play itself carries no runners.
    match->Progress.SetCurrentBattingResult({.RunnersFlag = 1});
    match->Progress.SetCurrentBattingResult({.Result = CommonDef::ResultType::DoublePlay});
    ability = {CommonDef::AbilityId::Infielder, 1, true, {1, 1}, "好守"};
    EXPECT_EQ(VoicePlayer::FindVoice(*match, ability), "24");

    // An ability without a voice gives an empty text instead of a wrong clip.
    ability.Id = static_cast<CommonDef::AbilityId>(9999);
    EXPECT_EQ(VoicePlayer::FindVoice(*match, ability), "");
}

TEST_F(MatchResultTest, RunnersStopAtHome) {
    using enum CommonDef::Base;
    const auto way = CharacterManager::CreateTargetBaseQueue;
    EXPECT_EQ(way(FirstBase, 2), (std::vector{SecondBase, ThirdBase}));
    // Four bases from second would lead past home, so the way is cut to two.
    EXPECT_EQ(way(SecondBase, 4), (std::vector{ThirdBase, HomeBase}));
}
