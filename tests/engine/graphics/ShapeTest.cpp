/*
 * Builds meshes from forms, model files and skins and checks their geometry. Forms go straight
 * into a MeshBuilder, while models and skins are written as XML into the test's folder and read
 * through Resources. The last test goes on to the screen: it hangs a skin on a small skeleton,
 * draws it and looks for the limbs at world positions before and after an arm turns.
 */
#include "engine/graphics/Shape.h"

#include "engine/core/Resources.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Skin.h"
#include "engine/graphics/View.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

struct ShapeTest : WorldTest {
    // Read points the resource folder at the test's own, a setting that is shared and would
    // outlast the test.
    ~ShapeTest() override { Resources::SetFolder("content"); }

    template <class T>
    Ref<T> Read(const std::string& text) {
        WriteFile("resources/Test.xml", text);
        Resources::SetFolder(Folder());
        return Resources::Load<T>("Test");
    }
};

}  // namespace

TEST_F(ShapeTest, SolidsShowTheirOutside) {
    const std::vector<Vec2> jar{{0, -0.5f}, {0.3f, -0.5f}, {0.5f, 0}, {0.3f, 0.5f}, {0, 0.5f}};
    const std::vector<Vec2> plate{{-0.5f, 0}, {-0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 0}, {0, -0.5f}};
    for (const Form& form :
         {Form{.solid = Solid::Box}, Form{.solid = Solid::Box, .size = {1, 2, 0.5f}, .round = 0.1f},
          Form{.solid = Solid::Ellipsoid, .size = {1, 0.5f, 2}},
          Form{.solid = Solid::Capsule, .size = {0.5f, 2, 1}, .taper = 0.5f},
          Form{.solid = Solid::Cylinder, .round = 0.1f}, Form{.solid = Solid::Cone},
          Form{.solid = Solid::Lathe, .points = jar},
          Form{.solid = Solid::Prism, .points = plate}}) {
        SCOPED_TRACE(ToText(form.solid));
        for (const float mirror : {1.0f, -1.0f}) {
            MeshBuilder builder;
            builder.place = Mat4(1);
            // Column 0 scales x, so -1 mirrors the form. That reverses the winding of its
            // triangles, which Add has to make up for, or they would face inwards.
            builder.place[0].x = mirror;
            form.Add(builder);
            const auto mesh = builder.Build();
            const Vec3 size = mesh->LocalBounds().Size();
            EXPECT_NEAR(size.x, form.size.x, 0.02f);
            EXPECT_NEAR(size.y, form.size.y, 0.02f);
            const auto& corners = mesh->Triangles();
            int wrong = 0;
            for (size_t i = 0; i < corners.size(); i += 3) {
                auto at = [&](const auto& list, size_t corner) {
                    return list[static_cast<size_t>(corners[i + corner])];
                };
                const Vec3 a = at(mesh->Vertices(), 0), b = at(mesh->Vertices(), 1),
                           c = at(mesh->Vertices(), 2);
                // The solids are convex around the origin, so a + b + c points outwards from the
                // middle, and a triangle facing outwards gives a positive product with it. The
                // normals have to agree with the winding.
                const Vec3 facing = glm::cross(b - a, c - a);
                if (glm::length(facing) < 1e-6f) continue;  // at a pole
                wrong += glm::dot(facing, a + b + c) <= 0;
                wrong += glm::dot(facing, at(mesh->Normals(), 0)) <= 0;
            }
            EXPECT_EQ(wrong, 0);
        }
    }
}

TEST_F(ShapeTest, ModelFilesBecomeOneMesh) {
    const auto mesh = Read<Mesh>(R"(<Model><forms>
        <item solid="Box" size="1 1 1" position="2 0 0" twin="true"/>
        <item solid="Prism" part="1" points="0 0;0 1;1 1"/></forms></Model>)");
    ASSERT_TRUE(mesh);
    EXPECT_EQ(mesh->PartCount(), 2);
    // The box spans x = 1.5 to 2.5 and its twin is mirrored at x = 0, so the bounds reach from
    // -2.5 to 2.5.
    EXPECT_EQ(mesh->LocalBounds().low.x, -2.5f);
    EXPECT_EQ(mesh->LocalBounds().high.x, 2.5f);
}

TEST_F(ShapeTest, ModelFilesOfImpossibleNumbersStaySmall) {
    // A mesh whose vertices grew in step with the turn would need an immense number of them; the
    // count has to stay bounded.
    const auto huge = WriteFile("Huge.xml",
                                "<Model><forms><item solid='Lathe' turn='2e9' points='1 0;1 1'/>"
                                "</forms></Model>");
    const auto mesh = Resources::Read(typeid(Mesh), huge);
    EXPECT_LT(dynamic_cast<Mesh&>(*mesh).Vertices().size(), 1000u);
    const auto file = WriteFile("Bad.xml", "<Model><forms><item part='-1'/></forms></Model>");
    EXPECT_THROW(Resources::Read(typeid(Mesh), file), std::out_of_range);
}

TEST_F(ShapeTest, SkinsFollowTheirJoints) {
    Display display({.width = 64, .height = 64, .offScreen = true});
    Node& figure = World::Create("Figure");
    // Joints are found although the nodes carry a prefix: RightArm means X_RightArm, and the twin
    // uses the left side's nodes. The left hand hangs from the hips, so only the right one follows
    // its arm.
    Node& hips = World::Create("Hips", &figure);
    Node& arm = World::Create("X_RightArm", &hips);
    arm.SetLocalPosition({0.5f, 0, 0});
    Node& hand = World::Create("X_RightHand", &arm);
    hand.SetLocalPosition({0, -1, 0});
    World::Create("X_LeftArm", &hips).SetLocalPosition({-0.5f, 0, 0});
    World::Create("X_LeftHand", &hips).SetLocalPosition({-0.5f, -1, 0});

    auto& renderer = figure.Add<SkinnedRenderer>();
    renderer.skeleton = &hips;
    renderer.skin = Read<Skin>(R"(<Skin><limbs><item twin="true" colour="#FF0000"><rings>
        <item joint="RightArm" size="0.4 0.4"/><item joint="RightHand" size="0.4 0.4"/>
        </rings></item></limbs></Skin>)");
    renderer.SetSharedMaterial(Resources::Keep(std::make_unique<Material>("Unlit/Texture")));
    auto& camera = World::Create("Camera").Add<Camera>();
    camera.Owner().SetPosition({0, 0, -5});
    camera.orthographic = true;
    camera.halfHeight = 2;
    camera.background = Colour::Black;
    auto shows = [&](float x, float y) {
        const Vec3 pixel = camera.WorldToScreen({x, y, 0});
        return display.Capture().At(static_cast<int>(pixel.x), 63 - static_cast<int>(pixel.y)).r >
               0.5f;
    };
    Frames(1);
    EXPECT_TRUE(shows(0.5f, -0.8f));
    EXPECT_TRUE(shows(-0.5f, -0.8f));
    EXPECT_FALSE(shows(1.3f, 0));
    // The hand turns from (0, -1) below the arm to (1, 0) beside it, in the world from (0.5, -1)
    // to (1.5, 0). So x = 1.3 becomes covered and the old place empty.
    arm.SetLocalEuler({0, 0, 90});  // the right arm points to the right
    Frames(1);
    EXPECT_TRUE(shows(1.3f, 0));
    EXPECT_FALSE(shows(0.5f, -0.8f));
    EXPECT_TRUE(shows(-0.5f, -0.8f));
}
