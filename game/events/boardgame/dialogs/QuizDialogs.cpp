#include "game/events/boardgame/dialogs/QuizDialogs.h"

#include "game/app/SoundCalls.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SugorokuGame::QuizStartDialog)
COMPONENT(SugorokuGame::QuizAnswerDialog)
COMPONENT(SugorokuGame::QuizConfirmDialog)
COMPONENT(SugorokuGame::QuizResultDialog)

}  // namespace game

namespace game::SugorokuGame {

void QuizStartDialog::Show(int id, CloseCallback callback) {
    ShowSquare(id);
    Open(std::move(callback));
}

void QuizAnswerDialog::Show(int id, const RoulettePanelQuiz& quiz, CloseCallback callback,
                            bool isDebug) {
    m_Quiz = quiz;
    m_QuizResultCloseCallback = std::move(callback);
    m_isDebugQuiz = isDebug;
    ShowTexture(m_BG, "quiz_questions");
    ShowSquare(id);
    m_Text->SetText(quiz.QuestionText());
    for (int i = 0; i < static_cast<int>(m_Answers.size()); ++i) {
        m_Answers[i]->SetText(quiz.AnswerText(i + 1));
    }
    Open(nullptr, [] { SoundCalls::PlaySE("59", 1); });
}

void QuizAnswerDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    SetButtonEnable(false);
    const auto onFailure = [this] {
        if (SugorokuGameData::topData) SugorokuGameData::topData->answerData = {};
        m_QuizResultCloseCallback(0);
    };
    const auto onAnswer = [this, nNum, onFailure](int answer) {
        if (answer != YES) return SetButtonEnable(true);
        CloseWith(nNum);
        SugorokuGameUtil::DBRequsetAnswer(nNum, Bind(this, &QuizAnswerDialog::ShowResult),
                                          Bind(this, onFailure));
    };
    Dialog<QuizConfirmDialog>()->Show(nNum, m_Quiz, Bind(this, onAnswer));
}

void QuizAnswerDialog::ShowResult() {
    const TopData::Answer& answer = SugorokuGameData::Top().answerData;
    const auto onClose = Bind(this, [this](int) { m_QuizResultCloseCallback(0); });
    if (m_isDebugQuiz) {
        Dialog<QuizResultDialog>()->Show_Debug(answer, onClose);
    } else {
        Dialog<QuizResultDialog>()->Show(answer, onClose);
    }
}

void QuizConfirmDialog::Show(int number, const RoulettePanelQuiz& quiz, CloseCallback callback) {
    m_Text->SetText(quiz.AnswerText(number));
    Open(std::move(callback));
}

void QuizResultDialog::Show(const TopData::Answer& answer, CloseCallback callback) {
    ShowText(fmt::format("{}人のファンを獲得!", answer.addPoint));
    ShowAnswer(answer, std::move(callback));
}

void QuizResultDialog::Show_Debug(const TopData::Answer& answer, CloseCallback callback) {
    ShowText(answer.correct ? "XX人のファンを獲得!" : "YY人のファンを獲得!");
    ShowAnswer(answer, std::move(callback));
}

void QuizResultDialog::ShowAnswer(const TopData::Answer& answer, CloseCallback callback) {
    ShowOutcome(answer.correct, "correct", "incorrect");
    std::string voice = answer.voice;
    if (voice.empty()) voice = answer.correct ? "secretary_voice_045" : "secretary_voice_046";
    Open(std::move(callback), [voice, isCorrect = answer.correct] {
        SoundCalls::PlaySE(isCorrect ? "51" : "58", 1);
        SoundCalls::PlaySE(voice, 1);
    });
}

}  // namespace game::SugorokuGame
