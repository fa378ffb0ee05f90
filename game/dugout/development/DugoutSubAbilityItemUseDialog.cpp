/*
 * Asks the player about one magazine and turns the tapped button into the number that the dialog
 * answers with. Show stores the callback before the in animation starts, and both click handlers
 * set m_nSelectNo before they start the out animation.
 */
#include "game/dugout/development/DugoutSubAbilityItemUseDialog.h"

#include "game/app/App.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/ImageLoadManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(DugoutSubAbilityItemUseDialog)

void DugoutSubAbilityItemUseDialog::Show(const Dugout::SubAbilityMagazine& subAbiData, int star,
                                         CloseCallback closeCallback) {
    App::Texture()->load(m_MagagineImageTex, ImageLoadManager::I()->GetItemIconURI(subAbiData.id));
    m_ItemName->SetText(fmt::format("サブアビマガジン☆{}", star));
    m_Description->SetText(fmt::format("★{}のサブアビリティを習得できるアイテム", star));
    // An answer from an earlier use must not remain when the dialog is shown again.
    m_nSelectNo = NONE;
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void DugoutSubAbilityItemUseDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // Any other button name that arrives here counts as a refusal.
    m_nSelectNo = obj->Name() == "UseButton" ? YES : NONE;
    PlayOutAnimation(nullptr);
}

void DugoutSubAbilityItemUseDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
