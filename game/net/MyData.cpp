/*
 * Fills a MyData from one JSON object. The mapping has to be read pair by pair, since key and
 * field often differ: "act" fills Stamina, "atk" fills Cost, and "gold" fills CurrentGold while
 * "money" fills Money.
 */
#include "game/net/MyData.h"

namespace game {

MyData MyDataDecerializer::Deserialize(const JSONElement& jsonElem) {
    const auto number = [&](const char* key) { return GetIntFromJson(jsonElem, key, true); };
    MyData data;
    data.Stamina = number("act");
    data.StaminaMax = number("maxAct");
    data.Level = number("lv");
    data.Experience = number("exp");
    data.ExperienceMax = number("reqExp");
    data.Money = number("money");
    data.Cost = number("atk");
    data.MaxCost = number("maxAtk");
    data.BrixaBallCount = number("bc");
    data.Growing = number("growing");
    data.CurrentGold = number("gold");
    data.TeamId = GetEnumFromJson(jsonElem, "team", true, TeamId::None);
    return data;
}

}  // namespace game
