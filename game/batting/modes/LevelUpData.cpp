/*
 * Moves points out of Grow into MaxStamina or MaxCost, one for each call, so their sum stays the
 * same; without a point, or for stamina at its limit, a call changes nothing.
 */
#include "game/batting/modes/LevelUpData.h"

#include "game/app/RequiredKey.h"
#include "game/net/CommonData.h"

namespace game {

LevelUpData::LevelUpData(const CommonData::User& user)
    : MaxStamina(user.staminaMax()), MaxCost(user.costMax()), Grow(user.growing) {}

bool LevelUpData::SetDataByJSON(const JSONElement& json) {
    return bool(RequiredKeys(json)("maxAct", MaxStamina)("maxAtk", MaxCost)("grow", Grow));
}

void LevelUpData::AddStamina() {
    if (Grow < 1 || IsStaminaLimit(MaxStamina)) return;
    --Grow;
    ++MaxStamina;
}

void LevelUpData::AddCost() {
    if (Grow < 1) return;
    --Grow;
    ++MaxCost;
}

}  // namespace game
