#pragma once

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

/// The stage's own team stands in the way.
class BossStartDialog : public SquareDialog {
public:
    Answer<int> Show();

    FIELDS_OF(SquareDialog, m_Text, m_IsTired)

private:
    Need<Label> m_Text;
    Need<Node> m_IsTired;  // after a match that the player lost
};

/// How that match went.
class BossResultDialog : public OutcomeDialog {
public:
    Answer<int> Show(const TopResult& result);

    FIELDS_OF(OutcomeDialog, m_SuccessResultText, m_FailResultText, m_SuccessItemText)

private:
    Need<Label> m_SuccessResultText, m_FailResultText, m_SuccessItemText;
};

}  // namespace game::SugorokuGame
