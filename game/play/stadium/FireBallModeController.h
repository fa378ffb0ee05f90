#pragma once

#include "game/app/SingletonComponent.h"

namespace game {

class LightController;

/// Darkens the scene for fire balls. For clips and buttons of a scene to call.
class FireBallModeController : public SingletonComponent<FireBallModeController> {
public:
    /// Off restores the lights, not the stadium's materials.
    void SetFireBallMode(bool argIsFireBallMode);

    FIELDS(m_LightController)
    METHODS(FireBallModeController, SetFireBallMode)

private:
    Ref<LightController> m_LightController;
};

}  // namespace game
