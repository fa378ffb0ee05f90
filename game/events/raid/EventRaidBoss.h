#pragma once

#include "game/data/JSONDeserializer.h"

namespace game {

/// What is left of the boss, for the shared records of a play.
struct EventRaidBoss : DataModelBase {
    void Initialize() { BossHpPercent = 100; }

    float BossHpPercent = 100;
};

class EventRaidBossDeserializer
    : public JSONDeserializer<EventRaidBoss, EventRaidBossDeserializer> {
protected:
    EventRaidBoss Deserialize(const JSONElement& jsonElem) override {
        EventRaidBoss boss;
        boss.BossHpPercent = GetFloatFromJson(jsonElem, "bossHp", true);
        return boss;
    }
};

}  // namespace game
