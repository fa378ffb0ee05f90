#pragma once

#include <stdexcept>
#include <string>

#include "engine/core/SceneFile.h"
#include "game/Game.h"

namespace game {

/// Puts a copy of the template below the owner, in the place of the figure that was there.
inline void ReplaceFigure(Ref<Node>& model, const std::string& path, const std::string& name,
                          Node& owner) {
    const Ref<Node> original = Template::Load(path);
    if (!original) throw std::runtime_error("there is no figure " + path);
    if (model) World::Destroy(model);
    model = &World::Copy(original, &owner);
    model->SetLocalPosition(Vec3(0));
    model->SetLocalRotation(Quat(1, 0, 0, 0));
    model->SetName(name);
    model->SetLayerBelow(owner.Layer());
}

}  // namespace game
