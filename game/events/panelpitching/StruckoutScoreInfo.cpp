/*
 * Keeps counts rather than points, and multiplies them by the rates of a ScoreSetting only when a
 * score is asked for. AddResult sorts a throw into tallies by number of panels broken, by special
 * kind and by pitcher index, and GetCurrentScore adds up what they earn. Repeated throws aren't
 * recognised, so the caller must add each one once.
 */
#include "game/events/panelpitching/StruckoutScoreInfo.h"

#include <numeric>

namespace game::Struckout {

void StruckoutScoreInfo::AddResult(const StruckoutPitcher& pitcher, int pitcherIndex,
                                   const std::vector<PanelData>& panels) {
    // Place n - 1 counts the throws that broke n panels. A first throw of three grows the list to
    // three places and sets the last to 1; a throw that breaks nothing leaves it alone.
    if (panels.size() > m_BreakingNumToTimes.size()) m_BreakingNumToTimes.resize(panels.size());
    if (!panels.empty()) ++m_BreakingNumToTimes[panels.size() - 1];
    for (const PanelData& panel : panels) {
        const auto kind = static_cast<size_t>(panel.SpecialKind);
        // A kind outside the tables earns no special points, but its panel still counts for the
        // size of the throw and for the pitcher.
        if (kind >= m_SpecialPanelKindToNums.size()) continue;
        if (const int count = pitcher.GetAttributeCount(panel.SpecialKind); count > 0) {
            ++m_SpecialPanelKindToNums[kind].ActualNum;
            // A pitcher who has the attribute three times adds 1 to ActualNum and 2 here, so the
            // panel pays three times.
            m_SpecialPanelKindToNums[kind].AdditionalBonusNum += count - 1;
        }
        m_SpecialAttackToNums[kind] += pitcher.MeetsSpecialAttack(panel.SpecialKind);
    }
    m_PitcherIndexToPanelNums[pitcherIndex] += static_cast<int>(panels.size());
}

int StruckoutScoreInfo::GetCurrentScore(const ScoreSetting& setting,
                                        bool WhetherContainStrengthBonus) const {
    int score = WhetherContainStrengthBonus ? setting.StrengthBonus : 0;
    for (int n = 1; n <= static_cast<int>(m_BreakingNumToTimes.size()); ++n) {
        score +=
            GetTime(n) * (setting.GetPanelBreakingScore(n) + setting.CalcOverPanelBonusScore(n));
    }
    for (int i = 0; i < SpecialPanelKindCount; ++i) {
        const auto kind = static_cast<SpecialPanelKind>(i);
        const auto& special = m_SpecialPanelKindToNums[static_cast<size_t>(i)];
        score +=
            setting.GetSpecialPanelScore(kind) * (special.ActualNum + special.AdditionalBonusNum);
        score +=
            setting.GetSpecialAttackScore(kind) * m_SpecialAttackToNums[static_cast<size_t>(i)];
    }
    for (const auto& [index, panels] : m_PitcherIndexToPanelNums) {
        score += setting.GetPitcherIndexBonusScore(index) * panels;
    }
    return score;
}

int StruckoutScoreInfo::GetScore(const ScoreSetting& setting, const StruckoutPitcher& pitcher,
                                 int pitcherIndex, const std::vector<PanelData>& panels) {
    // A fresh object holds this throw alone, so the game's own counts stay untouched.
    StruckoutScoreInfo alone;
    alone.AddResult(pitcher, pitcherIndex, panels);
    return alone.GetCurrentScore(setting, false);
}

int StruckoutScoreInfo::GetTime(int breakingNum) const {
    // For 0 the subtraction gives -1, which becomes a huge unsigned number, fails the check below
    // and returns 0.
    const auto place = static_cast<size_t>(breakingNum - 1);
    return place < m_BreakingNumToTimes.size() ? m_BreakingNumToTimes[place] : 0;
}

int StruckoutScoreInfo::GetSpecialPanelActualNum(SpecialPanelKind kind) const {
    return m_SpecialPanelKindToNums[static_cast<size_t>(kind)].ActualNum;
}

int StruckoutScoreInfo::GetSpecialAttackTotalNum() const {
    return std::accumulate(m_SpecialAttackToNums.begin(), m_SpecialAttackToNums.end(), 0);
}

}  // namespace game::Struckout
