/*
 * Follows pictures from an image server through the cache to the widgets that show them, including
 * damaged, oversized, endless and late ones. The fixture makes a folder the image server, so tests
 * change what is served by writing or deleting files; where timing or the number of requests
 * matters, they start an HTTP server of their own. Pictures are told apart by their width, and
 * callbacks are counted in one running total. Settings, patience and the texture memory count are
 * static, so whoever changes them has to put them back.
 */
#include <mutex>
#include <set>

#include "engine/core/SceneFile.h"
#include "engine/files/Settings.h"
#include "engine/graphics/PictureDecoder.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/TextureMemory.h"
#include "game/app/App.h"
#include "game/app/Native.h"
#include "game/app/SceneManager.h"
#include "game/net/DBRequestResourceVersion.h"
#include "game/net/HttpManager.h"
#include "game/net/NetworkManager.h"
#include "game/play/players/TeamPictures.h"
#include "game/resources/ImageCache.h"
#include "game/resources/TextureManager.h"
#include "tests/TestServer.h"
#include "tests/game/HostTest.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"

using namespace game;

namespace {

/// An image server that is a folder.
class PicturesTest : public HostTest {
protected:
    // The answer for the image server's address has to be in place before anything asks Native for
    // it. The data folder lies inside the test's own folder, so settings and cached pictures of
    // other runs play no part.
    PicturesTest() {
        Settings::Close();
        Files::SetDataFolder(Folder() / "data");
        answers["getImageBaseUrl"] = "file://" + (Folder() / "server/").string();
        WebRequest::SetPatience(5000);
        SceneManager::LoadRootScene();
        Frames(4);
        widget = &World::Create("Widget").Add<PictureView>();
    }
    ~PicturesTest() override {
        WebRequest::SetPatience(0);
        Settings::Close();
    }

    // Writes a white square and returns its full address. Tests may ignore the result and load by
    // the bare name instead, which is taken as a path on the image server.
    std::string Serve(const std::string& name, int side) {
        WriteFile("server/" + name, Picture(side, side, Colour::White).EncodePng());
        return Native::getImageBaseUrl() + name;
    }
    // The width serves as the picture's name in these tests; 0 means that the widget has no
    // texture.
    int Shown() const { return widget->GetTexture() ? widget->GetTexture()->Width() : 0; }
    void Load(const std::string& url) {
        App::Texture()->load(widget, url, [this] { ++called; });
    }
    // Takes the total since the test began, not the number of further calls. The limit of 300
    // frames turns a callback that doesn't come into a failure instead of an endless loop.
    void FramesUntilCalled(int times) {
        for (int i = 0; i < 300 && called < times; ++i) Frames(1);
        EXPECT_EQ(called, times);
    }

    Ref<PictureView> widget;
    int called = 0;
};

}  // namespace

TEST_F(PicturesTest, AWidgetShowsTheOneItWasAskedForLast) {
    const std::string slow = Serve("slow.png", 20), known = Serve("known.png", 30);
    Load(known);
    FramesUntilCalled(1);
    // The slow one is replaced before it can come. Its callback still arrives, as the third, but
    // its picture must not push out the known one.
    Load(slow);
    Load(known);
    EXPECT_EQ(called, 2) << "a cached one is there at once";
    EXPECT_EQ(Shown(), 30);
    FramesUntilCalled(3);
    EXPECT_EQ(Shown(), 30);
}

TEST_F(PicturesTest, AWidgetIsEmptyUntilItsPictureHasCome) {
    Serve("a.png", 20);
    Serve("b.png", 30);
    Load("a.png");
    FramesUntilCalled(1);
    EXPECT_EQ(Shown(), 20) << "a path is one of the image server";
    // Kept to compare the texture itself and not just its width: asking for the same picture again
    // must leave the same object in the widget.
    const Ref<Texture> first = widget->GetTexture();
    Load("a.png");
    EXPECT_EQ(called, 2);
    EXPECT_EQ(widget->GetTexture(), first) << "it needn't blink";
    Load("b.png");
    EXPECT_EQ(Shown(), 0) << "the one before";
    FramesUntilCalled(3);
    EXPECT_EQ(Shown(), 30);
    // An empty address clears the widget and calls back at once.
    Load("");
    EXPECT_EQ(called, 4);
    EXPECT_EQ(Shown(), 0);
}

