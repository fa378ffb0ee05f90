#pragma once

#include "game/dugout/lineup/DugoutBattingOrderListUI.h"
#include "game/dugout/lineup/SlotPanel.h"

namespace game {

/// Base of the panels with the cup's team. Cards that do their part for its rule shine, as long as
/// the whole team meets that.
class DugoutSOCSlotPanel : public SlotPanel {
public:
    void Show() override;
    void SetChangeMode(bool bEnable) override;
    void RefreshRarityEffect() override { RefreshFlash(); }
    void RefreshFlash();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(SlotPanel, m_FieldChangeIcon, m_ReinforceButton)

private:
    Need<Node> m_FieldChangeIcon;  // shows while cards are being changed
    Need<SpriteView> m_ReinforceButton;
};

/// The players on the field, and the mascot.
class DugoutSOCFieldUI : public DugoutSOCSlotPanel {
public:
    void RefleshCharaUI() override;

    FIELDS_OF(DugoutSOCSlotPanel, m_UnsetFieldMascotButton)

private:
    Need<Node> m_UnsetFieldMascotButton;  // over the empty slot
};

/// The pitchers.
class DugoutSOCBullpenUI : public DugoutSOCSlotPanel {};

/// The batting order, with the side from which each player bats.
class DugoutSOCBattingOrderListUI : public DugoutBattingOrderListUI {
public:
    void Show() override;
    void Hide() override;

protected:
    /// That is a change as well, to be saved or dropped: a player who takes his own place.
    void OnUnselected() override { StartRoutine(m_owner->DBRequestChangeChara(nullptr)); }
};

}  // namespace game
