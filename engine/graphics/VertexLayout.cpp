/*
 * Tells the bound vertex array where the shader inputs lie in vertex and instance buffers, and
 * keeps one index buffer that quads share. OpenGL ties an attribute to the array buffer bound at
 * the time of the call, so the right buffer must be bound before each of the describing functions.
 * The index buffer's binding belongs to the vertex array too, which is why BindQuadIndices binds
 * it even when its contents are large enough.
 */
#include "engine/graphics/VertexLayout.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <vector>

#include "engine/graphics/Gpu.h"
#include "engine/graphics/Quads.h"

namespace engine {

namespace {

// Attribute locations, which the shaders' inputs must share: an instance's rows take 4, 5 and 6,
// its tint 7.
enum Place { Position, Uv, Tint, Normal, InstanceRows, InstanceTint = InstanceRows + 3 };

void Floats(GLuint place, int count, size_t bytes, size_t offset) {
    glEnableVertexAttribArray(place);
    glVertexAttribPointer(place, count, GL_FLOAT, false, static_cast<GLsizei>(bytes),
                          reinterpret_cast<const void*>(offset));
}

void PackedColour(GLuint place, size_t bytes, size_t offset) {
    glEnableVertexAttribArray(place);
    glVertexAttribPointer(place, 4, GL_UNSIGNED_BYTE, true, static_cast<GLsizei>(bytes),
                          reinterpret_cast<const void*>(offset));
}

}  // namespace

void VertexLayout::Describe(size_t bytes) {
    Floats(Position, 3, bytes, offsetof(Quads::Corner, position));
    Floats(Uv, 2, bytes, offsetof(Quads::Corner, uv));
    PackedColour(Tint, bytes, offsetof(Quads::Corner, colour));
}

void VertexLayout::DescribeNormal(size_t bytes, size_t offset) {
    Floats(Normal, 3, bytes, offset);
}

// The first instance goes into the offsets, not into the draw call. At 52 bytes an instance, row 2
// of instance 10 lies at 520 + 32 = 552.
void VertexLayout::DescribeInstances(size_t first) {
    const size_t start = first * sizeof(Instance);
    for (GLuint row = 0; row < 3; ++row) {
        Floats(InstanceRows + row, 4, sizeof(Instance), start + row * sizeof(float[4]));
        glVertexAttribDivisor(InstanceRows + row, 1);
    }
    PackedColour(InstanceTint, sizeof(Instance), start + offsetof(Instance, tint));
    glVertexAttribDivisor(InstanceTint, 1);
}

void VertexLayout::BindQuadIndices(size_t quads) {
    static auto& buffer = *new GpuObject(GpuObject::Buffer);
    static size_t room = 0;
    const bool fresh = buffer.Make();
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffer.NameToWrite());
    // Asked for 1500 quads with room for 1024, it makes room for 2048, so slow growth seldom
    // refills the buffer.
    if (!fresh && quads <= room) return;
    // After a lost context the same room is enough.
    room = std::max({quads, fresh ? room : 2 * room, size_t(1024)});
    std::vector<GLuint> indices;
    indices.reserve(room * 6);
    for (GLuint corner = 0; corner < room * 4; corner += 4) {
        for (const GLuint i : {0, 1, 2, 0, 2, 3}) indices.push_back(corner + i);
    }
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(GLuint)),
                 indices.data(), GL_STATIC_DRAW);
}

}  // namespace engine
