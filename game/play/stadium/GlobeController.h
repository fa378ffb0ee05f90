#pragma once

#include "engine/graphics/Texture.h"
#include "game/Game.h"

namespace game {

/// The skies of play scenes. The names are those of their pictures, too.
ENUM(GlobeId, DayClear = 0, DaySunny, DayCloudy, NightClear, NightSunny, NightCloudy, Space, NUM)

/// Puts a sky round the scene, once, and sets the lights to match.
class GlobeController : public Component {
public:
    static constexpr const char* GlobeShaderPath = "Shader/Globe/";

    void OnWake() override { isShownGlobe = false; }
    void OnDestroy() override { SetTexture(nullptr); }

    /// Only the first call in a scene counts.
    void ShowGlobe(GlobeId globeId);
    void SetTexture(GlobeId globeId);
    void SetTexture(const Ref<Texture>& skyTexture);
    void SetLight(GlobeId globeId);
    void StopRotation();
    bool IsDome() const;

private:
    bool isShownGlobe = false;
};

}  // namespace game
