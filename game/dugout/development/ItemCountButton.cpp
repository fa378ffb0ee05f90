/*
 * Shows an item's picture and counts and reports a tap with the button's index; Initialize ties it
 * to an item, then Setup resets its counts.
 */
#include "game/dugout/development/ItemCountButton.h"

#include "game/app/App.h"
#include "game/resources/ImageLoadManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(GradeGuidebookSet)
COMPONENT(SubAbiMagazineSet)

void ItemCountButton::OnWake() {
    // Added once; index and callback are read at the tap, so a later Initialize takes effect
    // without another handler.
    m_MyButton->onClick.Add(this, [this] {
        if (m_Callback) m_Callback(m_nIndex);
    });
}

void ItemCountButton::Initialize(int index, int id, Callback callback) {
    m_nIndex = index;
    m_Callback = std::move(callback);
    App::Texture()->load(m_IconTexture, ImageLoadManager::I()->GetItemIconURI(id));
}

void ItemCountButton::Setup(int count) {
    m_CountLabel->SetText(std::to_string(count));
    SetUseCount(0);
    SetEnable(true);
}

void ItemCountButton::SetUseCount(int n) {
    SetSelected(false);
    m_SelectUseFrame->SetActive(n > 0);
    m_selectUseLabel->SetText(std::to_string(n));
}

void ItemCountButton::SetEnable(bool enable) {
    ShowEnabled(Owner(), enable);
}

}  // namespace game
