#pragma once

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

/// The stage's own team stands in the way.
class BossStartDialog : public SquareDialog {
public:
    void Show(CloseCallback callback);

    FIELDS_OF(SquareDialog, m_Text, m_IsTired)

private:
    Need<Label> m_Text;
    Need<Node> m_IsTired;  // after a match that the player lost
};

/// How that match went.
class BossResultDialog : public OutcomeDialog {
public:
    void Show(const TopResult& result, CloseCallback callback);

    FIELDS_OF(OutcomeDialog, m_SuccessResultText, m_FailResultText, m_SuccessItemText)

private:
    Need<Label> m_SuccessResultText, m_FailResultText, m_SuccessItemText;
};

}  // namespace game::SugorokuGame
