/*
 * Shows a fielder by swapping one sprite, whose name is made of the action and the team's number;
 * a timed routine leads him from the catch through the throw back to waiting.
 */
#include "game/playback/battle/OutfielderAnimator.h"

namespace game::Playback {

COMPONENT(OutfielderAnimator)
COMPONENT(CatcherAnimator)

namespace {

constexpr float ActionSeconds = 0.3f;

}  // namespace

void OutfielderAnimator::Show(const char* action) {
    if (MyTeamId < 1) return;  // a match without teams
    Get<toolkit::SpriteView>()->SetSprite(fmt::format("pera_{}_{:02}", action, MyTeamId));
}

void OutfielderAnimator::SetupUniform(int teamId) {
    // A throw that still runs would go on changing the sprite after this.
    StopRoutines();
    MyTeamId = teamId;
    Show("wait");
}

void OutfielderAnimator::CatchAndThrow() {
    StopRoutines();
    StartRoutine(Throw());
}

// Takes 0.6 seconds in all, in two equal steps.
Routine OutfielderAnimator::Throw() {
    Show("catch");
    co_await Seconds(ActionSeconds);
    Show("throw");
    co_await Seconds(ActionSeconds);
    Show("wait");
}

}  // namespace game::Playback
