/*
 * Stacks the rows that can be picked without gaps, fits the frame to them and reports the picked
 * row's number.
 */
#include "game/ui/dialogs/PickOneDialog.h"

#include <algorithm>

#include "game/resources/GuiSoundHelper.h"

namespace game {

void PickOneDialog::Open(const std::vector<bool>& shown, CloseCallback closeCallback) {
    int count = 0;
    for (size_t i = 0; i < m_Rows.size(); ++i) {
        m_Rows[i]->SetActive(shown[i]);
        if (!shown[i]) continue;
        // Only shown rows raise `count`, so hidden ones leave no gap. With a head of 100 and rows
        // of 115 the first stands at -147 and the next at -262.
        const int y = -m_nHeadHeight - m_nRowHeight * count++ - m_nRowHeight / 2 + 10;
        m_Rows[i]->SetLocalPosition({0, static_cast<float>(y), 0});
    }
    // Without rows the frame still keeps room for one.
    m_DialogFrame->SetHeight(m_nHeadHeight + m_nRowHeight * std::max(count, 1));
    m_nSelectNo = NONE;
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void PickOneDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = nNum;
    PlayOutAnimation(nullptr);
}

void PickOneDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
