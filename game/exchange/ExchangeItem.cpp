/*
 * Reads an offer's name and picture from its first gift. Without "items" both are read from an
 * empty element.
 */
#include "game/exchange/ExchangeItem.h"

#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"

namespace game {

JSONElement ExchangeItem::FirstGift(const JSONElement& offer) {
    const JSONElement items = offer.getElement("items");
    return items ? items.get(0) : JSONElement();
}

void ExchangeItem::ReadGift(const JSONElement& offer) {
    const JSONElement gift = FirstGift(offer);
    UtilJSON::GetString(name, "text", gift);
    UtilJSON::GetString(imgPath, "imgPath", gift);
    // Has to follow the read, as it decodes the name in place.
    name = UtilSystem::DecodeEncodedNonAsciiCharacters(name);
}

}  // namespace game
