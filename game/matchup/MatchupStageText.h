#pragma once

#include <string>
#include <string_view>

#include "game/matchup/MatchupData.h"

namespace game {

/// What the rows of the stage list say, in the colours of labels.
struct MatchupStageText {
    enum Status { PLAIN = 0, DONE, QUIET };

    static std::string ConvertMsgColor(std::string_view msg, Status status);

    /// What is left to do in a stage that isn't normal batting.
    static std::string CreateGoalText(const MatchupData::StageDifficulty& difficulty);
    /// The kind of hit that a mission's title asks for: "流し打ちHR".
    static std::string GetHRTypeString(std::string_view text);
    static std::string GetPitchingGoalText(const MatchupData::StageDifficulty& difficulty);
    static std::string GetAllClearText(const MatchupData::StageMission& mission, int playType);

    // "3回", "5コンボ"
    static std::string CreateTargetCountText(const MatchupData::StageMission& mission);
    static std::string CreatePitchingTargetCountText(const MatchupData::StageDifficulty& difficulty,
                                                     const MatchupData::StageMission& mission);
};

}  // namespace game
