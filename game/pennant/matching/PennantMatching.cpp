/*
 * Builds the matching from one reply: its own plain fields first, then both teams and the chart,
 * each from a nested element of its own.
 */
#include "game/pennant/matching/PennantMatching.h"

#include "game/data/UtilJSON.h"

namespace game {

PennantMatching PennantMatching::Deserialize(const JSONElement& jsonElem) {
    auto matching = UtilJSON::Deserialize<PennantMatching>(jsonElem);
    matching.m_Player = UtilJSON::Deserialize<Team>(jsonElem.get("player"));
    matching.m_Oppoennt = UtilJSON::Deserialize<Team>(jsonElem.get("opponent"));
    matching.m_ChartData = UtilJSON::Deserialize<Chart>(jsonElem.get("chart"));
    return matching;
}

}  // namespace game
