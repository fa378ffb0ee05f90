#pragma once

#include "engine/data/Random.h"
#include "game/play/ball/EBATTING_RESULT.h"

namespace game {

/// The flight of home runs that are led to a target. Angles in degrees.
struct AimedHomerun {
    float speed = 50;  // metres a second
    float side = 20;   // from the centre line to the left and right
    float up = -40;    // negative rises
    float spread = 5;  // either way, of both angles

    Vec3 Velocity(EBATTING_RESULT_DIRECTION direction) const {
        const float pitch = up + Random::Range(-spread, spread);
        float yaw = Random::Range(-spread, spread);
        if (direction == EBATTING_RESULT_DIRECTION::LEFT) yaw -= side;
        if (direction == EBATTING_RESULT_DIRECTION::RIGHT) yaw += side;
        return FromEuler({pitch, yaw, 0}) * Vec3(0, 0, speed);
    }
};

}  // namespace game
