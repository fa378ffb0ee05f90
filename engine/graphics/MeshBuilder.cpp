/*
 * Builds meshes out of simple solids. The shapes work out positions, normals and uvs in their own
 * space; Vertex puts them through place and gives them the current colour, and Triangle files them
 * under the current part. Round solids are a line in the x-y plane that Lathe turns about y.
 * Shapes that change place or colour put them back before they return. Place must stay the same
 * between a shape's vertices and its triangles, since both look at whether it mirrors. Build
 * copies the result into a Mesh.
 */
#include "engine/graphics/MeshBuilder.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

namespace engine {

namespace {

constexpr float Pi = std::numbers::pi_v<float>;
constexpr int MostParts = 64;
// A quarter circle thus bends by 22.5 degrees a step, whose cosine of 0.92 is above SmoothBelow:
// Lathe shades it as one surface.
constexpr int CornerSteps = 4;        // of a rounded edge
// About 41 degrees.
constexpr float SmoothBelow = 0.75f;  // cosine of the angle above which an edge stays sharp

/// Sides of a full turn: a button needs few, a stadium's stand many.
int SidesFor(float radius) {
    // Grows with the root of the radius: 28 sides for 0.25, 48 for 1, and the limit of 96 from
    // about 4.84.
    return std::clamp(static_cast<int>(8 + 40 * std::sqrt(radius)), 8, 96);
}

/// Appends a piece of a circle, from one angle to the next in degrees; 0 points outwards, 90 up.
void AppendArc(std::vector<Vec2>& line, Vec2 centre, float radius, float from, float to,
               int steps) {
    // Both ends are included, so there is one point more than steps: 4 steps from 0 to 90 give 0,
    // 22.5, 45, 67.5 and 90.
    for (int i = 0; i <= steps; ++i) {
        const float angle =
            glm::radians(glm::mix(from, to, static_cast<float>(i) / static_cast<float>(steps)));
        line.push_back(centre + Vec2(std::cos(angle), std::sin(angle)) * radius);
    }
}

}  // namespace

int MeshBuilder::Vertex(Vec3 position, Vec3 normal, Vec2 uv) {
    // The cross products of its columns turn normals as the inverse transpose would, but without
    // dividing by the determinant, which is 0 for a flat place. Stretched to double in x, the
    // normal (1, 1, 0) becomes (1, 2, 0) before its length is made 1. In a mirrored place they
    // come out reversed, which side undoes.
    const glm::mat3 turn(place);
    m_positions.push_back(place * Vec4(position, 1));
    // Across what the surface became: right for what is stretched or pressed flat, too.
    const Vec3 turned = glm::cross(turn[1], turn[2]) * normal.x +
                        glm::cross(turn[2], turn[0]) * normal.y +
                        glm::cross(turn[0], turn[1]) * normal.z;
    const float length = glm::length(turned);
    const float side = glm::determinant(turn) < 0 ? -1.0f : 1.0f;  // mirrored
    // Pressed flat, a wall has no surface left and its normal no length; then the given one stays.
    m_normals.push_back(length > 0 ? turned * (side / length) : normal);
    m_uvs.push_back(uv);
    m_colours.push_back(colour);
    return static_cast<int>(m_positions.size()) - 1;
}

void MeshBuilder::Triangle(int a, int b, int c) {
    if (part < 0 || part >= MostParts) {
        throw std::out_of_range(
            fmt::format("a mesh has parts 0 to {}, not {}", MostParts - 1, part));
    }
    // Parts come into being with their first triangle; skipped ones stay empty and keep their
    // number.
    if (part >= static_cast<int>(m_parts.size())) m_parts.resize(static_cast<size_t>(part) + 1);
    // Mirroring turns clockwise into anticlockwise. Swapping two corners keeps the front outside.
    if (glm::determinant(glm::mat3(place)) < 0) std::swap(b, c);  // mirrored
    m_parts[static_cast<size_t>(part)].insert(m_parts[static_cast<size_t>(part)].end(), {a, b, c});
}

void MeshBuilder::Quad(int a, int b, int c, int d) {
    // The corners go around the edge, clockwise from the front; the cut runs from a to c.
    Triangle(a, b, c);
    Triangle(a, c, d);
}

/// Rows of vertices, each from left to right, the lowest row first.
void MeshBuilder::Grid(int first, int columns, int rows) {
    for (int row = 0; row + 1 < rows; ++row) {
        for (int column = 0; column + 1 < columns; ++column) {
            // The vertex above is one row further on: with 3 columns from 0, vertex 1 makes the
            // quad 1, 4, 5, 2.
            const int low = first + row * columns + column, high = low + columns;
            Quad(low, high, high + 1, low + 1);
        }
    }
}

void MeshBuilder::Box(Vec3 size, float round) {
    const Vec3 half = size * 0.5f;
    // No more than half the shortest side, or the round edges would overlap: a box of 2 by 1 by 1
    // with round 0.8 gets 0.5 and stays flat only along x.
    const float radius = std::min({round, half.x, half.y, half.z});
    // Along each side of a face: round, flat, round. A sharp box has only the flat piece.
    std::vector<float> steps;
    if (radius > 0) {
        // 0 is added by both loops, which gives 10 steps: -1 to 0 for one rounded edge, 0 to 1 for
        // the other, and the flat piece between the two zeros.
        for (int i = -CornerSteps; i <= 0; ++i)
            steps.push_back(static_cast<float>(i) / CornerSteps);
        for (int i = 0; i <= CornerSteps; ++i) steps.push_back(static_cast<float>(i) / CornerSteps);
    } else {
        steps = {-1, 1};
    }
    const int count = static_cast<int>(steps.size());
    for (int face = 0; face < 6; ++face) {
        const int axis = face / 2;
        const float side = face % 2 ? 1.0f : -1.0f;
        Vec3 out(0), up(0);
        out[axis] = side;
        // Up is y, except on top and bottom, where y points out of the face and z takes its place.
        up[axis == 1 ? 2 : 1] = 1;
        const Vec3 right = glm::cross(up, -out);  // as seen from outside, in a left-handed space
        const int first = static_cast<int>(m_positions.size());
        for (int row = 0; row < count; ++row) {
            for (int column = 0; column < count; ++column) {
                const float x = steps[static_cast<size_t>(column)];
                const float y = steps[static_cast<size_t>(row)];
                Vec3 normal = out, corner = out + right * x + up * y;
                if (radius > 0) {
                    // The tangent makes the steps even in angle: 0.5 leans by 22.5 degrees. At 1
                    // it leans by 45, where the neighbouring face arrives at the same normal, so
                    // no edge shows.
                    normal = glm::normalize(out + right * std::tan(x * Pi / 4) +
                                            up * std::tan(y * Pi / 4));
                    // At 0 two vertices meet: the halves of the face begin there.
                    const float signX = column < count / 2 ? -1.0f : 1.0f;
                    // The first 5 rows belong to the lower edge, the last 5 to the upper.
                    const float signY = row < count / 2 ? -1.0f : 1.0f;
                    corner = out + right * signX + up * signY;
                }
                // First to the centre of the rounding at the nearest corner, then out by the
                // radius along the normal.
                const Vec3 position = corner * (half - radius) + normal * radius;
                // The distance from the middle in parts of the side: on a side of 2, a position of
                // 0.5 gives 0.75. Right may point along a negative axis, hence abs for the size.
                const Vec2 uv(glm::dot(position, right) / glm::dot(size, glm::abs(right)) + 0.5f,
                              glm::dot(position, up) / glm::dot(size, glm::abs(up)) + 0.5f);
                Vertex(radius > 0 ? position : corner * half, normal, uv);
            }
        }
        Grid(first, count, count);
    }
}

/// Of a circle with that radius, when it lies in the place of what is added.
int MeshBuilder::Sides(float radius) const {
    constexpr int most = 512;  // in files, too
    if (sides > 0) return std::min(sides, most);
    // Only x and z count, as circles lie across y. A radius of 1 in a place four times as wide
    // gets the 88 sides of a radius of 4.
    return SidesFor(radius * std::max(glm::length(Vec3(place[0])), glm::length(Vec3(place[2]))));
}

void MeshBuilder::Lathe(std::span<const Vec2> line, float degrees) {
    degrees = std::clamp(degrees, -360.0f, 360.0f);
    struct Row {
        Vec2 point, normal;
        float walked;  // along the line
        bool starts;   // a surface of its own
    };
    // A smooth line has a row for each point. At a sharp edge there are two in the same place,
    // with different normals: the outline of a plain cylinder, of three pieces, gives six rows.
    std::vector<Row> rows;
    float walked = 0, widest = 0;
    for (size_t i = 0; i + 1 < line.size(); ++i) {
        widest = std::max({widest, line[i].x, line[i + 1].x});
        const Vec2 way = line[i + 1] - line[i];
        const float length = glm::length(way);
        // Repeated points have no direction and are left out.
        if (length == 0) continue;
        // To the right of the way: a line that climbs has its outside away from the axis, so lines
        // are to be given from the bottom up.
        const Vec2 normal = Vec2(way.y, -way.x) / length;
        // Bent a little, two pieces share a row of vertices; at an edge each has its own.
        if (!rows.empty() && glm::dot(rows.back().normal, normal) > SmoothBelow)
            rows.back().normal = glm::normalize(rows.back().normal + normal);
        else
            rows.push_back({line[i], normal, walked, true});
        walked += length;
        rows.push_back({line[i + 1], normal, walked, false});
    }
    // In proportion to the turn: where a circle has 48 sides, 90 degrees get 12.
    const int sides =
        std::max(static_cast<int>(static_cast<float>(Sides(widest)) * degrees / 360), 2);
    for (const Row& row : rows) {
        const int first = static_cast<int>(m_positions.size());
        // One vertex more than sides: after a full turn the last lies on the first, but with u 1
        // in place of 0, so the texture doesn't run backwards in the last side.
        for (int side = 0; side <= sides; ++side) {
            const float u = static_cast<float>(side) / static_cast<float>(sides);
            // Seen from outside, angles grow to the left.
            const float angle = glm::radians(degrees) * (0.5f - u);
            // Halfway, at u 0.5, the angle is 0: a part of a turn is centred on z.
            const Vec3 away(std::sin(angle), 0, std::cos(angle));
            Vertex(away * row.point.x + Vec3(0, row.point.y, 0),
                   away * row.normal.x + Vec3(0, row.normal.y, 0), {u, row.walked / walked});
        }
        // Joins the row to the one before it. Where a surface starts there is nothing to join, as
        // both rows lie in the same place.
        if (!row.starts) Grid(first - sides - 1, sides + 1, 2);
    }
}

void MeshBuilder::Ellipsoid(Vec3 size) {
    const Mat4 outer = place;
    // The size goes into place, so that Vertex corrects the normals for the stretching and Sides
    // sees the true radius. It must be set before Sides is asked.
    place = outer * Mat4(Vec4(size.x, 0, 0, 0), Vec4(0, size.y, 0, 0), Vec4(0, 0, size.z, 0),
                         Vec4(0, 0, 0, 1));
    std::vector<Vec2> line;
    // Half a circle from pole to pole, in half as many steps as a full turn has sides.
    AppendArc(line, {0, 0}, 0.5f, -90, 90, Sides(0.5f) / 2);
    Lathe(line);
    place = outer;
}

void MeshBuilder::Capsule(Vec3 size, float taper) {
    const float low = size.x * 0.5f, high = low * taper;
    const Mat4 outer = place;
    // The line holds width and height; depth that differs from the width comes from stretching z.
    place = outer * Mat4(Vec4(1, 0, 0, 0), Vec4(0, 1, 0, 0), Vec4(0, 0, size.z / size.x, 0),
                         Vec4(0, 0, 0, 1));
    // The centres of the two round ends. With size (1, 3, 1) and taper 0.5 the radii are 0.5 and
    // 0.25, the centres lie at -1 and 1.25, and the side leans by asin(0.25 / 2.25), about 6.4
    // degrees. The limits below keep the division and asin defined when the ends leave no room
    // between them.
    const float bottom = -size.y * 0.5f + low, top = size.y * 0.5f - high;
    // The straight side touches both circles: it leans by this angle.
    const float lean = glm::degrees(
        std::asin(std::clamp((low - high) / std::max(top - bottom, 1e-4f), -1.0f, 1.0f)));
    std::vector<Vec2> line;
    // Both arcs meet the side at the same angle, so it continues them without an edge. Equal radii
    // give a lean of 0 and two quarter circles.
    AppendArc(line, {0, bottom}, low, -90, lean, Sides(low) / 4);
    AppendArc(line, {0, top}, high, lean, 90, Sides(low) / 4);
    Lathe(line);
    place = outer;
}

void MeshBuilder::Cylinder(Vec3 size, float taper, float round) {
    const float low = size.x * 0.5f, high = low * taper, half = size.y * 0.5f;
    const Mat4 outer = place;
    place = outer * Mat4(Vec4(1, 0, 0, 0), Vec4(0, 1, 0, 0), Vec4(0, 0, size.z / size.x, 0),
                         Vec4(0, 0, 0, 1));
    // Begins on the axis, so that turning the line closes the bottom too.
    std::vector<Vec2> line{{0, -half}};
    // Neither rounding may pass the axis or the middle of the height, or the line would cross
    // itself.
    const float bottomRound = std::min({round, low, half}),
                topRound = std::min({round, high, half});
    if (bottomRound > 0)
        AppendArc(line, {low - bottomRound, -half + bottomRound}, bottomRound, -90, 0, CornerSteps);
    else
        line.emplace_back(low, -half);
    if (topRound > 0) {
        AppendArc(line, {high - topRound, half - topRound}, topRound, 0, 90, CornerSteps);
    } else {
        // Near the tip of a cone light changes fast from side to side.
        const Vec2 edge = line.back(), top(high, half);
        // Only for a pointed top: rows at 1/2, 1/4, 1/8 and 1/16 of the way from the tip to the
        // edge.
        for (float part = 0.5f; high == 0 && part > 0.04f; part /= 2) {
            line.push_back(glm::mix(top, edge, part));
        }
        line.push_back(top);
    }
    // A point is already on the axis; a flat top still has to be closed.
    if (high > 0) line.emplace_back(0, half);
    Lathe(line);
    place = outer;
}

void MeshBuilder::Disc(Vec3 size, bool soft) {
    const Colour inner = colour;
    const int sides = Sides(size.x * 0.5f);
    const int rings = soft ? 6 : 1;
    // The centre, from which the first ring fans out; it keeps the full colour.
    const int first = Vertex({0, 0, 0}, {0, 1, 0}, {0.5f, 0.5f});
    for (int ring = 1; ring <= rings; ++ring) {
        const float out = static_cast<float>(ring) / static_cast<float>(rings);
        const float fade = 1 - out;
        // Falls smoothly from the centre to nothing at the rim: halfway out fade is 0.5 and half
        // of the alpha is left. Vertex reads the colour from the field, hence the change and the
        // return to inner below.
        if (soft) colour = inner.WithAlpha(inner.a * fade * fade * (3 - 2 * fade));
        for (int side = 0; side <= sides; ++side) {
            const float angle = 2 * Pi * static_cast<float>(side) / static_cast<float>(sides);
            const Vec2 way = Vec2(std::sin(angle), std::cos(angle)) * 0.5f * out;
            // The uv comes from the circle before it is stretched, so the texture fills an oval as
            // well.
            Vertex({way.x * size.x, 0, way.y * size.z}, {0, 1, 0}, way + 0.5f);
        }
    }
    colour = inner;
    for (int side = 0; side < sides; ++side) Triangle(first, first + 1 + side, first + 2 + side);
    for (int ring = 0; ring + 1 < rings; ++ring) {
        for (int side = 0; side < sides; ++side) {
            // A ring has sides + 1 vertices, the last on the first, so the vertex further out is
            // that many on.
            const int near = first + 1 + ring * (sides + 1) + side, far = near + sides + 1;
            Quad(near, far, far + 1, near + 1);
        }
    }
}

void MeshBuilder::Prism(std::span<const Vec2> outline, float height) {
    if (outline.size() < 3) return;
    Vec2 low = outline[0], high = outline[0];
    for (const Vec2 point : outline) {
        low = glm::min(low, point);
        high = glm::max(high, point);
    }
    // An outline without width in one direction would otherwise divide by 0 for its uvs.
    const Vec2 extent = glm::max(high - low, Vec2(1e-6f));
    auto at = [](Vec2 point, float y) { return Vec3(point.x, y, point.y); };
    const int count = static_cast<int>(outline.size());
    for (const float side : {1.0f, -1.0f}) {
        const int first = static_cast<int>(m_positions.size());
        for (const Vec2 point : outline) {
            Vertex(at(point, side * height * 0.5f), {0, side, 0}, (point - low) / extent);
        }
        // A fan from the first point: four points give 0 1 2 and 0 2 3. The outline must therefore
        // be one whose first point sees all of it, as convex ones do. The underside goes the other
        // way round, to face down.
        for (int i = 1; i + 1 < count; ++i) {
            side > 0 ? Triangle(first, first + i, first + i + 1)
                     : Triangle(first, first + i + 1, first + i);
        }
        // Without height there is a single face that looks up, and neither underside nor walls.
        if (height == 0) return;
    }
    for (size_t i = 0; i < outline.size(); ++i) {
        // The last point leads back to the first, so the outline needn't repeat it; if it does,
        // the wall without length is skipped.
        const Vec2 from = outline[i], to = outline[(i + 1) % outline.size()];
        const Vec2 way = to - from;
        if (way == Vec2(0)) continue;
        // To the left of the way, with the outline's y as z: this points outwards for outlines
        // that run clockwise as seen from above.
        const Vec3 normal = glm::normalize(Vec3(-way.y, 0, way.x));
        // Each wall has its own four vertices, so the edges between walls stay sharp.
        const int first = Vertex(at(from, -height * 0.5f), normal, {1, 0});
        Vertex(at(from, height * 0.5f), normal, {1, 1});
        Vertex(at(to, height * 0.5f), normal, {0, 1});
        Vertex(at(to, -height * 0.5f), normal, {0, 0});
        Quad(first, first + 3, first + 2, first + 1);
    }
}

void MeshBuilder::Baseball(float diameter) {
    constexpr Colour Leather{0.97f, 0.96f, 0.93f, 1}, Thread{0.82f, 0.1f, 0.12f, 1};
    constexpr int Stitches = 72;   // fewer and thicker than life: they show from afar
    constexpr float Bend = 0.72f;  // how far the seam swings
    constexpr float Reach = 0.13f, Width = 0.045f, Lift = 1.012f;  // in radii
    const Colour before = colour;
    colour = Leather;
    Ellipsoid(Vec3(diameter));
    colour = Thread;
    const float radius = diameter * 0.5f;
    auto seam = [](float t) {  // stays on the unit ball
        // The squares add up to (Bend + (1 - Bend)) squared, which is 1 for each t. At t = 0 the
        // point is (1, 0, 0); at an eighth of the turn it is about (0.31, 0.31, 0.90).
        return Vec3(Bend * std::cos(t) + (1 - Bend) * std::cos(3 * t),
                    Bend * std::sin(t) - (1 - Bend) * std::sin(3 * t),
                    2 * std::sqrt(Bend * (1 - Bend)) * std::sin(2 * t));
    };
    for (int i = 0; i < Stitches; ++i) {
        const float t = 2 * Pi * static_cast<float>(i) / Stitches;
        const Vec3 out = glm::normalize(seam(t));
        // The direction of the seam, from two points close by on either side.
        const Vec3 along = glm::normalize(seam(t + 0.01f) - seam(t - 0.01f));
        for (const float side : {-1.0f, 1.0f}) {  // two threads that meet in a V
            const Vec3 across = glm::cross(out, along) * side;
            const Vec3 tip = across * Reach + along * (Reach * 0.5f);
            const Vec3 thick = along * Width;
            // Puts each corner back on the ball, 1.2 percent above its radius: at the same height
            // leather and thread would compete for the same depth.
            auto at = [&](Vec3 offset) { return glm::normalize(out + offset) * (radius * Lift); };
            const int first = Vertex(at(-thick), out, {0, 0});
            Vertex(at(thick), out, {0, 1});
            Vertex(at(tip + thick), out, {1, 1});
            Vertex(at(tip - thick), out, {1, 0});
            // The thread on the other side is a mirror image, so its corners are taken in reverse
            // to face outwards.
            side > 0 ? Quad(first, first + 1, first + 2, first + 3)
                     : Quad(first, first + 3, first + 2, first + 1);
        }
    }
    colour = before;
}

std::unique_ptr<Mesh> MeshBuilder::Build() {
    auto mesh = std::make_unique<Mesh>();
    // Vertices first, as SetTriangles checks its numbers against them. The builder keeps its
    // lists: more can be added and built again.
    mesh->SetVertices(m_positions);
    mesh->SetNormals(m_normals);
    mesh->SetUvs(m_uvs);
    mesh->SetColours(m_colours);
    for (size_t i = 0; i < m_parts.size(); ++i) mesh->SetTriangles(m_parts[i], static_cast<int>(i));
    return mesh;
}

}  // namespace engine
