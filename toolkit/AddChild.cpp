/*
 * Copies a node, gives the copy its name, layer and place, and only then hands it over to the
 * parent.
 */
#include "toolkit/AddChild.h"

#include "engine/core/World.h"

namespace toolkit {

Node& AddChild(Node& parent, const Node& original) {
    auto copy = World::CopyOutside(original);
    copy->SetName(copy->Name() + "(Clone)");
    copy->SetLayerBelow(parent.Layer());
    copy->SetLocalPosition(Vec3(0));
    copy->SetLocalRotation({1, 0, 0, 0});
    copy->SetLocalScale(Vec3(1));
    return parent.Adopt(std::move(copy));
}

}  // namespace toolkit
