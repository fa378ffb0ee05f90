#pragma once

#include <memory>
#include <vector>

#include "game/events/leaguebattle/SelectData.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class BrixaSeries_TopScene;

/// The player's energy as a row of icons with the time to the next point, on any screen.
class BrixaSeries_EnergyView {
public:
    static constexpr const char* TIME_FORAMT = "{:02}：{:02}";

    /// True when the count has changed since the last time.
    bool Show(const BrixaSeries::MyData& my, const std::vector<Ref<SpriteView>>& icons);
    /// The same with the time to the next point: `recovery`, around `time`, hides when all is
    /// there.
    void Show(const BrixaSeries::MyData& my, const std::vector<Ref<SpriteView>>& icons,
              Node& recovery, Label& time);
    static std::string TimeToNext(const BrixaSeries::MyData& my);
    int Count() const { return m_EnegyCount; }
    bool IsFull() const { return m_EnegyCount >= BrixaSeries::MyData::ENEYGYMAX; }

private:
    int m_EnegyCount = -1;
};

/// How much energy the next batting takes: 0 none of it, 1 one point, 2 all.
class BrixaSeries_UseEnergyDialog : public UtilUIDialogBase {
public:
    static constexpr int ONE = 1, ALL = 2;

    void OnFrame() override;

    void Show(CloseCallback callback, std::shared_ptr<BrixaSeries::SelectData> data,
              BrixaSeries_TopScene& scene);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;  // to the recovery

    FIELDS_OF(UtilUIDialogBase, m_Energies, m_EnergyCountText, m_UseAllEnergyText,
              m_RecoveryTimeText)

private:
    void ShowEnergy();

    std::vector<Ref<SpriteView>> m_Energies;
    Need<Label> m_EnergyCountText, m_UseAllEnergyText, m_RecoveryTimeText;
    std::shared_ptr<BrixaSeries::SelectData> m_Data;
    Ref<BrixaSeries_TopScene> m_TopScene;
    BrixaSeries_EnergyView m_View;
};

/// The ways to get energy back. In place of a greeting there is a call for help, once a battle.
class BrixaSeries_RecoverEnergyDialog2016 : public EnergyListDialog {
public:
    INNER_ENUM(ENERGY_RECOVERY_ITEM, STAMINA = 0, COST, BRIXABALL, POTION_LITE, POTION, SOS = 9,
               NONE = -1)

    static EnergyRules Rules();
    static EnergyStock StockOf(const BrixaSeries::MyData& my);
    static ENERGY_RECOVERY_ITEM ItemOf(EnergyWay way);
};

class BrixaSeries_RecoverEnergyConfirmDialog : public EnergyAmountDialog {};

}  // namespace game
