/*
 * Lets the player pick a box, asks whether that is right, and reveals what was won. The pick goes
 * through Confirm to PresentConfirmDialog. The reveal dialogs lay their pictures flat, then
 * OpenAndReveal starts Reveal, which runs the Turn of the derived class, fades in the text and at
 * last enables the buttons. Boxes are numbered from 1, so each lookup subtracts one.
 */
#include "game/events/boardgame/dialogs/PresentDialogs.h"

#include <array>

#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::SelectPresentDialog)
COMPONENT(SugorokuGame::PresentConfirmDialog)
COMPONENT(SugorokuGame::GetPresentDialog)
COMPONENT(SugorokuGame::GetBonusPresentDialog)

}  // namespace game

namespace game::SugorokuGame {

// The choice

Answer<int> SelectPresentDialog::Show(int id) {
    ShowSquare(id);
    for (const auto& box : m_Buttons) box->SetSprite(fmt::format("present_{}", id));
    return Open();
}

Answer<int> SelectPresentDialog::Confirm(int number) {
    return Dialog<PresentConfirmDialog>()->Show(number);
}

Answer<int> PresentConfirmDialog::Show(int number) {
    // 2 gives the middle name. A number outside 1 to 3 makes `at` throw.
    constexpr std::array names{"左", "真ん中", "右"};
    m_Text->SetText(std::string(names.at(number - 1)) + "でよろしいですか");
    return Open();
}

// What it was

Answer<int> RevealDialog::OpenAndReveal(const std::string& text) {
    m_Text->SetText(text);
    m_Text->SetAlpha(0);
    return Open([this] { StartRoutine(Reveal()); });
}

void RevealDialog::Flip(const Ref<Node>& picture, bool isUp, float delay) {
    // Takes a quarter of a second, so a flip with a delay of 0.25 starts just as one without delay
    // ends.
    Tween::Scale(picture, {.y = isUp ? 1.0f : 0.0f},
                 {.seconds = 0.25f, .delay = delay, .easing = Easing::Linear});
}

Routine RevealDialog::Reveal() {
    SetButtonEnable(false);
    co_await Turn();
    // Turn only starts its flips and returns at once, so this pause is what waits for them: 0.25
    // seconds of delay and 0.25 of flipping make 0.5. Longer flips need a longer pause, or the
    // text appears too early.
    co_await Seconds(0.5f);
    const auto show = [this](float alpha) { m_Text->SetAlpha(alpha); };
    const auto fade = Tween::Value(*this, 0, 1, show, {.seconds = 0.5f, .easing = Easing::Linear});
    co_await fade;
    SetButtonEnable(true);
}

Answer<int> GetPresentDialog::Show(int id, int number, const std::vector<SelectItem>& items) {
    // Kept for Turn, which runs only after the dialog has opened.
    m_number = number;
    ShowSquare(id);
    for (const auto& box : m_Buttons) {
        box->SetSprite(fmt::format("present_{}", id));
        // Turn flattened one of the boxes if the dialog was shown before.
        box->Owner().SetLocalScale(Vec3(1));
    }
    for (size_t i = 0; i < m_Items.size(); ++i) {
        // Height 0 keeps the item out of sight until Flip raises it.
        m_Items[i]->Owner().SetLocalScale({1, 0, 1});
        ShowRowPicture(m_Items[i], i < items.size() ? items[i].GetItemURL() : "");
    }
    return OpenAndReveal(items.at(number - 1).name + "\nをGET!");
}

Routine GetPresentDialog::Turn() {
    // The chosen box goes flat first, then its item rises. For number 2 both are at index 1.
    Flip(&m_Buttons.at(m_number - 1)->Owner(), false, 0);
    Flip(&m_Items.at(m_number - 1)->Owner(), true, 0.25f);
    co_return;
}

Answer<int> GetBonusPresentDialog::Show(int id, const SelectItem& item, const SelectItem& bonus) {
    ShowSquare(id);
    for (const auto& [view, shown] :
         {std::pair(m_GetItemTexture, &item), std::pair(m_GetBonusItemTexture, &bonus)}) {
        view->Owner().SetLocalScale({1, 0, 1});
        ShowRowPicture(view, shown->GetItemURL());
    }
    return OpenAndReveal(fmt::format("{}\nをGET！\n{}\nをおまけでGET！", item.name, bonus.name));
}

Routine GetBonusPresentDialog::Turn() {
    // There is no box to fold here: the item rises at once, the bonus when the item is up.
    Flip(&m_GetItemTexture->Owner(), true, 0);
    Flip(&m_GetBonusItemTexture->Owner(), true, 0.25f);
    co_return;
}

}  // namespace game::SugorokuGame
