#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/physics/Collider.h"

namespace engine {

/// The surface of a mesh, hit from both sides, or the smallest convex body around it. On a
/// RigidBody that isn't kinematic it is always convex.
class MeshCollider : public Collider {
public:
    /// None: the mesh that the node's MeshRenderer shows.
    /// Also after the mesh was rewritten: the collider keeps a copy.
    void SetMesh(const Ref<Mesh>& mesh);
    void SetConvex(bool convex);

    template <class Collector>
    void ListFields(Collector& collector) {
        Collider::ListFields(collector);
        collector.Add("mesh, convex", m_mesh, m_convex);
    }

protected:
    void Fit(std::unique_ptr<btCollisionShape>& shape, Vec3 scale) const override;

private:
    Ref<Mesh> m_mesh;
    bool m_convex = false;
};

}  // namespace engine
