/*
 * Turns a mesh into the Bullet shape of its collider. Setting the mesh or the convex flag calls
 * Reshape; Fit does the work when physics catches up, and chooses between an empty shape, a convex
 * hull and a triangle surface. The node's scale is worked into the copied vertices, so the shape
 * itself carries none.
 */
#include "engine/physics/MeshCollider.h"

#include <btBulletCollisionCommon.h>

#include "engine/core/ClassInfo.h"
#include "engine/graphics/MeshRenderer.h"

namespace engine {

COMPONENT(MeshCollider)

namespace {

struct Triangles {
    std::vector<btVector3> vertices;
    std::vector<int> numbers;
    btTriangleIndexVertexArray array;
};

/// Bullet only looks at triangles; here they come along.
class Surface final : private Triangles, public btBvhTriangleMeshShape {
public:
    // Triangles is the first base, so its vectors are filled before Describe() runs and outlive
    // the Bullet shape that reads them.
    explicit Surface(Triangles&& triangles)
        : Triangles(std::move(triangles)), btBvhTriangleMeshShape(Describe(), true) {}

private:
    // Bullet keeps these raw pointers, so the vectors must not grow or move from here on.
    btTriangleIndexVertexArray* Describe() {
        btIndexedMesh mesh;
        mesh.m_numTriangles = static_cast<int>(numbers.size() / 3);
        mesh.m_triangleIndexBase = reinterpret_cast<const unsigned char*>(numbers.data());
        mesh.m_triangleIndexStride = 3 * sizeof(int);
        mesh.m_numVertices = static_cast<int>(vertices.size());
        mesh.m_vertexBase = reinterpret_cast<const unsigned char*>(vertices.data());
        mesh.m_vertexStride = sizeof(btVector3);
        array.addIndexedMesh(mesh);
        return &array;
    }
};

}  // namespace

void MeshCollider::SetMesh(const Ref<Mesh>& mesh) {
    m_mesh = mesh;
    Reshape();
}

void MeshCollider::SetConvex(bool convex) {
    m_convex = convex;
    Reshape();
}

void MeshCollider::Fit(std::unique_ptr<btCollisionShape>& shape, Vec3 scale) const {
    const auto shown = m_mesh ? nullptr : Owner().Get<MeshRenderer>();
    const Ref<Mesh> mesh = shown ? shown->SharedMesh() : m_mesh;
    Triangles triangles;
    if (mesh) {
        for (const Vec3 vertex : mesh->Vertices()) {
            triangles.vertices.emplace_back(vertex.x * scale.x, vertex.y * scale.y,
                                            vertex.z * scale.z);
        }
        // Indices of all parts refer to the one vertex list, so they are joined without an offset.
        for (int part = 0; part < mesh->PartCount(); ++part) {
            const auto& numbers = mesh->Triangles(part);
            triangles.numbers.insert(triangles.numbers.end(), numbers.begin(), numbers.end());
        }
    }
    // In each branch the new shape is made before the old one is freed. Their addresses differ,
    // and by that Stand and Reshape notice the change.
    if (triangles.numbers.empty()) {
        shape = std::make_unique<btEmptyShape>();
    } else if (m_convex || MovesFreely()) {
        // The hull copies the points, so the local vectors may go afterwards.
        auto hull = std::make_unique<btConvexHullShape>(
            triangles.vertices[0].m_floats, static_cast<int>(triangles.vertices.size()));
        hull->optimizeConvexHull();
        shape = std::move(hull);
    } else {
        shape = std::make_unique<Surface>(std::move(triangles));
    }
}

}  // namespace engine
