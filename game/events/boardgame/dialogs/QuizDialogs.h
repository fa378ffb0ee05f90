#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

class QuizStartDialog : public SquareDialog {
public:
    Answer<int> Show(int id);
};

/// A question with four answers. The server says which is right.
class QuizAnswerDialog : public ChoiceDialog {
public:
    Answer<int> Show(int id, const RoulettePanelQuiz& quiz);

    FIELDS_OF(SquareDialog, m_BG, m_Text, m_Answers)

protected:
    Answer<int> Confirm(int number) override;

private:
    Need<PictureView> m_BG;
    Need<Label> m_Text;
    std::vector<Ref<Label>> m_Answers;
    RoulettePanelQuiz m_Quiz;
};

class QuizConfirmDialog : public ConfirmDialog {
public:
    Answer<int> Show(int number, const RoulettePanelQuiz& quiz);

    FIELDS_OF(UtilUIDialogBase, m_Text)

private:
    Need<Label> m_Text;
};

/// Fans come for a wrong answer, too.
class QuizResultDialog : public OutcomeDialog {
public:
    Answer<int> Show(const TopData::Answer& answer);
    /// For developers, who win nothing.
    Answer<int> Show_Debug(const TopData::Answer& answer);

private:
    Answer<int> ShowAnswer(const TopData::Answer& answer);
};

}  // namespace game::SugorokuGame
