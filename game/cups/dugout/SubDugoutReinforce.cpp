/*
 * Keeps what the cup's team gained by reinforcements as static totals by kind, and works out how
 * much strength they add to a card or a team. Constructing an object from JSON replaces the shared
 * totals; the object itself holds no data. DugoutCalls gets its cup functions here, so the dugout
 * reads, forgets and sums through that table.
 */
#include "game/cups/dugout/SubDugoutReinforce.h"

#include <array>

#include "game/cups/dugout/SubDugoutRule.h"
#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutCalls.h"

namespace game {

namespace {

using Type = SubDugoutReinforce::ReinforceType;

FILL_CALLS(
    DugoutCalls::ReadCupReinforce =
        [](const JSONElement& reinforce) {
            return std::make_shared<SubDugoutReinforce>(reinforce);
        },
    DugoutCalls::ForgetCupRules =
        [] {
            SubDugoutRule::RemoveAll();
            SubDugoutReinforce::RemoveAll();
        },
    DugoutCalls::IsReinforce = &SubDugoutReinforce::IsReinforce,
    DugoutCalls::GetCupCapa =
        [](const Dugout::CharaList& cards) {
            // Three separate gains: the percentages of the team rules, one flat amount for the
            // team, and what each card gets by its role.
            return SubDugoutRule::CalcTeamRuleCapa(cards) +
                   SubDugoutReinforce::GetReinforceParam(Type::TOTAL_CAPA) +
                   SubDugoutReinforce::GetReinforceCapa(cards);
        })

/// By ReinforceType.
constexpr std::array KEYS = {"total",    "run",          "defense", "batting",
                             "fastball", "breakingball", "control", "ability"};

}  // namespace

SubDugoutReinforce::SubDugoutReinforce(const JSONElement& jElem) {
    RemoveAll();
    // A key's place in KEYS is its ReinforceType, so both must keep the same order: place 4 reads
    // "fastball" into FAST_BALL.
    for (size_t i = 0; i < KEYS.size(); ++i) {
        UtilJSON::GetInt(ReinforceParams[ReinforceType(i)], KEYS[i], jElem);
    }
    UtilJSON::GetInt(ReinforceCounts[ReinforceCount::USED], "usedCount", jElem);
    UtilJSON::GetInt(ReinforceCounts[ReinforceCount::MAX], "maxCount", jElem);
}

void SubDugoutReinforce::RemoveAll() {
    ReinforceParams.clear();
    ReinforceCounts.clear();
}

int64_t SubDugoutReinforce::GetReinforceParam(ReinforceType eType) {
    const auto param = ReinforceParams.find(eType);
    // A kind that was not read counts as 0, and find does not add it to the map.
    return param == ReinforceParams.end() ? 0 : param->second;
}

bool SubDugoutReinforce::IsReinforce() {
    return ReinforceCounts[ReinforceCount::USED] >= ReinforceCounts[ReinforceCount::MAX];
}

int SubDugoutReinforce::Of(const CharaData& card, size_t value) {
    using enum ReinforceType;
    // Indexed by value, which must be 0 to 2. The order differs from that of the enum: CONTROL
    // comes before BREAKING_BALL.
    static constexpr std::array FIELDERS = {BATTING, DEFENSE, RUNNING};
    static constexpr std::array PITCHERS = {FAST_BALL, CONTROL, BREAKING_BALL};
    if (card.IsFielder()) return int(GetReinforceParam(FIELDERS[value]));
    return card.IsPitcher() ? int(GetReinforceParam(PITCHERS[value])) : 0;
}

int SubDugoutReinforce::GetReinforceCapa(const CharaData& card) {
    return Of(card, 0) + Of(card, 1) + Of(card, 2);
}

int64_t SubDugoutReinforce::GetReinforceCapa(const CharaList& lstChara) {
    int64_t sum = 0;
    for (const auto& card : lstChara) {
        // Empty places in the list add nothing.
        if (card) sum += GetReinforceCapa(*card);
    }
    return sum;
}

}  // namespace game
