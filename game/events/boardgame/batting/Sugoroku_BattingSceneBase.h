#pragma once

#include "game/batting/modes/AtBatScene.h"
#include "game/batting/modes/TargetField.h"
#include "game/events/boardgame/batting/DBRequestSugorokuBatting.h"
#include "game/events/boardgame/batting/Sugoroku_BattingWidgets.h"

namespace game {

/// What both batting games of the board have in common: they fetch their data, note how each ball
/// was hit, send that, and lead back to the board.
class Sugoroku_BattingSceneBase : public AtBatScene {
public:
    struct BattingResult {
        int m_nTotalScore = 0;
        std::string m_strHitTimings;  // a code for each ball, with commas
    };

    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    FIELDS_OF(AtBatScene, m_Field, m_EndUI, m_AtlasSugoroku)

protected:
    /// The data is here. False when there is no game of that kind.
    virtual bool GameStart() = 0;
    virtual void FinishPitch(const Ref<BattingTarget>& target, Vec3 point) = 0;
    /// What the server hears of the play.
    virtual int Clear() const = 0;

    void NoteResult(EBATTING_RESULT eResult);
    /// The banner, then the result. Once.
    void EndGame(Sugoroku::EndState eState);

    Need<TargetField> m_Field;
    Need<Sugoroku_EndUI> m_EndUI;
    Ref<Atlas> m_AtlasSugoroku;
    Sugoroku::BattingData m_BattingData;
    BattingResult m_cResult;
    FortuneChoice m_fortune;
    bool m_isOver = false;

private:
    Routine FetchGame();
    Routine SendResult(Sugoroku::EndState eState);
    static void OnRecieveError();
};

}  // namespace game
