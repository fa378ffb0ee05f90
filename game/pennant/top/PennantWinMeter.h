#pragma once

#include <vector>

#include "game/pennant/PennantData.h"
#include "game/pennant/top/PennantFlames.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Ten cells, one for each win in a row, with what they add to the strength.
class PennantWinMeter : public Component {
public:
    struct WinObj {
        FIELDS(bg, NumLabel, TextLabel)

        Need<toolkit::SpriteView> bg;
        Need<toolkit::Label> NumLabel, TextLabel;
    };

    void Show(const Pennant& pennant);
    /// So many wins, as an example: 0 marks none.
    void ShowWins(int wins);
    Routine LightFlames(int wins) { return m_Flames->Light(wins); }

    FIELDS(m_WinObj, m_Meter, m_MeterMark, m_MeterEffect, m_Flames)

private:
    std::vector<WinObj> m_WinObj;
    Need<toolkit::SpriteView> m_Meter, m_MeterMark;
    Need<Node> m_MeterEffect;
    Need<PennantFlames> m_Flames;
};

}  // namespace game
