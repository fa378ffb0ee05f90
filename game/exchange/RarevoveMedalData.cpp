/*
 * Reads the reply to the list request: version, medals held and offers, with name and picture
 * taken from each offer's first gift.
 */
#include "game/exchange/RarevoveMedalData.h"

#include "game/data/UtilJSON.h"

namespace game {

RarevoveMedalItemLineData RarevoveMedalItemLineData::Create(const JSONElement& elem) {
    auto data = UtilJSON::Deserialize<RarevoveMedalItemLineData>(elem);
    data.ReadGift(elem);
    return data;
}

void RarevoveMedalData::Deserialize(const JSONElement& elem) {
    UtilJSON::GetString(version, "ver", elem);
    UtilJSON::GetInt(medal, "medal", elem.getElement("userExcStatus"));
    // Cleared before the check, so a reply without "itemList" leaves no old offers behind.
    itemList.clear();
    const JSONElement offers = elem.getElement("itemList");
    if (!offers) return;
    for (const JSONElement offer : offers) {
        itemList.push_back(RarevoveMedalItemLineData::Create(offer));
    }
}

}  // namespace game
