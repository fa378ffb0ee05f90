#pragma once

#include "game/cups/soc/SOCTop_Data.h"
#include "game/ui/widgets/UI_RadarChart.h"
#include "toolkit/Label.h"

namespace game {

/// Compares the player's cup team, without and with its reinforcement, with the opponent of the
/// day.
class StatusRadarChart : public UtilUIBase {
public:
    void Setup(const SOCTop_Data::PickUp& values);
    void Show();
    void Hide();
    void Leave();
    void OnClickMisc(const Ref<Node>& obj) override;

    bool bShow() const { return m_bShow; }

    FIELDS(m_Chart, m_ChartLevel)

private:
    static constexpr int LevelStep = 20;

    Need<UI_RadarChart> m_Chart;
    Need<Label> m_ChartLevel;
    bool m_bShow = false;
};

}  // namespace game
