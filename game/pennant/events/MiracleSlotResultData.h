#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/pennant/PennantUserData.h"
#include "game/pennant/events/MiracleSlotBoxData.h"

namespace game {

/// What an at-bat for the slot's reels has brought.
struct MiracleSlotResultData {
    /// Rewards for reaching so many medals.
    struct MedalIncentive {
        FIELDS(medal, incentives)

        void Deserialize(const JSONElement& element);
        std::vector<std::string> GetImageURL() const;

        int medal = 0;
        std::vector<MiracleSlot::Incentive> incentives;
    };

    FIELDS(battleIncentives, currentMedal, totalMedal, reels, gainedReel, gainedSymbolBonusPoint)

    void Deserialize(const JSONElement& reply);

    std::string GetHomerunIncentive() const;  // the upper text of the finish dialog
    std::string GetNextIncentive() const;     // the lower one; empty when no step is left
    std::vector<std::string> GetPresentIncentiveURL() const;

    std::string battleIncentives;  // a text: what the match itself has brought
    std::vector<Baseball::Pennant::Incentive> homurunIncentives;
    int64_t currentMedal = 0;
    int64_t totalMedal = 0;  // of the whole event, by which the steps count
    std::optional<MedalIncentive> nextIncentive;
    std::optional<std::vector<MedalIncentive>> presentIncentives;  // steps that were reached
    std::vector<int> reels;  // before the new symbol: 0 is empty, 1 to 4 are fruits and a diamond
    int gainedReel = 0;
    int gainedSymbolBonusPoint = 0;  // per cent on the gauge
};

}  // namespace game
