#pragma once

#include "engine/core/Enum.h"
#include "engine/files/Settings.h"

namespace game {

/// What the numbers of the quest's replies mean.
namespace MatchupData {

ENUM(PLAYTYPE, NORMAL = 1, STORY, TRIVIA, BOSS, TARGET, COMBO, MISSION, PITCHING, MISSIONPITCHING,
     COMBOPITCHING, DRAMAPITCHING, RESET)
ENUM(MISSIONTYPE, MISSION = 1, COMBO, POINT, TARGET)
ENUM(DIFFICULTY, NORMAL = 0, HARD, EXTREME)
/// Of worlds, areas and stages. APPEARANCE: open, but the player hasn't been shown so yet.
ENUM(STATE, UNPLAYABLE = 0, APPEARANCE, NEW, CLEARED, COMPLETED, ENABLE)
ENUM(AREATYPE, NORMAL = 1, BONUS)
ENUM(BONUSTYPE, SLOT = 1, STEPUP)
ENUM(CLEARTYPE, NONE = 0, WORLD, AREA, STAGE, ALL_WORLD)
ENUM(WORLDTYPE, NORMAL = 0, EVENTWORLD)

}  // namespace MatchupData

/// What the quest map hands over to the play scenes.
struct MatchupPlayData {
    static inline MatchupData::WORLDTYPE WorldType = MatchupData::WORLDTYPE::NORMAL;
    static inline int battingTutorial = 0;  // of TutorialIds, to be shown on entering; or 0
    static inline int StageID = 108;
    static inline MatchupData::DIFFICULTY StageDifficulty = MatchupData::DIFFICULTY::NORMAL;
    static inline int CurrentTeamId = 0;

    static constexpr int SKWRaSeason = 2002;
    static constexpr int MJSRaSeason = 2202;
    static constexpr int HRCRaSeasonRev = 2401;
    static constexpr int TRIRaSeason = 2502;

    /// The quest was just reset; the next visit says so.
    static int resetMatchup() { return engine::Settings::GetInt("resetMatchup"); }
    static void SetResetMatchup(int value) {
        engine::Settings::SetInt("resetMatchup", value);
        engine::Settings::Flush();
    }
};

}  // namespace game
