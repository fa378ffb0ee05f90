#pragma once

#include <array>

#include "game/events/panelpitching/StruckoutData.h"

namespace game::Struckout {

/// Counts a game's throws, and says what they are worth.
class StruckoutScoreInfo {
public:
    void AddResult(const StruckoutPitcher& pitcher, int pitcherIndex,
                   const std::vector<PanelData>& panels);

    /// With the bonus for the team's strength, as the server wants it, or without, as the player
    /// sees it grow.
    int GetCurrentScore(const ScoreSetting& setting, bool WhetherContainStrengthBonus) const;
    /// Of one throw.
    static int GetScore(const ScoreSetting& setting, const StruckoutPitcher& pitcher,
                        int pitcherIndex, const std::vector<PanelData>& panels);

    int GetTime(int breakingNum) const;  // how many throws broke exactly so many
    int GetSpecialPanelActualNum(SpecialPanelKind kind) const;
    int GetSpecialAttackTotalNum() const;

private:
    struct SpecialPanelNumInfo {
        int ActualNum = 0;
        int AdditionalBonusNum = 0;  // from pitchers who qualify more than once
    };

    std::vector<int> m_BreakingNumToTimes;
    std::array<SpecialPanelNumInfo, SpecialPanelKindCount> m_SpecialPanelKindToNums{};
    std::array<int, SpecialPanelKindCount> m_SpecialAttackToNums{};
    std::map<int, int> m_PitcherIndexToPanelNums;
};

}  // namespace game::Struckout
