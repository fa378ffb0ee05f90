/*
 * Shows a ticket's time limit with a picture, and turns a click into a number for the close
 * callback; sliding and reporting are left to the dialog base.
 */
#include "game/ui/TicketLimitNotifyDialog.h"

#include "game/app/SoundCalls.h"
#include "game/ui/ServerPicture.h"

namespace game {

COMPONENT(TicketLimitNotifyDialog)

void TicketLimitNotifyDialog::Show(const std::string& strExpired, const std::string& textureURL,
                                   std::function<void(int)> closeCallback, bool bAutoScreenFade) {
    // Set before PlayInAnimation, which reads it to decide on the dimming.
    m_bAutoScreenFade = bAutoScreenFade;
    m_cCloseCallback = std::move(closeCallback);
    m_Expired->SetText("期限：" + strExpired);
    ShowServerPicture(m_Thumnail, textureURL);
    PlayInAnimation(nullptr);
}

void TicketLimitNotifyDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    // Set before PlayOutAnimation, which takes the number for its report at once.
    m_nSelectNo = nNum;
    SoundCalls::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void TicketLimitNotifyDialog::OnClickClose(const Ref<Node>&) {
    // Replaces a choice left from an earlier showing.
    m_nSelectNo = NONE;
    SoundCalls::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
