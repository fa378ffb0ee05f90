#pragma once

#include <string>

#include "game/app/CardPictures.h"
#include "game/data/JSONElement.h"

namespace game {

/// The kinds of support slots that Servant knows. The dugout's cards have more:
/// Dugout::ServantType.
ENUM(ServantType, RA = 1, ALL)

/// A support slot of a card, with the card that is set in it.
struct Servant {
    struct Parameter {
        bool IsSetup = false;  // else all but the slot's kind stands at its default
        std::string UCID;      // the owned card
        std::string CID;       // its master card
        int Season = 0;
        int Team = 0;
        int AddParameter1 = 0, AddParameter2 = 0, AddParameter3 = 0;
        int PhotoVersion = 0;
        int Cost = 0;
        bool Ability = false;
        int MainPos = 0;
        int Level = 0;
        ServantType SlotType = ServantType::RA;

        int AddParameter(int number) const;  // 1 to 3, else 0
    };

    /// Throws for an occupied slot that lacks a required key.
    explicit Servant(const JSONElement& json);

    operator CardIdentity() const {
        return {Params.CID, std::to_string(Params.Season), Params.Team, Params.PhotoVersion};
    }

    Parameter Params;
};

}  // namespace game
