/*
 * Places the players' rows in the panel's slots and handles taps on empty ones. Who stands where
 * is asked of the rows, not of the team, so the rows must have their new records before
 * RefleshCharaUI or IsThereEmpty is called.
 */
#include "game/events/owner/dugout/SlotPanelUI.h"

#include <algorithm>

#include "game/events/owner/dugout/DugoutMainScene.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::Management {

void SlotPanelUI::Show() {
    Owner().SetActive(true);
    PlayInAnimation(nullptr);
    RefleshCharaUI();
}

std::vector<EventDugoutCharaItemManager::Row> SlotPanelUI::Rows() const {
    std::vector<EventDugoutCharaItemManager::Row> rows;
    for (const PostionObj& slot : m_PositionObj) {
        // An empty slot adds a null, so that index i means the same slot here and in
        // m_PositionObj.
        rows.push_back(m_MainScene->CharaItemManager()->GetCharaList(slot.ePosLineup));
    }
    return rows;
}

void SlotPanelUI::RefleshCharaUI() {
    const auto rows = Rows();
    for (size_t i = 0; i < rows.size(); ++i) {
        // The button for filling the slot is there only while nobody stands in it.
        m_PositionObj[i].unsetButton->SetActive(!rows[i]);
        if (rows[i]) m_MainScene->CharaItemManager()->Lend(rows[i], *m_PositionObj[i].sceneObject);
    }
    DugoutRarityEffect::ShowOn(m_Effect, rows);
}

bool SlotPanelUI::IsThereEmpty() const {
    return std::ranges::any_of(Rows(), [](const auto& row) { return !row; });
}

void SlotPanelUI::OnClickMisc(const Ref<Node>& obj) {
    if (m_MainScene->IsCatching()) return;
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "DisplayButton") m_MainScene->CharaItemManager()->IncrimentCharaView();
    for (const PostionObj& slot : m_PositionObj) {
        if (slot.unsetButton != obj) continue;
        const DUGOUT_LINEUP lineup = LineupOf(slot.ePosLineup);
        // Without a free place in the order the tap does nothing more.
        if (lineup != DUGOUT_LINEUP::L_NONE) m_MainScene->FillSlot(lineup, slot.ePosLineup);
        return;
    }
}

}  // namespace game::Management
