/*
 * Adds to the slot panel what only the field has: the way to the bullpen, a tutorial when many
 * players are in bad condition, and the batting place for a newcomer.
 */
#include "game/events/owner/dugout/FieldUI.h"

#include <algorithm>

#include "game/events/owner/dugout/DugoutMainScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::Management {

COMPONENT(Management::FieldUI)

void FieldUI::Show() {
    SlotPanelUI::Show();
    if (!CanShowBadConditionTutorial()) return;
    UtilTutorial::ShowTutorial(TutorialIds::MANAGEMENT_BAD_CONDITION, nullptr, true, true);
}

bool FieldUI::CanShowBadConditionTutorial() const {
    constexpr int MANY = 5;
    // Empty slots don't count. Four players in the worst condition are too few, five are enough.
    return std::ranges::count_if(Rows(), [](const auto& row) {
               return row && row->GetCharaData()->condition == CharaData::WORST_CONDITION;
           }) >= MANY;
}

void FieldUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "BullpenButton") return SlotPanelUI::OnClickMisc(obj);
    if (m_MainScene->IsCatching()) return;
    GuiSoundHelper::PlayOKSound();
    m_MainScene->ChangeMainView(DugoutMainScene::MainView::BULLPEN);
}

// The slot doesn't matter: a position isn't tied to a batting place, so the newcomer gets the
// first free one.
DUGOUT_LINEUP FieldUI::LineupOf(DUGOUT_POSLINEUP) const {
    return m_MainScene->Team().FirstFreeBattingPlace();
}

}  // namespace game::Management
