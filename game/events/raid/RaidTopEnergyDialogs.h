#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/events/raid/RaidTopData.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How much energy the next attack takes: one point, or all. Also leads to the recovery.
class RaidTopEnergyDialog : public UtilUIDialogBase {
public:
    static constexpr int SELECT_CLOSE = -1, SELECT_ONE = 0, SELECT_MAX = 1, SELECT_RECOVER = 2;
    static constexpr int ENERGYMAX = 6;

    void OnFrame() override;

    void Show(std::shared_ptr<const Raid::RaidTopData> data, CloseCallback callback);
    void DoOpenCallback() override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Energy, m_OneButton, m_MaxButton, m_RecoverButton,
              m_RemainningEnergy, m_RecoverEnergy, m_MaxLabel)

private:
    void ShowEnergy();
    void EnableButtons();
    std::string TimeUntilAll() const;

    std::vector<Ref<SpriteView>> m_Energy;
    Need<Button> m_OneButton, m_MaxButton, m_RecoverButton;
    Need<Label> m_RemainningEnergy, m_RecoverEnergy, m_MaxLabel;
    std::shared_ptr<const Raid::RaidTopData> m_data;
    int m_energyNow = 0;
    std::string m_timeNow;    // until all energy is back
    bool m_isAsking = false;  // neither sliding in nor answered
};

class RaidTopEnergyRecoverDialog : public EnergyListDialog {
public:
    static constexpr int GREETEDMAX = 10;  // a day

    static EnergyStock StockOf(const Raid::RaidTopData& data);
};

class RaidTopEnergyRecoverDialog2 : public EnergyAmountDialog {};

}  // namespace game
