#pragma once

#include <string>
#include <utility>
#include <vector>

#include "game/Game.h"

namespace game::Baseball::Pennant {

/// One play of a match that is played back.
struct Detail {
    Detail() = default;
    Detail(int nLineup, int nOutCount, std::vector<int> lstRunner, std::vector<int> lstRunnerLineup,
           int nEventNo, int nAddScore, int nHitPos, bool bAction)
        : lineup(nLineup),
          outCount(nOutCount),
          runner(std::move(lstRunner)),
          runnerLineup(std::move(lstRunnerLineup)),
          eventNo(nEventNo),
          addScore(nAddScore),
          hitPos(nHitPos),
          action(bAction) {}

    FIELDS(lineup, outCount, runner, runnerLineup, eventNo, addScore, hitPos, action)

    bool IsHit() const { return eventNo >= 60 && eventNo < 140; }
    bool IsStrikOut() const { return eventNo == 300; }
    bool IsFourBall() const { return eventNo == 220; }
    bool IsFourBallOrDeadBall() const { return eventNo == 220 || eventNo == 240; }
    bool IsSacrifice() const { return eventNo == 260 || eventNo == 280; }
    bool IsSteal() const { return eventNo == 320 || eventNo == 321; }

    // Empty for an unknown play.

    std::string GetEventString() const;
    std::string GetEventSpriteName() const;

    /// The base that the batter reaches, 4 being home. Out: -1 when he runs, 0 when he doesn't.
    int GetEventOnBase() const;

    int lineup = 0;                 // the batter: his key in the line-up
    int outCount = 0;               // after the play, as are the runners
    std::vector<int> runner;        // bases with a runner, 1 to 3
    std::vector<int> runnerLineup;  // who stands there
    int eventNo = 0;
    int addScore = 0;  // runs
    int hitPos = 0;
    bool action = false;  // shows the player's picture
};

}  // namespace game::Baseball::Pennant
