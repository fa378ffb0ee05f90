/*
 * Builds a mesh of four corners given in world units, for a square or a thick line. Both go
 * through CreateMesh, which replaces the renderer's own mesh, so one component shows one shape at
 * a time.
 */
#include "game/ui/widgets/MeshSquareRenderer.h"

#include "game/app/Debug.h"

namespace game {

COMPONENT(MeshSquareRenderer)

void MeshSquareRenderer::DrawSquare(const std::vector<Ref<Node>>& points) {
    if (points.size() != 4) {
        Debug::LogWarning("指定された座標が4つではないです。この関数呼び出しは無効です");
        return;
    }
    CreateMesh({points[0]->Position(), points[1]->Position(), points[2]->Position(),
                points[3]->Position()});
}

void MeshSquareRenderer::DrawLine(Vec3 from, Vec3 to, float width) {
    const Vec3 along = to - from;
    const float length = glm::length(Vec2(along));
    // Half the width at right angles to the line, in the plane of x and y. From (0, 0) to (10, 0)
    // with width 2 it is (0, 1). A line without length gets 0, which avoids dividing by it.
    const Vec3 half = length > 0 ? Vec3(-along.y, along.x, 0) / length * (width * 0.5f) : Vec3(0);
    // The corners go round the outline, as CreateMesh's triangles expect.
    CreateMesh({to - half, to + half, from + half, from - half});
}

void MeshSquareRenderer::DrawLine(Vec3 from, Vec3 to, float width, Vec3 adjustPosition) {
    Get<MeshRenderer>()->SetEnabled(true);
    DrawLine(from + adjustPosition, to + adjustPosition, width);
}

void MeshSquareRenderer::ClearRender() {
    Get<MeshRenderer>()->SetEnabled(false);
}

void MeshSquareRenderer::CreateMesh(const std::array<Vec3, 4>& vertices) {
    std::vector<Vec3> own;
    for (const Vec3& vertex : vertices) {
        // At node position 5 and scale 2, a world 9 becomes 2.
        own.push_back((vertex - Owner().Position()) / Owner().WorldScale());
    }
    Mesh& mesh = Get<MeshRenderer>()->OwnMesh();
    mesh.Clear();
    mesh.SetVertices(own);
    mesh.SetUvs({{0, 0}, {0, 1}, {1, 1}, {1, 0}});
    // Both halves share the diagonal from 0 to 2 but wind in opposite directions, so they face
    // opposite ways.
    mesh.SetTriangles({0, 1, 2, 0, 3, 2});
    mesh.ComputeNormals();
}

}  // namespace game
