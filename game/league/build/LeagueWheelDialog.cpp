/*
 * Reads a row of digit wheels as one number and locks the decide button while that number can't be
 * given. Each turn of a wheel leads to Check, which measures the number against the derived
 * dialog's Holding. A press on the button closes the dialog and starts the derived Decide on the
 * main UI.
 */
#include "game/league/build/LeagueWheelDialog.h"

#include "game/league/LeagueInfomationUI.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

namespace {

constexpr Colour TooMuch(0.85f, 0.1f, 0.1f, 1);

}  // namespace

void LeagueWheelDialog::Show(LeagueInfomationUI& infomationUI) {
    m_InfomationUI = &infomationUI;
    Open();
    m_Holding->SetText(HoldingText());
    // The callback is set before the wheel goes to 0, so a turn that this causes already reaches
    // Check.
    for (const auto& wheel : m_Wheels) {
        wheel->onTurned = [this] { Check(); };
        wheel->SetNumber(0);
    }
}

/// Opening a dialog locks all its buttons, and frees them when it has come.
void LeagueWheelDialog::DoOpenCallback() {
    LeagueDialog::DoOpenCallback();
    Check();
}

// Wheels at 0, 4 and 2 give 0, then 4, then 42.
int64_t LeagueWheelDialog::Number() const {
    int64_t number = 0;
    for (const auto& wheel : m_Wheels) number = number * 10 + wheel->Number();
    return number;
}

void LeagueWheelDialog::Check() {
    // Giving all is allowed: with 500 held, 500 passes and 501 turns red.
    const bool isTooMuch = Number() > Holding();
    for (const auto& wheel : m_Wheels) wheel->SetColour(isTooMuch ? TooMuch : Colour::Black);
    LeagueWidgets::ShowPressable(*m_DecideButton, !isTooMuch && Number() != 0);
    OnChecked();
}

void LeagueWheelDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "DecideButton") {
        Close(NONE);
        m_InfomationUI->StartRoutine(Decide());
        return;
    }
    const bool isUp = name.starts_with("Up0");
    if (!isUp && !name.starts_with("Down0")) return;
    // The last character counts wheels from 1, so "Up03" turns m_Wheels[2]. A step past 9 or 0
    // wraps without a carry to the next wheel.
    SelectNumberInputs& wheel = *m_Wheels.at(name.back() - '1');
    wheel.SetNumber(wheel.Number() + (isUp ? 1 : -1));
}

Routine LeagueWheelDialog::Invest(std::string title, std::string question, int64_t money,
                                  int tickets) {
    const Action again = [this] { Show(*m_InfomationUI); };
    if (!co_await AskYesNo(title, question)) co_return again();
    co_await LeagueUtil::DBRequsetLeagueInvest(money, tickets, again);
    m_InfomationUI->UpdateAfterInvest();
}

}  // namespace game
