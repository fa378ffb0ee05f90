/*
 * Keeps a shape's material and mesh in step with its values, working only on a change. OnBegin
 * fetches the renderer and applies the colour once; OnLate then compares the values with those
 * last applied, and calls the subclass's Reshape when its own check asks for it. DrawCircle is the
 * tool with which a subclass builds its ring.
 */
#include "game/ui/widgets/BaseMeshRendererOnUI.h"

#include <cmath>
#include <numbers>

namespace game {

void BaseMeshRendererOnUI::OnBegin() {
    m_Renderer = Get<MeshRenderer>();
    ReflectColor(*m_Renderer);
}

void BaseMeshRendererOnUI::OnLate() {
    if (WhetherNeedToReflectColor()) ReflectColor(*m_Renderer);
    if (WhetherNeedToReshape()) Reshape();
}

void BaseMeshRendererOnUI::OnValidate() {
    // Looks the renderer up anew instead of using m_Renderer, so it works before OnBegin has run.
    ReflectColor(*Get<MeshRenderer>());
}

bool BaseMeshRendererOnUI::WhetherNeedToReflectColor() const {
    return m_Alpha.WhetherValueChanged() || m_Color.WhetherValueChanged();
}

void BaseMeshRendererOnUI::ReflectColor(MeshRenderer& renderer) {
    if (const auto material = renderer.SharedMaterial()) {
        // The two alphas multiply: a colour alpha of 0.5 with m_Alpha 0.5 gives 0.25.
        material->colour = m_Color.Value.WithAlpha(m_Color.Value.a * m_Alpha.Value);
    }
    m_Color.Reflect();
    m_Alpha.Reflect();
}

void BaseMeshRendererOnUI::DrawCircle(Mesh& mesh, MeshRenderer& renderer, Vec3 centre,
                                      int verticesPerOneCircle, float lowerRadius,
                                      float upperRadius) {
    constexpr float Thinnest = 0.01f;
    const bool visible = std::abs(lowerRadius - upperRadius) >= Thinnest && lowerRadius >= 0 &&
                         upperRadius >= 0 && verticesPerOneCircle > 0;
    renderer.SetEnabled(visible);
    // Leaves before the divisions by count, which may be 0 here.
    if (!visible) return;

    const int count = verticesPerOneCircle;
    const Vec2 scale = Owner().LocalScale();
    std::vector<Vec3> vertices;
    std::vector<Vec2> uvs;
    for (const float radius : {lowerRadius, upperRadius}) {
        // Each circle gets count + 1 vertices. The last lies on the first but has turn 1, so the
        // texture runs from 0 to 1 without jumping back in the final segment.
        for (int i = 0; i <= count; ++i) {
            const float turn = static_cast<float>(i) / static_cast<float>(count);
            const float angle = turn * 2 * std::numbers::pi_v<float>;
            const Vec2 place = scale * Vec2(std::cos(angle), std::sin(angle)) * radius;
            vertices.emplace_back(Vec2(centre) + place, 0);
            uvs.emplace_back(turn, radius == upperRadius ? 1 : 0);
        }
    }
    std::vector<int> triangles;
    for (int i = 0; i < count; ++i) {
        // With count 64 the lower circle is 0 to 64 and the upper 65 to 129, so segment 0 is the
        // triangles 0, 1, 65 and 1, 66, 65.
        triangles.insert(triangles.end(),
                         {i, i + 1, count + i + 1, i + 1, count + i + 2, count + i + 1});
    }
    mesh.Clear();
    mesh.SetVertices(vertices);
    mesh.SetUvs(uvs);
    mesh.SetTriangles(triangles);
    mesh.ComputeNormals();
}

}  // namespace game
