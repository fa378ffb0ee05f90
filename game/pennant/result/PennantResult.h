#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/net/GetKeyData.h"
#include "game/pennant/PennantData.h"
#include "game/pennant/events/MiracleSlotResultData.h"
#include "game/pennant/result/PennantBattleResult.h"
#include "game/pennant/result/PennantLearn.h"

namespace game {

namespace Baseball::Pennant {

/// The mascot who has helped.
struct Mascot {
    void Deserialize(const JSONElement& elem);

    std::string imgUrl;  // a path on the image server
    std::string h, w, hp;
    std::string appear;  // what he does
};

}  // namespace Baseball::Pennant

/// A match of the season, and all that it has brought.
struct PennantResult {
    FIELDS(monthDay, racePoint_diff)

    void Deserialize(const JSONElement& jsonElem);

    std::string m_strMonthDay() const;  // when it was played; empty when that isn't known
    bool IsGetEventWorldKey() const { return getKey.has_value(); }

    Baseball::Pennant::PennantBattleResult m_cBattleResult;
    std::vector<Baseball::Pennant::Incentive> m_lstIncentive, m_lstBonusIncentive;
    std::vector<PennantMedalIncentive> m_lstMedalIncentive;
    std::vector<MiracleSlotResultData::MedalIncentive> m_MiracleslotIncentive;
    std::optional<Baseball::Pennant::learn> m_Learn;
    std::optional<Baseball::Pennant::Mascot> m_Mascot;
    int racePoint_diff = 0;
    int monthDay = 0;  // yyyymmdd
    std::optional<EventWorld::GetKeyData> getKey;
};

}  // namespace game
