/*
 * Shows the result of raising a card's levels: its picture, a message and the parameters before
 * and after, side by side. Show fills everything before the opening animation starts, and any
 * choice closes the dialog.
 */
#include "game/matchup/training/MatchupRASoulInDialog.h"

#include "game/matchup/training/MatchupRACharaStatusUI.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(MatchupRASoulInDialog)

void MatchupRASoulInDialog::Show(const PlayerInfo& card, const Ref<Texture>& picture,
                                 const std::string& message, const Values& before,
                                 const Values& after, Action closeCallback) {
    // Wrapped because the stored callback takes a number, which the caller's doesn't need.
    m_cCloseCallback = [closeCallback = std::move(closeCallback)](int) { closeCallback(); };
    m_DialogTexture->SetTexture(picture);
    m_DialogLabel->SetText(message);
    m_DialogPanel->SetSprite(MatchupRACharaStatusUI::IsPitcher(card) ? "result_2" : "result_1");
    // Runs over the values before, so after, m_Left and m_Right need at least as many entries.
    for (size_t i = 0; i < before.size(); ++i) {
        m_Left[i]->SetText(std::to_string(before[i]));
        m_Right[i]->SetText(std::to_string(after[i]));
    }
    GuiSoundHelper::PlayOKSound();
    PlayInAnimation(nullptr);
}

void MatchupRASoulInDialog::OnClickSelect(const Ref<Node>& obj, int) {
    OnClickClose(obj);
}

void MatchupRASoulInDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
