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

void Pennant_RecordScene::Initialize(PennantRoot& cRoot, Action onShowCallback) {
    m_cPennantRoot = &cRoot;
    const auto onReply = Bind(this, [this, onShowCallback](const std::string& json) {
        if (m_cPennantRoot->ViewType() != PennantViewType::RECORD) return;
        ShowDBRequestCallback(json);
        if (onShowCallback) onShowCallback();
    });
    PennantRoot::DBRequest(PennantRoot::DBRequestType::HISTORY_LIST, {}, onReply);
}

void Pennant_RecordScene::ShowDBRequestCallback(const std::string& json) {
    m_Data.Deserialize(JSONElement(json));
    m_RecordUI->SetPennantData(*this, m_Data);
}

}  // namespace game
