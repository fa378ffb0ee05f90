#pragma once

#include "game/batting/modes/TargetBattingData.h"

namespace game::Struckout {

struct Fan {
    FIELDS(imgUrl, count)

    std::string imgUrl;
    int count = 0;
};

struct Incentive {
    FIELDS(fanCount, description, imgUrl)

    int fanCount = 0;
    std::string description, imgUrl;
};

/// The prototype's play: that of the league battle, with targets as a list.
struct BattingData : BrixaSeries::BattingData {
    static void Deserialize(BattingData& data, const JSONElement& jsonElement);

    int GetIncentiveCount() const { return static_cast<int>(m_lstIncentive.size()); }
    const Incentive& GetIncentive(int nIndex) const {
        return m_lstIncentive.at(static_cast<size_t>(nIndex));
    }

    std::vector<BrixaSeries::TargetData> lstTargetData;
    int areaBonus = 0;  // of the result
    Fan fan;

private:
    std::vector<Incentive> m_lstIncentive;
};

}  // namespace game::Struckout
