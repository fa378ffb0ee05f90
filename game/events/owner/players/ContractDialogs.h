#pragma once

#include "game/events/owner/players/ClipDialog.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

/// The dialogs around a contract.
namespace game::Management {

/// Base of those with the button "YesButton", which is 0.
class ContractDialog : public ClipDialog {
public:
    void OnClickMisc(const Ref<Node>& obj) override;
};

/// Asks before an offer is made: 0 yes, 1 no.
class ContractConfirmDialog : public ContractDialog {
public:
    Answer<int> Show(const std::string& txt, bool isRenewal);

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Description, m_DecideButton)

private:
    Need<Label> m_Description;
    Need<SpriteView> m_DecideButton;
};

/// He has signed.
class ContractSuccessDialog : public ContractDialog {
public:
    Answer<int> Show();
    void OnClickClose(const Ref<Node>& obj) override;
};

/// He hasn't.
class ContractFailDialog : public ContractDialog {
public:
    Answer<int> Show();
    void OnClickClose(const Ref<Node>& obj) override;
};

/// The owner can't pay half of what that player costs.
class CharaListContractFailDialog : public UtilUIDialogBase {
public:
    void Show();
    void OnClickClose(const Ref<Node>& obj) override;
};

}  // namespace game::Management
