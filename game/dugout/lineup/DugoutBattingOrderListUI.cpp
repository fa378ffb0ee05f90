/*
 * Shows the batting order and lets two taps swap two players. Rows from DugoutListManager are put
 * into this panel's slots, and a row's parent node tells which place it holds. A swap changes the
 * screen and the team's data at once; only then is the server asked, with an undo at hand.
 */
#include "game/dugout/lineup/DugoutBattingOrderListUI.h"

#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(DugoutBattingOrderListUI)

void DugoutBattingOrderListUI::Show() {
    Owner().SetActive(true);
    const auto& rows = DugoutListManager::I();
    rows->BackCharaListUI_All();
    int place = 0;
    for (const Ref<Node>& slot : m_LineupObj) {
        // Places count from 1, so the first slot takes DUGOUT_LINEUP(1).
        const auto& card = m_owner->Team().GetLineup()[Dugout::DUGOUT_LINEUP(++place)];
        const Row row = rows->GetCharaList(card);
        // A card without a row leaves its slot empty. The place has already been counted, so those
        // after it still get their own slots.
        if (!row) continue;
        row->Show();
        row->ChangeView(rows->GetViewBase(DugoutCharaDataListUI::VIEW::MIDDLE), slot, false);
    }
    Select(nullptr);
}

void DugoutBattingOrderListUI::Select(const Row& row) {
    m_curSelectUI = row;
    for (size_t i = 0; i < m_SelectionMarker.size(); ++i) {
        // Markers and slots are paired by index. A null row turns all markers off.
        m_SelectionMarker[i]->SetActive(row && row->Owner().Parent() == m_LineupObj[i]);
    }
}

void DugoutBattingOrderListUI::SwapSelectData(const Row& first, const Row& second) {
    // Kept before the first row moves; after that, both rows would have the same parent.
    const Ref<Node> place = first->Owner().Parent();
    first->Owner().SetParent(second->Owner().Parent(), Keep::LocalPlace);
    second->Owner().SetParent(place, Keep::LocalPlace);
    m_owner->Team().ChangeCharaLineup(*first, *second, true);
}

void DugoutBattingOrderListUI::OnClickCharaDataList(const Row& row) {
    GuiSoundHelper::PlayOKSound();
    // A copy, since Select(nullptr) clears the member before the swap needs it.
    const Row first = m_curSelectUI;
    if (!first) return Select(row);
    Select(nullptr);
    if (first == row) return OnUnselected();
    SwapSelectData(first, row);
    // Swapping the same two rows once more puts them back, so the undo is the same call.
    const auto undo = Bind(this, [this, first, row] { SwapSelectData(first, row); });
    StartRoutine(m_owner->DBRequestChangeChara(undo));
}

void DugoutBattingOrderListUI::Leave() {
    m_owner->ChangeScene(m_owner->GetFieldOrBullpen());
}

void DugoutBattingOrderListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Leave();
}

void DugoutBattingOrderListUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(Save());
}

Routine DugoutBattingOrderListUI::Save() {
    // The panel is left only after the change has been finished.
    co_await m_owner->FinishChange();
    Leave();
    if (m_owner->IsChangeMode()) m_owner->SetChangeMode(false);  // nothing is left to decide
}

void DugoutBattingOrderListUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "DisplayButton") return;
    GuiSoundHelper::PlayOKSound();
    DugoutListManager::I()->IncrimentMiddleCharaView();
}

}  // namespace game
