/*
 * Shows a ticket's picture and expiry text and reports how the player left the dialog. Show stores
 * the callback and fills the fields before it opens. Both handlers set the result first and then
 * play the closing animation.
 */
#include "game/ui/dialogs/TicketLimitNotifyDialog.h"

#include "game/app/App.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(TicketLimitNotifyDialog)

void TicketLimitNotifyDialog::Show(const std::string& strExpired, const std::string& textureURL,
                                   std::function<void(int)> closeCallback, bool bAutoScreenFade) {
    m_bAutoScreenFade = bAutoScreenFade;
    m_cCloseCallback = std::move(closeCallback);
    m_Expired->SetText("期限：" + strExpired);
    App::Texture()->load(m_Thumnail, textureURL);
    PlayInAnimation(nullptr);
}

void TicketLimitNotifyDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void TicketLimitNotifyDialog::OnClickClose(const Ref<Node>&) {
    // Overwrites any number left from an earlier showing, so that a close isn't taken for a
    // choice.
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