TEST_F(PicturesTest, PicturesOutliveTheServerAndTheCacheFolder) {
    const std::string url = Serve("a.png", 20), small = Serve("small.png", 8);
    Load(url);
    FramesUntilCalled(1);
    // With the server's folder gone, the second load can be met only from what was kept of the
    // first.
    std::filesystem::remove_all(Folder() / "server");
    Load(url);
    EXPECT_EQ(called, 2);
    EXPECT_EQ(Shown(), 20);

    Files::Delete(ImageCache::IMAGECACHE_PATH());
    // The new width shows where the picture came from: 20 would be a copy kept in memory, 24 is
    // the server's.
    Serve("a.png", 24);
    Load(url);
    FramesUntilCalled(3);
    EXPECT_EQ(Shown(), 24);
    EXPECT_TRUE(ImageCache::IsCached(url)) << "the folder is there again";

    Serve("small.png", 8);
    Load(small);
    FramesUntilCalled(4);
    EXPECT_EQ(Shown(), 8) << "it shows, though the cache doesn't take it";
    EXPECT_FALSE(ImageCache::IsCached(small));
}

TEST_F(PicturesTest, WhatIsNoPictureIsBlackAndSharedByAll) {
    WriteFile("server/page.png", "<html>out of order</html>");
    Load(Native::getImageBaseUrl() + "page.png");
    Seconds(8);  // a public network's login is asked again
    const Ref<Texture> black = widget->GetTexture();
    ASSERT_TRUE(black);
    EXPECT_FALSE(ImageCache::IsCached(Native::getImageBaseUrl() + "page.png"));
    Load(Serve("a.png", 20));
    FramesUntilCalled(2);
    EXPECT_TRUE(black) << "others may show it";
    // A Ref turns false when its object is gone. The black texture survives being replaced because
    // it is shared, while a downloaded one goes with the last widget that shows it.
    const Ref<Texture> own = widget->GetTexture();
    Load(Serve("b.png", 20));
    FramesUntilCalled(3);
    EXPECT_FALSE(own);
}

TEST_F(PicturesTest, OneThatNeverEndsIsGivenUpForGood) {
    // Counted on the server's threads and read on the test's, hence atomic.
    std::atomic<int> requests = 0;
    TestServer host;
    host.server.Get("/endless.png", [&](const httplib::Request&, httplib::Response& reply) {
        ++requests;
        // Without a stated length the client can't tell beforehand that the reply is endless.
        // Pieces of 1 MiB follow each other until a write fails because the client has hung up.
        reply.set_content_provider("image/png", [](size_t, httplib::DataSink& to) {
            const std::string piece(1 << 20, 'a');
            return to.write(piece.data(), piece.size());
        });
    });
    Load(host.Start() + "/endless.png");
    FramesUntilCalled(1);
    // Leaves time for a second request, which the count would then show.
    Seconds(2);
    EXPECT_EQ(requests, 1) << "it would be as long the next time";
    EXPECT_TRUE(widget->GetTexture()) << "a black one";
}

TEST_F(PicturesTest, WhoWaitsForOneThatHangsGoesOnAndItStillShows) {
    // Declared before the host and so destroyed after it, because the handler reads it on the
    // server's threads.
    std::atomic<bool> hangs = true;
    TestServer host;
    host.server.Get("/late.png", [&](const httplib::Request&, httplib::Response& reply) {
        while (hangs) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        reply.set_content(Picture(20, 20, Colour::White).EncodePng(), "image/png");
    });
    const std::string url = host.Start() + "/late.png";
    Ref<PictureView> other = &World::Create("Other").Add<PictureView>();
    int laidOut = 0;
    const auto layOut = [&] { ++laidOut; };
    WebRequest::SetPatience(0);
    // The two callbacks differ: the first ends the waiting, with or without a picture, and the
    // second runs when there is something to lay out. With a server that hangs, the first comes
    // between 4.5 and 5.5 seconds.
    App::Texture()->load(
        widget, url, [this] { ++called; }, layOut);
    App::Texture()->load(other, url, {}, layOut);
    Seconds(4.5f);
    EXPECT_EQ(called, 0);
    Seconds(1);
    EXPECT_EQ(called, 1);
    EXPECT_EQ(laidOut, 0) << "there is none yet";

    hangs = false;
    // Withdraws the other widget's wish before the server answers, so its layOut must not run and
    // the count ends at 1 instead of 2.
    App::Texture()->load(other, "");
    WebRequest::SetPatience(5000);
    for (int i = 0; i < 300 && laidOut == 0; ++i) Frames(1);
    EXPECT_EQ(Shown(), 20);
    Seconds(6);
    EXPECT_EQ(laidOut, 1) << "the other widget doesn't want it any more";
    EXPECT_EQ(called, 1);
}

