/*
 * Turns the server's reply about an attack on the boss into the pitcher, batter and stadium for
 * the play. Plain fields come first, because the steps below check, copy or complete them. Apart
 * from the object itself it writes shared state: the static league bonus, the stadium model and
 * the current stadium.
 */
#include "game/events/raid/RaidData.h"

#include <algorithm>

#include "engine/data/Random.h"
#include "game/app/GameData.h"
#include "game/data/UtilJSON.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game::Raid {

void RaidData::Deserialize(const JSONElement& elem) {
    const std::string profile = "prof";
    UtilJSON::Deserialize<RaidData, QuestBoss, EventRaid>(*this, elem);
    if (const JSONElement userElem = elem.getElement("user")) user.Deserialize(userElem);
    // Still -1 when the reply has named none. Once drawn, the globe stays the same if the object
    // is read again.
    if (globe == -1) globe = Random::Range(0, 2);
    if (const JSONElement boss = UtilJSON::GetRecord(elem.getElement("questBoss"), "pitcher")) {
        questBoss.pitcher = std::make_shared<PitcherParam>(boss, profile);
        UtilJSON::GetInt(questBoss.bossRarityRank, "rarityRank", boss);
    }
    constexpr int fastest = 1000;  // km/h
    questBoss.bS = std::clamp(questBoss.bS, 0, fastest);
    questBoss.rS = std::clamp(questBoss.rS, 0, fastest);
    leagueCombo = questBoss.leagueComboBonus;
    const auto hand = questBoss.pitcher
                          ? questBoss.pitcher->Type()
                          : static_cast<PitcherParam::PitcherType>(Random::Range(1, 3));
    // Needs the pitcher's type, so he must be read before the batter.
    batter = std::make_shared<BatterParam>(elem.getElement("batter"), 1, hand, profile);
    if (const JSONElement infos = UtilJSON::GetRecord(elem, "stadiumInfos")) {
        GameData::StadiumDataModel = StadiumDataDeserializer::GetInstance().GetModelFromJson(infos);
    }
    StadiumDataModel::Shared().CurrentStadium = static_cast<StadiumType>(stadiumId);
    DeserializeRatios(elem);
}

}  // namespace game::Raid
