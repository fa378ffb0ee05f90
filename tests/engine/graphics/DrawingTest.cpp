/*
 * Draws small scenes through the engine and checks single pixels of the result. The fixture owns
 * an off-screen display of 64 x 64 pixels and an orthographic camera; Draw runs one frame and
 * captures it. World x and y from -1 to 1 fill the picture, so x lands in column (x + 1) * 32 and
 * y in row (1 - y) * 32, counted from the top. Tests put mesh renderers or a TestPanel with quads
 * in front of the camera, then change materials, lights, clips or the GL context and draw again.
 */
#include <GLES3/gl3.h>
#include <csignal>

#include "engine/graphics/Display.h"
#include "engine/graphics/Light.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Painter.h"
#include "engine/graphics/PictureDecoder.h"
#include "engine/graphics/Shape.h"
#include "engine/graphics/TextureMemory.h"
#include "engine/graphics/VertexLayout.h"
#include "engine/graphics/View.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

/// A small screen in memory, seen by a camera at the origin that looks along z.
class DrawingTest : public WorldTest {
protected:
    DrawingTest() {
        camera = &World::Create("Camera").Add<Camera>();
        camera->orthographic = true;
        camera->halfHeight = 1;
        camera->background = Colour::Black;
    }

    Picture Draw() {
        Frames(1);
        return display.Capture();
    }

    Display display{{.width = 64, .height = 64, .offScreen = true}};
    Ref<Camera> camera;
};

// PackColour puts red into the lowest byte, so the swap makes the text read red, green, blue,
// alpha: blue packs to 0xFFFF0000 and gives 0000FFFF.
std::string Hex(Colour colour) {
    return fmt::format("{:08X}", __builtin_bswap32(PackColour(colour)));
}

// Corners run clockwise as the camera sees them, from the lower left, and v grows upwards with y.
// Normals are not set here; the test of lights and layers computes them on each renderer's own
// mesh.
Ref<Mesh> Square(float half) {
    auto mesh = std::make_unique<Mesh>();
    mesh->SetVertices({{-half, -half, 0}, {-half, half, 0}, {half, half, 0}, {half, -half, 0}});
    mesh->SetUvs({{0, 0}, {0, 1}, {1, 1}, {1, 0}});
    mesh->SetTriangles({0, 1, 2, 0, 2, 3});
    return Resources::Keep(std::move(mesh));
}

}  // namespace

TEST_F(DrawingTest, ShowsMeshesWithTheirTextureUpright) {
    Picture picture(2, 2, Colour::White);
    picture.Set(0, 0, {1, 0, 0, 1});  // top left
    auto& square = World::Create("Square").Add<MeshRenderer>();
    square.Owner().SetPosition({0, 0, 5});
    square.SetSharedMesh(Square(0.5f));
    auto material = Resources::Keep(std::make_unique<Material>("Unlit/Texture"));
    material->mainTexture = Resources::Keep(std::make_unique<Texture>(picture));
    // Hard texel edges keep the sampled colours exact. The square covers columns and rows 16 to
    // 47, so each texel takes 16 x 16 pixels and (20, 20) lies in the top left one.
    material->mainTexture->smooth = false;
    square.SetSharedMaterial(material);
    const Picture drawn = Draw();
    EXPECT_EQ(Hex(drawn.At(20, 20)), "FF0000FF");
    EXPECT_EQ(Hex(drawn.At(44, 20)), "FFFFFFFF");
    EXPECT_EQ(Hex(drawn.At(20, 44)), "FFFFFFFF");
    EXPECT_EQ(Hex(drawn.At(2, 2)), "000000FF");
}

namespace {

/// Draws what a test puts into its quads.
class TestPanel : public Component {
public:
    void OnDraw(View& view) override {
        if (view.Sees(Owner().Layer())) view.Draw(quads, Owner().WorldMatrix());
    }

    // Colour sits in the corners and the texture is white, so a quad shows just this colour
    // whatever its uvs are.
    void Square(const Ref<Material>& material, Vec2 low, Vec2 high, Colour colour) {
        const uint32_t packed = PackColour(colour);
        const Quads::Corner corners[] = {{Vec3(low, 0), {0, 0}, packed},
                                         {{low.x, high.y, 0}, {0, 1}, packed},
                                         {Vec3(high, 0), {1, 1}, packed},
                                         {{high.x, low.y, 0}, {1, 0}, packed}};
        quads.Add(material, Texture::White(), corners);
    }

