/*
 * Mixes the Euler angles one by one, so 350 to 10 turns back through 180.
 */
#include "toolkit/TweenRotation.h"

#include "engine/core/ClassInfo.h"

namespace toolkit {

COMPONENT(TweenRotation)

Vec3 TweenRotation::Now() const {
    return Owner().LocalEuler();
}

void TweenRotation::Apply(float share) {
    Owner().SetLocalEuler(from + (to - from) * share);
}

}  // namespace toolkit
