#pragma once

#include "game/data/JSONDeserializer.h"
#include "game/data/TeamId.h"

namespace game {

/// The player's status in the older scenes. Newer ones have CommonData::User.
struct MyData : DataModelBase {
    game::TeamId TeamId = game::TeamId::None;
    int Stamina = 1, StaminaMax = 1;
    int Level = 1;
    int Experience = 1, ExperienceMax = 1;
    int Money = 0;
    int Cost = 1, MaxCost = 1;
    int BrixaBallCount = 0;
    int Growing = 0;  // points that the player may still give out after a level-up
    int CurrentGold = 0;
};

class MyDataDecerializer : public JSONDeserializer<MyData, MyDataDecerializer> {
protected:
    MyData Deserialize(const JSONElement& jsonElem) override;
};

}  // namespace game