    Quads quads;
};
COMPONENT(TestPanel)

Ref<Material> InterfaceMaterial() {
    // Each call makes a new material, so two calls give two that can't be joined although their
    // shader is the same.
    return Resources::Keep(std::make_unique<Material>("Interface"));
}

constexpr Colour Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1};

}  // namespace

TEST_F(DrawingTest, PanelsJoinQuadsOfOneMaterialUnlessTheirOrderShows) {
    auto& panel = World::Create("Panel").Add<TestPanel>();
    panel.Owner().SetPosition({0, 0, 5});
    const auto sprites = InterfaceMaterial(), labels = InterfaceMaterial();
    // The plates span -0.75 to -0.25, -0.25 to 0.25 and 0.25 to 0.75 in height: they touch but
    // cover no earlier text. All plates can therefore go first and all texts after them, which
    // makes two draw calls from six quads.
    for (int row = 0; row < 3; ++row) {  // a plate and a text on it, three times
        const float y = static_cast<float>(row) * 0.5f - 0.75f;
        panel.Square(sprites, {-0.5f, y}, {0.5f, y + 0.5f}, Red);
        panel.Square(labels, {-0.25f, y + 0.125f}, {0.25f, y + 0.375f}, Green);
    }
    EXPECT_EQ(panel.quads.DrawCalls(), 2);
    // The middle text spans -0.125 to 0.125 in height, just what this quad covers. Joined to the
    // plates it would vanish beneath the text, so it needs a draw call of its own.
    panel.Square(sprites, {-0.125f, -0.125f}, {0.125f, 0.125f}, Blue);  // over a text
    EXPECT_EQ(panel.quads.DrawCalls(), 3);
    const Picture drawn = Draw();
    EXPECT_EQ(Hex(drawn.At(32, 32)), "0000FFFF");
    EXPECT_EQ(Hex(drawn.At(26, 32)), "00FF00FF");
    EXPECT_EQ(Hex(drawn.At(20, 32)), "FF0000FF");
}

TEST_F(DrawingTest, ClipsCutPanelsWithSoftEdgesAndPictures) {
    auto& panel = World::Create("Panel").Add<TestPanel>();
    panel.Owner().SetPosition({0, 0, 5});
    panel.Square(InterfaceMaterial(), {-1, -1}, {1, 1}, Red);
    // The clip reaches from x = -0.5 to 0.5 and fades over 0.25. The middle of column 20 is at x =
    // 20.5 / 32 - 1 = -0.36, which is 0.14 inside the edge, and 0.14 / 0.25 gives the 0.56
    // expected below.
    panel.quads.clips = {{.size = {1, 2}, .softness = {0.25f, 0}}};
    Picture drawn = Draw();
    EXPECT_EQ(Hex(drawn.At(12, 32)), "000000FF") << "outside";
    EXPECT_EQ(Hex(drawn.At(32, 1)), "FF0000FF") << "inside";
    EXPECT_NEAR(drawn.At(20, 32).r, 0.56f, 0.04f) << "on the soft edge";

    Picture mask(2, 1, Colour::White);
    mask.Set(0, 0, Colour::Clear);
    const auto picture = Resources::Keep(std::make_unique<Texture>(mask));
    picture->smooth = false;
    // A pixel has to pass both clips: the picture takes away the left half and the second clip the
    // lower half, which leaves the upper right quarter.
    panel.quads.clips = {{.size = {2, 2}, .picture = picture},
                         {.centre = {0, 0.5f}, .size = {2, 1}}};  // and a panel around it
    drawn = Draw();
    EXPECT_EQ(Hex(drawn.At(16, 16)), "000000FF");
    EXPECT_EQ(Hex(drawn.At(48, 16)), "FF0000FF");
    EXPECT_EQ(Hex(drawn.At(48, 48)), "000000FF");
}

