/*
 * Lets the player pick an order and hands it to the callback given to Show. m_nSelectNo holds the
 * number of the lit button while the dialog is open: a tap moves it, OK leaves it, and closing
 * sets NONE, on which the callback does nothing.
 */
#include "game/dictionary/SortTypeDialog.h"

#include "game/dictionary/PlayersDictionaryUtil.h"
#include "toolkit/Label.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::SortTypeDialog)

namespace {

constexpr int IdStep = 10;  // from one order to the next

}  // namespace

void SortTypeDialog::Show(SortId cur, std::function<void(SortId)> selected) {
    m_bAutoScreenFade = false;
    m_cCloseCallback = [selected = std::move(selected)](int number) {
        if (number != NONE) selected(static_cast<SortId>(number * IdStep));
    };
    // Ids go in tens and buttons count from 1: an id of 30 lights button 3, and 3 gives 30 back.
    m_nSelectNo = static_cast<int>(cur) / IdStep;
    ShowSelected();
    PlayInAnimation(nullptr);
    m_BGAlpha->Forward();
    // Leave runs the fade backward, so each opening has to take it from the beginning again.
    m_BGAlpha->ResetToBeginning();
}

void SortTypeDialog::ShowSelected() {
    constexpr Colour Letters{0.2f, 0.2f, 0.2f};
    int number = 0;
    for (const auto& button : m_Button) {
        const bool isSelected = ++number == m_nSelectNo;
        button->SetSprite(isSelected ? "sortButton" : "sortButtonA");
        button->Owner()
            .GetBelow<Label>(Include::Inactive)
            ->SetColour(isSelected ? Letters : Colour::White);
    }
}

void SortTypeDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    if (nNum == m_nSelectNo) return;
    PlayersDictionaryUtil::PlayOKSound();
    m_nSelectNo = nNum;
    ShowSelected();
}

void SortTypeDialog::OnClickOK(const Ref<Node>&) {
    PlayersDictionaryUtil::PlayOKSound();
    Leave();
}

void SortTypeDialog::OnClickClose(const Ref<Node>&) {
    PlayersDictionaryUtil::PlayNGSound();
    m_nSelectNo = NONE;
    Leave();
}

void SortTypeDialog::Leave() {
    m_BGAlpha->Backward();
    PlayOutAnimation(nullptr);
}

}  // namespace game::PlayersDictionary
