#pragma once

#include "game/pennant/PennantData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Wins in a row, and what they add to the team's strength.
class PennantStreak : public Component {
public:
    void Show(const Pennant& pennant);
    /// A line about the event that runs; an empty one hides it.
    void ShowLine(const std::string& text);

    FIELDS(m_Meter2_Win, m_Meter2_Rate, m_Meter2_Mark, m_Meter2_AnimMark, m_Meter2_Label)

private:
    Need<toolkit::Label> m_Meter2_Win, m_Meter2_Rate;
    Need<toolkit::SpriteView> m_Meter2_Mark, m_Meter2_AnimMark;  // title, and its glow
    Need<toolkit::Label> m_Meter2_Label;
};

}  // namespace game
