/*
 * Checks the meshes that parametric shapes build: the exact vertices, texture coordinates and
 * winding of a plane, the vertex counts when too few cells are asked for, and the agreement of
 * triangles with normals. A test puts a renderer and a shape on a new node, sets the shape's
 * public fields and has the mesh built again. It then reads the result back through the renderer,
 * not through the shape.
 */
#include "game/resources/ParametricCube.h"
#include "game/resources/ParametricCylinder.h"
#include "game/resources/ParametricPlane.h"
#include "game/resources/ParametricSphere.h"
#include "tests/TestWorld.h"

using namespace game;
using eAlign = ParametricPrimitive::eAlign;

namespace {

class ParametricTest : public WorldTest {
protected:
    template <class T>
    T& Make() {
        Node& node = World::Create("Shape");
        // MeshOf looks for the renderer on the shape's own node, so one has to be there.
        node.Add<MeshRenderer>();
        return node.Add<T>();
    }
    static Mesh& MeshOf(const Component& shape) { return shape.Get<MeshRenderer>()->OwnMesh(); }

    /// Every triangle must face the way its normals point, however the shape is turned.
    template <class T>
    void ExpectSound() {
        T& shape = Make<T>();
        shape._subdivisionsWidth = 4;
        shape._subdivisionsHeight = 2;
        // Runs through 3 alignments, 2 values of _invert and 2 of _invertNormal. Way 7, for
        // example, gives alignment 1, _invert 0 (7 / 3 = 2, which is even) and _invertNormal 1.
        for (int way = 0; way < 12; ++way) {
            shape._align = static_cast<eAlign>(way % 3);
            shape._invert = way / 3 % 2;
            shape._invertNormal = way / 6;
            shape.CreateMesh();
            const Mesh& mesh = MeshOf(shape);
            ASSERT_FALSE(mesh.Triangles().empty());
            int wrong = 0;
            for (size_t i = 0; i < mesh.Triangles().size(); i += 3) {
                const int* corner = &mesh.Triangles()[i];
                const auto& at = mesh.Vertices();
                const Vec3 front =
                    glm::cross(at[corner[1]] - at[corner[0]], at[corner[2]] - at[corner[0]]);
                const Vec3 normals = mesh.Normals()[corner[0]] + mesh.Normals()[corner[1]] +
                                     mesh.Normals()[corner[2]];
                // A triangle without area has a zero cross product and counts as wrong too.
                wrong += glm::dot(front, normals) <= 0;
            }
            EXPECT_EQ(wrong, 0) << shape.getName() << ", way " << way;
        }
    }
};

}  // namespace

TEST_F(ParametricTest, APlanesVerticesRunRowByRow) {
    auto& plane = Make<ParametricPlane>();
    const std::vector<Vec3> corners{
        {-0.5f, 0, 0.5f}, {0.5f, 0, 0.5f}, {-0.5f, 0, -0.5f}, {0.5f, 0, -0.5f}};
    EXPECT_EQ(MeshOf(plane).Vertices(), corners);
    EXPECT_EQ(MeshOf(plane).Uvs(), (std::vector<Vec2>{{0, 1}, {1, 1}, {0, 0}, {1, 0}}));
    EXPECT_EQ(MeshOf(plane).Triangles(), (std::vector<int>{2, 0, 1, 2, 1, 3}));
    plane._invertNormal = true;
    // The changed flag is picked up by a frame, without a call of CreateMesh.
    Frames(1);
    EXPECT_EQ(MeshOf(plane).Triangles(), (std::vector<int>{2, 1, 0, 2, 3, 1}));
    EXPECT_EQ(MeshOf(plane).Normals()[0], Vec3(0, -1, 0));
    plane._subdivisionsWidth = 4;
    plane._subdivisionsHeight = 2;
    plane.CreateMesh();
    // 4 by 2 cells need 5 by 3 vertices. Index 6 is the second vertex of the second row: x = -0.5
    // + 0.25 and z = 0.5 - 0.5.
    EXPECT_EQ(MeshOf(plane).Vertices().size(), 15u);
    EXPECT_EQ(MeshOf(plane).Vertices()[6], Vec3(-0.25f, 0, 0));
}

TEST_F(ParametricTest, TooFewCellsBecomeTheFewestPossible) {
    auto& cylinder = Make<ParametricCylinder>();
    cylinder._subdivisionsWidth = 2;
    cylinder.CreateMesh();
    EXPECT_EQ(MeshOf(cylinder).Vertices().size(), 18u);
    EXPECT_EQ(MeshOf(Make<ParametricSphere>()).Vertices().size(), 16u);
}

TEST_F(ParametricTest, SurfacesFaceTheWayTheirNormalsPoint) {
    ExpectSound<ParametricPlane>();
    ExpectSound<ParametricCube>();
    ExpectSound<ParametricCylinder>();
    ExpectSound<ParametricSphere>();
}
