/*
 * Adds what the cup needs to the shared slot panels and to the batting order: the reinforcement
 * icon, the change icon, the shine of cards that follow the rule, and the batting side on each
 * row. Cards are looked up by position in DugoutListManager, whose rows other panels use too.
 * Scene changes go through m_owner, which the base classes hold. The overrides call their base
 * version first, except Hide of the batting order, which puts the rows right before it closes.
 */
#include "game/cups/dugout/DugoutSOCPanels.h"

#include "game/cups/dugout/SubDugoutRule.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "toolkit/TweenRotation.h"

namespace game {

using Dugout::DugoutData;
using Scene = DugoutPanelOwner::Scene;
using CostLabelDisplay = DugoutCharaDataListUI::CostLabelDisplay;

COMPONENT(DugoutSOCFieldUI)
COMPONENT(DugoutSOCBullpenUI)
COMPONENT(DugoutSOCBattingOrderListUI)

void DugoutSOCSlotPanel::Show() {
    SlotPanel::Show();
    // DugoutSOCReinforceUI sets this type when a purchase is answered, so the icon follows at the
    // next Show of the panel.
    const bool isUsed = DugoutData::topData->reinforceViewType == Dugout::REINFORCE_ICON_TYPE::USE;
    m_ReinforceButton->SetSprite(isUsed ? "senryokuhokyou-A" : "senryokuhokyou");
}

void DugoutSOCSlotPanel::SetChangeMode(bool bEnable) {
    SlotPanel::SetChangeMode(bEnable);
    m_FieldChangeIcon->SetActive(bEnable);
}

void DugoutSOCSlotPanel::RefreshFlash() {
    // All effects go off before the team is tested, so a team that has just broken the rule is
    // left with none lit.
    for (const auto& effect : m_Effect) effect->Off();
    if (!UtilDugout::IsTeamRuleEnable(m_owner->Team().GetLineup())) return;
    // Effects are handed out in turn and not tied to a slot: if only the first and the third slot
    // hold a matching card, these take effects one and two. Once the effects run out, further
    // cards stay without.
    auto next = m_Effect.begin();
    for (const PostionObj& slot : m_PositionObj) {
        const Row row = DugoutListManager::I()->GetCharaList(slot.ePosLineup);
        const auto card = row ? row->GetCharaData() : nullptr;
        if (!card || next == m_Effect.end()) continue;
        if (!SubDugoutRule::IsFollowMainRuleChara(*card)) continue;
        (*next++)->On(row->GetTeamRule(), DugoutRarityEffect::EffectType::NORMAL);
    }
}

void DugoutSOCSlotPanel::OnClickMisc(const Ref<Node>& obj) {
    if (!IsFree()) return;
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "BullpenButton") {
        m_owner->ChangeScene(Scene::Bullpen);
    } else if (name == "FieldButton") {
        m_owner->ChangeScene(Scene::Field);
    } else if (name == "RuleButton") {
        m_owner->ChangeScene(Scene::Rule);
    } else if (name == "UpButton") {
        m_owner->ChangeScene(Scene::Reinforce);
    } else if (name == "AutoOrderButton") {
        StartRoutine(m_owner->SelectOrder());
    } else if (name == "DisplayButton") {
        DugoutListManager::I()->IncrimentSmallCharaView();
    } else if (name == "Title") {
        // The title is set edge-on at once and then turns back to flat within 0.3 seconds, so each
        // tap starts from the same angle.
        obj->SetLocalEuler({90, 0, 0});
        TweenRotation::Start(*obj, 0.3f, {0, 0, 0}, Easing::CubicOut);
    }
}

void DugoutSOCFieldUI::RefleshCharaUI() {
    DugoutSOCSlotPanel::RefleshCharaUI();
    const Row row = DugoutListManager::I()->GetCharaList(Dugout::DUGOUT_POSLINEUP::L_MASCOT1);
    // A missing row counts as an empty slot, just like a row without a card.
    m_UnsetFieldMascotButton->SetActive(!row || !row->GetCharaData());
}

// The order

void DugoutSOCBattingOrderListUI::Show() {
    DugoutBattingOrderListUI::Show();
    for (const auto& row : DugoutListManager::I()->GetAll()) {
        row->ToggleCostLabel(CostLabelDisplay::DOMINANT_HAND);
    }
}

// The rows outlive this panel, so the cost has to be put back; otherwise other panels would go on
// showing the batting side.
void DugoutSOCBattingOrderListUI::Hide() {
    for (const auto& row : DugoutListManager::I()->GetAll()) {
        row->ToggleCostLabel(CostLabelDisplay::COST);
    }
    DugoutBattingOrderListUI::Hide();
}

}  // namespace game
