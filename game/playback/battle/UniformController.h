#pragma once

#include "engine/graphics/Texture.h"
#include "game/Game.h"

namespace game::Playback {

/// Dresses a small player: his body, and the bat, glove and cap below this node.
class UniformController : public Component {
public:
    void SetUniform(int teamId);
    static Ref<Texture> GetTextureByTeamId(int teamId);
};

/// A cap whose texture has the clubs side by side, in sixteen columns.
class BattleCharaCap : public Component {
public:
    void changeTeam(int teamId);
};

}  // namespace game::Playback
