/*
 * Opens and closes the league's dialogs. The callback is stored before the slide in, and the
 * answer before the slide out, so that both are in place once an animation runs.
 */
#include "game/league/LeagueDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

void LeagueDialog::Open(CloseCallback onClose) {
    SetCloseCallback(std::move(onClose));
    PlayInAnimation(nullptr);
}

void LeagueDialog::Close(int answer) {
    m_nSelectNo = answer;
    PlayOutAnimation(nullptr);
}

void LeagueDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(NONE);
}

void LeagueChoiceDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    Close(nNum);
}

}  // namespace game
