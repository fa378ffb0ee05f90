#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/league/LeagueDialog.h"
#include "game/league/build/SelectNumberInputs.h"

namespace game {

class LeagueInfomationUI;

/// Base of the dialogs in which a member gives something to the league: he turns wheels to a
/// number, and can give no more than he has.
class LeagueWheelDialog : public LeagueDialog {
public:
    void Show(LeagueInfomationUI& infomationUI);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Wheels, m_Holding, m_DecideButton)

protected:
    void DoOpenCallback() override;

    virtual std::string HoldingText() const = 0;
    virtual int64_t Holding() const = 0;  // in the units of the wheels
    virtual Routine Decide() = 0;
    virtual void OnChecked() {}

    int64_t Number() const;
    /// After the question. Without a yes, or after an error, the wheels can be turned again.
    Routine Invest(std::string title, std::string question, int64_t money, int tickets);

    Ref<LeagueInfomationUI> m_InfomationUI;

private:
    void Check();

    std::vector<Ref<SelectNumberInputs>> m_Wheels;  // the first digit first
    Need<Label> m_Holding;
    Need<Node> m_DecideButton;
};

}  // namespace game
