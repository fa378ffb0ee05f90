/*
 * Fills the mascot's dialog with title, picture and words, in a variant for one guest team, and
 * plays it in; a click on close plays it out.
 */
#include "game/batting/modes/BattingMascotDialog.h"

#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(BattingMascotDialog)

void BattingMascotDialog::Show(const BattingData2016::Mascot& mascot, const std::string& strImgUrl,
                               std::function<void(int)> closeCallback) {
    // A second call while the dialog is up is dropped along with its callback, which is then never
    // called.
    if (bAcicve()) {
        Debug::LogWarning("すでにダイアログが表示されている");
        return;
    }
    constexpr int guestTeam = 31;
    const bool isGuest = mascot.team == guestTeam;
    m_bAutoScreenFade = false;
    m_cCloseCallback = std::move(closeCallback);
    if (!strImgUrl.empty()) App::Texture()->load(m_cTexture, strImgUrl);
    m_cTitle->SetText(isGuest ? DIALOG_TITLE_VELMORA : DIALOG_TITLE);
    m_messageSprite->SetSprite(isGuest ? "mascot_velmora" : "mascot");
    // The two sprites may differ in size, so the view is fitted after each change.
    m_messageSprite->SizeToSprite();
    m_cComment->SetText("[ffff00]" + mascot.appear + DIALOG_TEXT);
    PlayInAnimation(nullptr);
}

void BattingMascotDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
