#pragma once

#include "engine/graphics/Texture.h"
#include "game/Game.h"

namespace game {

/// What a card animation is tried with in debug builds, in place of the one that a bundle holds.
struct DebugAnimationData {
    FIELDS(m_DebugAnimationPrefab, m_Bg, m_Logo)

    Ref<Node> m_DebugAnimationPrefab;  // found by its name
    Ref<Texture> m_Bg;
    Ref<Texture> m_Logo;
};

}  // namespace game
