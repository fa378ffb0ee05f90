/*
 * Builds a box around the origin from six separate grids of vertices. TakeFields copies the public
 * fields into the working ones, and ShowMesh corrects these, picks the axes and calls DrawFace
 * once a side.
 */
#include "game/resources/ParametricCube.h"

#include <algorithm>

namespace game {

COMPONENT(ParametricCube)

bool ParametricCube::TakeFields() {
    // The single | makes every Take run; || would stop at the first change and leave later fields
    // stale.
    return ParametricPrimitive::TakeFields() | Take(subdivisionsDepth, _subdivisionsDepth) |
           Take(width, _width) | Take(height, _height) | Take(depth, _depth);
}

void ParametricCube::ShowMesh() {
    // DrawFace divides by the cell counts, so they must be at least 1.
    for (int* cells : {&subdivisionsWidth, &subdivisionsHeight, &subdivisionsDepth}) {
        *cells = std::max(*cells, 1);
    }
    for (float* size : {&width, &height, &depth}) *size = std::max(*size, 0.f);

    // If m is -1, v and d turn round together, which keeps the handedness and so the winding of
    // the triangles.
    const float m = MirrorSign();
    Vec3 u, v, d;
    switch (align) {
        case eAlign::alignX:
            u = {0, 0, 1}, v = {0, -m, 0}, d = {m, 0, 0};
            break;
        case eAlign::alignY:
            u = {1, 0, 0}, v = {0, 0, -m}, d = {0, m, 0};
            break;
        case eAlign::alignZ:
            u = {0, 1, 0}, v = {-m, 0, 0}, d = {0, 0, m};
            break;
    }
    const Side acrossWidth{u, width, subdivisionsWidth}, backWidth{-u, width, subdivisionsWidth};
    const Side alongHeight{v, height, subdivisionsHeight};
    const Side alongDepth{d, depth, subdivisionsDepth}, backDepth{-d, depth, subdivisionsDepth};
    // The corner where all three axes start, half of each size from the centre. The other faces'
    // corners are reached from it.
    const Vec3 p = -(width * u + depth * d + height * v) / 2.f;
    const float n = NormalSign();
    constexpr float Third = 1 / 3.f;
    // Each face takes a quarter of the texture's width and a third of its height: this one spans
    // 0.25 to 0.5 across and 2/3 down to 1/3.
    DrawFace(p + depth * d, acrossWidth, alongHeight, n * d, {0.25f, 2 * Third});
    DrawFace(p, alongDepth, alongHeight, -n * u, {0, 2 * Third});
    DrawFace(p, acrossWidth, alongDepth, -n * v, {0.25f, 1});
    DrawFace(p + depth * d + height * v, acrossWidth, backDepth, n * v, {0.25f, Third});
    DrawFace(p + width * u + depth * d, backDepth, alongHeight, n * u, {0.5f, 2 * Third});
    DrawFace(p + width * u, backWidth, alongHeight, -n * d, {0.75f, 2 * Third});
}

void ParametricCube::DrawFace(Vec3 top, Side across, Side down, Vec3 normal, Vec2 positionUV) {
    // Faces share one vertex list, so indices start behind those already added.
    const int first = static_cast<int>(newVertices.size());
    for (int i = 0; i <= down.cells; ++i) {
        const float y = static_cast<float>(i) / static_cast<float>(down.cells);
        for (int j = 0; j <= across.cells; ++j) {
            const float x = static_cast<float>(j) / static_cast<float>(across.cells);
            AddVertex(
                top + down.direction * (y * down.length) + across.direction * (x * across.length),
                normal, positionUV + Vec2(x / 4, -y / 3));
        }
    }
    for (int i = 0; i < down.cells; ++i) {
        for (int j = 0; j < across.cells; ++j) {
            // A row has across.cells + 1 vertices. With 2 cells across and first 0, the cell at i
            // = 1, j = 0 has a = 3 and c = 6, giving triangles 3, 7, 6 and 3, 4, 7.
            const int a = first + i * (across.cells + 1) + j;
            const int c = a + across.cells + 1;
            AddTriangle(a, c + 1, c);
            AddTriangle(a, a + 1, c + 1);
        }
    }
}

}  // namespace game
