/*
 * Turns the JSON of a viewer request into cards and two optional texts.
 */
#include "game/cards/viewer/CardViewData.h"

#include "game/data/JSONElement.h"
#include "game/dugout/data/CharaData.h"

namespace game {

Dugout::CharaList CardViewerUtil::DeserializeCardData(const JSONElement& param) {
    Dugout::CharaList cards;
    const JSONElement list = param.getElement("charaData");
    for (const JSONElement& card : list) cards.push_back(Dugout::CharaData::Create(card));
    return cards;
}

void CardViewData::Deserialize(const JSONElement& param) {
    charas = CardViewerUtil::DeserializeCardData(param);
    // A missing key leaves the field as it was, so whoever uses an object again must reset it
    // first, as CardViewDialog does.
    if (param.ContainsKey("selectId")) selectId = param.getValueString("selectId");
    if (param.ContainsKey("from")) from = param.getValueString("from");
}

}  // namespace game
