/*
 * Holds the one current match and answers questions about it. InitWithParam or InitWithBattleData
 * puts a match in place, with both halves filled up to nine innings. The look-ups for the current
 * batter and pitchers then follow Progress, so their answers change as the playback moves on.
 * Innings and batters count from 1 here, while the lists behind them start at 0.
 */
#include "game/playback/battle/MatchResult.h"

#include "game/app/Debug.h"
#include "game/playback/battle/MatchDataParser.h"

namespace game::Playback {

InningResult InningResult::CreateEmptyInning() {
    return {BattingResult::CreateEmptyInning(), true};
}

void InningResult::Dump() const {
    for (const BattingResult& result : BattingResultList) result.Dump();
}

// Looks up with find because operator[] would insert an empty player for an unknown key.
std::shared_ptr<const PlayerData> TeamData::Player(int key) const {
    const auto found = PlayerDict.find(key);
    return found == PlayerDict.end() ? nullptr : found->second;
}

namespace {

// The parser may have stopped before it read all the innings, or any. Filling up lets
// GetInningResult take every inning from 1 to 9.
void FillUp(MatchResult& match) {
    for (auto* half : {&match.InningDataListTop, &match.InningDataListBottom}) {
        while (half->size() < MatchResult::Innings) {
            half->push_back(InningResult::CreateEmptyInning());
        }
    }
}

}  // namespace

std::shared_ptr<MatchResult> MatchResult::InitWithParam(const JSONElement& param) {
    // Whoever still holds the former match keeps it alive; GetData gives the new one from here on.
    s_instance = std::make_shared<MatchResult>(MatchDataParser::Parse(param));
    FillUp(*s_instance);
    return s_instance;
}

// Needs a current match, because the surroundings are copied from it. Progress isn't copied: it
// starts afresh at the first inning, with skip mode off.
std::shared_ptr<MatchResult> MatchResult::InitWithBattleData(const JSONElement& param) {
    const std::shared_ptr<MatchResult> before = s_instance;
    MatchResult match = MatchDataParser::ParseBattleData(param.get("battleData"));
    match.MyOffenceOrder = before->MyOffenceOrder;
    match.BattingURL = before->BattingURL;
    match.ClassLevel = before->ClassLevel;
    match.StadiumId = before->StadiumId;
    match.ShowChance = before->ShowChance;
    match.EventStatus = before->EventStatus;
    match.BattleStatusId = param.getValueString("battleStatusId");
    // Replaced only once the new match is complete, so an exception above leaves the old one in
    // place.
    s_instance = std::make_shared<MatchResult>(std::move(match));
    FillUp(*s_instance);
    return s_instance;
}

void MatchResult::Destroy() {
    s_instance = nullptr;
    Debug::Log("Set null on MatchResult instance.");
}

const InningResult& MatchResult::GetInningResult(int inning, int topBottom) const {
    // at() throws for an inning outside the list, whereas GetBattingResult logs and returns null.
    return (topBottom == 0 ? InningDataListTop : InningDataListBottom).at(inning - 1);
}

// The pointer leads into the lists of this match, so it is valid only as long as they are. With
// five plays in the half, counts 1 to 5 give indices 0 to 4, and 6 gives null.
const BattingResult* MatchResult::GetBattingResult(int inning, int topBottom,
                                                   int batterCount) const {
    const auto& half = topBottom == 0 ? InningDataListTop : InningDataListBottom;
    if (inning < 1 || inning > static_cast<int>(half.size())) {
        Debug::LogError("index out of range. inning : {}, topbottom : {}, list size : {}", inning,
                        topBottom, half.size());
        return nullptr;
    }
    const auto& results = half[inning - 1].BattingResultList;
    if (batterCount < 1 || batterCount > static_cast<int>(results.size())) {
        Debug::LogError("index out of range. list size : {} ,batterCountInThisInning : {}",
                        results.size(), batterCount);
        return nullptr;
    }
    return &results[batterCount - 1];
}

// The batting order of the current play is the key of the line-up. The result is null if nobody
// has that key or if the player there isn't a BatterData.
std::shared_ptr<const BatterData> MatchResult::GetCurrentBatter() const {
    return std::dynamic_pointer_cast<const BatterData>(
        GetOffencingTeamData().Player(Progress.CurrentBattingResult().BattingOrder));
}

std::shared_ptr<const PitcherData> MatchResult::GetCurrentPitcher() const {
    const TeamData& team = GetDeffencingTeamData();
    const auto& pitchers = team.InningToPitcherDict;
    auto found = pitchers.find(Progress.Inning);
    if (found == pitchers.end()) {
        Debug::LogWarning("Index is out of range. InningToPitcherDict, index Progress.Inning : {}",
                          Progress.Inning);
        // Takes the number of entries as the last inning, which works as long as the keys run from
        // 1 without gaps. With entries for 1 to 5, inning 7 gets the pitcher of inning 5.
        found = pitchers.find(static_cast<int>(pitchers.size()));
    }
    if (found == pitchers.end()) {
        Debug::LogWarning("Failed to get last pitcher... Return starter instead.");
    }
    const int key = found == pitchers.end() ? 1 : found->second;
    return std::dynamic_pointer_cast<const PitcherData>(team.Player(key));
}

// Goes by the side rather than by who is in the field, and has no substitute for a missing inning.
// Side has to be 0 or 1, as it isn't checked.
MatchResult::Player MatchResult::GetCurrentPitcher(int side) const {
    const TeamData& team = TeamDataList[side];
    const auto found = team.InningToPitcherDict.find(Progress.Inning);
    if (found != team.InningToPitcherDict.end()) return team.Player(found->second);
    Debug::LogWarning("Index is out of range. InningToPitcherDict, index Progress.Inning : {}",
                      Progress.Inning);
    return nullptr;
}

MatchResult::Player MatchResult::GetPlayerDataByAbility(const AbilityData& ability,
                                                        int side) const {
    // The side is checked before it indexes the arrays, which don't check it themselves. For a bad
    // side the log shows 0 as the order.
    const int key = side == 0 || side == 1 ? ability.Faceoff[side] : 0;
    const Player found = side == 0 || side == 1 ? TeamDataList[side].Player(key) : nullptr;
    if (!found) Debug::LogError("Failed to get PlayerData... order : {}, side : {}", key, side);
    return found;
}

void MatchResult::Dump() const {
    for (const bool top : {true, false}) {
        Debug::Log("Showing InningDataList{}", top ? "Top" : "Bottom");
        int inning = 0;
        // Both lists are members of the same type, so the choice yields a reference and copies
        // nothing.
        for (const InningResult& half : top ? InningDataListTop : InningDataListBottom) {
            Debug::Log("Showing innning : {}", ++inning);
            half.Dump();
        }
    }
}

}  // namespace game::Playback
