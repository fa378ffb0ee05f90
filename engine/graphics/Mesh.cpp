/*
 * Keeps a mesh in ordinary memory and sends it to the graphics card when it is drawn. The setters
 * change the lists and mark vertices or triangles as changed; Bind, called while drawing, sends
 * what is marked, or everything when the context is new. Vertices go out interleaved in one
 * buffer, the parts' triangles one after the other in a second, and a vertex array remembers both.
 * Vertices must be set before the triangles that use them.
 */
#include "engine/graphics/Mesh.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <stdexcept>

#include "engine/graphics/GpuCalls.h"
#include "engine/graphics/Quads.h"
#include "engine/graphics/VertexLayout.h"

namespace engine {

namespace {

// One vertex as it lies in the buffer; Send describes this layout to OpenGL by its size and the
// offset of the normal.
struct Vertex {
    Quads::Corner corner;
    Vec3 normal;
};

}  // namespace

Mesh::Mesh() = default;
Mesh::~Mesh() = default;

void Mesh::Clear() {
    m_vertices.clear();
    m_normals.clear();
    m_uvs.clear();
    m_colours.clear();
    m_packedColours.clear();
    m_parts.clear();
    m_bounds = {};
    m_changed = m_trianglesChanged = true;
}

// The graphics objects aren't shared: the copy starts with everything marked as changed and makes
// its own when it is first bound.
std::unique_ptr<Mesh> Mesh::Copy() const {
    auto copy = std::make_unique<Mesh>();
    copy->SetName(Name());
    copy->m_vertices = m_vertices;
    copy->m_normals = m_normals;
    copy->m_uvs = m_uvs;
    copy->m_lowestUv = m_lowestUv;
    copy->m_highestUv = m_highestUv;
    copy->m_colours = m_colours;
    copy->m_packedColours = m_packedColours;
    copy->m_parts = m_parts;
    copy->m_bounds = m_bounds;
    return copy;
}

void Mesh::SetVertices(const std::vector<Vec3>& vertices) {
    // Assigning to the old list reuses its memory while the number of vertices doesn't grow.
    m_vertices.assign(vertices.begin(), vertices.end());
    ComputeBounds();
    m_changed = true;
}

void Mesh::SetNormals(const std::vector<Vec3>& normals) {
    m_normals.assign(normals.begin(), normals.end());
    m_changed = true;
}

void Mesh::SetUvs(const std::vector<Vec2>& uvs) {
    m_uvs.assign(uvs.begin(), uvs.end());
    // The range starts at 0 and so takes in 0 even when no vertex lies there: from 0.25 to 2 it
    // becomes 0 to 2.
    m_lowestUv = m_highestUv = Vec2(0);
    for (const Vec2 uv : m_uvs) {
        m_lowestUv = glm::min(m_lowestUv, uv);
        m_highestUv = glm::max(m_highestUv, uv);
    }
    m_changed = true;
}

void Mesh::SetColours(const std::vector<Colour>& colours) {
    m_colours.assign(colours.begin(), colours.end());
    m_packedColours.resize(colours.size());
    // Packed here once, so that sending the vertices again for another reason needn't convert the
    // colours.
    std::ranges::transform(colours, m_packedColours.begin(), PackColour);
    m_changed = true;
}

const std::vector<int>& Mesh::Triangles(int part) const {
    return m_parts.at(static_cast<size_t>(part));
}

void Mesh::SetTriangles(const std::vector<int>& triangles, int part) {
    // Checked before anything is changed: when it throws, the mesh is as it was.
    const int count = static_cast<int>(m_vertices.size());
    for (const int vertex : triangles) {
        if (vertex < 0 || vertex >= count) {
            throw std::out_of_range(
                fmt::format("mesh {}: a triangle uses vertex {} of {}", Name(), vertex, count));
        }
    }
    // Parts that were skipped come into being empty: setting part 2 of a new mesh makes 0 and 1 as
    // well.
    if (part >= PartCount()) m_parts.resize(static_cast<size_t>(part) + 1);
    m_parts[static_cast<size_t>(part)].assign(triangles.begin(), triangles.end());
    m_trianglesChanged = true;
}

void Mesh::ComputeNormals() {
    m_normals.assign(m_vertices.size(), Vec3(0));
    auto at = [](int vertex) { return static_cast<size_t>(vertex); };
    for (const auto& part : m_parts) {
        for (size_t i = 0; i + 2 < part.size(); i += 3) {
            const Vec3 a = m_vertices[at(part[i])];
            // Left at its full length, which is twice the triangle's area: large triangles weigh
            // more in the normal of a shared vertex than small ones.
            const Vec3 normal =
                glm::cross(m_vertices[at(part[i + 1])] - a, m_vertices[at(part[i + 2])] - a);
            for (size_t corner = 0; corner < 3; ++corner) m_normals[at(part[i + corner])] += normal;
        }
    }
    for (Vec3& normal : m_normals) {
        const float length = glm::length(normal);
        // A vertex without triangles, or whose triangles cancel out, has no direction to divide by
        // its length; it points up.
        normal = length > 0 ? normal / length : Vec3(0, 1, 0);
    }
    m_changed = true;
}

void Mesh::ComputeBounds() {
    m_bounds = {};
    for (const Vec3 vertex : m_vertices) m_bounds.Add(vertex);
}

// Counts what lies before the part, in the order in which SendTriangles joins them: after parts
// with 6 and 9 numbers, part 2 begins at 15.
int Mesh::FirstIndex(int part) const {
    size_t first = 0;
    for (int i = 0; i < part; ++i) first += m_parts[static_cast<size_t>(i)].size();
    return static_cast<int>(first);
}

void Mesh::Bind(GpuCalls& calls) {
    const bool isFresh = m_array.Make();
    if (isFresh || m_trianglesChanged || m_changed) Send(isFresh);
    calls(glBindVertexArray, m_array);
}

void Mesh::Send(bool isFresh) {
    // Bound before all else: the index buffer belongs to the vertex array that is bound, and
    // SendTriangles writes to whichever that is.
    glBindVertexArray(m_array.NameToWrite());
    if (isFresh) {
        m_vertexBuffer.Make();
        m_indexBuffer.Make();
        glBindBuffer(GL_ARRAY_BUFFER, m_vertexBuffer.NameToWrite());
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, m_indexBuffer.NameToWrite());
        // The description refers to the array buffer bound at this moment, so it comes after
        // glBindBuffer. The vertex array keeps it for later frames.
        VertexLayout::Describe(sizeof(Vertex));
        VertexLayout::DescribeNormal(sizeof(Vertex), offsetof(Vertex, normal));
    }
    if (isFresh || m_trianglesChanged) SendTriangles();
    if (isFresh || m_changed) SendVertices();
}

