/*
 * Fills one batter's line. Results beyond the last label are dropped, labels without a result keep
 * the text they had, and a null view leaves the drag target as it was.
 */
#include "game/playback/MatchResult_Batting.h"

#include <algorithm>

namespace game {

COMPONENT(MatchResult_Batting)
COMPONENT(MatchResult_Ability)

void MatchResult_Batting::SetParam(const std::string& average, const std::string& name,
                                   const std::vector<std::string>& results,
                                   const Ref<toolkit::ScrollView>& view) {
    m_BattingAvalage->SetText(average);
    m_BatterName->SetText(name);
    const size_t shown = std::min(results.size(), m_BattingResults.size());
    for (size_t i = 0; i < shown; ++i) m_BattingResults[i]->SetText(results[i]);
    if (view) m_cDragScrollView->target = view;
}

}  // namespace game
