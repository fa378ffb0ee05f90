#pragma once

#include <string>

#include "game/Game.h"

namespace game {

/// Plays an effect each time its node becomes active.
class PlaySoundOnActive : public Component {
public:
    void OnEnable() override;

    FIELDS(m_soundKey)

private:
    std::string m_soundKey;
};

}  // namespace game
