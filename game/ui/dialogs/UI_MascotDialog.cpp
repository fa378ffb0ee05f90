/*
 * Shows a title, an ability's name and a picture, and closes on one certain button. Show replaces
 * the texts and both callbacks before it opens.
 */
#include "game/ui/dialogs/UI_MascotDialog.h"

#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(UI_MascotDialog)

void UI_MascotDialog::Show(const std::string& strTitle, const std::string& strAbilityName,
                           const std::string& strImgUrl, Action onShowCallback,
                           std::function<void(int)> onHideCallback) {
    m_TitleLabel->SetText(strTitle);
    m_AbilityLabel->SetText(strAbilityName);
    App::Texture()->load(m_ItemThumb, strImgUrl);
    m_cCloseCallback = std::move(onHideCallback);
    m_cOpenCallback = std::move(onShowCallback);
    PlayInAnimation(nullptr);
}

void UI_MascotDialog::Hide() {
    Debug::Log("Hide");
    PlayOutAnimation(nullptr);
}

void UI_MascotDialog::OnClickMisc(const Ref<Node>& obj) {
    // Buttons are told apart by their node's name, so renaming the node in the layout would leave
    // this button without effect.
    if (obj->Name() == "popup_batsu_botton") Hide();
}

}  // namespace game
