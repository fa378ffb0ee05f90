/*
 * Defines a component that holds a target and does nothing itself.
 */
#include "toolkit/DragForward.h"

#include "engine/core/ClassInfo.h"

namespace toolkit {

COMPONENT(DragForward)

}  // namespace toolkit
