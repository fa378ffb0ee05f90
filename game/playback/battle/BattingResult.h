#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/app/CommonDef.h"

/// Matches that are played back on the 3D field. Sides count from 0: the one that bats first.
namespace game::Playback {

/// A duel of two players that an ability has decided.
struct AbilityData {
    CommonDef::AbilityId Id = CommonDef::AbilityId::Undefined;  // that: there was none
    int Side = 2;                                               // whose ability it is
    bool Won = false;                                           // its side has won
    std::array<int, 2> Faceoff{};  // by side: the player's key in the line-up
    std::string Name;
};

/// A plate appearance.
struct BattingResult {
    CommonDef::ResultType Result = CommonDef::ResultType::ResultMax;
    int BattingOrder = 0;
    int RunsBattedIn = 0;
    int RunnersFlag = 0;    // BaseRunnersState after it
    int OutCountAfter = 0;  // outs after it
    bool HasBattingEvent = false;
    AbilityData Ability;

    void Reset() { *this = {}; }
    void Dump() const;
    /// What stands for a half that wasn't played.
    static std::vector<BattingResult> CreateEmptyInning();
};

}  // namespace game::Playback
