/*
 * Fetches a match from the server and has the UI play it; the two SetParam overloads differ only
 * in the request and in isNew, and share GetJsonData.
 */
#include "game/pennant/Pennant_BattleRoot.h"

#include "game/ui/Screens.h"

namespace game {

COMPONENT(Pennant_BattleRoot)

Routine Pennant_BattleRoot::SetParam(int nBattleId) {
    return GetJsonData(
        PennantRoot::DBRequest(PennantRoot::DBRequestType::REPLAY, {{"battleId", nBattleId}}),
        false);
}

Routine Pennant_BattleRoot::SetParam(int nBattleType, const std::string& strUserId) {
    return GetJsonData(PennantRoot::DBRequest(PennantRoot::DBRequestType::BATTLE,
                                              {{"type", nBattleType}, {"targetUserId", strUserId}}),
                       true);
}

Routine Pennant_BattleRoot::GetJsonData(ServerAnswer answer, bool isNew) {
    const auto& footer = GUIOverlayManager::I()->GetFooterUI();
    footer->Hide();
    const JSONElement match = co_await answer;
    m_nBattleId = match.getValueInt("battleStatusId");
    // Handed to the UI as its finish callback and awaited below, which keeps this routine alive
    // until the replay ends; only then does the footer return.
    const Answer<> ended;
    m_cUI->StartLoadAndShow(match, isNew, ended);
    UncoverScreen();
    co_await ended;
    footer->Show(FooterUI::BUTTON::PENNANT, nullptr);
}

}  // namespace game
