#pragma once

#include <string>

#include "game/league/LeagueDialog.h"
#include "toolkit/TextInput.h"

namespace game {

class LeagueDetailUI;

/// Base of the dialogs in which the leader changes one thing about the league. After that the
/// settings open again.
class LeagueEditDialog : public LeagueDialog {
public:
    void Show(LeagueDetailUI& detailUI);

protected:
    virtual void Setup() {}

    Ref<LeagueDetailUI> m_DetailUI;
};

/// One with a text to type.
class LeagueInputDialog : public LeagueEditDialog {
public:
    void OnWake() override;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Input)

protected:
    virtual std::string Clean(const std::string& typed) const = 0;
    virtual void OnClickDecideButton() = 0;
    /// Says why, and opens again with what was typed.
    Routine Refuse(std::string title, std::string fault);

    Need<TextInput> m_Input;

private:
    void OnInputChanged();
};

class LeagueNameEditDialog : public LeagueInputDialog {
private:
    void Setup() override;
    std::string Clean(const std::string& typed) const override;
    void OnClickDecideButton() override;
};

/// Here a line feed counts as four characters.
class LeagueIntroductionEditDialog : public LeagueInputDialog {
private:
    void Setup() override;
    std::string Clean(const std::string& typed) const override;
    void OnClickDecideButton() override;
    Routine OpenAgain();
};

/// The lowest level that may join.
class LeagueRecruitConditionEditDialog : public LeagueInputDialog {
private:
    std::string Clean(const std::string& typed) const override;
    void OnClickDecideButton() override;
};

class LeagueTypeEditDialog : public LeagueEditDialog {
public:
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
};

/// The same by choice: 10, 20, 30 and so on.
class LeagueRecruitConditionSelectDialog : public LeagueChoiceDialog {
public:
    void OnClickSelect(const Ref<Node>& obj, int nNum) override {
        LeagueChoiceDialog::OnClickSelect(obj, 10 * nNum + 10);
    }
};

}  // namespace game
