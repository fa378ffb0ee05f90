#include "engine/motion/Rig.h"

#include <algorithm>
#include <cmath>

#include "engine/core/ClassInfo.h"
#include "engine/motion/MotionRunner.h"

namespace engine {

namespace {

/// Across the direction, as near as possible to what is wanted.
Vec3 Across(Vec3 wanted, Vec3 direction) {
    const Vec3 across = wanted - direction * glm::dot(wanted, direction);
    if (glm::length(across) > 1e-5f) return glm::normalize(across);
    const Vec3 other = std::abs(direction.z) < 0.9f ? Vec3(0, 0, 1) : Vec3(0, 1, 0);
    return glm::normalize(other - direction * glm::dot(other, direction));
}

/// A joint whose limb goes in that direction, with its front (z) as near to `front` as that allows.
Quat Along(Vec3 direction, Vec3 front) {
    const Vec3 y = -direction, z = Across(front, direction);
    return glm::quat_cast(glm::mat3(glm::cross(y, z), y, z));
}

}  // namespace

void RigPart::OnEnable() {
    World::Get<MotionRunner>().rigs.Add(*this);
}

void Aim::Settle() {
    Owner().LookAt(at->Position());
}

void Limb::Settle() {
    const float forearm = glm::distance(lower->Position(), end->Position());
    const Vec3 wrist = Owner().Position();
    if (collar) GiveWay(wrist, forearm);
    Bend(wrist, forearm);
    if (!arm) {
        end->SetRotation(Owner().Rotation());
        return;
    }
    constexpr float palm = 0.24f;  // before the wrist, in lengths of the forearm
    const Quat hand = LookRotation(Owner().Forward(), lower->Up());
    Bend(wrist + hand * Vec3(0, palm * forearm, 0), forearm);
    end->SetRotation(hand);
}

void Limb::GiveWay(Vec3 wrist, float forearm) {
    constexpr float mostShare = 0.45f;  // of the turn towards the hand
    const float usualReach = 1.4f * forearm;
    collar->SetLocalRotation({1, 0, 0, 0});
    Vec3 way = glm::inverse(collar->Rotation()) * (wrist - collar->Position());
    way.y = std::max(way.y, 0.0f);  // a hanging arm pulls no shoulder down
    const float share = mostShare * std::clamp(glm::length(way) / usualReach - 1, 0.0f, 1.0f);
    if (share == 0) return;
    const Quat turn(glm::normalize(upper->LocalPosition()), glm::normalize(way));
    collar->SetLocalRotation(glm::slerp(Quat(1, 0, 0, 0), turn, share));
}

void Limb::Bend(Vec3 wrist, float lowerLength) {
    const Vec3 shoulder = upper->Position();
    const float upperLength = glm::distance(shoulder, lower->Position());
    const Vec3 way = wrist - shoulder;
    const Vec3 ahead = glm::length(way) > 1e-5f ? glm::normalize(way) : Vec3(0, -1, 0);
    const float longest = upperLength + lowerLength;
    const float reach = std::clamp(
        glm::length(way), std::abs(upperLength - lowerLength) + 1e-3f * longest, 0.9995f * longest);

    // The triangle of the three joints, opened to the side where the elbow is to be.
    const Vec3 side = Across((axes ? *axes : Owner()).Rotation() * bend, ahead);
    const float along =
        (upperLength * upperLength - lowerLength * lowerLength + reach * reach) / (2 * reach);
    const float aside = std::sqrt(std::max(upperLength * upperLength - along * along, 0.0f));
    const Vec3 middle = ahead * along + side * aside;
    const Vec3 front = arm ? -side : side;  // an elbow is behind, a knee before its limb
    upper->SetRotation(Along(middle / upperLength, front));
    lower->SetRotation(Along((ahead * reach - middle) / lowerLength, front));
}

COMPONENT(Aim)
COMPONENT(Limb)

}  // namespace engine
