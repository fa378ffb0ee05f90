/*
 * Asks which automatic arrangement is wanted and sends the matching request. Offer runs it as one
 * routine: it opens the dialog, waits for the choice, then for the server, and calls onArranged at
 * the end. The numbers in GetChoices tie each button to a case in Offer.
 */
#include "game/dugout/lineup/DugoutAutoOrderDialog.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(DugoutAutoOrderDialog)

void DugoutAutoOrderDialog::Show(CloseCallback closeCallback, bool bAutoFade) {
    m_bAutoScreenFade = bAutoFade;
    ChoiceDialog::Show(std::move(closeCallback));
}

Routine DugoutAutoOrderDialog::Offer(Action onArranged) {
    // Held until the routine ends, whichever way it does. That is why Show is told below not to
    // fade by itself.
    const Hold dim = GUIOverlayManager::I()->HoldBackScreen();
    const Ref<DugoutAutoOrderDialog> dialog = Dialog<DugoutAutoOrderDialog>();
    for (const char* order : {"Choices/AbilityButton", "Choices/TeamButton"}) {
        dialog->Owner().Find(order)->SetActive(!Dugout::DugoutData::bSOC);
    }
    const engine::Answer<int> chosen;
    dialog->Show(chosen, false);
    switch (const int choice = co_await chosen) {
        case SELECT_ABILITY:
        // The choice itself is passed on as the order type, so these two numbers can't be changed
        // freely.
        case SELECT_TEAM:
            co_await UtilDugout::DBRequestAutoOrder(choice);
            break;
        case SELECT_SERVANT_SET:
            co_await UtilDugout::DBRequestSetAutoServant();
            break;
        case SELECT_SERVANT_RELEASE:
            co_await UtilDugout::DBRequestReleaseAllServant();
            break;
        default:
            // Any other answer sends no request, and onArranged isn't called.
            co_return;
    }
    onArranged();
}

const ChoiceDialog::Choices& DugoutAutoOrderDialog::GetChoices() const {
    static const Choices choices = {{"AbilityButton", SELECT_ABILITY},
                                    {"TeamButton", SELECT_TEAM},
                                    {"MemberAutoSetButtonn", SELECT_SERVANT_SET},
                                    {"MemberAllReleaseButton", SELECT_SERVANT_RELEASE}};
    return choices;
}

}  // namespace game
