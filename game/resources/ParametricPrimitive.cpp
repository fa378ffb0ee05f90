/*
 * Keeps a built copy of the settings beside the editable fields and remakes the whole mesh when
 * TakeFields finds a difference. Build empties the lists, lets the derived ShowMesh fill them, and
 * hands them to the renderer's mesh, if there is a renderer.
 */
#include "game/resources/ParametricPrimitive.h"

namespace game {

void ParametricPrimitive::OnWake() {
    TakeFields();
    // Whatever TakeFields answered: untouched fields equal the built defaults, yet the first mesh
    // is still due.
    Build();
}

void ParametricPrimitive::CreateMesh() {
    if (TakeFields()) Build();
}

bool ParametricPrimitive::TakeFields() {
    // All of them: no short cut.
    return Take(subdivisionsHeight, _subdivisionsHeight) |
           Take(subdivisionsWidth, _subdivisionsWidth) | Take(align, _align) |
           Take(invert, _invert) | Take(invertNormal, _invertNormal);
}

void ParametricPrimitive::Build() {
    newVertices.clear();
    newNormals.clear();
    newUV.clear();
    newTriangles.clear();
    ShowMesh();
    const auto renderer = Get<MeshRenderer>();
    if (!renderer) return;
    Mesh& mesh = renderer->OwnMesh();
    mesh.Clear();
    mesh.SetVertices(newVertices);
    mesh.SetTriangles(newTriangles);
    mesh.SetUvs(newUV);
    mesh.SetNormals(newNormals);
}

void ParametricPrimitive::AddVertex(Vec3 position, Vec3 vertexNormal, Vec2 uv) {
    newVertices.push_back(position);
    newNormals.push_back(vertexNormal);
    newUV.push_back(uv);
}

void ParametricPrimitive::AddTriangle(int a, int b, int c) {
    if (invertNormal) std::swap(b, c);
    newTriangles.insert(newTriangles.end(), {a, b, c});
}

}  // namespace game
