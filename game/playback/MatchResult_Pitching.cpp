/*
 * Fills one pitcher's line: two texts, then the numbers by their place in the list.
 */
#include "game/playback/MatchResult_Pitching.h"

#include <algorithm>

namespace game {

COMPONENT(MatchResult_Pitching)

void MatchResult_Pitching::SetParam(const std::string& name, const std::string& average,
                                    const std::vector<int>& stats,
                                    const Ref<toolkit::ScrollView>& view) {
    m_PlayerName->SetText(name);
    m_PitcherAvarage->SetText(average);
    // The order here must be that of `stats`, since the two are matched by index alone.
    const std::array labels{m_PitcherWin.Get(),
                            m_PitcherLose.Get(),
                            m_pitcherSave.Get(),
                            m_pitcherHitRecord.Get(),
                            m_pitcherSORecord.Get(),
                            m_pitcherWalkRecord.Get(),
                            m_PitcherEarnedRunRecord.Get(),
                            m_PitcherInningRecord.Get()};
    // With five numbers only the first five labels change; the last three keep their text.
    const size_t shown = std::min(stats.size(), labels.size());
    for (size_t i = 0; i < shown; ++i) labels[i]->SetText(std::to_string(stats[i]));
    if (view) m_cDragScrollView->target = view;
}

}  // namespace game
