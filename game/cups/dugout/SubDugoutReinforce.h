#pragma once

#include <map>

#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/StrengthenCheckData.h"

namespace game {

/// What the cup's team gains by reinforcements that were bought. There is one set, the last that
/// was read: a purchase shows in the dugout's next reply.
class SubDugoutReinforce {
public:
    using CharaData = Dugout::CharaData;
    using CharaList = Dugout::CharaList;

    INNER_ENUM(ReinforceType, TOTAL_CAPA = 0, RUNNING, DEFENSE, BATTING, FAST_BALL, BREAKING_BALL,
               CONTROL, ABILITY)
    INNER_ENUM(ReinforceCount, USED = 0, MAX)

    /// One on offer.
    struct SubDugoutReinforceParam : Dugout::ReinforceListData {
        /// The strength that the team gains.
        int64_t GetAmmount() const { return GetAmmountValue(); }
    };

    explicit SubDugoutReinforce(const JSONElement& jElem);
    static void RemoveAll();

    static int64_t GetReinforceParam(ReinforceType eType);
    static bool IsReinforce();  // as many as the cup allows
    static int GetReinforceCapa(const CharaData& card);
    static int64_t GetReinforceCapa(const CharaList& lstChara);
    // What a card gains on each of its three values
    static int GetReinforceParam1(const CharaData& card) { return Of(card, 0); }
    static int GetReinforceParam2(const CharaData& card) { return Of(card, 1); }
    static int GetReinforceParam3(const CharaData& card) { return Of(card, 2); }

private:
    static int Of(const CharaData& card, size_t value);

    static inline std::map<ReinforceType, int> ReinforceParams;
    static inline std::map<ReinforceCount, int> ReinforceCounts;
};

}  // namespace game
