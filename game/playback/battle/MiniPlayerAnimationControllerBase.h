#pragma once

#include "game/Game.h"

namespace game::Playback {

/// A figure on the field of a match that is played back.
class MiniPlayerAnimationControllerBase : public Component {
public:
    INNER_ENUM(Role, Pitcher = 0, Batter, Fielder, Catcher, Runner, RoleMax)

    virtual void CatchAndThrow() = 0;
    virtual void SetupUniform(int teamId) = 0;

    FIELDS(myRole)

    Role myRole = Role::Batter;
    int MyTeamId = 0;
};

/// The catcher is drawn as he is.
class CatcherAnimator : public MiniPlayerAnimationControllerBase {
public:
    void CatchAndThrow() override {}
    void SetupUniform(int) override {}
};

}  // namespace game::Playback
