/*
 * Checks how a folder of drawings is packed into one atlas, by writing small files into a test
 * folder, packing them and reading back the atlas and the pixels of its picture. Draw puts a file
 * into the art folder, Pack turns that folder into files under packed, and PixelOf finds a sprite
 * through the atlas to look at its pixels. Later tests cover which folders are listed, when
 * packing is skipped and what the error messages say.
 */
#include "tools/art/AtlasFolder.h"

#include "engine/files/Files.h"
#include "engine/graphics/Texture.h"
#include "tests/TestWorld.h"
#include "toolkit/Atlas.h"

using namespace engine;

namespace {

class AtlasFolderTest : public WorldTest {
protected:
    // Resources are read from the test's own folder. The destructor sets the usual one again,
    // because the setting outlives the test.
    AtlasFolderTest() {
        Resources::SetFolder(Content());
        WriteFile("content/colours.xml",
                  "<colours><colour name='calm' value='#0000FF'/></colours>");
    }
    ~AtlasFolderTest() override { Resources::SetFolder("content"); }

    std::filesystem::path Content() { return Folder() / "content"; }
    // True when the folder was packed, false when nothing had changed since the last time.
    bool Pack() { return art::AtlasFolder(Content(), "Card/Icons").Pack(); }
    void Draw(const std::string& name, const std::string& text) {
        WriteFile("content/art/Card/Icons/" + name, text);
    }
    // A drawing of 10 x 6 units, which takes 20 x 12 pixels in the atlas.
    std::string Svg(const std::string& inner) {
        return "<svg xmlns='http://www.w3.org/2000/svg' width='10' height='6'>" + inner + "</svg>";
    }

    /// A pixel of a packed sprite, from its upper left corner.
    Colour PixelOf(const std::string& sprite, int x, int y, const std::string& file) {
        const auto* place = Resources::Load<toolkit::Atlas>("Card/Icons")->Find(sprite);
        // Ends the test with the sprite's name instead of reading through a null pointer.
        if (!place) throw std::runtime_error("no sprite " + sprite);
        // The atlas gives places in units and the picture has two pixels to each. x and y are
        // pixels and may be negative, to look at what surrounds the sprite.
        return Picture::Load(Content() / "packed" / file).At(place->x * 2 + x, place->y * 2 + y);
    }
};

constexpr Colour Blue{0, 0, 1, 1}, Red{1, 0, 0, 1};

}  // namespace

TEST_F(AtlasFolderTest, DrawingsAndPicturesBecomeAnAtlasWithTwoPixelsToAUnit) {
    // Only the left half is filled: pixels 0 to 9 of each line are blue and those from 10 on are
    // clear.
    Draw("left.svg", Svg("<rect width='5' height='6' fill='{calm}'/>"));
    Draw("photo.png", Picture(8, 3, Red).EncodePng());
    Draw("atlas.xml", "<atlas><sprite name='left' border='1 2 3 4'/></atlas>");
    ASSERT_TRUE(Pack());

    const auto atlas = Resources::Load<toolkit::Atlas>("Card/Icons");
    const auto* left = atlas->Find("left");
    EXPECT_EQ(Vec2(left->width, left->height), Vec2(10, 6));
    EXPECT_EQ(left->border, Vec4(1, 2, 3, 4));
    // 3 pixels are 1.5 units, rounded up to 2.
    EXPECT_EQ(atlas->Find("photo")->height, 2);
    EXPECT_EQ(Resources::Load<Texture>("Card/Icons"), atlas->SpriteMaterial()->mainTexture);

    const std::string file = "resources/Card/Icons.png";
    EXPECT_EQ(PixelOf("left", 9, 11, file), Blue);
    // The clear pixel beside the edge keeps the blue with alpha 0, so that blending across the
    // edge doesn't mix in another colour.
    EXPECT_EQ(PixelOf("left", 10, 11, file), Blue.WithAlpha(0)) << "an enlarged edge turns dark";
    // One pixel to the left of the sprite its edge colour is repeated.
    EXPECT_EQ(PixelOf("left", -1, 0, file), Blue) << "a stretched edge fades";
    EXPECT_EQ(PixelOf("photo", 7, 2, file), Red);
}

TEST_F(AtlasFolderTest, DrawingsHaveTheSizeThatTheirEditorMeant) {
    // The rectangle is larger than each drawing and has no fill, which means black in SVG, so a
    // pixel inside must be black.
    const std::string drawing = "<rect width='99' height='99'/></svg>";
    const std::string svg = "<svg xmlns='http://www.w3.org/2000/svg' ";
    // A size in percent says nothing by itself, so the view box gives it.
    Draw("page.svg", svg + "width='100%' height='100%' viewBox='0,0,24,16'>" + drawing);
    // At 96 pixels to an inch of 25.4 mm, 16.933334 mm are 64 and half an inch is 48.
    Draw("paper.svg",
         svg + "width='16.933334mm' height='0.5in' viewBox='0 0 16.933334 12.7'>" + drawing);
    // Without width and height the view box counts, and 23.5 is rounded up to 24.
    Draw("web.svg", svg + "viewBox='0 0 23.5 40'>" + drawing);
    ASSERT_TRUE(Pack());
    const auto atlas = Resources::Load<toolkit::Atlas>("Card/Icons");
    for (const auto& [name, size] :
         {std::pair("page", Vec2(24, 16)), {"paper", {64, 48}}, {"web", {24, 40}}}) {
        const auto* sprite = atlas->Find(name);
        EXPECT_EQ(Vec2(sprite->width, sprite->height), size) << name;
        EXPECT_EQ(PixelOf(name, 3, 3, "resources/Card/Icons.png"), Colour::Black) << name;
    }
}

