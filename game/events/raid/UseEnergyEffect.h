#pragma once

#include "game/ui/UtilUIBase.h"
#include "game/ui/widgets/PointDigits.h"
#include "toolkit/Grid.h"

namespace game {

/// Before an attack on the raid boss: the energy that it costs, and the bonuses that count.
class UseEnergyEffect : public UtilUIBase {
public:
    void OnBegin() override;

    void Show(Action callback);

    FIELDS(m_EnergyTitle, m_EnergyNumber, m_EnergySuffix, m_BonusGrid, m_ReturnPoint, m_MemberBonus,
           m_LeagueComboBonus)

private:
    static void SetSprite(SpriteView& view, const char* name, int number);

    Need<SpriteView> m_EnergyTitle, m_EnergyNumber, m_EnergySuffix;
    Need<Grid> m_BonusGrid;
    PointDigits m_ReturnPoint, m_MemberBonus, m_LeagueComboBonus;
    bool m_isShown = false;
};

}  // namespace game
