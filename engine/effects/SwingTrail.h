#pragma once

#include "engine/core/Ref.h"
#include "engine/effects/EffectRenderer.h"

namespace engine {

/// The surface that a line between two nodes has swept over the last moments: what a bat leaves in
/// the air.
class SwingTrail : public EffectRenderer {
public:
    void OnEnable() override;
    void OnDraw(View& view) override;

    void Clear() { m_moments.clear(); }

    Ref<Node> base, tip;          // while one is absent, nothing new shows
    float time = 0.15f;           // seconds that a place stays visible
    std::vector<Colour> colours;  // from the present place to the oldest

    FIELDS_OF(Renderer, base, tip, time, colours)

protected:
    void Advance(float seconds) override;

private:
    struct Moment {
        Vec3 base, tip;
        float age;  // in seconds
    };
    std::vector<Moment> m_moments;  // the oldest first
};

}  // namespace engine
