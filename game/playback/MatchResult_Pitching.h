#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "toolkit/DragForward.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"
#include "toolkit/TouchBox.h"

namespace game {

/// A pitcher's line in the result of a match.
class MatchResult_Pitching : public Component {
public:
    /// `stats`: won, lost, saved, hits, strike-outs, walks, earned runs, innings; it may be short.
    void SetParam(const std::string& name, const std::string& average,
                  const std::vector<int>& stats, const Ref<toolkit::ScrollView>& view);

    float SizeX() const { return m_cCollider->Size().x; }
    float SizeY() const { return m_cCollider->Size().y; }

    FIELDS(m_PlayerName, m_PitcherAvarage, m_PitcherWin, m_PitcherLose, m_pitcherSave,
           m_pitcherHitRecord, m_pitcherSORecord, m_pitcherWalkRecord, m_PitcherEarnedRunRecord,
           m_PitcherInningRecord, m_cDragScrollView, m_cCollider)

private:
    Need<toolkit::Label> m_PlayerName, m_PitcherAvarage;
    Need<toolkit::Label> m_PitcherWin, m_PitcherLose, m_pitcherSave;
    Need<toolkit::Label> m_pitcherHitRecord, m_pitcherSORecord, m_pitcherWalkRecord;
    Need<toolkit::Label> m_PitcherEarnedRunRecord, m_PitcherInningRecord;
    Need<toolkit::DragForward> m_cDragScrollView;
    Need<toolkit::TouchBox> m_cCollider;
};

}  // namespace game
