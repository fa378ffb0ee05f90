#include "game/dugout/lineup/DugoutAutoOrderDialog.h"

#include "game/dugout/data/UtilDugout.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(DugoutAutoOrderDialog)

void DugoutAutoOrderDialog::Show(CloseCallback closeCallback, bool bAutoFade) {
    m_bAutoScreenFade = bAutoFade;
    ChoiceDialog::Show(std::move(closeCallback));
}

void DugoutAutoOrderDialog::Offer(Action onArranged, bool onlyServants) {
    const Hold dim = GUIOverlayManager::I()->HoldBackScreen();
    const auto undim = [dim] { dim.LetGo(); };
    const auto arranged = [undim, onArranged] {
        undim();
        onArranged();
    };
    const Ref<DugoutAutoOrderDialog> dialog = Dialog<DugoutAutoOrderDialog>();
    for (const char* order : {"Choices/AbilityButton", "Choices/TeamButton"}) {
        dialog->Owner().Find(order)->SetActive(!onlyServants);
    }
    dialog->Show([=](int choice) { Request(choice, arranged, undim); }, false);
}

void DugoutAutoOrderDialog::Request(int choice, Action onArranged, Action onEnd) {
    switch (choice) {
        case SELECT_ABILITY:
        case SELECT_TEAM:
            return UtilDugout::DBRequestAutoOrder(choice, onArranged, onEnd);
        case SELECT_SERVANT_SET:
            return UtilDugout::DBRequestSetAutoServant(onArranged, onEnd);
        case SELECT_SERVANT_RELEASE:
            return UtilDugout::DBRequestReleaseAllServant(onArranged, onEnd);
        default:
            onEnd();
    }
}

const ChoiceDialog::Choices& DugoutAutoOrderDialog::GetChoices() const {
    static const Choices choices = {{"AbilityButton", SELECT_ABILITY},
                                    {"TeamButton", SELECT_TEAM},
                                    {"MemberAutoSetButtonn", SELECT_SERVANT_SET},
                                    {"MemberAllReleaseButton", SELECT_SERVANT_RELEASE}};
    return choices;
}

}  // namespace game