TEST_F(DrawingTest, OrderFollowsSortingOrderThenQueueThenDistance) {
    struct Case {
        const char* what;
        int order1, queue1;
        float z1;
        int order2, queue2;
        float z2;
    };
    // The second square should win in each case, against the values that matter less: the queue
    // case puts it farther away, and the order case gives it the lower queue as well.
    for (const Case& c : {Case{"nearer", 0, 3000, 6, 0, 3000, 5},  //
                          Case{"queue", 0, 3000, 5, 0, 3021, 6},   //
                          Case{"order", 0, 4000, 5, 1, 3000, 6}}) {
        SCOPED_TRACE(c.what);
        std::vector<Ref<Node>> nodes;
        // The second is created first, so a picture that merely followed the order of creation
        // would end in red.
        for (const bool second : {true, false}) {
            auto& square = World::Create("Square").Add<MeshRenderer>();
            square.Owner().SetPosition({0, 0, second ? c.z2 : c.z1});
            square.SetSharedMesh(Square(0.5f));
            auto material = Resources::Keep(std::make_unique<Material>("Unlit/Transparent"));
            material->colour = second ? Green : Red;
            material->SetRenderQueue(second ? c.queue2 : c.queue1);
            square.SetSharedMaterial(material);
            square.sortingOrder = second ? c.order2 : c.order1;
            nodes.emplace_back(&square.Owner());
        }
        EXPECT_EQ(Hex(Draw().At(32, 32)), "00FF00FF");
        for (const auto& node : nodes) World::Destroy(node);
    }
}

namespace {

class TestEffect : public PostEffect {
public:
    Ref<Material> Effect() override { return material; }
    Ref<Material> material;
};
COMPONENT(TestEffect)

const DefineShader s_turned{{.name = "Test/Turned",
                             .properties = "uniform float _Turn;",
                             .code = "return texture(_MainTex, vec2(1.0 - uv.x, uv.y)) * _Turn;"}};

}  // namespace

TEST_F(DrawingTest, CamerasDrawIntoTexturesAndThroughEffects) {
    auto& panel = World::Create("Panel").Add<TestPanel>();
    panel.Owner().SetPosition({0, 0, 5});
    panel.Owner().SetLayer(3);
    panel.Square(InterfaceMaterial(), {-1, 0}, {0, 1}, Red);  // top left
    auto& inner = World::Create("Inner").Add<Camera>();
    inner.orthographic = true;
    inner.halfHeight = 1;
    inner.background = Green;
    // Only the inner camera sees layer 3 and the main one is held to layer 0, so red can reach the
    // screen just by way of the texture.
    inner.layers = 1 << 3;
    inner.target = Resources::Keep(std::make_unique<RenderTexture>(16, 16));

    camera->layers = 1;
    auto& shown = World::Create("Shown").Add<MeshRenderer>();
    shown.Owner().SetPosition({0, 0, 5});
    shown.SetSharedMesh(Square(1));
    shown.SetSharedMaterial(Resources::Keep(std::make_unique<Material>("Unlit/Texture")));
    shown.SharedMaterial()->mainTexture = inner.target;
    Picture drawn = Draw();
    EXPECT_EQ(Hex(drawn.At(16, 16)), "FF0000FF");
    EXPECT_EQ(Hex(drawn.At(16, 48)), "00FF00FF");

    auto& effect = camera->Owner().Add<TestEffect>();
    effect.material = Resources::Keep(std::make_unique<Material>("Test/Turned"));
    effect.material->SetFloat("_Turn", 1);
    EXPECT_TRUE(effect.material->GetShader()->Supported());
    drawn = Draw();
    EXPECT_EQ(Hex(drawn.At(48, 16)), "FF0000FF");
    EXPECT_EQ(Hex(drawn.At(16, 16)), "00FF00FF");
    effect.SetEnabled(false);
    EXPECT_EQ(Hex(Draw().At(16, 16)), "FF0000FF");
}

TEST_F(DrawingTest, EveryShaderWorksHere) {
    for (const std::string& name : Shader::Names()) {
        EXPECT_TRUE(Shader::Find(name)->Supported()) << name;
    }
    EXPECT_EQ(Shader::Find("Unlit/Texture (Shader)"), Shader::Find("Unlit/Texture"));
    EXPECT_FALSE(Shader::Find("Unlit/Nothing"));
}

