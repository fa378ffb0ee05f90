#include "game/exchange/ExchangeItem.h"

#include <algorithm>

#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"

namespace game {

std::string ExchangeItem::ImagePath() const {
    if (imgPath.empty()) return {};
    std::string path = imgPath;
    std::erase(path, '\\');
    return fmt::format("{}?p={}", path, std::max(0, imgVer));
}

JSONElement ExchangeItem::FirstGift(const JSONElement& offer) {
    const JSONElement items = offer.getElement("items");
    return items ? items.get(0) : JSONElement();
}

void ExchangeItem::ReadGift(const JSONElement& offer) {
    const JSONElement gift = FirstGift(offer);
    UtilJSON::GetString(name, "text", gift);
    UtilJSON::GetString(imgPath, "imgPath", gift);
    name = UtilSystem::DecodeEncodedNonAsciiCharacters(name);
}

}  // namespace game
