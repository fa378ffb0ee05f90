/*
 * Runs a dialog of two pages: the player spends his picks on three parameters, then sees the
 * changes and confirms them. Show starts a new choice; OnClickSelect adds picks and, with the last
 * one, ShowChanges turns to the second page. OK passes the picks on through the close callback,
 * while Back drops the caller's callback whichever page shows. The derived dialogs supply the
 * points a card already has, and one of them its own names.
 */
#include "game/dugout/development/ParameterChoiceDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

using Dugout::CharaData;

COMPONENT(DugoutTrainingSelectSPSlotDialog)
COMPONENT(GradePopupManager)

void ParameterChoiceDialog::Show(const CharaData& card, const std::string& title,
                                 const std::string& message, int gain, int points,
                                 PicksCallback onDecide) {
    // At least one pick, because the second page is reached only from the tap that uses up the
    // last.
    m_choice =
        ParameterChoice(NamesFor(card), ParameterChoice::BeforeOf(card), gain, std::max(points, 1));
    m_points = PointsOf(card);
    m_onDecide = std::move(onDecide);
    m_TitleLabel->SetText(title);
    m_MessageLabel->SetText(message);
    m_SelectStatusDialog->SetActive(true);
    m_ConformDialog->SetActive(false);
    UpdatePattern2Label();
    // Clears what an earlier OK has set, so that closing with Back can't deliver old picks.
    SetCloseCallback(nullptr);
    PlayInAnimation(nullptr);
}

void ParameterChoiceDialog::UpdatePattern2Label() {
    ParameterChoice::Texts points;
    for (size_t i = 0; i < points.size(); ++i) {
        // With 1 point already there and the parameter picked once, a dialog that counts up shows
        // 2, another 1; a 0 stays blank.
        const int count =
            m_points[i] + (CountsUp() ? int(std::ranges::count(m_choice.Picks(), int(i) + 1)) : 0);
        if (count > 0) points[i] = Unit() + std::to_string(count);
    }
    m_Rows->Show(m_choice, points);
}

void ParameterChoiceDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    if (m_choice.Left() == 0) return;
    GuiSoundHelper::PlayOKSound();
    m_choice.Pick(nNum);
    if (m_choice.Left() > 0) return UpdatePattern2Label();
    ShowChanges();
}

void ParameterChoiceDialog::ShowChanges() {
    const std::vector<std::string> changes = m_choice.Changes();
    // Lines fill the labels from the first on, so unchanged parameters leave no gap; spare labels
    // are hidden.
    for (size_t i = 0; i < m_Status.size(); ++i) {
        m_Status[i]->Owner().SetActive(i < changes.size());
        if (i < changes.size()) m_Status[i]->SetText(changes[i]);
    }
    m_SelectStatusDialog->SetActive(false);
    m_ConformDialog->SetActive(true);
    PlayInAnimation(nullptr);
}

void ParameterChoiceDialog::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_onDecide = nullptr;  // whoever waits for it goes on
    PlayOutAnimation(nullptr);
}

void ParameterChoiceDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    // The callback owns its copy of the picks, so it depends on neither m_choice nor m_onDecide
    // when it runs.
    SetCloseCallback([onDecide = std::exchange(m_onDecide, nullptr),
                      picks = m_choice.Picks()](int) { onDecide(picks); });
    PlayOutAnimation(nullptr);
}

const ParameterChoice::Texts& ParameterChoiceDialog::NamesFor(const CharaData& card) const {
    if (card.IsPitcher()) return ParameterChoice::PITCHER_TYPES;
    return card.IsMascot() ? ParameterChoice::MASCOT_TYPES : ParameterChoice::FIELDER_TYPES;
}

const ParameterChoice::Texts& DugoutTrainingSelectSPSlotDialog::NamesFor(
    const CharaData& card) const {
    // A pitcher keeps the pitcher names even when IsGrzSP holds.
    const bool cheers = card.IsGrzSP() && !card.IsPitcher();
    return cheers ? ParameterChoice::MASCOT_TYPES : ParameterChoiceDialog::NamesFor(card);
}

ParameterChoiceDialog::Numbers DugoutTrainingSelectSPSlotDialog::PointsOf(
    const CharaData& card) const {
    // Without limitBreak all three start from 0.
    if (!card.limitBreak) return {};
    return {card.limitBreak->p1, card.limitBreak->p2, card.limitBreak->p3};
}

ParameterChoiceDialog::Numbers GradePopupManager::PointsOf(const CharaData& card) const {
    if (!card.grade) return {};
    return {card.grade->param1, card.grade->param2, card.grade->param3};
}

}  // namespace game
