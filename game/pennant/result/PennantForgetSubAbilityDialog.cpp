/*
 * Lists a player's sub abilities, sizes the dialog to them and turns a press into a row number.
 */
#include "game/pennant/result/PennantForgetSubAbilityDialog.h"

#include <algorithm>

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(PennantSubAbillityForgetListItem)
COMPONENT(PennantForgetSubAbilityDialog)

void PennantForgetSubAbilityDialog::Show(const Baseball::Pennant::learn& learn,
                                         CloseCallback closeCallback) {
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
    const auto& known = learn.m_ucSubAbility;
    int rows = known.lv;  // there are more when a slot before the last one is empty
    // Row i shows slot i + 1, as index 0 of Ab() and Abn() is a filler. The arrays end at slot 6,
    // so a list of more rows would make at() throw.
    for (size_t i = 0; i < m_SubAbilityList.size(); ++i) {
        const bool isUsed = known.Ab().at(i + 1) != 0;
        if (isUsed) rows = std::max(rows, static_cast<int>(i) + 1);
        m_SubAbilityList[i]->SetActive(isUsed);
        m_SubAbilityList[i]->SetSubAbiName(known.Abn().at(i + 1));
    }
    // With lv 2 and slots 1 and 3 in use, rows is 3 and the height 3 * 115 + 100 = 445.
    ResizeDialogAndAdjust(*m_BasePosition, *m_Frame,
                          rows * SKILL_HEIGHT_INTERVAL + FRAME_BASE_HEIGHT);
}

void PennantForgetSubAbilityDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    // The pressed node may lie inside the row, so the row is looked for above it. A press outside
    // the list answers NONE.
    const auto pressed = obj->GetAbove<PennantSubAbillityForgetListItem>();
    const auto found = std::ranges::find(m_SubAbilityList, pressed);
    m_nSelectNo =
        found == m_SubAbilityList.end() ? NONE : static_cast<int>(found - m_SubAbilityList.begin());
    PlayOutAnimation(nullptr);
}

void PennantForgetSubAbilityDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
