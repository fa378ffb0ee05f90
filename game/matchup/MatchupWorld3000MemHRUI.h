#pragma once

#include <optional>

#include "game/Game.h"
#include "game/matchup/MatchupTop.h"
#include "toolkit/Label.h"
#include "toolkit/Widget.h"

namespace game {

/// How many home runs all players have hit together, or that they have reached their goal.
class MatchupWorld3000MemHRUI : public Component {
public:
    using HRCountData = MatchupData::Top::HRCountData;

    void Setup(const std::optional<HRCountData>& hrData);
    void Show();
    void Hide() { Owner().SetActive(false); }

    FIELDS(m_Background, m_CountObject, m_Complete, m_HRCountText)

private:
    Need<Widget> m_Background, m_CountObject, m_Complete;
    Need<Label> m_HRCountText;
    std::optional<HRCountData> m_HRCountData;  // the last one
};

}  // namespace game
