/*
 * Builds a capped cylinder centred on the origin along the `align` axis. TakeFields copies the
 * settings, then ShowMesh forces them into range and appends the lower cap, the side and the upper
 * cap to the inherited lists. Point and Angle place the vertices of all three, so the rims meet
 * exactly. Caps and side still keep their own vertices there, because their normals differ.
 */
#include "game/resources/ParametricCylinder.h"

#include <algorithm>

namespace game {

COMPONENT(ParametricCylinder)

bool ParametricCylinder::TakeFields() {
    return ParametricPrimitive::TakeFields() | Take(subdivisionsTop, _subdivisionsTop) |
           Take(height, _height) | Take(radius, _radius);
}

void ParametricCylinder::ShowMesh() {
    // Three columns are the fewest that enclose a space. The counts are divisors further down, so
    // none may be 0.
    subdivisionsWidth = std::max(subdivisionsWidth, 3);
    subdivisionsHeight = std::max(subdivisionsHeight, 1);
    subdivisionsTop = std::max(subdivisionsTop, 1);
    height = std::max(height, 0.f);
    radius = std::max(radius, 0.f);
    AddCap(false);
    AddSide();
    AddCap(true);
}

Vec3 ParametricCylinder::Point(float angle, float distance, float along) const {
    const float sine = distance * std::sin(angle), cosine = distance * std::cos(angle);
    // The axes change places in a cycle, so the angle turns the same way about each of them and
    // one winding order serves all three.
    switch (align) {
        case eAlign::alignX:
            return {along, sine, cosine};
        case eAlign::alignY:
            return {cosine, along, sine};
        default:
            return {sine, cosine, along};
    }
}

float ParametricCylinder::Angle(int column) const {
    // The modulo puts the last column at 0 rather than 360 degrees, so rounding leaves no gap at
    // the seam: of 8 columns, column 2 is at 90 degrees and column 8 at 0.
    const float part = static_cast<float>(column % subdivisionsWidth);
    return glm::radians(part * 360 / static_cast<float>(subdivisionsWidth));
}

void ParametricCylinder::AddCap(bool upper) {
    const int centre = static_cast<int>(newVertices.size());
    const float end = upper ? 1.f : -1.f;
    const float along = end * height / 2;
    const Vec3 normal = Point(0, 0, end * NormalSign());
    const float disc = upper != invert ? 1.f : -1.f;  // of the texture
    // The discs have their centres at v 1/6 and 5/6 and a radius of 1/6; `invert` swaps them
    // between the caps.
    const Vec2 middle(0.5f, disc > 0 ? 5 / 6.f : 1 / 6.f);
    AddVertex(Point(0, 0, along), normal, middle);
    for (int ring = 1; ring <= subdivisionsTop; ++ring) {
        const float part = static_cast<float>(ring) / static_cast<float>(subdivisionsTop);
        for (int column = 0; column <= subdivisionsWidth; ++column) {
            const float angle = Angle(column);
            AddVertex(Point(angle, part * radius, along), normal,
                      middle + Vec2(-std::sin(angle) * MirrorSign(), disc * std::cos(angle)) *
                                   (part / 6));
        }
    }
    const int stride = subdivisionsWidth + 1;
    for (int column = 0; column < subdivisionsWidth; ++column) {
        // With 8 columns and the centre at 0, ring 1 has vertices 1 to 9 and ring 2 has 10 to 18.
        // A column takes one triangle at the centre and two between rings.
        int inner = centre + 1 + column;
        if (upper)
            AddTriangle(centre, inner + 1, inner);
        else
            AddTriangle(centre, inner, inner + 1);
        for (int ring = 1; ring < subdivisionsTop; ++ring, inner += stride) {
            const int outer = inner + stride;
            if (upper) {
                AddTriangle(inner, outer + 1, outer);
                AddTriangle(inner, inner + 1, outer + 1);
            } else {
                AddTriangle(inner, outer, outer + 1);
                AddTriangle(inner, outer + 1, inner + 1);
            }
        }
    }
}

void ParametricCylinder::AddSide() {
    const int first = static_cast<int>(newVertices.size());
    for (int row = 0; row <= subdivisionsHeight; ++row) {
        const float up = static_cast<float>(row) / static_cast<float>(subdivisionsHeight);
        for (int column = 0; column <= subdivisionsWidth; ++column) {
            const float round = static_cast<float>(column) / static_cast<float>(subdivisionsWidth);
            AddVertex(Point(Angle(column), radius, (up - 0.5f) * height),
                      Point(Angle(column), 1, 0) * NormalSign(),
                      {round * MirrorSign(), up / 3 + 1 / 3.f});
        }
    }
    const int stride = subdivisionsWidth + 1;
    for (int row = 0; row < subdivisionsHeight; ++row) {
        for (int column = 0; column < subdivisionsWidth; ++column) {
            // The vertex straight above is one stride further on, as each row repeats its first
            // place at the end for the other edge of the texture.
            const int low = first + row * stride + column;
            AddTriangle(low, low + stride, low + stride + 1);
            AddTriangle(low, low + stride + 1, low + 1);
        }
    }
}

}  // namespace game
