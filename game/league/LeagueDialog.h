#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Base of the league's dialogs: they slide in and out, and the cross closes them with -1.
class LeagueDialog : public UtilUIDialogBase {
public:
    void OnClickClose(const Ref<Node>& obj) override;

protected:
    void Open(CloseCallback onClose = {});
    void Close(int answer);
};

/// A dialog of choices, "Select0" and so on. It closes with the number of the one that was pressed.
class LeagueChoiceDialog : public LeagueDialog {
public:
    void Show(CloseCallback closeCallback) { Open(std::move(closeCallback)); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
};

}  // namespace game
