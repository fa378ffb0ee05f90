/*
 * Hands the current values of the fields to the shader each time the effect is asked for, so a
 * changed field shows at the next call.
 */
#include "game/cards/gacha/GachaPostEffectCRT.h"

namespace game {

COMPONENT(GachaPostEffectCRT)

Ref<Material> GachaPostEffectCRT::Effect() {
    material->SetFloat("_NoiseX", noiseX);
    material->SetFloat("_RGBNoise", rgbNoise);
    material->SetFloat("_SinNoiseScale", sinNoiseScale);
    material->SetFloat("_SinNoiseWidth", sinNoiseWidth);
    material->SetFloat("_SinNoiseOffset", sinNoiseOffset);
    material->SetFloat("_ScanLineSpeed", scanLineSpeed);
    material->SetFloat("_ScanLineTail", scanLineTail);
    // Zeros fill the vector up: (0.1, 0.2) becomes (0.1, 0.2, 0, 0).
    material->SetVector("_Offset", {offset, 0, 0});
    return material;
}

}  // namespace game
