/*
 * Finds a node's listener or adds one, so that all callers on one node share it.
 */
#include "toolkit/TouchListener.h"

#include "engine/core/World.h"

namespace toolkit {

COMPONENT(TouchListener)

TouchListener& TouchListener::Of(Node& node) {
    const auto listener = node.Get<TouchListener>();
    return listener ? *listener : node.Add<TouchListener>();
}

}  // namespace toolkit
