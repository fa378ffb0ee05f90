#include "game/ui/dialogs/TextDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(YesNoDialog2016)
COMPONENT(YesDialog)

void TextDialog::Show(const std::string& strTitle, const std::string& strComment,
                      std::function<void(int)> closeCallback, bool bAutoScreenFade) {
    m_bAutoScreenFade = bAutoScreenFade;
    // Dropped at the end: what it held lets go, and may show this dialog again.
    const auto former = std::exchange(m_cCloseCallback, std::move(closeCallback));
    m_cTitle->SetText(strTitle);
    m_cComment->SetText(strComment);
    PlayInAnimation(nullptr);
}

void TextDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void TextDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
