#include "game/dugout/lineup/DugoutAutoOrderDialog.h"

#include "game/dugout/data/UtilDugout.h"

namespace game {

COMPONENT(DugoutAutoOrderDialog)

void DugoutAutoOrderDialog::Show(CloseCallback closeCallback, bool bAutoFade) {
    m_bAutoScreenFade = bAutoFade;
    ChoiceDialog::Show(std::move(closeCallback));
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
