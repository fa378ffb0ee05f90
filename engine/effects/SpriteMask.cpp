/*
 * Lists the enabled masks and finds the one nearest to a node in the tree. NearestTo climbs from
 * the node's parent and stops at the first ancestor that contains a mask; under the same ancestor,
 * the one enabled earliest wins.
 */
#include "engine/effects/SpriteMask.h"

#include "engine/core/ClassInfo.h"

namespace engine {

namespace {

std::vector<SpriteMask*>& Masks() {
    static auto& masks = *new std::vector<SpriteMask*>;
    return masks;
}

}  // namespace

COMPONENT(SpriteMask)

void SpriteMask::OnEnable() {
    Masks().push_back(this);
}

// The list holds plain pointers, so a mask must leave it before it is destroyed.
void SpriteMask::OnDisable() {
    std::erase(Masks(), this);
}

Ref<SpriteMask> SpriteMask::NearestTo(const Node& node) {
    if (Masks().empty()) return nullptr;
    if (Masks().size() == 1) return Masks().front();
    for (Ref<Node> above = node.Parent(); above; above = above->Parent()) {
        for (SpriteMask* mask : Masks()) {
            if (above->Contains(mask->Owner())) return mask;
        }
    }
    // Without a common ancestor, the mask enabled earliest serves.
    return Masks().front();
}

ClipWindow SpriteMask::Region() const {
    return {.place = Owner().WorldMatrix(), .size = size, .picture = picture};
}

}  // namespace engine
