#pragma once

#include "game/app/State.h"
#include "game/batting/BattingController.h"
#include "game/batting/BattingDirector.h"

namespace game {

// The steps of an at-bat that belong to the batting controller.

class Batting_Ready : public State<BattingController> {
public:
    void OnEnter() override;
};

/// Each pitch starts here.
class Batting_Playing : public State<BattingController> {
public:
    void OnEnter() override;
};

/// Plays what was queued to be shown between two pitches.
class Batting_Pause : public State<BattingController> {
public:
    void OnEnter() override;
    void OnExit() override;

private:
    void OnFinished();
};

/// Shows the flight of a hit ball, twice as fast as the game.
class Batting_Flying : public State<BattingController> {
public:
    void OnEnter() override;
    void OnExit() override;

private:
    void AimSubCamera();
    void ShowActors(bool shown);
    void PlaySounds();
    void ShowResult();
    void ShowHomerun();
    void SetFencesActive(bool active);  // where home runs fly through them
};

/// The result of a hit is shown without its flight; the batter's controller does it.
class Batting_SkipFlying : public State<BattingController> {
public:
    void OnEnter() override;
    void OnExit() override;
};

class Batting_Finish : public State<BattingController> {
public:
    void OnEnter() override;
    void OnExit() override;
};

}  // namespace game
