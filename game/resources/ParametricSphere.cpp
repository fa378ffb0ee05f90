/*
 * Builds a sphere from rows of latitude and columns of longitude, with its poles on the `align`
 * axis. ShowMesh limits the counts and the radius, adds a grid of vertices and joins it by
 * triangles. The normals come from the directions, so they hold even at radius 0.
 */
#include "game/resources/ParametricSphere.h"

#include <algorithm>

namespace game {

COMPONENT(ParametricSphere)

bool ParametricSphere::TakeFields() {
    return ParametricPrimitive::TakeFields() | Take(radius, _radius);
}

void ParametricSphere::ShowMesh() {
    subdivisionsWidth = std::max(subdivisionsWidth, 3);
    subdivisionsHeight = std::max(subdivisionsHeight, 3);
    radius = std::max(radius, 0.f);

    const auto direction = [this](float latitude, float longitude) {
        const float pole = std::sin(latitude), flat = std::cos(latitude);
        const float sine = flat * std::sin(longitude), cosine = flat * std::cos(longitude);
        switch (align) {
            case eAlign::alignX:
                return Vec3(pole, sine, cosine);
            case eAlign::alignY:
                return Vec3(cosine, pole, sine);
            default:
                return Vec3(sine, cosine, pole);
        }
    };
    for (int row = 0; row <= subdivisionsHeight; ++row) {
        const float up = static_cast<float>(row) / static_cast<float>(subdivisionsHeight);
        // Four bands give -90, -45, 0, 45 and 90 degrees; `invert` runs them from the other pole.
        const float latitude = glm::radians((up * 180 - 90) * MirrorSign());
        for (int column = 0; column <= subdivisionsWidth; ++column) {
            const float round = static_cast<float>(column) / static_cast<float>(subdivisionsWidth);
            // The last column takes longitude 0 to close the seam exactly, but keeps u at 1.
            const Vec3 outward =
                direction(latitude, glm::radians(column == subdivisionsWidth ? 0 : round * 360));
            AddVertex(outward * radius, outward * NormalSign(), {round, up});
        }
    }

    const auto add = [this](int a, int b, int c) {
        // Inverted rows run the other way, which would turn the triangles inside out; this swap
        // makes up for it.
        if (invert) std::swap(b, c);
        AddTriangle(a, b, c);
    };
    // The bands at the poles have one triangle a cell.
    for (int row = 0; row < subdivisionsHeight; ++row) {
        for (int column = 0; column < subdivisionsWidth; ++column) {
            const int low = row * (subdivisionsWidth + 1) + column;
            const int high = low + subdivisionsWidth + 1;
            // At a pole a row shrinks to one point, so the triangle with two corners there is left
            // out: 3 by 3 cells give 3 + 6 + 3 = 12.
            if (row < subdivisionsHeight - 1) add(low, high, high + 1);
            if (row > 0) add(low, high + 1, low + 1);
        }
    }
}

}  // namespace game
