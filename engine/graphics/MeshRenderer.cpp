/*
 * Hands the parts of a mesh to a view, each with its own material, once layer and bounds pass the
 * view's tests, and remembers by id whether the mesh is this renderer's own.
 */
#include "engine/graphics/MeshRenderer.h"

#include "engine/core/ClassInfo.h"
#include "engine/graphics/View.h"

namespace engine {

COMPONENT(MeshRenderer)

void MeshRenderer::OnDraw(View& view) {
    DrawTinted(view, Colour::White);
}

void MeshRenderer::DrawTinted(View& view, Colour tint) {
    if (!mesh || !view.Sees(Owner().Layer())) return;
    const Mat4& place = Owner().WorldMatrix();
    if (!view.Sees(mesh->LocalBounds().Moved(place))) return;
    // Spare parts or materials are left out: 3 parts with 2 materials give 2 draws.
    const int parts = std::min(mesh->PartCount(), static_cast<int>(materials.size()));
    for (int part = 0; part < parts; ++part) {
        view.Draw(*mesh, part, materials[static_cast<size_t>(part)], place,
                  {.layer = Owner().Layer(), .sortingOrder = sortingOrder, .tint = tint});
    }
}

void MeshRenderer::SetSharedMesh(const Ref<Mesh>& shared) {
    mesh = shared;
    m_ownMesh = 0;
}

Mesh& MeshRenderer::OwnMesh() {
    // A mesh set since then has another id, so it is copied before it can be changed.
    if (!mesh || mesh->Id() != m_ownMesh) {
        mesh = Resources::Keep(mesh ? mesh->Copy() : std::make_unique<Mesh>());
        m_ownMesh = mesh->Id();
    }
    return *mesh;
}

}  // namespace engine
