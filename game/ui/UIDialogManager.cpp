/*
 * Keeps dialogs by their class, and switches a touch collider and a black screen, either of which
 * a scene may leave out.
 */
#include "game/ui/UIDialogManager.h"

#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(UIDialogManager)

Ref<UtilUIDialogBase> UIDialogManager::GetDialog(std::type_index type) const {
    const auto found = m_dicDialog.find(type);
    return found == m_dicDialog.end() ? nullptr : found->second;
}

void UIDialogManager::AddDialog(UtilUIDialogBase& cDialog) {
    Node& node = cDialog.Owner();
    // typeid gives the object's real class, not the base, so GetDialog<T> finds exact classes and
    // not derived ones.
    if (GetDialog(typeid(cDialog))) {
        Log::Error("{}: a dialog of this class is registered already", node.Path());
        return;
    }
    m_dicDialog[typeid(cDialog)] = &cDialog;
    if (node.Parent()) GUIOverlayManager::HoldDialog(node, Owner().Position());
    ChangeLayer(node, Owner().Layer());
}

// With isBlackScreen false the black screen stays as it is, so a caller that raised it must pass
// true again to take it down.
void UIDialogManager::SetTouchCollider(bool active, bool isBlackScreen) {
    bShowDialog = active;
    if (m_TouchCollider) m_TouchCollider->SetActive(active);
    if (isBlackScreen) SetBlackScreen(active);
}

void UIDialogManager::SetBlackScreen(bool bEnable) {
    if (m_BlackScreen) m_BlackScreen->SetActive(bEnable);
}

}  // namespace game
