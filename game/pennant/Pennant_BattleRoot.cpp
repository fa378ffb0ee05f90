#include "game/pennant/Pennant_BattleRoot.h"

#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(Pennant_BattleRoot)

void Pennant_BattleRoot::SetParam(int nBattleId) {
    m_bBattle = false;
    PennantRoot::DBRequest(PennantRoot::DBRequestType::REPLAY, {{"battleId", nBattleId}},
                           Bind(this, &Pennant_BattleRoot::GetJsonData));
}

void Pennant_BattleRoot::SetParam(int nBattleType, const std::string& strUserId) {
    m_bBattle = true;
    PennantRoot::DBRequest(PennantRoot::DBRequestType::BATTLE,
                           {{"type", nBattleType}, {"targetUserId", strUserId}},
                           Bind(this, &Pennant_BattleRoot::GetJsonData));
}

void Pennant_BattleRoot::GetJsonData(const std::string& reply) {
    const JSONElement match(reply);
    const int battleId = match.getValueInt("battleStatusId");
    const auto onLoaded = [this] {
        if (const Action callback = m_ShowCallback) callback();
        if (GUIOverlayManager::I()->IsFrontFadeIn()) {
            GUIOverlayManager::I()->FrontScreenFadeOut(nullptr);
        }
    };
    const auto onFinished = [this, battleId] {
        if (const auto callback = m_HideCallback) callback(battleId);
    };
    m_cUI->StartLoadAndShow(match, m_bBattle, onLoaded, onFinished);
}

}  // namespace game
