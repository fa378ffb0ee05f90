/*
 * Bends a limb of two lengths by solving the triangle of its joints. Reach restores the rest turns
 * that OnWake stored, measures the limb, works out where the middle joint belongs, and then aims
 * the upper joint before the lower one, whose position depends on it.
 */
#include "engine/motion/Limb.h"

#include <algorithm>
#include <cmath>

#include "engine/core/ClassInfo.h"
#include "engine/motion/MotionRunner.h"

namespace engine {

namespace {

/// Turns a joint so that what was in one direction is in the other.
void Aim(Node& joint, Vec3 from, Vec3 to) {
    if (glm::length(from) < 1e-6f || glm::length(to) < 1e-6f) return;
    joint.SetRotation(Quat(glm::normalize(from), glm::normalize(to)) * joint.Rotation());
}

}  // namespace

void Limb::OnWake() {
    m_upperRest = upper->LocalRotation();
    m_lowerRest = lower->LocalRotation();
}

void Limb::OnEnable() {
    World::Get<MotionRunner>().limbs.Add(*this);
}

void Limb::Reach() {
    // From rest each time: turns would add up, else.
    upper->SetLocalRotation(m_upperRest);
    lower->SetLocalRotation(m_lowerRest);
    const Vec3 shoulder = upper->Position(), elbow = lower->Position(), hand = end->Position();
    const float upperLength = glm::distance(shoulder, elbow),
                lowerLength = glm::distance(elbow, hand);

    const Vec3 way = goal->Position() - shoulder;
    // Keeps the triangle from falling flat and the divisor below above 0. Lengths 3 and 2 allow a
    // reach from 1.0001 to 4.9995.
    const float reach = std::clamp(glm::length(way), std::abs(upperLength - lowerLength) + 1e-4f,
                                   (upperLength + lowerLength) * 0.9999f);
    const Vec3 ahead = glm::length(way) > 1e-6f ? glm::normalize(way) : Vec3(0, -1, 0);
    // The triangle of the three joints, opened towards `bend`.
    const float along =
        (upperLength * upperLength - lowerLength * lowerLength + reach * reach) / (2 * reach);
    // With lengths 3 and 2 and a reach of 4, along is 21 / 8 = 2.625 and aside about 1.45.
    const float aside = std::sqrt(std::max(upperLength * upperLength - along * along, 0.0f));
    const Vec3 wanted = Owner().Rotation() * bend;
    // Only the part of `bend` across the way counts; if none is left, the elbow stays on the line.
    const Vec3 side = wanted - ahead * glm::dot(wanted, ahead);
    const Vec3 bentElbow = shoulder + ahead * along +
                           (glm::length(side) > 1e-6f ? glm::normalize(side) * aside : Vec3(0));

    Aim(*upper, elbow - shoulder, bentElbow - shoulder);
    // Positions are read anew, as turning the upper joint has moved both.
    Aim(*lower, end->Position() - lower->Position(), shoulder + ahead * reach - lower->Position());
    end->SetRotation(goal->Rotation());
}

COMPONENT(Limb)

}  // namespace engine
