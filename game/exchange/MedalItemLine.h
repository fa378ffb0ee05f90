#pragma once

#include "game/exchange/ExchangeLine.h"
#include "game/exchange/SOCMedalItem_Data.h"

namespace game {

/// A row of the cup's medal exchange.
class MedalItemLine : public ExchangeLine {
public:
    void SetData(int currentMedalCount, const MedalExchange::MedalItemLineData& data);

    FIELDS_OF(ExchangeLine, m_RequireMedal, m_Exchanged)

private:
    Need<Node> m_RequireMedal;  // all of the price
    Need<Node> m_Exchanged;     // the mark of what the player has already
};

}  // namespace game
