/*
 * Replaces the pitcher and then the batter from a reply, in this order because the batter's
 * constructor needs the pitcher's hand.
 */
#include "game/play/players/AtBatPlayers.h"

#include "game/data/UtilJSON.h"

namespace game {

void ReadAtBatPlayers(const JSONElement& reply, std::shared_ptr<PitcherParam>& pitcher,
                      std::shared_ptr<BatterParam>& batter) {
    if (const JSONElement side = UtilJSON::GetRecord(reply, "pitcher")) {
        pitcher = std::make_shared<PitcherParam>(side, "prof");
    }
    const JSONElement side = UtilJSON::GetRecord(reply, "batter");
    // The pitcher may be the one passed in, when the reply has none. The batter's order is 1.
    if (side && pitcher) batter = std::make_shared<BatterParam>(side, 1, pitcher->Type(), "prof");
}

}  // namespace game
