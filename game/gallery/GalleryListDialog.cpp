/*
 * Fills a list with 600 invented players and closes with a number. Both click handlers set
 * m_nSelectNo before the closing animation starts.
 */
#include "game/gallery/GalleryListDialog.h"

#include <numeric>

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(GalleryListDialog)

void GalleryListDialog::Show(CloseCallback onClose) {
    m_cCloseCallback = std::move(onClose);
    std::vector<int> numbers(600);
    std::iota(numbers.begin(), numbers.end(), 0);
    m_Players->Show(numbers, [](Node& row, int number) {
        SetText(row, "Title", fmt::format("{}番の選手", number));
        // Rows 0, 3, 6 and so on take the second text, which has colour codes in it.
        SetText(row, "Detail", number % 3 ? "右投右打" : "左投左打　[ffff00]絶好調[-]");
        // Falls to 5607 in the last row, 599, and so stays positive.
        SetText(row, "Value", fmt::format("{}", 9800 - number * 7));
    });
    PlayInAnimation(nullptr);
}

void GalleryListDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = nNum;
    PlayOutAnimation(nullptr);
}

void GalleryListDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
