#pragma once

#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// Base of the community's menus: a button closes the menu, and leads on when that has gone.
class CommunityMenuDialog : public UtilUIDialogBase {
public:
    /// Without its slide when a scene begins with it.
    virtual void Show(bool animPlay);
    void Close() { PlayOutAnimation(nullptr); }

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

protected:
    /// What a button leads to; empty for what is none.
    virtual Action ActionOf(const std::string& button) = 0;

    static Action ToPage(std::string url);
    /// The boards where cards are traded, and back to this menu.
    Action ToTradeBoards();

    void Open(bool animPlay);
    void CloseThen(Action next);
};

}  // namespace game
