/*
 * Reads the card in training, and the entries for the ways to train it, out of a reply.
 */
#include "game/events/battingcenter/RA_PlayerData.h"

#include "game/data/UtilJSON.h"

namespace game::BattingCenter {

RA_PlayerData::RA_PlayerData(const JSONElement& element) {
    const JSONElement training = UtilJSON::GetRecord(element, "trainingRA");
    // The card may lie under "trainingRA" or be the element itself; both forms end up in the same
    // fields.
    const JSONElement card = training ? training : element;
    member = std::make_shared<Member>(card);
    charaData = Dugout::CharaData::Create(card);
    const JSONElement chara = card.getElement("chara");
    UtilJSON::GetInt(PhotoVersion, "pv", chara);
    UtilJSON::GetString(cardBack, "cardBack", chara);
}

void RA_TraingList::Deserialize(const JSONElement& element) {
    const auto read = [&element](ListData& entry, const char* key) {
        const JSONElement child = UtilJSON::GetRecord(element, key);
        // An entry that the reply lacks keeps its former value; one that is there is replaced as a
        // whole.
        if (child) entry = UtilJSON::Deserialize<ListData>(child);
    };
    read(limitBreak, "limitBreak");
    read(awakening, "awakening");
    read(ability, "ability");
    read(servant, "servant");
    read(grade, "grade");
}

}  // namespace game::BattingCenter
