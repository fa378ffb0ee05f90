#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/TextInput.h"

namespace game {

/// Base of dialogs in which the player changes a text. "DecideButton" or "OK" hands it on.
class DugoutMessageEditDialog : public UtilUIDialogBase {
public:
    using TextCallback = std::function<void(const std::string& text)>;

    /// The callback gets the new text, as the server may have it; it doesn't run when the player
    /// closes the dialog.
    void Show(const std::string& text, TextCallback onDecide);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Input)

protected:
    virtual std::string EscapeMessage(const std::string& typed) const = 0;
    /// Why that text can't be taken; empty when it can.
    virtual std::string FaultOf(const std::string& /*typed*/) const { return {}; }

private:
    Need<TextInput> m_Input;
    std::string m_text;  // before the change
    TextCallback m_onDecide;
};

/// The name of a farm room.
class DugoutFarmMessageEditDialog : public DugoutMessageEditDialog {
protected:
    std::string EscapeMessage(const std::string& typed) const override;
    std::string FaultOf(const std::string& typed) const override;
};

/// What the player says to those who look for a trade.
class DugoutTradeMessageEditDialog : public DugoutMessageEditDialog {
protected:
    std::string EscapeMessage(const std::string& typed) const override;
};

}  // namespace game
