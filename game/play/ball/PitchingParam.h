#pragma once

#include <vector>

#include "game/play/ball/PitchType.h"

namespace game {

/// How a pitch of the duel flies.
struct PitchingParam {
    int id = 0;  // 0: not numbered yet
    PitchType ballType = PitchType::STRAIGHT;
    float speed = 0;
    Vec3 gravity{0};
    Vec3 baseMovingDistance{0};
    float baseAirResistance = 0;
    float changePosRate = 0;
    Vec3 changeMovingDistanceMax{0};
    float changeAirResistanceMax = 0;
    std::vector<float> speedRate, changeRate, baseYRate;
    int level = 1;
    Vec3 ballRotate{45, 0, 0};

    FIELDS(id, ballType, speed, gravity, baseMovingDistance, baseAirResistance, changePosRate,
           changeMovingDistanceMax, changeAirResistanceMax, speedRate, changeRate, baseYRate, level,
           ballRotate)
};

}  // namespace game
