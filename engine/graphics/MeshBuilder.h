#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/graphics/Mesh.h"

namespace engine {

/// Puts simple solids together into one mesh. They stand on no ground: each has its centre at the
/// origin of `place` and its axis along y. Sizes are whole widths and heights.
class MeshBuilder {
public:
    // For what is added next.
    Mat4 place{1};
    Colour colour;
    int part = 0;   // of the mesh, which decides the material
    int sides = 0;  // of round solids; 0: as many as look round from near by

    void Box(Vec3 size, float round = 0);
    void Ellipsoid(Vec3 size);
    /// Round at both ends; its top may be thinner or thicker than its bottom.
    void Capsule(Vec3 size, float taper = 1);
    /// With softened edges; a taper of 0 makes a cone.
    void Cylinder(Vec3 size, float taper = 1, float round = 0);
    /// A flat circle that faces up. Fades out towards its edge if it is soft.
    void Disc(Vec3 size, bool soft);
    /// A line of points (distance from the axis, height), turned round the axis by so many degrees,
    /// half of them to each side of z. Its front is to the right of the line's direction: going
    /// up, that is the outside.
    void Lathe(std::span<const Vec2> line, float degrees = 360);
    /// An outline of points (x, z), clockwise as seen from above, as a solid of that height.
    void Prism(std::span<const Vec2> outline, float height);
    /// A ball with its seam.
    void Baseball(float diameter);

    std::unique_ptr<Mesh> Build();

private:
    int Sides(float radius) const;
    int Vertex(Vec3 position, Vec3 normal, Vec2 uv);
    void Triangle(int a, int b, int c);
    void Quad(int a, int b, int c, int d);
    void Grid(int first, int columns, int rows);

    std::vector<Vec3> m_positions, m_normals;
    std::vector<Vec2> m_uvs;
    std::vector<Colour> m_colours;
    std::vector<std::vector<int>> m_parts;
};

}  // namespace engine
