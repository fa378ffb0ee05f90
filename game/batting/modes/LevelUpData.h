#pragma once

#include <memory>

#include "game/data/JSONElement.h"

namespace game {

namespace CommonData {
struct User;
}

/// What a player can hold, and the points that he may still share out.
struct LevelUpData {
    static constexpr int StaminaLimit = 2000;

    LevelUpData() = default;
    explicit LevelUpData(const CommonData::User& user);
    virtual ~LevelUpData() = default;
    virtual std::shared_ptr<LevelUpData> Clone() const {
        return std::make_shared<LevelUpData>(*this);
    }

    /// Reads up to the first missing key; false with an error line for that one.
    bool SetDataByJSON(const JSONElement& json);
    void ResetData() { MaxStamina = MaxCost = Grow = 0; }
    void AddStamina();  // a point, if there is one and stamina can grow
    void AddCost();
    static bool IsStaminaLimit(int maxStamina) { return maxStamina == StaminaLimit; }

    int MaxStamina = 0, MaxCost = 0;
    int Grow = 0;
};

}  // namespace game