TEST_F(DrawingTest, MaterialsOfOneShaderKeepTheirValuesApart) {
    std::vector<Ref<Material>> materials;
    for (int i = 0; i < 2; ++i) {  // the second never sets its emission
        auto& square = World::Create("Square").Add<MeshRenderer>();
        square.Owner().SetPosition({i - 0.5f, 0, 5});
        square.SetSharedMesh(Square(0.4f));
        materials.push_back(Resources::Keep(std::make_unique<Material>("Mobile/Diffuse")));
        materials.back()->colour = Colour::Black;
        square.SetSharedMaterial(materials.back());
    }
    // Uniforms keep their values in a GL program between draws. Were a missing value not reset,
    // green could leak into the square whose material never sets it.
    materials[0]->SetColour("_EmissionColor", Green);
    const Picture drawn = Draw();
    EXPECT_EQ(Hex(drawn.At(16, 32)), "00FF00FF");
    EXPECT_EQ(Hex(drawn.At(48, 32)), "000000FF");
}

TEST_F(DrawingTest, EverythingComesBackAfterTheContextWasLost) {
    const auto material = InterfaceMaterial();
    Picture picture(2, 2, Blue);
    picture.SavePng(Folder() / "blue.png");
    auto& panel = World::Create("Panel").Add<TestPanel>();
    panel.Owner().SetPosition({0, 0, 5});
    panel.Square(material, {-1, -1}, {0, 0}, Red);
    auto show = [](Vec2 place, const Ref<Texture>& texture) {
        auto& square = World::Create("Square").Add<MeshRenderer>();
        square.Owner().SetPosition(Vec3(place, 6));
        square.SetSharedMesh(Square(0.5f));
        square.SetSharedMaterial(Resources::Keep(std::make_unique<Material>("Unlit/Texture")));
        square.SharedMaterial()->mainTexture = texture;
    };
    show({0.5f, -0.5f}, Texture::FromBytes(picture.EncodePng()));
    show({-0.5f, 0.5f}, Resources::Keep(Texture::Plate("plate", 32, 32)));
    // This camera sees no layer, so its target holds plain green. Once it is disabled below, no
    // camera draws that target any more, yet its picture has to be there again in a new context.
    auto& resting = World::Create("Resting").Add<Camera>();
    resting.background = Green;
    resting.layers = 0;
    resting.target = Resources::Keep(std::make_unique<RenderTexture>(16, 16));
    show({0.5f, 0.5f}, resting.target);
    const Picture before = Draw();
    EXPECT_EQ(Hex(before.At(16, 48)), "FF0000FF");
    EXPECT_EQ(Hex(before.At(48, 48)), "0000FFFF");
    EXPECT_EQ(Hex(before.At(48, 16)), "00FF00FF");
    resting.SetEnabled(false);
    // The second round shows that what was rebuilt after one loss can be rebuilt after another.
    for (int context = 0; context < 2; ++context) {
        display.Renew();
        EXPECT_EQ(Draw().pixels, before.pixels);
    }
}

namespace {

const DefineShader s_clock{{.name = "Test/Clock", .code = "return vec4(fract(_Time.x));"}};

}  // namespace

