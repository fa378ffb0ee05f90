/*
 * Switches a panel between its list of abilities and a page for one of them. Rows and arrows both
 * lead to ShowDetail, which keeps the number in range and lets the derived class fill the page.
 */
#include "game/dugout/lineup/AbilityPanel.h"

#include <algorithm>

#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

void AbilityPanel::ShowList(bool isList) {
    m_ListView->SetActive(isList);
    m_DetailView->SetActive(!isList);
}

void AbilityPanel::ShowDetail(int number) {
    const int last = int(Count()) - 1;
    // An empty list has no page, and clamp needs an upper bound that isn't below the lower one.
    if (last < 0) return;
    m_ShowDetailIndex = std::clamp(number, 0, last);
    m_PrevArrow->SetActive(m_ShowDetailIndex > 0);
    m_NextArrow->SetActive(m_ShowDetailIndex < last);
    ShowList(false);
    FillDetail(size_t(m_ShowDetailIndex));
}

void AbilityPanel::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    ShowDetail(nNum);
}

void AbilityPanel::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (!m_DetailView->Active()) return;
    const std::string& name = obj->Name();
    // Any other name adds 0 and fills the same page again.
    ShowDetail(m_ShowDetailIndex + (name == "ArrowL" ? -1 : name == "ArrowR" ? 1 : 0));
}

void AbilityPanel::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (m_DetailView->Active()) return ShowList();
    m_owner->ChangeScene(m_owner->GetFieldOrBullpen());
}

}  // namespace game
