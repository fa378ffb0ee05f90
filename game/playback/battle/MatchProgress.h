#pragma once

#include <array>
#include <utility>

#include "engine/core/Maths.h"
#include "game/playback/battle/BattingResult.h"

namespace game::Playback {

/// Where the playback of a match stands. It outlives the scene while the player bats in another.
class MatchProgress {
public:
    using ScoreGrid = std::array<std::array<int, 2>, 9>;  // by inning and half

    /// The one before it becomes the previous one.
    void SetCurrentBattingResult(const BattingResult& result) {
        m_previous = std::exchange(m_current, result);
    }
    const BattingResult& CurrentBattingResult() const { return m_current; }
    const BattingResult& PrevBattingResult() const { return m_previous; }
    void ResetResults() { m_current = m_previous = {}; }

    int Inning = 1;
    int TopBottom = 0;  // the half, and the side that bats
    int OutCount = 0;   // as it shows
    int BatterCountInThisInning = 0;
    std::array<int, 2> CurrentRuns{};  // so far, by side
    bool IsSkipMode = false;

    // Kept while the player bats in another scene
    bool DidChangeSceneToBatting = false;
    int OrderLeft = 0, OrderRight = 0;  // rows of the plates
    ScoreGrid ScoreArray{};
    engine::Vec3 ScoreBoardPos{0};
    int InterventionCount = 0;  // how often he did

private:
    BattingResult m_current, m_previous;
};

}  // namespace game::Playback