TEST_F(PicturesTest, FewComeAtATimeTheNearestFirstAndEachOnce) {
    std::mutex lock;
    // Sorted, so the order in which the server's threads run doesn't matter. It keeps duplicates,
    // so a picture fetched twice would show as "aabcd".
    std::multiset<std::string> asked;
    std::atomic<bool> hangs = true;
    TestServer host;
    host.server.Get(".*", [&](const httplib::Request& request, httplib::Response& reply) {
        {
            const std::lock_guard guard(lock);
            // "/a.png" becomes "a".
            asked.insert(request.path.substr(1, 1));
        }
        while (hangs) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        reply.set_content(Picture(20, 20, Colour::White).EncodePng(), "image/png");
    });
    const std::string base = host.Start() + "/";
    std::vector<Ref<PictureView>> views;
    const auto load = [&](const char* name, bool isInSight) {
        views.push_back(&World::Create(name).Add<PictureView>());
        views.back()->Owner().SetActive(isInSight);
        // The counter is passed as the last callback, so it counts pictures that were shown and
        // not waits that were given up.
        App::Texture()->load(views.back(), base + name + ".png", {}, [this] { ++called; });
    };
    // Lets game time pass first and then gives the server up to 1000 rounds of real time, with
    // frames of length zero so that no further timeouts are reached. It stops early at the
    // expected count. The guard inside the loop is released before the one after it locks, as the
    // mutex can't be locked twice by one thread.
    const auto askedWithin = [&](float seconds, size_t count) {
        Seconds(seconds);
        for (int i = 0; i < 1000; ++i) {  // the server's threads take their time
            Frames(1, 0);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            const std::lock_guard guard(lock);
            if (asked.size() >= count) break;
        }
        const std::lock_guard guard(lock);
        std::string all;
        for (const std::string& name : asked) all += name;
        return all;
    };
    WebRequest::SetPatience(0);
    for (const char* name : {"u", "v", "w", "z"}) load(name, false);
    auto& list = World::Create("List").Add<Panel>();
    list.clip = PanelClip::Rectangle;
    load("m", true);
    views.back()->Owner().SetParent(&list.Owner());
    // The node is active, but a whole list height down, where the list's rectangle cuts it off. It
    // therefore has to wait like the inactive ones.
    views.back()->Owner().SetLocalPosition({0, -list.size.y, 0});
    for (const char* name : {"a", "a", "x", "b", "c", "d"}) load(name, true);
    // The views are numbered in the order of loading: u, v, w, z, m, a, a, x, b, c, d. Number 5 is
    // the first "a" and number 7 is "x", which nobody wants after this and which must not be asked
    // for.
    World::Destroy(&views[5]->Owner());  // the other one still wants it
    App::Texture()->load(views[7], "");
    Frames(1, 0);
    EXPECT_EQ(askedWithin(0.1f, 4), "abcd");
    // The four that hang make room for four more, which are "m" and three of the inactive ones;
    // "z" is still waiting.
    EXPECT_EQ(askedWithin(6, 8), "abcdmuvw") << "those that hang give up their places";
    hangs = false;
    WebRequest::SetPatience(5000);
    // Nine views are left to show something: a, b, c, d, m, u, v, w and z. The destroyed view and
    // the cleared one don't count.
    FramesUntilCalled(9);
}

