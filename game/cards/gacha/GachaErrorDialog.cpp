/*
 * Puts up a dialog with a single way on, its close button. Show and OnClickClose are a pair: the
 * first fills the atlas of the button from the bundle, the second empties it again, so the next
 * Show finds no texture and loads it anew.
 */
#include "game/cards/gacha/GachaErrorDialog.h"

#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(GachaErrorDialog)

void GachaErrorDialog::Show(std::function<void()> onClose) {
    LoadTexture();
    SetCloseCallback([onClose = std::move(onClose)](int) {
        // An empty function is allowed, and then closing just closes.
        if (onClose) onClose();
    });
    PlayInAnimation(nullptr);
}

void GachaErrorDialog::LoadTexture() {
    // Also without its art: there is no other way on.
    m_button->Owner().SetActive(true);
    const auto& bundles = AssetBundleManager::order();
    if (!bundles || m_menuAtlas->SpriteMaterial()->mainTexture) return;
    bundles->Load<Texture>(AssetBundleId::COMMON2016, "Menu",
                           Bind(this, [this](const Ref<Texture>& texture) {
                               m_menuAtlas->SpriteMaterial()->mainTexture = texture;
                           }));
}

void GachaErrorDialog::RemoveTexture() {
    m_menuAtlas->SpriteMaterial()->mainTexture = nullptr;
}

void GachaErrorDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    RemoveTexture();
    m_button->Owner().SetActive(false);
    PlayOutAnimation(nullptr);
}

}  // namespace game
