#pragma once

#include <vector>

#include "game/play/ball/PitchType.h"

namespace game {

struct PitcherParam;

/// How a pitch of the duel flies. Distances are metres, `gravity` and the resistances m/s².
struct PitchingParam {
    /// The rating that decides how well he throws that type.
    static int RatingOf(const PitcherParam& pitcher, PitchType type);
    /// As he throws it. The second list adds km/h, by type.
    void SetLevel(const PitcherParam& pitcher, const std::vector<float>& randomSpeed);
    void ReviseLevel(int revise, const std::vector<float>& randomSpeed);  // so much better

    int id = 0;  // 0: not numbered yet
    PitchType ballType = PitchType::STRAIGHT;
    float speed = 0;  // km/h
    Vec3 gravity{0};
    Vec3 baseMovingDistance{0};  // y comes from baseYRate
    float baseAirResistance = 0;
    float changePosRate = 0;          // where it begins to break, as a share of its way
    Vec3 changeMovingDistanceMax{0};  // by how much, at a change rate of 1
    float changeAirResistanceMax = 0;
    std::vector<float> speedRate, changeRate, baseYRate;  // by level, from 1 on
    int level = 1;
    Vec3 ballRotate{45, 0, 0};

    FIELDS(id, ballType, speed, gravity, baseMovingDistance, baseAirResistance, changePosRate,
           changeMovingDistanceMax, changeAirResistanceMax, speedRate, changeRate, baseYRate, level,
           ballRotate)
};

}  // namespace game
