#pragma once

#include "game/playback/battle/BattleManager.h"

namespace game::Playback {

/// Calls play ball.
class BattleManagerLState_BeforeStart : public State<BattleManager> {
public:
    void OnEnter() override { StartRoutine(Begin()); }

private:
    Routine Begin();
};

/// Takes a play at each step, and counts outs and innings.
class BattleManagerLState_MainUpdate : public State<BattleManager> {
public:
    void OnEnter() override { mOwner->GuiCon()->ScoreBoard()->SetCanMove(true); }
    void OnExit() override { mOwner->GuiCon()->ScoreBoard()->SetCanMove(false); }
    void OnFrame() override;

    /// For an effect of the scene that leads to the player's own at-bat.
    void OnVSEffectFinished();

    METHODS(BattleManagerLState_MainUpdate, OnVSEffectFinished)

private:
    void UpdateOrder();
    void UpdateGUIs();
    void UpdateCounts(const BattingResult& play);
    void AddOut();
    void ChangeInning();
    bool PlaySmallAbilityEffect(const AbilityData& ability);
    void OnAbilityEffectCompleted();
    Routine EndCutIn();

    float m_timeCounter = 0;
};

/// A cut-in plays.
class BattleManagerLState_Supended : public State<BattleManager> {};

/// Hands over to the scene in which the player bats himself.
class BattleManagerLState_ChangeSceneToBatting : public State<BattleManager> {
public:
    void OnEnter() override;
};

class BattleManagerLState_BackFromBatting : public State<BattleManager> {
public:
    void OnEnter() override { StartRoutine(GoOn()); }
    void OnExit() override;

private:
    Routine GoOn();
};

class BattleManagerLState_BattleFinished : public State<BattleManager> {
public:
    void OnEnter() override;
};

}  // namespace game::Playback
