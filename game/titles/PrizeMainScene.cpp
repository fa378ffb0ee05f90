/*
 * Hides one view before it shows the other, so that the two don't overlap.
 */
#include "game/titles/PrizeMainScene.h"

namespace game {

COMPONENT(PrizeMainScene)

void PrizeMainScene::Show() {
    SubScene::Show();
    m_PrizeListUI->Hide();
    m_MainUI->Show();
}

void PrizeMainScene::OpenCategory(int categoryID) {
    m_MainUI->Hide();
    m_PrizeListUI->Show(categoryID);
}

void PrizeMainScene::BackCategory() {
    m_PrizeListUI->Hide();
    // Asks the server anew, as the worn title may have changed in the category.
    m_MainUI->UpdateList();
}

}  // namespace game
