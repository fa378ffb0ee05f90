/*
 * Fills a question dialog with texts and card pictures and notes the player's answer. Setup
 * chooses height and picture set by the number of paths, Show stores the callback and plays the
 * opening, and the two click handlers set m_nSelectNo before they start the closing animation.
 */
#include "game/dugout/lists/DugoutHighRarityCheckDialog.h"

#include "game/app/App.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "toolkit/DialogFrame.h"

namespace game {

COMPONENT(DugoutHighRarityCheckDialog)

void DugoutHighRarityCheckDialog::Setup(const std::string& title, const std::string& text,
                                        const std::vector<std::string>& paths) {
    constexpr size_t oneRow = 6;
    // Six pictures still fit the lower frame; a seventh needs the higher one.
    Get<DialogFrame>()->SetHeight(paths.size() > oneRow ? 652 : 560);
    m_Title->SetText(title);
    m_Text->SetText(text);
    const bool isOdd = paths.size() % 2 == 1;
    ShowPictures(isOdd ? m_ThumbsOdd : m_ThumbsEven, paths);
    // The set not in use is emptied, as an earlier Setup may have filled it. Three paths show in
    // the odd set, and the even set goes off.
    ShowPictures(isOdd ? m_ThumbsEven : m_ThumbsOdd, {});
    m_Text2->Owner().SetActive(paths.size() > 1);
}

void DugoutHighRarityCheckDialog::ShowPictures(const Pictures& places,
                                               const std::vector<std::string>& paths) {
    // The places set the limit: paths beyond them are not shown.
    for (size_t i = 0; i < places.size(); ++i) {
        places[i]->Owner().SetActive(i < paths.size());
        const std::string url = i < paths.size() ? paths[i] : "";
        App::Texture()->load(places[i], url);
    }
}

void DugoutHighRarityCheckDialog::Show(CloseCallback closeCallback) {
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void DugoutHighRarityCheckDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    m_nSelectNo = YES;
    PlayOutAnimation(nullptr);
}

void DugoutHighRarityCheckDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
