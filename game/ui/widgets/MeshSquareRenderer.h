#pragma once

#include <array>
#include <vector>

#include "engine/graphics/MeshRenderer.h"
#include "game/Game.h"

namespace game {

/// Draws one square, or one thick line, between points of the world. Its material has to show both
/// sides of a face.
class MeshSquareRenderer : public Component {
public:
    void DrawSquare(const std::vector<Ref<Node>>& points);  // four of them
    void DrawLine(Vec3 from, Vec3 to, float width);
    /// The same for ends that are moved so far; shows it again after ClearRender.
    void DrawLine(Vec3 from, Vec3 to, float width, Vec3 adjustPosition);
    void ClearRender();

private:
    /// Corners in world units.
    void CreateMesh(const std::array<Vec3, 4>& vertices);
};

/// Keeps the order that is given.
class BaseHierarchySort {
public:
    int Compare(const Ref<Node>&, const Ref<Node>&) const { return 0; }
};

}  // namespace game
