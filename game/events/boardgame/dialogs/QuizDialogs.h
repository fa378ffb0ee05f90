#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

class QuizStartDialog : public SquareDialog {
public:
    void Show(int id, CloseCallback callback);
};

/// A question with four answers. The server says which is right.
class QuizAnswerDialog : public SquareDialog {
public:
    /// The callback runs when the player has read how it went, or when the server didn't answer.
    void Show(int id, const RoulettePanelQuiz& quiz, CloseCallback callback, bool isDebug);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(SquareDialog, m_BG, m_Text, m_Answers)

private:
    void ShowResult();

    Need<PictureView> m_BG;
    Need<Label> m_Text;
    std::vector<Ref<Label>> m_Answers;
    RoulettePanelQuiz m_Quiz;
    CloseCallback m_QuizResultCloseCallback;
    bool m_isDebugQuiz = false;
};

class QuizConfirmDialog : public ConfirmDialog {
public:
    void Show(int number, const RoulettePanelQuiz& quiz, CloseCallback callback);

    FIELDS_OF(UtilUIDialogBase, m_Text)

private:
    Need<Label> m_Text;
};

/// Fans come for a wrong answer, too.
class QuizResultDialog : public OutcomeDialog {
public:
    void Show(const TopData::Answer& answer, CloseCallback callback);
    /// For developers, who win nothing.
    void Show_Debug(const TopData::Answer& answer, CloseCallback callback);

private:
    void ShowAnswer(const TopData::Answer& answer, CloseCallback callback);
};

}  // namespace game::SugorokuGame
