#pragma once

#include "engine/core/Node.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

/// A copy of a template or of a live node for a screen: in the parent's layer, at its origin,
/// neither turned nor scaled. Named like the original plus "(Clone)".
Node& AddChild(Node& parent, const Node& original);
inline Node& AddChild(const Ref<Node>& parent, const Ref<Node>& original) {
    return AddChild(*parent, *original);
}

}  // namespace toolkit
