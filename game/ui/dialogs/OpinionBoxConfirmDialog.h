#pragma once

#include <functional>

#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// Asks before the web page with the opinion box opens: 0 opens it, 1 doesn't.
class OpinionBoxConfirmDialog : public UtilUIDialogBase {
public:
    void Show(std::function<void(int)> closeCallback);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
};

}  // namespace game
