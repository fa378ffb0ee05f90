/*
 * Fetches the player's match history, reads it into three lists and hands them to the UI. The UI
 * is filled only once the reply has arrived.
 */
#include "game/pennant/record/Pennant_RecordScene.h"

#include "game/data/UtilJSON.h"

namespace game {

COMPONENT(Pennant_RecordScene)

void PennantRecord::Deserialize(const JSONElement& json) {
    const auto read = [&json](const char* key) {
        return UtilJSON::DeserializeMembers<RecordParts, UserSummary>(json, key);
    };
    home = read("home");
    visitor = read("visitor");
    free = read("free");
}

Routine Pennant_RecordScene::Initialize() {
    ShowDBRequestCallback(
        co_await PennantRoot::DBRequest(PennantRoot::DBRequestType::HISTORY_LIST));
}

void Pennant_RecordScene::ShowDBRequestCallback(const JSONElement& reply) {
    // The data must be read before this call passes it on, as the UI builds its lists from it at
    // once.
    m_Data.Deserialize(reply);
    m_RecordUI->SetPennantData(*this, m_Data);
}

}  // namespace game
