#include "game/play/players/AtBatPlayers.h"

namespace game {

void ReadAtBatPlayers(const JSONElement& reply, std::shared_ptr<PitcherParam>& pitcher,
                      std::shared_ptr<BatterParam>& batter) {
    if (const JSONElement side = reply.getElement("pitcher")) {
        pitcher = std::make_shared<PitcherParam>(side, "prof");
    }
    const JSONElement side = reply.getElement("batter");
    if (side && pitcher) batter = std::make_shared<BatterParam>(side, 1, pitcher->Type(), "prof");
}

}  // namespace game
