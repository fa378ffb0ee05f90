#pragma once

#include <optional>
#include <string>

#include "game/Game.h"

namespace game {

/// The picture on the scene's sky, which tells everybody whether it is night.
class SkyTexture {
public:
    /// The name of the picture, which is that of its GlobeId. Without one, an error line says what
    /// is missing, and the answer is empty.
    static std::string Name(const Ref<Node>& sky);
    /// None, and an error line, for a picture that is no sky.
    static std::optional<bool> IsNight(const std::string& name);
};

}  // namespace game
