#pragma once

#include "game/Game.h"

namespace game {

/// The soft dark spot on the ground below a figure.
class BlobShadow {
public:
    /// Lays it below the hips, at its own height.
    static void Follow(const Ref<Node>& shadow, const Ref<Node>& hips) {
        if (!shadow || !hips) return;
        const Vec3 above = hips->Position();
        shadow->SetPosition({above.x, shadow->Position().y, above.z});
    }
};

}  // namespace game