TEST_F(PicturesTest, ThoseThatNobodyWantsAnyMoreHoldUpNothing) {
    // Each load replaces the wish before it, so 299 of these are out of date at once and the last
    // one goes when "a.png" is asked for. Five frames would not do if they were worked off in
    // turn.
    for (int i = 0; i < 300; ++i) App::Texture()->load(widget, fmt::format("{}.png", i));
    Load(Serve("a.png", 20));
    Frames(5);
    EXPECT_EQ(Shown(), 20);
}

TEST_F(PicturesTest, AnswersOfTheGameServerComeFirst) {
    const std::string url = Serve("a.png", 20);
    // Nobody answers this request, so it stays open while the picture waits. The picture is held
    // back for at least 4 seconds and let through before 11.
    NetworkManager::order().request<DBRequestResourceVersion>().run({}, {});
    Frames(1);
    ASSERT_TRUE(NetworkManager::order().IsAwaiting());
    Load(url);
    Seconds(4);
    EXPECT_EQ(Shown(), 0);
    Seconds(7);
    EXPECT_EQ(Shown(), 20) << "one that hangs doesn't hold it up for ever";
    NetworkManager::order().RemoveRequest();
}

TEST_F(PicturesTest, ThoseThatAreTooLargeHoldUpNoOthers) {
    std::string huge = Picture(20, 20, Colour::White).EncodePng();
    // A PNG holds its width in bytes 16 to 19, highest byte first. Setting byte 17 to 0x40 adds
    // 0x400000, so 20 becomes 4194324, while the file itself stays small.
    huge[17] = 0x40;  // claims a width of four million pixels
    // Five are more than the four that are fetched at a time, so if each kept its place, the good
    // one after them would not come.
    for (int i = 0; i < 5; ++i) {
        WriteFile(fmt::format("server/{}.png", i), huge);
        Load(fmt::format("{}.png", i));
        FramesUntilCalled(i + 1);
        EXPECT_EQ(widget->GetTexture(), TextureManager::Black());
    }
    Load(Serve("a.png", 20));
    FramesUntilCalled(6);
    EXPECT_EQ(Shown(), 20);
}

TEST_F(PicturesTest, DamagedOneIsAskedForAgain) {
    const std::string url = Serve("a.png", 20);
    const std::string whole = *Files::Read(Folder() / "server/a.png");
    // The first half still begins like a PNG, so the damage shows only when the pixels are
    // decoded.
    WriteFile("server/a.png", whole.substr(0, whole.size() / 2));
    testing::internal::CaptureStderr();  // the decoder's own line
    Load(url);
    FramesUntilCalled(1);
    testing::internal::GetCapturedStderr();
    EXPECT_FALSE(ImageCache::IsCached(url));
    // As the damaged file wasn't cached, loading the same address again goes back to the server
    // and finds the whole one.
    WriteFile("server/a.png", whole);
    Load(url);
    FramesUntilCalled(2);
    EXPECT_EQ(Shown(), 20);
}

TEST_F(PicturesTest, OneThatDidNotComeIsAskedForAgainWhileNothingElseIsInItsPlace) {
    Ref<PictureView> other = &World::Create("Other").Add<PictureView>();
    int laidOut = 0;
    // Nothing is served under this name yet. The first callback has to run once in all, the second
    // each time the widget gets something: first the black texture, then the real picture.
    App::Texture()->load(
        widget, "a.png", [this] { ++called; }, [&] { ++laidOut; });
    App::Texture()->load(other, "a.png");
    Seconds(8);
    ASSERT_EQ(widget->GetTexture(), TextureManager::Black());
    EXPECT_EQ(laidOut, 1);
    // A widget that was cleared in the meantime must stay empty when the picture comes after all.
    App::Texture()->load(other, "");
    Serve("a.png", 20);
    Seconds(8);
    EXPECT_EQ(Shown(), 20);
    EXPECT_EQ(laidOut, 2);
    EXPECT_EQ(called, 1);
    EXPECT_FALSE(other->GetTexture());
}

