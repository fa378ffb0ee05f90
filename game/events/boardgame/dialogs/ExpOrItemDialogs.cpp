/*
 * Lets the player choose between experience and an item, confirm it, and see what was received.
 * The number chosen counts from 1 in the confirmation and in the reveal alike.
 */
#include "game/events/boardgame/dialogs/ExpOrItemDialogs.h"

#include "game/ui/Screens.h"

namespace game {

COMPONENT(SugorokuGame::ChooseExpOrItemDialog)
COMPONENT(SugorokuGame::ExpOrItemConfirmDialog)
COMPONENT(SugorokuGame::GetExpOrItemDialog)

}  // namespace game

namespace game::SugorokuGame {

Answer<int> ChooseExpOrItemDialog::Show(int id) {
    ShowSquare(id);
    return Open();
}

Answer<int> ChooseExpOrItemDialog::Confirm(int number) {
    return Dialog<ExpOrItemConfirmDialog>()->Show(number);
}

Answer<int> ExpOrItemConfirmDialog::Show(int number) {
    for (int i = 0; i < static_cast<int>(m_Items.size()); ++i) {
        // Exactly one preview stays on: number 2 shows m_Items[1]. A number outside the list hides
        // them all.
        m_Items[i]->SetActive(i + 1 == number);
    }
    return Open();
}

std::string GetExpOrItemDialog::TextOf(const ExpOrItem& taken) {
    std::string text;
    for (size_t i = 0; i < taken.items.size(); ++i) {
        // The last of several items gets its own lead-in: A, B and C stand on three lines, and
        // only C's begins with さらに. A single item has none.
        if (i > 0) text += i + 1 == taken.items.size() ? "\nさらに" : "\n";
        text += taken.items[i].name + "を獲得!";
    }
    return taken.levelUp ? text + "\nレベルアップしました!" : text;
}

Answer<int> GetExpOrItemDialog::Show(int id, const ExpOrItem& taken) {
    m_number = taken.itemNo;
    ShowSquare(id);
    // A height of 0 hides each card until Turn flips the chosen one.
    for (const auto& item : m_Items) item->SetLocalScale({1, 0, 1});
    return OpenAndReveal(TextOf(taken));
}

Routine GetExpOrItemDialog::Turn() {
    // A number outside the list turns no card, and the routine still ends normally.
    const bool isShown = m_number >= 1 && m_number <= static_cast<int>(m_Items.size());
    if (isShown) Flip(m_Items[m_number - 1], true, 0);
    co_return;
}

}  // namespace game::SugorokuGame
