#pragma once

#include <vector>

#include "game/pennant/PennantData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// The starters who take turns, with what is left of their rests, and the team's strength.
class PennantRotation : public Component {
public:
    void OnFrame() override;

    void Show(const Pennant& pennant);

    FIELDS(m_CharaIcon, m_CountLabel, m_IconFrame, m_PowerNum, m_AddPowerNum)

private:
    void ShowRests();

    std::vector<Ref<toolkit::PictureView>> m_CharaIcon;
    std::vector<Ref<toolkit::Label>> m_CountLabel;
    Need<Node> m_IconFrame;  // around the one who pitches next
    Need<toolkit::Label> m_PowerNum, m_AddPowerNum;
    std::vector<Pennant::StartingPitcher> m_pitchers;
    int64_t m_shownAt = 0;  // the second whose times show
};

}  // namespace game
