#pragma once

#include <string>

#include "game/playback/battle/MiniPlayerAnimationControllerBase.h"
#include "toolkit/SpriteView.h"

namespace game::Playback {

/// A fielder far away, drawn as a sprite.
class OutfielderAnimator : public MiniPlayerAnimationControllerBase {
public:
    void OnWake() override { myRole = Role::Fielder; }

    void CatchAndThrow() override;
    void SetupUniform(int teamId) override;

private:
    void Show(const char* action);
    Routine Throw();
};

}  // namespace game::Playback
