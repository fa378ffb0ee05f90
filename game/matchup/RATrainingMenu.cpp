/*
 * Runs the purchase of a card's reinforcement and the dialog that picks one of three parameters
 * for it. Buy starts a routine that looks up the step, stops at an obstacle, asks for a parameter
 * if the training needs one, asks for confirmation if there is a question, and then calls Send.
 * Leaving before that point sends nothing.
 */
#include "game/matchup/RATrainingMenu.h"

#include <algorithm>

#include "game/matchup/training/MatchupRACharaStatusUI.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

// The choice of a parameter

void RAParameterDialog::Show(const PlayerInfo& card, const RATrainingStep& step,
                             CloseCallback closeCallback) {
    struct Look {
        const char *sprite, *label, *mark;
    };
    constexpr std::array<Look, 3> pitcher{{{"th_fast", "速球強化", "st_fast"},
                                           {"th_control", "制球強化", "st_control"},
                                           {"th_change", "変化強化", "st_change"}}};
    constexpr std::array<Look, 3> batter{{{"th_hit", "打力強化", "st_hit"},
                                          {"th_defense", "守備力強化", "st_defense"},
                                          {"th_run", "走力強化", "st_run"}}};
    const std::array now{card.Parameter1(), card.Parameter2(), card.Parameter3()};
    m_cCloseCallback = std::move(closeCallback);
    m_Description->SetText(
        fmt::format("残り[ff4400]{}[-]回強化できます", step.maxLevel - step.currentLevel));
    for (size_t i = 0; i < m_List.size(); ++i) {
        const Look& look = MatchupRACharaStatusUI::IsPitcher(card) ? pitcher[i] : batter[i];
        m_List[i].sprite->SetSprite(look.sprite);
        m_List[i].label->SetText(look.label);
        m_List[i].mark->SetSprite(look.mark);
        // Rows count from 0 but Param from 1: row 0 shows Parameter1() and, after the arrow,
        // param1.
        m_List[i].num->SetText(
            fmt::format("{} → [ffea00]{}[-]", now[i], step.Param(static_cast<int>(i) + 1)));
    }
    GuiSoundHelper::PlayOKSound();
    PlayInAnimation(nullptr);
}

void RAParameterDialog::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    // The first digit from 1 to 3 in the name decides. A button named Row2 gives '2' - '0' = 2; a
    // name without such a digit gives NONE, which Purchase takes as a cancel.
    const auto digit = std::ranges::find_if(name, [](char c) { return c >= '1' && c <= '3'; });
    m_nSelectNo = digit == name.end() ? NONE : *digit - '0';
    if (m_nSelectNo == NONE) {
        GuiSoundHelper::PlayNoSound();
    } else {
        GuiSoundHelper::PlayOKSound();
    }
    PlayOutAnimation(nullptr);
}

// The purchase

void RATrainingMenu::Buy(RATraining training) {
    // The handle keeps a second tap from starting another purchase while a dialog still waits for
    // its answer.
    if (!m_purchase.Running()) m_purchase = StartRoutine(Purchase(training));
}

Routine RATrainingMenu::Purchase(RATraining training) {
    const RATrainingStep* step = StepOf(training);
    if (!step) co_return;
    // Tested before any dialog opens, so the player isn't led through a choice that can't be
    // bought.
    if (const auto obstacle = ObstacleOf(training)) {
        Tell(obstacle->title, obstacle->text);
        co_return;
    }
    // Stays 0 for a training that has no parameter to choose.
    int slot = 0;
    if (training == RATraining::SP || training == RATraining::GRADE) {
        const Answer<int> choice;
        ChoiceOf(training)->Show(Card(), *step, choice);
        slot = co_await choice;
        if (slot == UtilUIDialogBase::NONE) co_return;
    }
    if (const auto question = QuestionOf(training)) {
        if (!co_await AskYesNo(question->title, question->text)) co_return;
    }
    Send(training, slot);
}

}  // namespace game
