/*
 * Reads and writes the position relative to the parent, mixing linearly between both ends.
 */
#include "toolkit/TweenPosition.h"

#include "engine/core/ClassInfo.h"

namespace toolkit {

COMPONENT(TweenPosition)

Vec3 TweenPosition::Now() const {
    return Owner().LocalPosition();
}

void TweenPosition::Apply(float share) {
    Owner().SetLocalPosition(from + (to - from) * share);
}

}  // namespace toolkit