TEST_F(DrawingTest, OnlyWhatChangedIsDrawn) {
    auto& sun = World::Create("Sun").Add<Light>();
    const auto texture = Resources::Keep(std::make_unique<Texture>(Picture(2, 2, Green)));
    auto& square = World::Create("Square").Add<MeshRenderer>();
    square.Owner().SetPosition({-0.5f, 0, 5});
    square.SetSharedMesh(Square(0.4f));
    square.SetSharedMaterial(Resources::Keep(std::make_unique<Material>("Mobile/Diffuse")));
    square.SharedMaterial()->mainTexture = texture;
    auto& panel = World::Create("Panel").Add<TestPanel>();
    panel.Owner().SetPosition({0.5f, 0, 5});
    panel.Square(InterfaceMaterial(), {-0.4f, -0.4f}, {0.4f, 0.4f}, Red);
    panel.quads.clips = {{.size = {2, 2}}};
    auto& inner = World::Create("Inner").Add<Camera>();
    inner.layers = 0;
    inner.target = Resources::Keep(std::make_unique<RenderTexture>(4, 4));

    const auto isDrawn = [this] {
        Frames(1);
        return World::Get<Painter>().LastFrame().isNew;
    };
    // The cases build on each other and run in this order: hard edges show only once the texture
    // has two colours, and the inner camera's background only once its target is the square's
    // texture. Each has to alter visible pixels, since the loop compares captures.
    const struct {
        const char* what;
        std::function<void()> change;
    } cases[] = {
        {"a node moved",
         [&] {
             square.Owner().SetPosition({-0.5f, 0.2f, 5});
         }},
        {"a mesh rewritten", [&] { square.OwnMesh().SetVertices(Square(0.3f)->Vertices()); }},
        {"a material's colour",
         [&] {
             square.SharedMaterial()->colour = {1, 0.5f, 1, 1};
         }},
        {"a value of it",
         [&] {
             square.SharedMaterial()->SetColour("_EmissionColor", {0.2f, 0, 0, 1});
         }},
        {"a texture written", [&] { texture->Write(0, 0, Picture(2, 1, Blue)); }},
        {"a texture's edges", [&] { texture->smooth = false; }},
        {"the light",
         [&] {
             sun.Owner().SetEuler({50, 0, 0});
         }},
        {"the ambient light", [&] { Light::SetAmbient(Green); }},
        {"quads added",
         [&] {
             panel.Square(InterfaceMaterial(), {-0.2f, -0.2f}, {0.2f, 0.2f}, Blue);
         }},
        {"a panel fading", [&] { panel.quads.alpha = 0.5f; }},
        {"a clip",
         [&] {
             panel.quads.clips.front().size = {0.5f, 0.5f};
         }},
        {"the camera", [&] { camera->halfHeight = 1.2f; }},
        {"the background", [&] { camera->background = Blue; }},
        {"another camera's picture", [&] { square.SharedMaterial()->mainTexture = inner.target; }},
        {"what that one sees", [&] { inner.background = Red; }},
        {"the screen's size", [&] { display.SetSize(32, 48); }},
    };
    Frames(3);
    Picture before = display.Capture();
    for (const auto& [what, change] : cases) {
        SCOPED_TRACE(what);
        EXPECT_FALSE(isDrawn());
        change();
        EXPECT_TRUE(isDrawn());
        const Picture after = display.Capture();
        EXPECT_NE(after.pixels, before.pixels);
        before = after;
        Frames(2);
    }
    EXPECT_FALSE(isDrawn());
    display.Renew();
    EXPECT_TRUE(isDrawn());
    // Nothing changes from here on except the time, which alone has to keep the frames new.
    square.SharedMaterial()->SetShader(Shader::Find("Test/Clock"));
    Frames(3);
    EXPECT_TRUE(isDrawn()) << "its shader reads the time";
    EXPECT_NE(display.Capture().pixels, before.pixels);
}

TEST_F(DrawingTest, QuadsNeedNoMoreRoomAfterTheContextWasLost) {
    // BindQuadIndices leaves the index buffer bound, so its size can be asked of GL. A size that
    // grew with a new context would show here.
    auto room = [] {
        VertexLayout::BindQuadIndices(1);
        GLint bytes = 0;
        glGetBufferParameteriv(GL_ELEMENT_ARRAY_BUFFER, GL_BUFFER_SIZE, &bytes);
        return bytes;
    };
    const GLint before = room();
    display.Renew();
    EXPECT_EQ(room(), before);
}

TEST_F(DrawingTest, SignalsStillEndAProgramWithoutAWindow) {
    struct sigaction onTerminate {};
    // A null new action makes sigaction only report the present one, here while the fixture's
    // off-screen display exists.
    sigaction(SIGTERM, nullptr, &onTerminate);
    EXPECT_EQ(onTerminate.sa_handler, SIG_DFL);
}

