/*
 * Plays the effect for the energy spent and its bonuses. The numbers come from RaidData's static
 * values, so these must be set before Show; the callback runs when the animation ends, or at once
 * if no energy was used.
 */
#include "game/events/raid/UseEnergyEffect.h"

#include "game/events/raid/RaidData.h"

namespace game {

COMPONENT(UseEnergyEffect)

void UseEnergyEffect::OnBegin() {
    // Show may have activated this before OnBegin runs; without the check the digits would be
    // zeroed and the effect hidden.
    if (m_isShown) return;
    for (PointDigits* digits : {&m_ReturnPoint, &m_MemberBonus, &m_LeagueComboBonus}) {
        digits->Setup(0);
    }
    Owner().SetActive(false);
}

void UseEnergyEffect::SetSprite(SpriteView& view, const char* name, int number) {
    view.SetSprite(fmt::format("es_batting_title_{}_{}", name, number));
    view.SizeToSprite();
}

void UseEnergyEffect::Show(Action callback) {
    const int energy = Raid::RaidData::useEnergy;
    Owner().SetActive(false);
    if (energy == 0) {
        if (callback) callback();
        return;
    }
    // Two amounts share a title: 1 and 2 give 0, 3 and 4 give 1.
    const int strength = (energy - 1) / 2;
    SetSprite(*m_EnergyTitle, "prefix", strength);
    SetSprite(*m_EnergyNumber, "num", energy);
    SetSprite(*m_EnergySuffix, "suffix", strength);
    m_ReturnPoint.Setup(Raid::RaidData::pointReturn);
    m_MemberBonus.Setup(Raid::RaidData::memberBonus);
    m_LeagueComboBonus.Setup(Raid::RaidData::leagueCombo);
    m_isShown = true;
    Owner().SetActive(true);
    m_BonusGrid->Layout();
    PlayAnimationByEndName("InOut", [this, callback = std::move(callback)] {
        if (callback) callback();
        Owner().SetActive(false);
    });
}

}  // namespace game
