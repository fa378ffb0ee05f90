#pragma once

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game::Management {

/// The team's strength above the dugout.
class HeaderUI : public UtilUIBase {
public:
    void Show(int totalCapa);
    void Setup(int totalCapa);

    FIELDS(m_TotalCapa, m_WinMoney, m_LoseMoney)

private:
    Need<Label> m_TotalCapa, m_WinMoney, m_LoseMoney;
};

}  // namespace game::Management