TEST_F(DrawingTest, AFilesPictureShowsOnceItIsDecoded) {
    auto& square = World::Create("Square").Add<MeshRenderer>();
    square.Owner().SetPosition({0, 0, 5});
    square.SetSharedMesh(Square(0.5f));
    square.SetSharedMaterial(Resources::Keep(std::make_unique<Material>("Unlit/Texture")));
    for (const bool awaited : {true, false}) {
        // With false the picture may still be on its way when a frame is drawn, so frames go on
        // until the decoder is idle. Both ways have to end in the same blue.
        PictureDecoder::isAwaited = awaited;
        square.SharedMaterial()->mainTexture =
            Resources::Keep(std::make_unique<Texture>(Picture(900, 900, Blue).EncodePng()));
        while (PictureDecoder::IsBusy()) Draw();
        EXPECT_EQ(Hex(Draw().At(32, 32)), "0000FFFF");
    }
    // The flag is static and would otherwise stay false for the tests that follow.
    PictureDecoder::isAwaited = true;
}

TEST_F(DrawingTest, APictureThatIsKeptSmallIsSharpWhereItShowsLarge) {
    Picture stripes(64, 64, Red);
    for (int x = 0; x < 64; ++x) {
        // The column is tested in the loop's condition: columns 0 to 3 of every 8 turn blue and 4
        // to 7 stay red.
        for (int y = 0; y < 64 && x % 8 < 4; ++y) stripes.Set(x, y, Blue);
    }
    auto& square = World::Create("Square").Add<MeshRenderer>();
    square.Owner().SetPosition({0, 0, 5});
    square.SetSharedMesh(Square(1));
    square.SetSharedMaterial(Resources::Keep(std::make_unique<Material>("Unlit/Texture")));
    const int64_t before = TextureMemory::bytes;
    // Kept at 4 x 4, each pixel averages 16 columns, two blue stripes and two red ones, hence
    // 800080. That takes 64 bytes where the full picture takes 64 * 64 * 4 = 16384, and the
    // difference from `before` leaves other textures out.
    const Ref<Texture> texture = Resources::Keep(std::make_unique<Texture>(stripes.EncodePng(), 4));
    square.SharedMaterial()->mainTexture = texture;
    EXPECT_EQ(Hex(Draw().At(32, 32)), "800080FF");
    EXPECT_EQ(texture->Width(), 64) << "layouts count on it";
    EXPECT_EQ(TextureMemory::bytes - before, 4 * 4 * 4);
    texture->ShownAt({4, 4});
    EXPECT_EQ(Hex(Draw().At(32, 32)), "800080FF") << "that is enough";
    texture->ShownAt({64, 64});
    // Screen and texture are both 64 wide here: column 32 is blue as 32 % 8 = 0, and column 38 is
    // red as 38 % 8 = 6.
    EXPECT_EQ(Hex(Draw().At(32, 32)), "0000FFFF");
    display.Renew();
    EXPECT_EQ(Hex(Draw().At(38, 32)), "FF0000FF");
    EXPECT_EQ(TextureMemory::bytes - before, 64 * 64 * 4);
}

TEST_F(DrawingTest, LightsReachOnlyTheirLayers) {
    Light::SetAmbient(Colour::Black);
    auto& light = World::Create("Light").Add<Light>();  // shines along z, as the camera looks
    light.colour = Red;
    light.layers = ~(1 << 9);
    auto& lamp = World::Create("Lamp").Add<Light>();
    lamp.kind = LightKind::Point;
    lamp.colour = Green;
    lamp.range = 2;
    lamp.layers = 1 << 9;
    // The lamp hangs one unit in front of the right square. The left one's centre is about 1.41
    // away, still within the range of 2, so only the layers keep green off it.
    lamp.Owner().SetPosition({0.5f, 0, 4});
    for (const int side : {0, 1}) {
        auto& square = World::Create("Square").Add<MeshRenderer>();
        square.Owner().SetPosition({side - 0.5f, 0, 5});
        square.Owner().SetLayer(side * 9);
        square.SetSharedMesh(Square(0.4f));
        square.OwnMesh().ComputeNormals();
        square.SetSharedMaterial(Resources::Keep(std::make_unique<Material>("Mobile/Diffuse")));
    }
    const Picture drawn = Draw();
    EXPECT_GT(drawn.At(16, 32).r, 0.9f);
    EXPECT_EQ(drawn.At(16, 32).g, 0);
    EXPECT_EQ(drawn.At(48, 32).r, 0);
    EXPECT_GT(drawn.At(48, 32).g, 0.5f);
}

