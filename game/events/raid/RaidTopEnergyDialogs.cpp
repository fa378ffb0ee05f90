/*
 * Runs the dialog that asks how much energy the next attack takes, and gathers the numbers for the
 * recovery. Show draws the energy and slides the dialog in; DoOpenCallback then turns the buttons
 * on and starts the refresh in OnFrame. A click stores its choice in m_nSelectNo, stops the
 * refresh and slides the dialog out.
 */
#include "game/events/raid/RaidTopEnergyDialogs.h"

#include <algorithm>

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(RaidTopEnergyDialog)
COMPONENT(RaidTopEnergyRecoverDialog)
COMPONENT(RaidTopEnergyRecoverDialog2)

void RaidTopEnergyDialog::Show(std::shared_ptr<const Raid::RaidTopData> data,
                               CloseCallback callback) {
    m_data = std::move(data);
    m_isAsking = false;
    ShowEnergy();
    PlayInAnimation(nullptr);
    SetCloseCallback(std::move(callback));
}

void RaidTopEnergyDialog::OnFrame() {
    // Redraws only when the energy or the time text differs from what is shown. While the dialog
    // slides in or out nothing is refreshed, since EnableButtons would turn the buttons on too
    // early or once more.
    if (!m_isAsking || (m_data->Energy() == m_energyNow && TimeUntilAll() == m_timeNow)) return;
    ShowEnergy();
    EnableButtons();
}

void RaidTopEnergyDialog::ShowEnergy() {
    m_energyNow = m_data->Energy();
    m_timeNow = TimeUntilAll();
    for (int i = 0; i < static_cast<int>(m_Energy.size()); ++i) {
        m_Energy[static_cast<size_t>(i)]->SetEnabled(i < m_energyNow);
    }
    ShowEnabled(m_OneButton->Owner(), m_energyNow > 0);
    ShowEnabled(m_MaxButton->Owner(), m_energyNow > 1);
    ShowEnabled(m_RecoverButton->Owner(), m_energyNow < ENERGYMAX);
    m_RemainningEnergy->SetText(fmt::format("残りエナジー：{}", m_energyNow));
    m_RecoverEnergy->SetText("エナジー全回復まで" + m_timeNow);
    // Never below 2: with 0 or 1 point it reads x2 while the button is off, with 5 points x5.
    m_MaxLabel->SetText(fmt::format("消費エナジーx{}", std::max(m_energyNow, 2)));
}

std::string RaidTopEnergyDialog::TimeUntilAll() const {
    return m_data->userEventRaid ? m_data->userEventRaid->GetEnergyMaxTime() : "--:--";
}

void RaidTopEnergyDialog::DoOpenCallback() {
    UtilUIDialogBase::DoOpenCallback();
    EnableButtons();
    m_isAsking = true;
}

void RaidTopEnergyDialog::EnableButtons() {
    m_OneButton->SetEnabled(m_energyNow > 0);
    m_MaxButton->SetEnabled(m_energyNow > 1);
    m_RecoverButton->SetEnabled(m_energyNow < ENERGYMAX);
}

void RaidTopEnergyDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "OneEnergyBattleButton") m_nSelectNo = SELECT_ONE;
    if (obj->Name() == "MaxEnergyBattleButton") m_nSelectNo = SELECT_MAX;
    if (obj->Name() == "EnergyRecoverButton") m_nSelectNo = SELECT_RECOVER;
    m_isAsking = false;
    PlayOutAnimation(nullptr);
}

void RaidTopEnergyDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = SELECT_CLOSE;
    m_isAsking = false;
    PlayOutAnimation(nullptr);
}

EnergyStock RaidTopEnergyRecoverDialog::StockOf(const Raid::RaidTopData& data) {
    const CommonData::User& user = data.user;
    const auto& player = data.userEventRaid;
    // energy is worked out for now, energyThen is the value as it was read. greetings are those
    // left today: after 4 friends 6 are left, after 12 none rather than -2.
    return {.energy = data.Energy(),
            .energyThen = player ? player->cost : 0,
            .greetings = std::max(GREETEDMAX - (player ? player->greetedCount : 0), 0),
            .balls = user.bc,
            .stamina = user.stamina(),
            .maxStamina = user.staminaMax(),
            .cost = user.cost(),
            .maxCost = user.costMax(),
            .cans = data.items.potionCount,
            .lightCans = data.items.potionLightCount};
}

}  // namespace game