void Mesh::SendVertices() {
    static auto& vertices = *new std::vector<Vertex>;  // kept: many meshes change each frame
    const size_t count = m_vertices.size();
    vertices.resize(count);
    const bool hasUvs = m_uvs.size() >= count, hasNormals = m_normals.size() >= count,
               hasColours = m_packedColours.size() >= count;
    for (size_t i = 0; i < count; ++i) {
        // What a missing list would have given: uv 0, a colour with all bits set, and a normal
        // that points up.
        vertices[i] = {
            {m_vertices[i], hasUvs ? m_uvs[i] : Vec2(0), hasColours ? m_packedColours[i] : ~0u},
            hasNormals ? m_normals[i] : Vec3(0, 1, 0)};
    }
    glBindBuffer(GL_ARRAY_BUFFER, m_vertexBuffer.NameToWrite());
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(count * sizeof(Vertex)), vertices.data(),
                 GL_DYNAMIC_DRAW);
    m_changed = false;
    // Also when there are more again: SendTriangles had put 0 for numbers beyond the end, and the
    // true ones, still in m_parts, can now be sent.
    if (count != m_sentCount) SendTriangles();  // some may have lost a corner
    m_sentCount = count;
}

void Mesh::SendTriangles() {
    static auto& indices = *new std::vector<int>;
    indices.clear();
    for (const auto& part : m_parts) indices.insert(indices.end(), part.begin(), part.end());
    const int count = static_cast<int>(m_vertices.size());
    for (int& index : indices) {  // the vertices may have become fewer since
        // Applied to the copy that is sent, so m_parts stays as it was set. A number beyond the
        // vertices would make the card read past the buffer.
        if (index >= count) index = 0;
    }
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(int)),
                 indices.data(), GL_DYNAMIC_DRAW);
    m_trianglesChanged = false;
}

}  // namespace engine
