/*
 * Shows a title with its picture and description, and takes the player's answer: DecideButton
 * gives YES, closing gives NONE, and either one starts the out animation.
 */
#include "game/titles/PrizeDetailDialog.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(PrizeDetailDialog)

void PrizeDetailDialog::Show(const Prize::PrizeListData& data, CloseCallback closeCallback) {
    // Must come before Picture(), which reads m_Data.
    m_Data = data;
    ShowRowPicture(m_Prize, Picture());
    m_Description->SetText(data.description);
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

std::string PrizeDetailDialog::Picture() const {
    return m_Data.PictureBy(Prize::PrizeData::topData.imgPath);
}

void PrizeDetailDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Other buttons make the sound but leave the dialog open.
    if (obj->Name() != "DecideButton") return;
    m_nSelectNo = YES;
    PlayOutAnimation(nullptr);
}

void PrizeDetailDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