TEST_F(PicturesTest, OneThatWasDamagedInTheCacheIsFetchedTheNextTime) {
    const std::string url = Serve("a.png", 20);
    Load(url);
    FramesUntilCalled(1);
    const std::string file = ImageCache::GetCachePath4FileIO(ImageCache::URLToFileName(url));
    const std::string whole = *Files::Read(file);
    // Half of the cached file is cut off behind the cache's back, so it still counts as cached
    // until it is decoded.
    Files::Write(file, whole.substr(0, whole.size() / 2));
    // Takes the good texture out of the widget, so that the next load has to start from the
    // damaged file.
    Load("");
    Load(url);
    testing::internal::CaptureStderr();  // the decoder's own line
    // As drawing does
    PictureDecoder::Take(widget->GetTexture()->Id(), "");
    testing::internal::GetCapturedStderr();
    EXPECT_FALSE(ImageCache::IsCached(url));
}

TEST_F(PicturesTest, AllTogetherHaveALimit) {
    const std::string url = Serve("a.png", 20);
    // Pretends that textures already fill another 1 GiB. The count is static, so the same amount
    // has to be taken off again below. Being over the limit is no lasting failure: the next load
    // of the same address brings the picture.
    TextureMemory::bytes += 1 << 30;
    Load(url);
    FramesUntilCalled(1);
    EXPECT_TRUE(widget->GetTexture()->Shared()) << "the black one";
    TextureMemory::bytes -= 1 << 30;
    Load(url);
    FramesUntilCalled(2);
    EXPECT_EQ(Shown(), 20);
}

TEST_F(PicturesTest, ANewerVersionReplacesThePicture) {
    const std::string url = Serve("a.png", 20);
    ImageCache::write2CacheImage(url, Picture(20, 20).EncodePng());
    // For version 5 the text is {"versions":[{"url":"a.png","version":5}]}; doubled braces stand
    // for single ones in fmt. The address here is relative, while the cache is asked with the full
    // one, and both have to mean the same picture.
    const auto announce = [](int version) {
        ImageCache::ClearImageCaches(
            JSONElement(fmt::format(R"({{"versions":[{{"url":"a.png","version":{}}}]}})", version))
                .getElement("versions"));
    };
    announce(5);
    EXPECT_FALSE(ImageCache::IsCached(url));
    ImageCache::write2CacheImage(url, Picture(20, 20).EncodePng());
    // The number 5 is known by now, so the picture written since then stays. Had it been thrown
    // out, the check after version 0 would fail.
    announce(5);
    announce(0);
    EXPECT_TRUE(ImageCache::IsCached(url)) << "version 0 only forgets the number";
    EXPECT_EQ(Settings::GetInt("a.png", -1), -1);
    announce(1);
    ImageCache::ClearAllImageCache();
    EXPECT_EQ(Settings::GetInt("a.png"), 1) << "versions outlive the pictures";
}

TEST_F(PicturesTest, APlayerWearsNothingOfTheOneBeforeHim) {
    Serve("img/number/1/7.png", 20);
    // The digit 7 of the second set arrives, but can't be decoded, which stands for a picture that
    // failed.
    WriteFile("server/img/number/2/7.png", "<html>out of order</html>");
    const Ref<Node> part =
        World::Copy(Template::Load("Models/Batter")).Find("B_head_parts/B_head_met_R");
    const Ref<Material> material = part->Get<Renderer>()->OwnMaterial();
    const Colour own = material->colour;
    // If the material were white already, the checks of the colour below would prove nothing.
    EXPECT_NE(own, Colour::White);
    std::string shown;
    const auto note = [&](bool isShown) {
        shown += isShown ? "shown " : "missing ";
        ++called;
    };
    TeamPictures::ShowDigit(part, 1, 7, note);
    EXPECT_EQ(material->colour, own) << "until it has come";
    FramesUntilCalled(1);
    EXPECT_TRUE(material->mainTexture);
    EXPECT_EQ(material->colour, Colour::White) << "another would tint the picture";

    // The texture and the white of the first digit have to go at once, not when the second answer
    // comes, or the player would wear the old figure meanwhile.
    TeamPictures::ShowDigit(part, 2, 7, note);
    EXPECT_FALSE(material->mainTexture);
    EXPECT_EQ(material->colour, own);
    FramesUntilCalled(2);
    EXPECT_FALSE(material->mainTexture) << "black is no stand-in for a figure";
    EXPECT_EQ(material->colour, own);
    EXPECT_EQ(shown, "shown missing ");
}
