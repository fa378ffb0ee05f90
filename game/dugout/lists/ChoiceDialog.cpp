/*
 * Turns the tapped button's name into a number in m_nSelectNo and plays the dialog out. Closing,
 * or a name that GetChoices doesn't know, leaves NONE as the answer.
 */
#include "game/dugout/lists/ChoiceDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

void ChoiceDialog::Show(CloseCallback closeCallback) {
    m_nSelectNo = NONE;
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void ChoiceDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const auto choice = GetChoices().find(obj->Name());
    if (choice != GetChoices().end()) m_nSelectNo = choice->second;
    PlayOutAnimation(nullptr);
}

void ChoiceDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
