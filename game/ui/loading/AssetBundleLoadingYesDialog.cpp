/*
 * Shows a title and a text, and closes on OK; the caller's callback runs as the close callback of
 * the base.
 */
#include "game/ui/loading/AssetBundleLoadingYesDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(AssetBundleLoadingYesDialog)

void AssetBundleLoadingYesDialog::Show(std::function<void()> callback, const std::string& title,
                                       const std::string& text) {
    // The callback is called without a check, so it must not be empty.
    SetCloseCallback([callback = std::move(callback)](int) { callback(); });
    m_title->SetText(title);
    m_text->SetText(text);
    PlayInAnimation(nullptr);
}

void AssetBundleLoadingYesDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
