#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/graphics/Renderer.h"

namespace engine {

/// Shows a mesh at its node's place, one material for each part of the mesh.
class MeshRenderer : public Renderer {
public:
    void OnDraw(View& view) override;

    /// The mesh of the asset, which other renderers may show too.
    virtual const Ref<Mesh>& SharedMesh() { return mesh; }
    void SetSharedMesh(const Ref<Mesh>& shared);
    /// A mesh of this renderer alone: the first call copies the shared one, or makes an empty one.
    Mesh& OwnMesh();

    FIELDS_OF(Renderer, mesh)

protected:
    void DrawTinted(View& view, Colour tint);

    Ref<Mesh> mesh;

private:
    int m_ownMesh = 0;  // the id of the mesh that is this renderer's alone
};

}  // namespace engine
