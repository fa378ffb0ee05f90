#pragma once

#include <cstddef>

namespace engine {

/// How vertices lie in the graphics card's buffers: the part that all of them share. A vertex
/// starts with a Quads::Corner.
struct VertexLayout {
    /// What each drawn copy of a mesh has of its own.
    struct Instance {
        float rows[3][4];  // of the matrix that places it in the world
        unsigned tint;
    };

    // All of these set up the vertex array that is bound.
    static void Describe(size_t bytes);
    static void DescribeNormal(size_t bytes, size_t offset);
    /// The bound buffer holds the instances; the next draw call starts at that one.
    static void DescribeInstances(size_t first);
    /// Two triangles for each quad; one buffer serves all.
    static void BindQuadIndices(size_t quads);
};

}  // namespace engine
