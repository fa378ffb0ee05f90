/*
 * Asks the sample image server directly, without a network, for asset bundles and pictures, and
 * decodes what comes back. A picture file that a test writes below samples goes before a drawn
 * one, and paths that climb out with dots get 404. Failures are gathered as reports, which
 * TakeErrors can see after a Flush.
 */
#include "host/SampleImages.h"

#include "engine/core/SceneFile.h"
#include "engine/files/BundleCache.h"
#include "engine/graphics/Picture.h"
#include "game/resources/ImageCache.h"
#include "host/Reports.h"
#include "tests/TestWorld.h"

using namespace engine;
using namespace host;

namespace {

class SampleImagesTest : public WorldTest {
protected:
    SampleImagesTest() { Files::SetDataFolder(Folder() / "data"); }

    SampleServer::Reply Ask(const std::string& path) { return images.Answer({path, ""}); }

    SampleImages images{Folder() / "samples", Folder() / "content"};
};

}  // namespace

TEST_F(SampleImagesTest, BundleIsPackedFromItsFolder) {
    WriteFile("content/bundles/gacha/Box.xml", "<node name='Box'/>");
    const auto reply = Ask("/assetBundle/android/gacha/3/gacha.game3d");
    // The reply is stored and opened under the same address and version, so the packed bytes must
    // be a bundle that the game's own cache accepts.
    ASSERT_TRUE(BundleCache::Store("http://host/gacha", 3, reply.body));
    const auto bundle = BundleCache::Open("http://host/gacha", 3);
    EXPECT_TRUE(bundle->Load<Template>("Box"));

    EXPECT_EQ(Ask("/assetBundle/android/none/1/none.game3d").status, 404);
    EXPECT_EQ(Ask("/assetBundle/android/../../none.game3d").status, 404);
    Reports::Flush();
    EXPECT_NE(TakeErrors().find("no bundle none"), std::string::npos);
}

TEST_F(SampleImagesTest, BundleWithoutVersionGetsThatOfItsFiles) {
    const std::string document =
        R"({"param":{"bundles":[{"name":"gacha","version":0},{"name":"story","version":7}]}})";
    WriteFile("content/bundles/gacha/a.txt", "one");
    const std::string first = images.WithVersions(document);
    // The version follows from the files, so asking twice gives the same one. The 0 is replaced,
    // while story keeps its 7.
    EXPECT_EQ(images.WithVersions(document), first);
    EXPECT_EQ(first.find(R"("version":0)"), first.npos);
    EXPECT_NE(first.find(R"({"name":"story","version":7})"), first.npos);
    // Both texts have three letters, so a version made from the length alone wouldn't change.
    WriteFile("content/bundles/gacha/a.txt", "two");
    EXPECT_NE(images.WithVersions(document), first);
    // Documents without a list of bundles come back unchanged, even when they aren't JSON.
    for (const char* other : {"{}", "[1]", "no JSON", R"({"param":3})"}) {
        EXPECT_EQ(images.WithVersions(other), other);
    }
}

TEST_F(SampleImagesTest, ModelsWearTheColoursOfTheirClubsCards) {
    WriteFile("samples/cards/looks.json",
              R"({"clubs":[{"colour":"#102030"},{"colour":"#FF0000"}]})");
    // Built after looks.json is written, since the fixture's own server is older than the file.
    // The number in a path counts clubs from 1, so 1.png gets #102030, which is 16, 32 and 48 of
    // 255.
    const SampleImages server(Folder() / "samples", Folder() / "content");
    for (const auto& [path, expected] :
         {std::pair("/img/team/met/1.png", Colour(16 / 255.0f, 32 / 255.0f, 48 / 255.0f)),
          std::pair("/img/team/wristband/2.png", Colour(1, 0, 0)),
          std::pair("/img/team/uniform/2.png", Colour(1, 0, 0))}) {  // its sleeves
        EXPECT_EQ(Picture::Decode(server.Answer({path, ""}).body).At(5, 5), expected) << path;
    }
}

TEST_F(SampleImagesTest, PictureWithoutAFileIsDrawn) {
    const Picture drawn = Picture::Decode(Ask("/img/thumb/2301/07/930.jpg").body);
    EXPECT_GT(drawn.width, 64);
    WriteFile("samples/images/img/thumb/2301/07/930.jpg",
              Picture(20, 10, Colour::White).EncodePng());
    // The file, 20 wide, is found in spite of doubled slashes and, in the next line, another
    // ending.
    EXPECT_EQ(Picture::Decode(Ask("//img/thumb//2301/07/930.jpg").body).width, 20);
    EXPECT_EQ(Picture::Decode(Ask("/img/thumb/2301/07/930.png").body).width, 20);
    EXPECT_EQ(Ask("/img/../../../etc/passwd").status, 404);
    Reports::Flush();
    TakeErrors();
}

TEST_F(SampleImagesTest, ViewForgetsItsPicturesOnceAnotherIsThere) {
    const std::string url = "http://images/img/item/1.jpg";
    const std::string picture = Picture(20, 10, Colour::White).EncodePng();
    // The first call sets what later ones compare with; the second finds no change and keeps the
    // picture. The file written afterwards has the same bytes as the cached picture, so its
    // arrival alone is what drops it.
    images.DropOldPictures();
    game::ImageCache::write2CacheImage(url, picture);
    images.DropOldPictures();
    EXPECT_TRUE(game::ImageCache::IsCached(url));
    WriteFile("samples/images/img/item/1.jpg", picture);
    images.DropOldPictures();
    EXPECT_FALSE(game::ImageCache::IsCached(url));
}
