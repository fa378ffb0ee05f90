#pragma once

#include <functional>
#include <string>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"

namespace game {

/// Tells the player what the loading scene is about to do. There is only one way on.
class AssetBundleLoadingYesDialog : public UtilUIDialogBase {
public:
    void Show(std::function<void()> callback, const std::string& title, const std::string& text);

    void OnClickOK(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_title, m_text)

private:
    Need<Label> m_title;
    Need<Label> m_text;
};

}  // namespace game
