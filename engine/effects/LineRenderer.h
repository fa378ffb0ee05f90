#pragma once

#include "engine/effects/EffectRenderer.h"

namespace engine {

/// A line through points. All of its fields may change at any time.
class LineRenderer : public EffectRenderer {
public:
    void OnDraw(View& view) override;

    void SetWidth(float width) { startWidth = endWidth = width; }

    std::vector<Vec3> points;
    bool worldSpace = true;  // else the points move with the node
    float startWidth = 0.1f;
    float endWidth = 0.1f;
    std::vector<Colour> colours;  // along the line

    FIELDS_OF(Renderer, points, worldSpace, startWidth, endWidth, colours)
};

}  // namespace engine
