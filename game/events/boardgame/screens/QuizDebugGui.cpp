/*
 * Lets a tester pick a quiz by its id and play it on the board screen. OnDebugGui draws either the
 * opening button or the menu, depending on m_isOpen, and draws neither while a quiz runs. SetOpen
 * keeps the fade and the hold on touches in step with that flag. ShowQuiz then fetches the quiz,
 * asks it, sends the answer and shows the result, each step waiting for the one before.
 */
#include "game/events/boardgame/screens/QuizDebugGui.h"

#include <algorithm>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/UtilSystem.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/events/boardgame/dialogs/QuizDialogs.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SugorokuGame::QuizDebugGui)

}  // namespace game

namespace game::SugorokuGame {

void QuizDebugGui::OnDebugGui() {
    // The first check, so outside debug mode neither the button nor the menu is drawn.
    if (!UtilSystem::IsDebug()) return;
    if (m_isOpen) return DrawMenu();
    // The handle set by DECIDE keeps the button away until the whole quiz, with its result, is
    // over.
    if (m_quiz.Running()) return;
    const auto width = static_cast<float>(Screen::Width());
    const auto height = static_cast<float>(Screen::Height());
    const bool isPressed = DebugGui::Button({0, 0.1f * height, 0.2f * width, 0.07f * height},
                                            "DEBUG", {.fontSize = 20});
    // Checked at the press and not before, so the button is visible but does nothing while the
    // board is busy.
    if (isPressed && CheckDebugable()) SetOpen(true);
}

/// Nothing goes on, on the board or over it.
bool QuizDebugGui::CheckDebugable() const {
    const GameManager& board = *m_MainScene->GameManager();
    const auto& overlay = GUIOverlayManager::I();
    return !board.IsMoving() && !board.IsShowDialog() &&
           !m_MainScene->StageChangeUI()->IsChanging() && !overlay->IsActiveBlockTouch() &&
           !overlay->IsBackfadeActive();
}

void QuizDebugGui::SetOpen(bool isOpen) {
    m_isOpen = isOpen;
    m_Fade->SetActive(isOpen);
    // The hold lasts as long as the optional has a value, so closing the menu lets touches through
    // again.
    m_touches = isOpen ? std::optional(GUIOverlayManager::I()->HoldTouches()) : std::nullopt;
}

void QuizDebugGui::DrawMenu() {
    const float x = static_cast<float>(Screen::Width() / 2);
    const float y = static_cast<float>(Screen::Height() / 2);
    const DebugStyle title{.fontSize = 30, .centred = true}, button{.fontSize = 25};
    DebugGui::Label({x - 200, y - 305, 400, 50}, "SELECT QUIZ ID", title);
    DebugGui::Label({x - 200, y - 255, 400, 50}, std::to_string(m_quizId), title);
    float top = y - 180;
    // Four rows, for 1000, 100, 10 and 1, each 95 lower than the last.
    for (int step = 1000; step > 0; step /= 10, top += 95) {
        int change = 0;
        if (DebugGui::Button({x + 50, top, 150, 75}, fmt::format("+{}", step), button))
            change = step;
        if (DebugGui::Button({x - 200, top, 150, 75}, fmt::format("-{}", step), button))
            change = -step;
        // Limited after each row, so the id can't leave its range: a press that would go past
        // QUIZ_ID_MAX stops there. Without a press the change is 0.
        m_quizId = std::clamp(m_quizId + change, QUIZ_ID_MIN, QUIZ_ID_MAX);
    }
    if (DebugGui::Button({x + 25, y + 230, 200, 75}, "DECIDE", button)) {
        // The menu gives up its fade and touches first, since the quiz dialogs need to be pressed.
        SetOpen(false);
        m_quiz = StartRoutine(ShowQuiz());
    }
    if (DebugGui::Button({x - 225, y + 230, 200, 75}, "CANCEL", button)) SetOpen(false);
}

Routine QuizDebugGui::ShowQuiz() {
    co_await SugorokuGameUtil::DBRequestDebugQuiz(m_quizId);
    const RoulettePanelQuiz& quiz = SugorokuGameData::Top().debugQuiz;
    // An id of 0 marks a quiz that wasn't found, so the tester is told and no answer is sent.
    if (quiz.id == 0) {
        co_await Tell("クイズ取得エラー", "対象外のクイズIDです。");
        co_return;
    }
    // Levels count from 1: level 1 gives QUIZ_EASY itself and level 2 the value after it.
    const int square = static_cast<int>(PanelId::QUIZ_EASY) - 1 + quiz.lv;
    const int answer = co_await Dialog<QuizAnswerDialog>()->Show(square, quiz);
    // The reply fills answerData, so the result can't be shown before it has come.
    co_await SugorokuGameUtil::DBRequsetAnswer(answer);
    co_await Dialog<QuizResultDialog>()->Show_Debug(SugorokuGameData::Top().answerData);
}

}  // namespace game::SugorokuGame
