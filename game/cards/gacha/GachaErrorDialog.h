#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Card pictures of a draw didn't come. Closing it tries again.
class GachaErrorDialog : public UtilUIDialogBase {
public:
    void Show(std::function<void()> onClose);
    void OnClickClose(const Ref<Node>& button) override;
    bool IsQuestion() const override { return true; }
    void LoadTexture();
    void RemoveTexture();

    FIELDS_OF(UtilUIDialogBase, m_menuAtlas, m_button)

private:
    Need<Atlas> m_menuAtlas;  // of the button; its texture is in a bundle
    Need<SpriteView> m_button;
};

}  // namespace game
