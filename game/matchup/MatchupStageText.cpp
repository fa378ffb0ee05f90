/*
 * Builds the short texts of the stage rows, coloured with "[rrggbb]...[-]" markup. CreateGoalText
 * is the entry for goals: pitching stages are described by their next open mission or by an
 * all-clear text, the others by the type of their first mission. The functions keep no state, so
 * the result depends on the arguments and the message table alone.
 */
#include "game/matchup/MatchupStageText.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/app/Common.h"

namespace game {

using MatchupData::MISSIONTYPE;
using MatchupData::PLAYTYPE;
using MatchupData::StageDifficulty;
using MatchupData::StageMission;

std::string MatchupStageText::ConvertMsgColor(std::string_view msg, Status status) {
    // Indexed by Status, so the order must follow the enum: DONE turns "3回" into "[99cc00]3回[-]".
    constexpr std::array colours{"ffffff", "99cc00", "999999"};
    return fmt::format("[{}]{}[-]", colours[status], msg);
}

std::string MatchupStageText::CreateGoalText(const StageDifficulty& difficulty) {
    // Pitching goes first, as GetPitchingGoalText deals with an empty mission list itself; the
    // check after it protects front() for the rest.
    if (difficulty.IsPitching()) return GetPitchingGoalText(difficulty);
    if (difficulty.missions.empty()) return Common::Msg(MsgListEnum::COMPLETE_BOSS_2016);
    const StageMission& first = difficulty.missions.front();
    // The number comes from the whole difficulty, while the wording follows the first mission.
    const std::string target = std::to_string(difficulty.GetMissionClearTargetCountMin());
    switch (static_cast<MISSIONTYPE>(first.type)) {
        case MISSIONTYPE::MISSION:
            return Replace(Replace(Common::Msg(MsgListEnum::COMPLETE_MISSION_2016), "{0}",
                                   GetHRTypeString(first.title)),
                           "{1}", target);
        case MISSIONTYPE::COMBO:
            return Common::Msg(MsgListEnum::COMPLETE_COMBO_2016, target);
        case MISSIONTYPE::POINT:
            return Common::Msg(MsgListEnum::COMPLETE_POINT_2016, target);
        case MISSIONTYPE::TARGET:
            return Common::Msg(MsgListEnum::COMPLETE_TARGET_2016, target);
    }
    return Common::Msg(MsgListEnum::COMPLETE_BOSS_2016);
}

std::string MatchupStageText::GetHRTypeString(std::string_view text) {
    // The first kind found in the title wins, so the longer names must stand before the shorter
    // ones they contain. "流し打ちHR" would come out as plain "HR" if "HR" stood ahead of it, and
    // "2Bヒット" as "ヒット". A title with none of them counts as "HR".
    constexpr std::array kinds{"ひっぱりHR", "センターHR", "流し打ちHR", "HR",
                               "2Bヒット",   "3Bヒット",   "ヒット",     "ファウル"};
    const auto found = std::ranges::find_if(
        kinds, [text](const char* kind) { return text.find(kind) != text.npos; });
    return found == kinds.end() ? "HR" : *found;
}

std::string MatchupStageText::GetPitchingGoalText(const StageDifficulty& difficulty) {
    const auto& missions = difficulty.missions;
    if (missions.empty()) return "";
    const bool isDrama = difficulty.stageType == static_cast<int>(PLAYTYPE::DRAMAPITCHING);
    const StageMission* next = nullptr;
    for (const StageMission& mission : missions) {
        // Picks the open mission with the smallest target; on a tie the earlier one stays. With
        // targets 3 (cleared), 10 and 5, it is the one with 5.
        if (!mission.isCleared && (!next || mission.targetCount < next->targetCount)) {
            next = &mission;
        }
        if (isDrama) break;  // its others are worth something, but don't decide it
    }
    // When nothing is open, the last mission supplies the all-clear text, or the first one in a
    // drama stage.
    const std::string text =
        next ? next->title
             : GetAllClearText(isDrama ? missions.front() : missions.back(), difficulty.stageType);
    return "[00ccff]" + text + "[-]";
}

// For type 4, a target of 3 and COMBOPITCHING the goal reads "ストライク連続3回"; without the combo it is
// "ストライク3回". Runs ignore the combo, and other types just say "ミッション".
std::string MatchupStageText::GetAllClearText(const StageMission& mission, int playType) {
    constexpr int Whiffs = 5, Strikes = 4, Runs = 2;
    const char* inARow = playType == static_cast<int>(PLAYTYPE::COMBOPITCHING) ? "連続" : "";
    const std::string goal =
        mission.type == Whiffs    ? fmt::format("空振り{}{}回", inARow, mission.targetCount)
        : mission.type == Strikes ? fmt::format("ストライク{}{}回", inARow, mission.targetCount)
        : mission.type == Runs    ? fmt::format("失点{}点以下", mission.targetCount)
                                  : "ミッション";
    return fmt::format("[ff0000]{}[-][00ccff]を達成！[-]", goal);
}

std::string MatchupStageText::CreateTargetCountText(const StageMission& mission) {
    constexpr std::array units{"", "回", "コンボ", "PT", "HIT"};
    // Type 0 and types outside the table get the bare number. The test comes before the cast,
    // which would turn a negative type into a huge index.
    const bool hasUnit = mission.type > 0 && mission.type < static_cast<int>(units.size());
    return std::to_string(mission.targetCount) +
           (hasUnit ? units[static_cast<size_t>(mission.type)] : "");
}

std::string MatchupStageText::CreatePitchingTargetCountText(const StageDifficulty& difficulty,
                                                            const StageMission& mission) {
    // Here the unit follows the play type of the stage, not the type of the mission: 3 becomes
    // "3回", "3コンボ" or just "3".
    const auto type = static_cast<PLAYTYPE>(difficulty.stageType);
    return std::to_string(mission.targetCount) + (type == PLAYTYPE::MISSIONPITCHING ? "回"
                                                  : type == PLAYTYPE::COMBOPITCHING ? "コンボ"
                                                                                    : "");
}

}  // namespace game
