#pragma once

#include <span>
#include <vector>

#include "engine/graphics/Quads.h"

namespace engine {

class Camera;

struct RibbonPoint {
    Vec3 position;  // in the world
    float width;
    Colour colour;
};

/// Appends a flat strip along the points that shows its broad side to the camera. The picture runs
/// along it once, from its left to its right edge.
void AppendRibbon(std::vector<Quads::Corner>& corners, std::span<const RibbonPoint> points,
                  const Camera& camera);

/// A white band with soft edges, for ribbons whose material has no picture.
const Ref<Texture>& PlainRibbon();

/// The colour at a place from 0 to 1 along a row of evenly spaced ones; white when there are none.
Colour ColourAlong(std::span<const Colour> colours, float place);
/// The same for numbers; 1 when there are none.
float ValueAlong(std::span<const float> values, float place);

}  // namespace engine
