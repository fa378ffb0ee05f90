#pragma once

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game::Management {

/// The team's strength above the dugout.
class HeaderUI : public UtilUIBase {
public:
    void Show(int totalCapa);
    void Setup(int totalCapa);

    FIELDS(m_TotalCapa)

private:
    Need<Label> m_TotalCapa;
};

}  // namespace game::Management
