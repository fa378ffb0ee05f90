#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "toolkit/DragForward.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"
#include "toolkit/TouchBox.h"

namespace game {

/// A batter's line in the result of a match: one text for each at-bat, as many as have room.
class MatchResult_Batting : public Component {
public:
    void SetParam(const std::string& average, const std::string& name,
                  const std::vector<std::string>& results, const Ref<toolkit::ScrollView>& view);

    float SizeX() const { return m_cCollider->Size().x; }
    float SizeY() const { return m_cCollider->Size().y; }

    FIELDS(m_BattingAvalage, m_BatterName, m_BattingResults, m_cDragScrollView, m_cCollider)

private:
    Need<toolkit::Label> m_BattingAvalage, m_BatterName;
    std::vector<Ref<toolkit::Label>> m_BattingResults;
    Need<toolkit::DragForward> m_cDragScrollView;
    Need<toolkit::TouchBox> m_cCollider;
};

/// The same in a table of abilities.
class MatchResult_Ability : public MatchResult_Batting {};

}  // namespace game
