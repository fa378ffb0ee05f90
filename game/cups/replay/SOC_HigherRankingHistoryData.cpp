/*
 * Reads the winners' page from one reply, taking the battles separately because they have a parser
 * of their own.
 */
#include "game/cups/replay/SOC_HigherRankingHistoryData.h"

#include "game/data/UtilJSON.h"

namespace game::SOC_HigherRankingHistoryData {

Winners_Data Winners_Data::Deserialize(const JSONElement& elem) {
    auto data = UtilJSON::Deserialize<Winners_Data, Winner, Score, Rule, Schedule>(elem);
    data.lstBattleData = SOCTop_Data::GetBattlesJson(elem);
    return data;
}

}  // namespace game::SOC_HigherRankingHistoryData
