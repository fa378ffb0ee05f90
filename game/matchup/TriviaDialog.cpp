/*
 * Fills the three labels of a page and plays it in; closing it plays it out with NONE as the
 * selection.
 */
#include "game/matchup/TriviaDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(TriviaDialog)

void TriviaDialog::Show(const std::string& strTrivia, const std::string& strTitle,
                        const std::string& strText, std::function<void(int)> closeCallback) {
    m_cCloseCallback = std::move(closeCallback);
    m_Trivia->SetText(strTrivia);
    m_Title->SetText(strTitle);
    m_Text->SetText(strText);
    PlayInAnimation(nullptr);
}

void TriviaDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // Set before the animation out starts, so that no earlier selection is left as the result.
    m_nSelectNo = NONE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
