/*
 * Shows the team's cards in fixed slots on the field. The rows aren't the panel's own:
 * DugoutListManager lends them, and RefleshCharaUI hands back the old ones before it takes those
 * that now belong to the slots. Setup must come before Show, since the change mode and the taps
 * are asked of the owner.
 */
#include "game/dugout/lineup/SlotPanel.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "toolkit/TweenAlpha.h"
#include "toolkit/TweenRotation.h"

namespace game {

using VIEW = DugoutCharaDataListUI::VIEW;

void SlotPanel::Show() {
    Owner().SetActive(true);
    PlayInAnimation(nullptr);
    SetChangeMode(m_owner->IsChangeMode());
    RefleshCharaUI();
    RefreshRarityEffect();
}

void SlotPanel::SetChangeMode(bool bEnable) {
    for (const Ref<Node>& shadow : m_ShadowObject) shadow->SetActive(!bEnable);
    // Leaving the change mode ends the blinking; entering it doesn't start it, as no change is
    // waiting yet.
    if (!bEnable) BlinkTitle(false);
}

void SlotPanel::BlinkTitle(bool state) {
    constexpr float BLINK_SECONDS = 0.5f;
    // A title "A" reads "A 選手入替" in the owner's change mode, and "A 選手入替中" while it also blinks.
    m_TitleLabel->SetText(m_title + (m_owner->IsChangeMode() ? " 選手入替" : "") +
                          (state ? "中" : ""));
    m_TitleLabel->SetColour(state ? Colour::Yellow : Colour::White);
    if (state) {
        TweenAlpha::Start(m_TitleLabel->Owner(), BLINK_SECONDS, 0.3f).loop = Loop::PingPong;
    } else if (const auto blink = m_TitleLabel->Get<TweenAlpha>()) {
        blink->SetEnabled(false);
    }
}

void SlotPanel::TurnTitle() {
    constexpr float TURN_SECONDS = 0.5f;
    // Back to zero first, so a tap during a turn still gives a full one.
    m_TitleLabel->Owner().SetLocalEuler({0, 0, 0});
    TweenRotation::Start(m_TitleLabel->Owner(), TURN_SECONDS, {360, 0, 0}, Easing::CubicOut);
}

void SlotPanel::RefleshCharaUI() {
    const auto& rows = DugoutListManager::I();
    for (PostionObj& slot : m_PositionObj) {
        // A row that has since been placed under another node is no longer this slot's to give
        // back.
        if (slot.charaUI && slot.charaUI->Owner().Parent() == slot.sceneObject) {
            rows->BackCharaListUI(slot.charaUI);
        }
        slot.charaUI = rows->GetCharaList(slot.ePosLineup);
        if (!slot.charaUI) continue;
        slot.charaUI->Show();
        slot.charaUI->ChangeView(rows->GetViewBase(VIEW::SML), slot.sceneObject,
                                 Dugout::DugoutData::bSOC);
    }
}

void SlotPanel::RefreshRarityEffect() {
    std::vector<Row> rows;
    for (const PostionObj& slot : m_PositionObj) {
        // Asks the manager anew and keeps empty entries, so the rows stay in step with the slots.
        rows.push_back(DugoutListManager::I()->GetCharaList(slot.ePosLineup));
    }
    DugoutRarityEffect::ShowOn(m_Effect, rows);
}

void SlotPanel::OnClickCharaDataList(const Row& row) {
    if (IsFree()) UtilDugout::OnClickCharaDataList(row, false);
}

}  // namespace game
