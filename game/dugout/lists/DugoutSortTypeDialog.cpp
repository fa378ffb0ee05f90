/*
 * Lets the player pick one sort key from buttons whose index is the SortPattern value. Show marks
 * the current key, OnClickSelect moves the mark and keeps the choice in m_nSelectNo, and OK or
 * close plays the dialog out. Closing first puts NONE there, which the callback set in Show
 * filters out, so the caller hears only of a real choice.
 */
#include "game/dugout/lists/DugoutSortTypeDialog.h"

#include "game/resources/GuiSoundHelper.h"
#include "toolkit/Label.h"

namespace game {

using Dugout::SortData;

COMPONENT(DugoutSortTypeDialog)

void DugoutSortTypeDialog::OnBegin() {
    for (size_t i = 0; i < m_Button.size(); ++i) {
        const auto label = m_Button[i]->Owner().GetBelow<Label>(Include::Inactive);
        label->SetText(SortData::GetSortName(SortPattern(i)));
    }
}

void DugoutSortTypeDialog::Show(SortPattern cur, bool bNoneVisible,
                                std::function<void(SortPattern)> selected) {
    m_bAutoScreenFade = false;
    // NONE is the dialog's own number for no choice, unlike SortPattern::NONE, which is a valid
    // key and must reach the caller.
    m_cCloseCallback = [selected = std::move(selected)](int number) {
        if (number != NONE) selected(SortPattern(number));
    };
    // These two buttons exclude each other: a key that may be none is offered NONE but not TEAM,
    // any other key TEAM but not NONE.
    m_Button.at(size_t(SortPattern::NONE))->Owner().SetActive(bNoneVisible);
    m_Button.at(size_t(SortPattern::TEAM))->Owner().SetActive(!bNoneVisible);
    m_nSelectNo = int(cur);
    for (int i = 0; i < int(m_Button.size()); ++i) ShowSelected(i, i == m_nSelectNo);
    PlayInAnimation(nullptr);
    m_BGAlpha->Forward();
    m_BGAlpha->ResetToBeginning();
}

void DugoutSortTypeDialog::ShowSelected(int number, bool selected) {
    const auto& button = m_Button.at(size_t(number));
    button->SetSprite(selected ? "sortButton" : "sortButtonA");
    constexpr Colour LETTERS{0.2f, 0.2f, 0.2f};
    button->Owner()
        .GetBelow<Label>(Include::Inactive)
        ->SetColour(selected ? LETTERS : Colour::White);
}

void DugoutSortTypeDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    // A press on the marked button changes nothing and makes no sound.
    if (nNum == m_nSelectNo) return;
    GuiSoundHelper::PlayOKSound();
    ShowSelected(m_nSelectNo, false);
    ShowSelected(nNum, true);
    m_nSelectNo = nNum;
}

void DugoutSortTypeDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Leave();
}

void DugoutSortTypeDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    Leave();
}

void DugoutSortTypeDialog::Leave() {
    m_BGAlpha->Backward();
    PlayOutAnimation(nullptr);
}

}  // namespace game
