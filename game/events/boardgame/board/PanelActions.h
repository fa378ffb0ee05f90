#pragma once

#include "game/events/boardgame/SugorokuGameData.h"

namespace game::SugorokuGame {

class MainScene;

/// What a square does to the piece that stops there: a chain of dialogs for each category. Each
/// routine ends when the board may go on; never when the scene is left for a game or a match.
///
/// The event belongs to the held records: fans that were counted are taken out of it.
class PanelActions : public Component {
public:
    Routine PanelAction(RoulettePanelEvent& event, VehicleId vehicle);

    Routine StopBossPanelAction();
    Routine StopStadiumPanelAction(RoulettePanelEvent& event);
    Routine StopBackToJapanPanelAction(RoulettePanelEvent& event, VehicleId vehicle);
    Routine StopPresentPanelAction(RoulettePanelEvent& event);
    Routine StopQuizPanelAction(RoulettePanelEvent& event);
    Routine StopVersusPanelAction(RoulettePanelEvent& event);
    Routine StopBattingPanelAction(RoulettePanelEvent& event);
    Routine StopPitchingPanelAction(RoulettePanelEvent& event);
    Routine StopExperiencePanelAction(RoulettePanelEvent& event);
    Routine StopExpOrItemPanelAction(RoulettePanelEvent& event);
    Routine StopFortunePanelAction(RoulettePanelEvent& event);

protected:
    virtual MainScene& Scene() const = 0;
    virtual int SquareId() const = 0;

private:
    // What ends with an error of the server; the turn goes on all the same. The board runs it: when
    // the player comes back, the square is still hidden.
    Routine OpenPresent(int id, int box);
    Routine TakeExpOrItem(int id);
    Routine AnswerQuiz(RoulettePanelQuiz quiz);

    Routine OnCloseExpOrItemDialog();
    Routine CountAnswer();
    static void SettingFortuneData(bool isHard);
};

}  // namespace game::SugorokuGame
