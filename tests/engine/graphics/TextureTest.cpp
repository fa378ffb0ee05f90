#include "engine/graphics/Texture.h"

#include "engine/core/Resources.h"
#include "engine/graphics/MeshRenderer.h"
#include "tests/TestWorld.h"

using namespace engine;

using TextureTest = WorldTest;

TEST_F(TextureTest, BytesThatCantBeDecodedGiveTheSmallPlaceholder) {
    Picture picture(40, 30, Colour::White);
    const std::string good = picture.EncodePng();
    EXPECT_EQ(Texture::FromBytes(good)->Width(), 40);
    EXPECT_EQ(Texture::FromBytes(good)->Height(), 30);

    std::string huge = good;  // claims a width of 1,073,741,864 pixels
    huge[16] = 0x40;
    std::string large = good;  // claims 8192 x 8192, which would take 256 MB
    large.replace(16, 8, std::string("\0\0\x20\0\0\0\x20\0", 8));
    std::string empty = good;
    empty.replace(16, 4, 4, '\0');
    const std::string jpeg = "\xFF\xD8\xFF\xC0";
    testing::internal::CaptureStderr();  // libpng says something, too
    for (const std::string& bytes : {std::string(), std::string("<html>no</html>"), huge, large,
                                     empty, good.substr(0, 20), good.substr(0, 60), jpeg}) {
        const auto texture = Texture::FromBytes(bytes, "card");
        EXPECT_EQ(texture->Width(), 8);
        EXPECT_EQ(texture->Height(), 8);
        EXPECT_EQ(texture->Name(), "card");
    }
    testing::internal::GetCapturedStderr();
    EXPECT_THROW(Picture::SizeOf(large), std::runtime_error) << "before any of it is decoded";
}

TEST_F(TextureTest, WritingCutsOffWhatLiesOutside) {
    Texture texture(4, 4);
    const Picture red(3, 3, {1, 0, 0, 1});
    texture.Write(-2, 2, red);
    EXPECT_EQ(texture.At(0, 2), (Colour{1, 0, 0, 1}));
    EXPECT_EQ(texture.At(0, 3), (Colour{1, 0, 0, 1}));
    EXPECT_EQ(texture.At(1, 2), Colour::Clear);
    texture.Write(9, 9, red);
}

TEST_F(TextureTest, PicturesWithoutAFileAreNamedPlates) {
    const auto plate = Texture::LoadOrPlate("Images/nobody/drew_this");
    EXPECT_TRUE(plate->IsPlate());
    EXPECT_EQ(plate->Name(), "drew_this");
    EXPECT_EQ(plate, Texture::LoadOrPlate("Images/nobody/drew_this"));
    EXPECT_FALSE(Resources::Load<Texture>("Images/nobody/drew_this"))
        << "but there is no such file";
}

TEST_F(TextureTest, OwnMaterialsAreNamedInstancesOfTheSharedOnes) {
    const auto shared = Resources::Keep(std::make_unique<Material>("Unlit/Texture", "B_mat_skin"));
    auto& one = World::Create("one").Add<MeshRenderer>();
    auto& two = World::Create("two").Add<MeshRenderer>();
    one.SetSharedMaterial(shared);
    two.SetSharedMaterial(shared);
    one.OwnMaterial()->colour = Colour::Black;
    EXPECT_EQ(one.OwnMaterial()->Name(), "B_mat_skin (Instance)");
    EXPECT_EQ(one.OwnMaterial(), one.SharedMaterial()) << "made only once";
    EXPECT_EQ(two.SharedMaterial()->colour, Colour::White);

    Node& copy = World::Copy(one.Owner());
    copy.Get<MeshRenderer>()->OwnMaterial()->colour = Colour::Grey;
    EXPECT_EQ(one.SharedMaterial()->colour, Colour::Black) << "a copy gets its own, too";
}