TEST_F(DrawingTest, ShadowsFallOnLitAndPaintedGround) {
    camera->orthographic = false;
    auto& sun = World::Create("Sun").Add<Light>();
    sun.castsShadow = true;
    sun.Owner().SetEuler({45, 0, 0});  // down and away from the camera
    auto place = [](std::string_view shader, Vec3 position, Vec3 size) {
        auto& shape = World::Create("Shape").Add<Shape>();
        shape.form.size = size;
        shape.Owner().SetPosition(position);
        shape.SetSharedMaterial(Resources::Keep(std::make_unique<Material>(shader)));
    };
    // The two grounds meet at x = 0 with their tops at y = -1. The hanging plate spans x = -1 to 1
    // and shades both, so one picture tests both shaders.
    place("Mobile/Diffuse", {-2, -1.5f, 5}, {4, 1, 10});
    place("Mobile/Unlit (Supports Lightmap)", {2, -1.5f, 5}, {4, 1, 10});
    place("Mobile/Diffuse", {0, 1.5f, 3},
          {2, 0.2f, 1});  // hangs in the air; its shadow is at z = 5.4
    const Vec3 shaded[] = {{-0.5f, -1, 5.4f}, {0.5f, -1, 5.4f}},
               sunny[] = {{-2, -1, 5.4f}, {2, -1, 5.4f}};
    // Screen y counts from the bottom and picture rows from the top, hence 63 minus y.
    auto brightness = [&](const Picture& drawn, Vec3 point) {
        const Vec3 pixel = camera->WorldToScreen(point);
        return drawn.At(int(pixel.x), 63 - int(pixel.y)).g;
    };
    const Picture drawn = Draw();
    // The same scene without shadows is the measure: shaded points have to be darker than there,
    // sunny ones just as bright. The quality is static and outlives this test, so it isn't left at
    // Off.
    Light::shadowQuality = ShadowQuality::Off;
    const Picture without = Draw();
    Light::shadowQuality = ShadowQuality::Soft;
    for (const int side : {0, 1}) {
        EXPECT_LT(brightness(drawn, shaded[side]), 0.8f * brightness(without, shaded[side]));
        EXPECT_FLOAT_EQ(brightness(drawn, sunny[side]), brightness(without, sunny[side]));
    }
}

TEST_F(DrawingTest, TexturesRepeatOnlyWhereCoordinatesAskForIt) {
    Picture halves(2, 1, Red);
    halves.Set(1, 0, Green);
    const auto material = Resources::Keep(std::make_unique<Material>("Unlit/Texture"));
    material->mainTexture = Resources::Keep(std::make_unique<Texture>(halves));
    // Both squares share one material, so its texture has to stop at its edges for uvs from 0 to 1
    // and repeat for the right square, whose u runs to 2. There column 36 has u = 4.5 / 32 * 2 =
    // 0.28, which is red, and column 52 has 1.28, red again.
    for (const int side : {0, 1}) {
        auto& square = World::Create("Square").Add<MeshRenderer>();
        square.Owner().SetPosition({side - 0.5f, 0, 5});
        square.SetSharedMesh(Square(0.5f));
        square.SetSharedMaterial(material);
        if (side == 1) square.OwnMesh().SetUvs({{0, 0}, {0, 1}, {2, 1}, {2, 0}});
    }
    const Picture drawn = Draw();
    EXPECT_EQ(Hex(drawn.At(0, 32)), "FF0000FF") << "no green from the other edge";
    EXPECT_EQ(Hex(drawn.At(31, 32)), "00FF00FF");
    EXPECT_GT(drawn.At(36, 32).r, 0.9f);
    EXPECT_GT(drawn.At(44, 32).g, 0.9f);
    EXPECT_GT(drawn.At(52, 32).r, 0.9f) << "again from the start";
    EXPECT_GT(drawn.At(60, 32).g, 0.9f);
}