TEST_F(AtlasFolderTest, PaintingsHaveNoRimOfTheColourOfClearPixels) {
    Picture disc(4, 2);
    // The one painted pixel. Its clear neighbour at 2, 0 has to take over its red with alpha 0.
    disc.Set(1, 0, Red);
    Draw("disc.png", disc.EncodePng());
    ASSERT_TRUE(Pack());
    EXPECT_EQ(PixelOf("disc", 2, 0, "resources/Card/Icons.png"), Red.WithAlpha(0));
}

TEST_F(AtlasFolderTest, DrawingWithATableGivesASpriteForEachRow) {
    // The braces of the style rule must stay as they are, while {word} and {colour} are filled
    // from the table.
    Draw("badge.svg", Svg("<style>rect{stroke:none}</style><title>{word}</title>"
                          "<rect width='10' height='6' fill='{colour}'/>"));
    // The table begins with a byte order mark and has Windows line ends. Its first word is quoted,
    // with a comma, doubled quotes and characters that would break the drawing's XML if they went
    // in unescaped. The second row's colour is itself a name to be looked up.
    Draw("badge.csv",
         "\xEF\xBB\xBFname,word,colour\r\nfirst,\"A, <b> & \"\"c\"\"\",#FF0000\r\n"
         "second,,{calm}\r\n");
    Draw("atlas.xml", "<atlas bundle='card2019/Card2019'/>");
    ASSERT_TRUE(Pack());
    const std::string file = "bundles/card2019/Card2019.png";
    EXPECT_EQ(PixelOf("first", 5, 5, file), Red);
    EXPECT_EQ(PixelOf("second", 5, 5, file), Blue);
    EXPECT_FALSE(Resources::Load<toolkit::Atlas>("Card/Icons")->Find("badge"));
    // The picture goes into a bundle, so the material has no texture until that is delivered.
    EXPECT_FALSE(Resources::Load<toolkit::Atlas>("Card/Icons")->SpriteMaterial()->mainTexture);
}

TEST_F(AtlasFolderTest, FolderOfPhotographsThatAreNoPngIsNotPassedOver) {
    // Such a folder must be listed, or its pictures would be left out without a word. A folder
    // with nothing but a hidden file isn't.
    WriteFile("content/art/Card/Faces/a.jpg", "");
    WriteFile("content/art/Card/Other/.hidden", "");
    EXPECT_EQ(art::AtlasFolder::List(Content()), std::vector<std::string>{"Card/Faces"});
}

TEST_F(AtlasFolderTest, IsPackedAgainOnlyWhenSomethingChanged) {
    const auto png = Content() / "packed/resources/Card/Icons.png";
    Draw("a.svg", Svg("<circle cx='5' cy='3' r='3'/>"));
    ASSERT_TRUE(Pack());
    const auto first = Files::Read(png);
    EXPECT_FALSE(Pack());
    // A missing result counts as a change, and packing the same drawings again gives the same
    // bytes.
    Files::Delete(png);
    EXPECT_TRUE(Pack());
    EXPECT_EQ(Files::Read(png), first);
    Draw("a.svg", Svg("<circle cx='5' cy='3' r='2'/>"));
    EXPECT_TRUE(Pack());
    EXPECT_NE(Files::Read(png), first);
}

TEST_F(AtlasFolderTest, MistakesAreNamedWithTheirFile) {
    // Drawn for each case, so that the wrong file is the only reason to fail. It also gives the
    // tables and the second picture named good something to belong to.
    const std::string good = Svg("<rect width='9' height='6'/>");
    struct Case {
        std::string name, text, message;
    } cases[] = {
        {"a.svg", "<svg width='4'\n height=4/>", "a.svg: line 2"},
        {"a.svg", "<svg width='100%' height='4'><rect/></svg>",
         "a width and a height, or a viewBox"},
        {"a.svg", "<svg viewBox='0 0 2000 9'><rect/></svg>", "of at most 1024"},
        {"a.svg", Svg("<image href='photo.png'/>"), "it shows photo.png"},
        {"a.svg", Svg("<rect fill='{clam}'/>"), "{clam} is neither"},
        {"a.svg", Svg("<rect width='9' height='6' fill='none'/>"), "nothing can be seen of a"},
        {"good.csv", "name,word\na,b,c\n", "row a of its table has 3 cells, not 2"},
        {"good.csv", "word\na\n", "starts with name"},
        {"good.png", Picture(4, 4, Red).EncodePng(), "two drawings of good"},
        {"a.png", "no picture", "a.png: neither a PNG"},
        {"a.jpg", "", "a.jpg: neither a drawing"},
        {"atlas.xml", "<atlas><sprite name='b' border='1 1 1 1'/></atlas>",
         "names b, which nobody"},
        {"atlas.xml", "<atlas>\n<sprite name='good' border='8 8 8'/></atlas>",
         "atlas.xml:2: border=\"8 8 8\" isn't four numbers"},
        {"atlas.xml", "<atlas bundle='../../x'/>", "isn't of the form"},
    };
    for (const Case& wrong : cases) {
        // Clears the art folder, or the file of the case before would fail again and hide this
        // one.
        Files::Delete(Content() / "art");
        Draw("good.svg", good);
        Draw(wrong.name, wrong.text);
        // Stays when nothing is thrown, and then the search below fails and shows it.
        std::string message = "none";
        try {
            Pack();
        } catch (const std::exception& error) {
            message = error.what();
        }
        EXPECT_NE(message.find(wrong.message), message.npos) << wrong.name << ": " << message;
        // Whatever the mistake, the message must also name the folder.
        EXPECT_NE(message.find("art/Card/Icons"), message.npos) << message;
    }
}
