#pragma once

#include <array>

#include "engine/effects/ParticleSystem.h"
#include "engine/effects/TrailRenderer.h"
#include "engine/graphics/Light.h"
#include "game/Game.h"

namespace game {

/// On the rocket of a firework: flies it along a parabola, lets it burst, and destroys the whole
/// firework, its parent, when the last spark is gone. Ready ones are in Prefabs/Fireworks.
class Fireworks : public Component {
public:
    void OnBegin() override { EnableRocket(); }
    void OnFrame() override;

    void EnableRocket();
    void DisableRocket();

    FIELDS(a, b, c, XZ_multiplier, add_value, angle, duration_to_explosion, particleArray,
           trail_renderer, point_light, enabled_light)

private:
    void Fly();
    void Explode();
    void BurnOut();

    // The path: r grows by add_value in each step, the height is a r² + b r + c, and the rocket
    // drifts XZ_multiplier r aside, towards `angle` degrees.
    float a = -10, b = 35, c = 0;
    float XZ_multiplier = 3;
    float add_value = 0.05f;
    float angle = 0;
    float radius = 0;  // r
    float x = 0, y = 0, z = 0;
    Vec3 oldPosition{0}, newPosition{0};

    bool state = false;                  // the rocket flies
    float TIME = 0;                      // counts one physics step for each thirtieth of a second
    float duration_to_explosion = 1.5f;  // on that clock

    std::array<Need<ParticleSystem>, 2> particleArray;  // the rocket, the explosion
    Need<TrailRenderer> trail_renderer;
    Need<Light> point_light;
    bool enabled_light = false;
};

}  // namespace game
