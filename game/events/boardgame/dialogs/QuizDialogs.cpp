/*
 * Leads through a quiz: the announcement, the question, the check of the chosen answer and the
 * result. QuizAnswerDialog keeps the quiz, so that Confirm can pass it on with the chosen number.
 * Both ways to show a result set their own text and share ShowAnswer for the rest.
 */
#include "game/events/boardgame/dialogs/QuizDialogs.h"

#include "game/app/SoundCalls.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SugorokuGame::QuizStartDialog)
COMPONENT(SugorokuGame::QuizAnswerDialog)
COMPONENT(SugorokuGame::QuizConfirmDialog)
COMPONENT(SugorokuGame::QuizResultDialog)

}  // namespace game

namespace game::SugorokuGame {

Answer<int> QuizStartDialog::Show(int id) {
    ShowSquare(id);
    return Open();
}

Answer<int> QuizAnswerDialog::Show(int id, const RoulettePanelQuiz& quiz) {
    // A copy, because Confirm comes later and gets nothing but a number.
    m_Quiz = quiz;
    ShowTexture(m_BG, "quiz_questions");
    ShowSquare(id);
    m_Text->SetText(quiz.QuestionText());
    for (int i = 0; i < static_cast<int>(m_Answers.size()); ++i) {
        // Answers count from 1, labels from 0: the first label shows answer 1.
        m_Answers[i]->SetText(quiz.AnswerText(i + 1));
    }
    return Open([] { SoundCalls::PlaySE("59", 1); });
}

Answer<int> QuizAnswerDialog::Confirm(int number) {
    return Dialog<QuizConfirmDialog>()->Show(number, m_Quiz);
}

Answer<int> QuizConfirmDialog::Show(int number, const RoulettePanelQuiz& quiz) {
    m_Text->SetText(quiz.AnswerText(number));
    return Open();
}

Answer<int> QuizResultDialog::Show(const TopData::Answer& answer) {
    ShowText(fmt::format("{}人のファンを獲得!", answer.addPoint));
    return ShowAnswer(answer);
}

Answer<int> QuizResultDialog::Show_Debug(const TopData::Answer& answer) {
    // Placeholders instead of `addPoint`; the letters tell a right answer from a wrong one.
    ShowText(answer.correct ? "XX人のファンを獲得!" : "YY人のファンを獲得!");
    return ShowAnswer(answer);
}

Answer<int> QuizResultDialog::ShowAnswer(const TopData::Answer& answer) {
    ShowOutcome(answer.correct, "correct", "incorrect");
    std::string voice = answer.voice;
    // A voice from the reply goes first; these two only fill in when it names none.
    if (voice.empty()) voice = answer.correct ? "secretary_voice_045" : "secretary_voice_046";
    // Captures copies, since `answer` is a reference that may be gone by the time the sounds
    // start.
    return Open([voice, isCorrect = answer.correct] {
        SoundCalls::PlaySE(isCorrect ? "51" : "58", 1);
        SoundCalls::PlaySE(voice, 1);
    });
}

}  // namespace game::SugorokuGame
