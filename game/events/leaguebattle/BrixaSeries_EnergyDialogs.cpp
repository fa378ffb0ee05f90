/*
 * Keeps the energy display in step with the player's data and handles the choice of how much to
 * spend. The view remembers the last count it drew, so frame updates rewrite icons and count texts
 * only on a change, while the countdown is written afresh until the energy is full. The spending
 * dialog closes either with a choice or by handing over to the recovery dialog, whose rules, stock
 * and item numbers are adapted at the end.
 */
#include "game/events/leaguebattle/BrixaSeries_EnergyDialogs.h"

#include "game/events/leaguebattle/BrixaSeries_TopScene.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BrixaSeries_UseEnergyDialog)
COMPONENT(BrixaSeries_RecoverEnergyDialog2016)
COMPONENT(BrixaSeries_RecoverEnergyConfirmDialog)

bool BrixaSeries_EnergyView::Show(const BrixaSeries::MyData& my,
                                  const std::vector<Ref<SpriteView>>& icons) {
    // The count starts at -1, so a fresh view draws on its first call, even with no energy.
    if (my.GetEnergyCount() == m_EnegyCount) return false;
    m_EnegyCount = my.GetEnergyCount();
    for (size_t i = 0; i < icons.size(); ++i) {
        // With 2 points and 3 icons, icons 0 and 1 are on and 2 is off.
        icons[i]->SetEnabled(static_cast<int>(i) < m_EnegyCount);
    }
    return true;
}

void BrixaSeries_EnergyView::Show(const BrixaSeries::MyData& my,
                                  const std::vector<Ref<SpriteView>>& icons, Node& recovery,
                                  Label& time) {
    // Must come first: IsFull() judges by the count stored here.
    Show(my, icons);
    recovery.SetActive(!IsFull());
    if (!IsFull()) time.SetText(TimeToNext(my));
}

std::string BrixaSeries_EnergyView::TimeToNext(const BrixaSeries::MyData& my) {
    const int seconds = my.GetNextEnergyRedreshSeconds();
    // 125 seconds give "02：05".
    return fmt::format(fmt::runtime(TIME_FORAMT), seconds / 60, seconds % 60);
}

// To spend it

void BrixaSeries_UseEnergyDialog::Show(CloseCallback callback,
                                       std::shared_ptr<BrixaSeries::SelectData> data,
                                       BrixaSeries_TopScene& scene) {
    m_TopScene = &scene;
    m_Data = std::move(data);
    // A new view forgets the old count, so ShowEnergy() fills in all texts on reopening. It reads
    // m_Data, which has to be set by then.
    m_View = {};
    ShowEnergy();
    SetCloseCallback(std::move(callback));
    PlayInAnimation(nullptr);
}

void BrixaSeries_UseEnergyDialog::OnFrame() {
    if (m_Data) ShowEnergy();
}

void BrixaSeries_UseEnergyDialog::ShowEnergy() {
    const BrixaSeries::MyData& my = m_Data->myData;
    if (m_View.Show(my, m_Energies)) {
        m_EnergyCountText->SetText(fmt::format("残りエナジー : {}", m_View.Count()));
        m_UseAllEnergyText->SetText(fmt::format("消費エナジー×{}", m_View.Count()));
        m_RecoveryTimeText->Owner().SetActive(!m_View.IsFull());
    }
    if (!m_View.IsFull()) {
        m_RecoveryTimeText->SetText("次の回復まで " + BrixaSeries_EnergyView::TimeToNext(my));
    }
}

void BrixaSeries_UseEnergyDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    if (nNum == ONE || nNum == ALL) GuiSoundHelper::PlayOKSound();
    if (nNum == 0) GuiSoundHelper::PlayNoSound();
    // Set before the closing starts. A number other than 0, 1 or 2 closes the dialog too, without
    // a sound.
    m_nSelectNo = nNum;
    PlayOutAnimation(nullptr);
}

void BrixaSeries_UseEnergyDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "EnergyButton") return;
    // Replaces the callback given to Show(), so that one gets no answer on this path. The lambda
    // holds the scene, not this dialog.
    SetCloseCallback(Bind(m_TopScene.Get(), [scene = m_TopScene](int) {
        GuiSoundHelper::PlayOKSound();
        scene->ShowRecoverEnergyDialog();
    }));
    PlayOutAnimation(nullptr);
}

// To get it back

EnergyRules BrixaSeries_RecoverEnergyDialog2016::Rules() {
    EnergyRules rules;
    rules.greeting = "1戦で{}回まで";
    rules.greetingQuestion = "SOSでエナジーを全回復しますか？";
    return rules;
}

EnergyStock BrixaSeries_RecoverEnergyDialog2016::StockOf(const BrixaSeries::MyData& my) {
    EnergyStock stock = EnergyStock::Of(my);
    stock.energyThen = my.energyCount;
    // One call for help per battle: 1 while unused, 0 afterwards.
    stock.greetings = 1 - my.isSOSUsed;
    return stock;
}

BrixaSeries_RecoverEnergyDialog2016::ENERGY_RECOVERY_ITEM
BrixaSeries_RecoverEnergyDialog2016::ItemOf(EnergyWay way) {
    using enum ENERGY_RECOVERY_ITEM;
    switch (way) {
        case EnergyWay::GREETING:
            return SOS;
        case EnergyWay::BRIXA_BALL:
            return BRIXABALL;
        case EnergyWay::STAMINA:
            return STAMINA;
        case EnergyWay::COST:
            return COST;
        case EnergyWay::LIGHT_CAN:
            return POTION_LITE;
        case EnergyWay::CAN:
            return POTION;
        case EnergyWay::NONE:
            break;
    }
    // Reached for EnergyWay::NONE and for values outside the enum.
    return ENERGY_RECOVERY_ITEM::NONE;
}

}  // namespace game
