/*
 * Keeps the dictionary's one shared record and fills it from the replies. The top reply renews the
 * favourite, the wheels and the cards shown first; later ones change the favourite or replace the
 * open player's seasons. Top makes the record when it is first needed, so a caller gets one even
 * before a reply, but mustn't keep the reference past ReleaseDataAll.
 */
#include "game/dictionary/data/TopData.h"

#include "game/data/UtilJSON.h"
#include "game/dugout/data/CharaData.h"

namespace game::PlayersDictionary {

void TopData::Deserialize(const JSONElement& json) {
    if (!json) return;
    // Reset before the read, so that nothing of the former favourite outlasts a reply that names
    // none.
    player = {};
    playerInfo = {};
    UtilJSON::Deserialize<TopData, Player, PlayerInfo, CommonData::MenuData>(*this, json);
    if (const auto lists = json.getElement("navigation")) {
        UtilJSON::Deserialize<Navigation, PrefInfo, TeamInfo>(navigation, lists);
        if (const auto ages = lists.getElement("age")) {
            UtilJSON::Deserialize(navigation.age, ages);
            // The spans are an array of records and are read in a step of their own; the
            // assignment replaces the old ones.
            navigation.age.ageList = UtilJSON::DeserializeMembers<AgeList>(ages, "ageList");
        }
    }
    topCardList.clear();
    const JSONElement cards = json.getElement("topCardList");
    // The old cards are gone by now, so a reply without the list leaves none.
    if (!cards) return;
    for (const JSONElement& each : cards) {
        // The entry is made before its card is looked up, so one without a "card" stays in the
        // list with an empty chara.
        TopCard& card = topCardList.emplace_back();
        UtilJSON::GetInt(card.type, "type", each);
        if (const auto chara = UtilJSON::GetRecord(each, "card")) {
            card.chara = Dugout::CharaData::Create(chara);
        }
    }
}

void TopData::UpdatePlayer(const JSONElement& json) {
    // Nothing is reset here: a part that the reply lacks stays as it was.
    if (const auto hero = json.getElement("myHero")) UtilJSON::Deserialize(player, hero);
    if (const auto info = json.getElement("myHeroInfo")) UtilJSON::Deserialize(playerInfo, info);
}

void TopData::DeserializeRecord(const JSONElement& json) {
    // Cleared before the check, so that a reply without a list doesn't leave another player's
    // seasons standing.
    record.clear();
    const JSONElement list = json.getElement("list");
    if (!list) return;
    for (const JSONElement& each : list) record.emplace_back().Deserialize(each);
}

void PlayersDictionaryData::DeserializeTopData(const JSONElement& json) {
    Top().Deserialize(json);
}

TopData& PlayersDictionaryData::Top() {
    if (!topData) topData = std::make_shared<TopData>();
    return *topData;
}

}  // namespace game::PlayersDictionary
