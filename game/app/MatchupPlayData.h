#pragma once

#include "engine/core/Enum.h"
#include "engine/files/Settings.h"

namespace game {

struct MatchupData {
    INNER_ENUM(WORLDTYPE, NORMAL = 0, EVENTWORLD = 1)
    INNER_ENUM(BONUSTYPE, NONE = 0, SLOT, STEPUP)
    INNER_ENUM(CLEARTYPE, NONE = 0, WORLD, AREA, STAGE, ALL_WORLD)
};

/// What the quest map hands over to the play scenes.
struct MatchupPlayData {
    static inline MatchupData::WORLDTYPE WorldType = MatchupData::WORLDTYPE::NORMAL;
    static inline int battingTutorial = 0;  // of TutorialIds, to be shown on entering; or 0
    static inline int StageID = 108;
    static inline int CurrentTeamId = 0;

    static constexpr int SKWRaSeason = 2002;
    static constexpr int MJSRaSeason = 2202;
    static constexpr int HRCRaSeasonRev = 2401;
    static constexpr int TRIRaSeason = 2502;

    /// The quest was just reset; the next visit says so.
    static int resetMatchup() { return engine::Settings::GetInt("resetMatchup"); }
    static void SetResetMatchup(int value) { engine::Settings::SetInt("resetMatchup", value); }
};

}  // namespace game
