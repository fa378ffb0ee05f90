/*
 * Derives the family name from a full name and picks the pitcher or batter type by position.
 */
#include "game/playback/battle/PlayerData.h"

#include "game/playback/ReplayArt.h"

namespace game::Playback {

void PlayerData::SetFullName(const std::string& name) {
    FullName = name;
    // An empty name leaves the earlier family name standing.
    if (!name.empty()) FamilyName = ReplayArt::FamilyName(name);
}

std::shared_ptr<PlayerData> PlayerDataFactory::Create(int position) {
    if (PlayerData::IsPitcher(position)) return std::make_shared<PitcherData>();
    return std::make_shared<BatterData>();
}

}  // namespace game::Playback
