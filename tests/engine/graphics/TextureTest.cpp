/*
 * Checks how pictures are decoded, written and named, and how renderers share materials. PrintJpeg
 * builds a tiny four-ink JPEG piece by piece, so that one colour can be tested in several
 * encodings. Other tests damage a good PNG in chosen places, write a picture partly or wholly
 * beyond a texture's edges, and ask for a file that isn't there, for which a named plate steps in.
 */
#include "engine/graphics/Texture.h"

#include <array>
#include <bit>
#include <bitset>

#include "engine/core/Resources.h"
#include "engine/data/Cipher.h"
#include "engine/graphics/MeshRenderer.h"
#include "tests/TestWorld.h"

using namespace engine;

using TextureTest = WorldTest;

namespace {

/// A JPEG of 8 x 8 equal pixels in the inks of print. `photoProgram` is the mark that photo
/// programs leave, if any.
std::string PrintJpeg(std::string_view photoProgram, const std::array<int, 4>& pixel) {
    using namespace std::string_view_literals;
    std::string file = "\xFF\xD8";
    file += photoProgram;
    // The sv suffix keeps the zero bytes; as a plain C string the segment would end at the first
    // of them.
    file += "\xFF\xDB\0\x43\0"sv;
    file.append(64, '\x08');
    file += "\xFF\xC0\0\x14\x08\0\x08\0\x08\x04\1\x11\0\2\x11\0\3\x11\0\4\x11\0"sv;
    file += "\xFF\xC4\0\x1C\0\0\0\0\x09\0\0\0\0\0\0\0\0\0\0\0\0\0\1\2\3\4\5\6\7\x08"sv;
    file += "\xFF\xC4\0\x14\x10\1\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0"sv;
    file += "\xFF\xDA\0\x0E\x04\1\0\2\0\3\0\4\0\0\x3F\0"sv;
    std::string bits;
    for (const int value : pixel) {
        const int level = value - 128;
        const auto length =
            static_cast<int>(std::bit_width(static_cast<unsigned>(std::abs(level))));
        // JPEG writes a negative level as its value plus 2^length - 1: 64 gives level -64, length
        // 7 and code 63, written 0111 0111111. A leading 0 in the code thus marks a negative
        // number.
        const int code = level < 0 ? level + (1 << length) - 1 : level;
        bits += std::bitset<4>(static_cast<unsigned>(length)).to_string();
        for (int bit = length - 1; bit >= 0; --bit) bits += code >> bit & 1 ? '1' : '0';
        bits += '0';  // nothing but the average
    }
    // Rounds up to whole bytes; JPEG fills the rest with ones.
    bits.resize((bits.size() + 7) / 8 * 8, '1');
    for (size_t i = 0; i < bits.size(); i += 8) {
        file += static_cast<char>(std::bitset<8>(bits, i, 8).to_ulong());
        // In JPEG's coded data FF starts a marker, so a zero byte has to follow one that is data.
        if (file.back() == '\xFF') file += '\0';
    }
    return file + "\xFF\xD9";
}

}  // namespace

TEST_F(TextureTest, PhotographsForPrintKeepTheirColours) {
    using namespace std::string_view_literals;
    constexpr auto inks =
        "\xFF\xEE\0\x0E"
        "Adobe\0\x64\0\0\0\0\0"sv;
    constexpr auto lightAndInk =
        "\xFF\xEE\0\x0E"
        "Adobe\0\x64\0\0\0\0\2"sv;
    // All three are one colour. The second holds 255 minus each ink of the first; the third has
    // light and colour values, where 49 + 1.402 * (93 - 128) gives back the first ink, 0. Red is
    // (1 - 0) * (1 - 10 / 255) = 0.96, and green (1 - 64 / 255) * 0.96 = 0.72.
    const std::vector<std::string> faces{PrintJpeg("", {0, 64, 100, 10}),
                                         PrintJpeg(inks, {255, 191, 155, 245}),
                                         PrintJpeg(lightAndInk, {49, 157, 93, 245})};
    for (size_t i = 0; i < faces.size(); ++i) {
        const Colour face = Picture::Decode(faces[i]).At(3, 3);
        EXPECT_NEAR(face.r, 0.96f, 0.02f) << i;
        EXPECT_NEAR(face.g, 0.72f, 0.02f) << i;
        EXPECT_NEAR(face.b, 0.58f, 0.02f) << i;
        EXPECT_EQ(face.a, 1) << i;
        EXPECT_TRUE(Picture::IsWhole(faces[i]));
        const std::string cut = faces[i].substr(0, faces[i].size() - 2);
        EXPECT_FALSE(Picture::IsWhole(cut)) << "the rest would be grey";
    }
}

TEST_F(TextureTest, PicturesOf16BitsKeepTheirColours) {
    const auto brown = FromBase64(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABEAIAAADA54+dAAAAD0lEQVR4nGNoaHBwUFAAAAenAcGL/lY8AAAAAElFTkSu"
        "QmCC");
    EXPECT_EQ(Picture::Decode(*brown).pixels, (std::vector<uint8_t>{128, 64, 32, 255}));
}

TEST_F(TextureTest, BytesThatCantBeDecodedGiveTheSmallPlaceholder) {
    Picture picture(40, 30, Colour::White);
    const std::string good = picture.EncodePng();
    EXPECT_EQ(Texture::FromBytes(good)->Width(), 40);
    EXPECT_EQ(Texture::FromBytes(good)->Height(), 30);

    std::string huge = good;  // claims a width of 1,073,741,864 pixels
    // A PNG's width lies in bytes 16 to 19 and its height in 20 to 23, highest byte first.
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
    // Covers columns -2 to 0 and rows 2 to 4, so just column 0 of rows 2 and 3 lies inside.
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
    // A second request gives the same object, but the plate must not pass for a loaded file, as
    // Load shows next.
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

    // The copy starts from a renderer that already has its own instance; changing the copy's
    // material must not reach back to it.
    Node& copy = World::Copy(one.Owner());
    copy.Get<MeshRenderer>()->OwnMaterial()->colour = Colour::Grey;
    EXPECT_EQ(one.SharedMaterial()->colour, Colour::Black) << "a copy gets its own, too";
}
