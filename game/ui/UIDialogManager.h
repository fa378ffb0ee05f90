#pragma once

#include <typeindex>
#include <unordered_map>

#include "game/app/SingletonComponent.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// A registry for dialogs of one scene, beside the overlay's: it knows only what is added to it.
class UIDialogManager : public SingletonComponent<UIDialogManager> {
public:
    template <class T>
    Ref<T> GetDialog() const {
        return static_cast<T*>(GetDialog(typeid(T)).Get());
    }
    Ref<UtilUIDialogBase> GetDialog(std::type_index type) const;
    /// A second one of a class is refused with an error line.
    void AddDialog(UtilUIDialogBase& cDialog);
    void RemoveDialog(std::type_index type) { m_dicDialog.erase(type); }
    void RemoveDialog(UtilUIDialogBase& cDialog) { RemoveDialog(typeid(cDialog)); }
    template <class T>
    void RemoveDialog() {
        RemoveDialog(typeid(T));
    }
    void ChangeLayer(Node& obj, int layer) { obj.SetLayerBelow(layer); }

    void SetTouchCollider(bool active, bool isBlackScreen);
    void SetBlackScreen(bool bEnable);
    bool bShowDialog = false;  // as SetTouchCollider last said

    FIELDS(m_TouchCollider, m_BlackScreen)

private:
    Ref<Node> m_TouchCollider;
    Ref<Node> m_BlackScreen;
    std::unordered_map<std::type_index, Ref<UtilUIDialogBase>> m_dicDialog;
};

}  // namespace game
