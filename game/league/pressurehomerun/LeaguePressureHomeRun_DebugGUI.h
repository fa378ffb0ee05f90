#pragma once

#include <array>

#include "game/league/pressurehomerun/LeagueMainViewPressureHomeRunUI.h"

namespace game {

/// For developers: begins the league's pressure home run anew, or makes its combo longer. Released
/// builds show nothing.
class LeaguePressureHomeRun_DebugGUI : public Component {
public:
    enum class DebugType { CLOSE, TOP, STATUS, ROUTE, POINT, MODE };

    void OnDebugGui() override;

    FIELDS(Fade, m_MainViewPressureHomeRunUI)

private:
    void DrawMenu(float width, float height);
    void SetOpen(bool isOpen);
    template <class Request>
    Routine Reset();
    Routine AddComboCount(int count);

    Need<Node> Fade;
    Need<LeagueMainViewPressureHomeRunUI> m_MainViewPressureHomeRunUI;
    DebugType eType = DebugType::CLOSE;
    std::array<int, 5> m_SliderValues{1, 10, 100, 1000, 10000};
};

}  // namespace game
