/*
 * Reads a play from JSON: the base's fields first, then the targets, bonus, fan and incentives.
 */
#include "game/events/panelpitching/prototype/BattingData.h"

#include "game/data/UtilJSON.h"

namespace game::Struckout {

void BattingData::Deserialize(BattingData& data, const JSONElement& jsonElement) {
    BrixaSeries::BattingData::Deserialize(data, jsonElement);
    // If no targets can be read, the list becomes empty.
    data.lstTargetData = BrixaSeries::TargetData::Deserialize(jsonElement)
                             .value_or(std::vector<BrixaSeries::TargetData>());
    // Without this element areaBonus keeps the value it had.
    if (const JSONElement result = jsonElement.getElement("result")) {
        UtilJSON::GetInt(data.areaBonus, "areaBonus", result);
    }
    if (const JSONElement fan = jsonElement.getElement("fan")) UtilJSON::Deserialize(data.fan, fan);
    data.m_lstIncentive =
        UtilJSON::DeserializeArray<Incentive>(jsonElement.getElement("incentive"));
}

}  // namespace game::Struckout
