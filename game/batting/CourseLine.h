#pragma once

#include <vector>

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "game/Game.h"

namespace game {

/// A trigger along the way of the pitch: obstacles that cross it become see-through, so that they
/// hide nothing.
class CourseLine : public Component {
public:
    void OnTriggerEnter(const Contact& contact) override;
    void OnTriggerExit(const Contact& contact) override;

private:
    struct Painted {
        Ref<MeshRenderer> renderer;
        std::vector<Colour> colours;  // of its mesh before
        Ref<Node> obstacle;
    };
    std::vector<Painted> m_Painted;
};

}  // namespace game
