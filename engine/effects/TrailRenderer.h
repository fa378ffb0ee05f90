#pragma once

#include "engine/effects/EffectRenderer.h"

namespace engine {

/// A band that follows its node through the world.
class TrailRenderer : public EffectRenderer {
public:
    void OnEnable() override;
    void OnDraw(View& view) override;

    /// Forgets where the node has been: for one that jumps, such as a ball from a pool.
    void Clear() { m_points.clear(); }

    float time = 0.5f;        // seconds that a place stays visible; 0 draws nothing
    float startWidth = 0.1f;  // at the node, in world units
    float endWidth = 0;
    std::vector<Colour> colours;  // from the node to the end

    FIELDS_OF(Renderer, time, startWidth, endWidth, colours)

protected:
    void Advance(float seconds) override;

private:
    struct Point {
        Vec3 position;
        float age;  // in seconds
    };
    std::vector<Point> m_points;  // the oldest first
};

}  // namespace engine
