#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Maths.h"
#include "engine/graphics/Bounds.h"
#include "engine/graphics/Gpu.h"

namespace engine {

class GpuCalls;

/// Triangles to draw, made and rewritten at run time: setting the same number of vertices each
/// frame takes no memory. Lists that are shorter than the vertices count as absent.
class Mesh : public Asset {
public:
    Mesh();
    ~Mesh() override;

    void Clear();
    std::unique_ptr<Mesh> Copy() const;

    const std::vector<Vec3>& Vertices() const { return m_vertices; }
    void SetVertices(const std::vector<Vec3>& vertices);  // sets the bounds too
    const std::vector<Vec3>& Normals() const { return m_normals; }
    void SetNormals(const std::vector<Vec3>& normals);
    const std::vector<Vec2>& Uvs() const { return m_uvs; }
    void SetUvs(const std::vector<Vec2>& uvs);
    const std::vector<Colour>& Colours() const { return m_colours; }
    void SetColours(const std::vector<Colour>& colours);

    /// Three vertex numbers a triangle, clockwise as seen from its front. Each part has its own
    /// material. Throws std::out_of_range for a number without a vertex.
    const std::vector<int>& Triangles(int part = 0) const;
    void SetTriangles(const std::vector<int>& triangles, int part = 0);
    int PartCount() const { return static_cast<int>(m_parts.size()); }

    void ComputeNormals();  // smooth across triangles that share a vertex
    void ComputeBounds();
    Vec2 LowestUv() const { return m_lowestUv; }
    Vec2 HighestUv() const { return m_highestUv; }
    const Bounds& LocalBounds() const { return m_bounds; }

    /// Makes it the source of what is drawn next, and sends what has changed. Only while drawing.
    void Bind(GpuCalls& calls);
    int FirstIndex(int part) const;  // in the index buffer

private:
    void Send(bool isFresh);
    void SendVertices();
    void SendTriangles();

    std::vector<Vec3> m_vertices, m_normals;
    std::vector<Vec2> m_uvs;
    std::vector<Colour> m_colours;
    std::vector<std::vector<int>> m_parts;
    Bounds m_bounds;
    Vec2 m_lowestUv{0}, m_highestUv{0};
    std::vector<uint32_t> m_packedColours;
    bool m_changed = true;  // the vertices
    bool m_trianglesChanged = true;
    size_t m_sentCount = 0;  // of vertices
    GpuObject m_array{GpuObject::VertexArray};
    GpuObject m_vertexBuffer{GpuObject::Buffer};
    GpuObject m_indexBuffer{GpuObject::Buffer};
};

}  // namespace engine
