/*
 * Builds a flat grid centred on the origin and facing along the `align` axis. ShowMesh limits the
 * sizes, has PlaceCorners derive the corners from them, spreads the vertices between these from
 * the top row down, and joins each cell by two triangles.
 */
#include "game/resources/ParametricPlane.h"

#include <algorithm>

namespace game {

COMPONENT(ParametricPlane)

bool ParametricPlane::TakeFields() {
    return ParametricPrimitive::TakeFields() | Take(height, _height) | Take(width, _width);
}

void ParametricPlane::PlaceCorners() {
    const float up = height / 2;
    // For alignZ the left side lies at positive x, for the others on the negative side; this keeps
    // the winding in step with the normal.
    const float left = width / 2 * MirrorSign() * (align == eAlign::alignZ ? 1.f : -1.f);
    const auto corner = [&](float across, float along) {
        switch (align) {
            case eAlign::alignX:
                return Vec3(0, along, across);
            case eAlign::alignY:
                return Vec3(across, 0, along);
            default:
                return Vec3(across, along, 0);
        }
    };
    topLeft = corner(left, up);
    topRight = corner(-left, up);
    bottomLeft = corner(left, -up);
    bottomRight = corner(-left, -up);
}

void ParametricPlane::ShowMesh() {
    subdivisionsHeight = std::max(subdivisionsHeight, 1);
    subdivisionsWidth = std::max(subdivisionsWidth, 1);
    height = std::max(height, 0.f);
    width = std::max(width, 0.f);
    PlaceCorners();

    // By the axes, not by the corners: a plane without a size has a normal, too.
    Vec3 normal(0);
    // The enum value is the index of the component. Mirroring swaps left and right, which reverses
    // the winding, so the normal changes sign with it.
    normal[static_cast<int>(align)] = NormalSign() * MirrorSign();
    for (int row = 0; row <= subdivisionsHeight; ++row) {
        const float down = static_cast<float>(row) / static_cast<float>(subdivisionsHeight);
        for (int column = 0; column <= subdivisionsWidth; ++column) {
            const float across = static_cast<float>(column) / static_cast<float>(subdivisionsWidth);
            AddVertex(topLeft + (topRight - topLeft) * across + (bottomLeft - topLeft) * down,
                      normal, {across, 1 - down});
        }
    }
    for (int row = 0; row < subdivisionsHeight; ++row) {
        for (int column = 1; column <= subdivisionsWidth; ++column) {
            // With 2 by 2 cells, row 1 and column 1 give 4 here and 7 below: the triangles are 6,
            // 3, 4 and 6, 4, 7.
            const int right = row * (subdivisionsWidth + 1) + column;
            const int below = right + subdivisionsWidth + 1;
            AddTriangle(below - 1, right - 1, right);
            AddTriangle(below - 1, right, below);
        }
    }
}

}  // namespace game
