/*
 * Reads and writes the node's local scale; an eased share above 1 overshoots the target.
 */
#include "toolkit/TweenScale.h"

#include "engine/core/ClassInfo.h"

namespace toolkit {

COMPONENT(TweenScale)

Vec3 TweenScale::Now() const {
    return Owner().LocalScale();
}

void TweenScale::Apply(float share) {
    Owner().SetLocalScale(from + (to - from) * share);
}

}  // namespace toolkit
