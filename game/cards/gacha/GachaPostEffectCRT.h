#pragma once

#include "engine/graphics/Camera.h"
#include "game/Game.h"

namespace game {

/// The picture of an old television, for the camera on whose node it is.
class GachaPostEffectCRT : public PostEffect {
public:
    Ref<Material> Effect() override;

    bool IsSupported() const { return material->GetShader() && material->GetShader()->Supported(); }

    // See the shader "Custom/ScanLines".
    float noiseX = 0, rgbNoise = 0;
    float sinNoiseScale = 0, sinNoiseWidth = 0, sinNoiseOffset = 0;
    Vec2 offset{0};
    float scanLineTail = 1.5f, scanLineSpeed = 10;

    FIELDS(material, noiseX, rgbNoise, sinNoiseScale, sinNoiseWidth, sinNoiseOffset, offset,
           scanLineTail, scanLineSpeed)

private:
    Need<Material> material;
};

}  // namespace game
