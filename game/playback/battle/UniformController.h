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

}  // namespace game::Playback
