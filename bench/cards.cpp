// What cards cost once their pictures are in the cache: one that appears, the viewer with 600 of
// them, a list of 600. Processor time of the frames' thread, without the graphics driver.
//
//     ninja -C build/play bench_cards && build/play/bench_cards
#include "bench/Jobs.h"
#include "engine/core/SceneFile.h"
#include "engine/files/Files.h"
#include "engine/graphics/View.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/cards/CardUI.h"
#include "game/cards/viewer/CardViewerUI.h"
#include "game/data/JSONElement.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/ImageCache.h"
#include "game/resources/TextureManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "host/SampleCards.h"
#include "host/SampleImages.h"
#include "toolkit/AddChild.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"

using namespace game;
using bench::ProcessorMilliseconds;

namespace {

// Card i belongs to player i % 24, so cards 0, 24 and 48 share all the values that MakeCards takes
// from the player. Only the first 24 cards get pictures into the cache in main, which relies on
// the other 576 asking for the same ones.
constexpr int Cards = 600, Players = 24;

/// Of all years, with so many different pictures.
Dugout::CharaList MakeCards() {
    Dugout::CharaList cards;
    for (int i = 0; i < Cards; ++i) {
        const int player = i % Players;
        auto card = std::make_shared<Dugout::CharaData>();
        card->id = std::to_string(5000 + i);
        card->charaId = std::to_string(701 + player);
        // Multiplication and remainder go before the sum: player 0 gets 1201, player 13 gets 2501
        // and player 14 starts again at 1201. The team repeats after 12 instead, so player 14 has
        // the season of player 0 but team 3.
        card->season = 1201 + player % 14 * 100;
        card->team = player % 12 + 1;
        card->lv = 30;
        card->maxLv = 60;
        card->p1 = 1000, card->p2 = 900, card->p3 = 800;
        card->role = CharaRole::BATTER;
        card->mainPos = MemberParam::POSITION_3B;
        card->uniform = "07";
        card->name = "見本 " + std::to_string(i);
        card->prof = Dugout::CharaProfile{.eng = "MIHON"};
        cards.push_back(card);
    }
    return cards;
}

class CardScreen {
public:
    // Brings up the root scene, then a copy of ui/Root, and then runs frames until the bundles
    // have reported back, so that none of this loading falls into a measurement.
    CardScreen() {
        SceneManager::LoadRootScene();
        for (int i = 0; i < 5; ++i) m_world.Frame();
        m_root = &World::Copy(Template::Load("ui/Root"));
        const host::SampleImages images("samples", Resources::Folder());
        const JSONElement document(images.WithVersions(R"({"param":{"bundles":"all"}})"));
        // The last callback below writes to this local by reference, so the constructor has to
        // stay in its loop of frames until that call has come.
        bool isLoaded = false;
        AssetBundleManager::order()->createDownloadList(document.get("param").get("bundles"));
        AssetBundleManager::order()->load([](const std::string&) {}, [](float) {},
                                          [&](bool) { isLoaded = true; });
        while (!isLoaded) m_world.Frame();
        GUIOverlayManager::I()->SetCardViewerTexture();
        m_world.Frame();
    }
    Node& Root() const { return *m_root; }

    /// A frame up to what the driver gets.
    double Frame() {
        const double start = ProcessorMilliseconds();
        m_world.Frame();
        // The camera is looked up under the root in each frame, and this search counts in the
        // time, as does the drawing into the view.
        View drawn(*m_root->GetBelow<Camera>());
        World::Draw(drawn);
        return ProcessorMilliseconds() - start;
    }

private:
    // Declared before m_root, so the world exists when the constructor's body runs its first
    // frames, and it is destroyed after the reference to the root.
    World m_world;
    Ref<Node> m_root;
};

struct Frames {
    std::vector<double> milliseconds;

    // Sorts the samples in place, so their order in time is lost, and needs at least one. With the
    // 48 samples of the appearing cards the median is entry 24 and the 99% value is entry 47, the
    // last, which is the same as the maximum. The viewer's 155 opening frames give entries 77 and
    // 153.
    void Print(const char* what) {
        std::ranges::sort(milliseconds);
        const size_t count = milliseconds.size();
        std::printf("%-44s median %.3f ms  99%% %.3f ms  most %.3f ms\n", what,
                    milliseconds[count / 2], milliseconds[count * 99 / 100], milliseconds.back());
    }
};

}  // namespace

int main() {
    const auto folder = std::filesystem::temp_directory_path() / "gameview-bench-cards";
    // Set before the screen exists and before the cache is first asked. The folder isn't emptied
    // here, so pictures from an earlier run may still be found and are then not drawn again.
    Files::SetDataFolder(folder);
    CardScreen screen;
    const Dugout::CharaList cards = MakeCards();
    const host::SampleCards drawings("samples/cards");
    for (int i = 0; i < Players; ++i) {
        const CardIdentity card(*cards[static_cast<size_t>(i)]);
        for (const char* kind : {"card", "thumb"}) {
            const std::string path = card.Path(kind, ".jpg");
            if (ImageCache::IsCached(path)) continue;
            // The drawing goes by the path without its query, while the cache entry keeps the full
            // path. Without a '?' find returns npos and substr gives the whole path. A card
            // without a drawing is passed over.
            const auto picture = drawings.Draw(path.substr(0, path.find('?')));
            if (picture) ImageCache::write2CacheImage(path, *picture);
        }
    }

    Frames appears;
    // The first round only warms up; the other two give 2 × 24 = 48 samples.
    for (int round = 0; round < 3; ++round) {
        for (int i = 0; i < Players; ++i) {
            const Dugout::Chara& card = cards[static_cast<size_t>(i)];
            const double start = ProcessorMilliseconds();
            // Set by the callback of Show and checked after exactly one frame: a card that needs
            // longer ends the program with exit code 1, since then the figure wouldn't be that of
            // a cached picture.
            bool isShown = false;
            const Ref<CardUI> shown = Card_Util::CreateCard(card->season, &screen.Root());
            shown->Show(
                card, [&] { isShown = true; }, false);
            const double made = ProcessorMilliseconds() - start;
            const double frame = screen.Frame();
            if (!isShown) return std::puts("a cached card doesn't show at once"), 1;
            if (round > 0) appears.milliseconds.push_back(made + frame);
            // Removing the card and the frame after it lie outside both time spans, so a sample
            // holds only creation, Show and the first frame.
            World::Destroy(&shown->Owner());
            screen.Frame();
        }
    }
    appears.Print("a card appears");

    Frames opening, turning, standing;
    const Ref<CardViewerUI> viewer =
        AddChild(screen.Root(), *Template::Load("Cards/CardViewerUI")).Get<CardViewerUI>();
    // One viewer is set up again in each round. That makes 5 × 31 = 155 samples for opening, 5 ×
    // 10 × 21 = 1,050 for turning and 5 × 30 = 150 for standing.
    for (int round = 0; round < 5; ++round) {
        const double start = ProcessorMilliseconds();
        viewer->Setup({.charas = cards, .selectId = "", .from = "news"});
        const double setUp = ProcessorMilliseconds() - start;
        opening.milliseconds.push_back(setUp + screen.Frame());
        // Starting the wait isn't timed, but its callback is called from within the world's frames
        // and so counts among the opening ones.
        Tween::Wait(viewer, {.seconds = 0.1f, .onComplete = [&] { viewer->Show(false, nullptr); }});
        for (int i = 0; i < 30; ++i) opening.milliseconds.push_back(screen.Frame());
        for (int page = 0; page < 10; ++page) {
            const double turn = ProcessorMilliseconds();
            viewer->ChangeNext();
            // Only the first frame of a page carries the cost of ChangeNext; the 20 after it show
            // what the turn costs while it goes on. The median therefore speaks for those, and the
            // maximum is where a costly first frame would show.
            turning.milliseconds.push_back(ProcessorMilliseconds() - turn + screen.Frame());
            for (int i = 0; i < 20; ++i) turning.milliseconds.push_back(screen.Frame());
        }
        for (int i = 0; i < 30; ++i) standing.milliseconds.push_back(screen.Frame());
    }
    opening.Print("the viewer opens on 600 cards");
    turning.Print("its pages turn");
    standing.Print("it stands");
    World::Destroy(&viewer->Owner());
    screen.Frame();

    Frames listed, scrolled;
    // The pattern for the list's rows. It is inactive, as only its copies are to be seen, and must
    // outlive every list below, which holds a pointer to it. The children's names must match those
    // that the fill function looks up.
    Node& row = World::Create("Row", &screen.Root());
    row.SetActive(false);
    row.Add<Widget>().SetSize(600, 110);
    auto& picture = row.AddChild("Picture").Add<PictureView>();
    picture.SetSize(96, 96);
    auto& name = row.AddChild("Name").Add<Label>();
    name.SetSize(400, 40);
    for (int round = 0; round < 5; ++round) {
        const double start = ProcessorMilliseconds();
        Node& node = AddChild(screen.Root(), *Template::Load("ui/List"));
        const Ref<RowList> list = node.Get<RowList>();
        list->row = &row;
        // Fills a row for a card. The thumbnails were put into the cache above under this same
        // path, so loading them means no drawing or download.
        list->Show(cards, [](Node& shown, const Dugout::Chara& card) {
            App::Texture()->load(shown.Find("Picture")->Get<PictureView>(),
                                 CardIdentity(*card).Path("thumb", ".jpg"));
            SetText(shown, "Name", card->name);
        });
        listed.milliseconds.push_back(ProcessorMilliseconds() - start + screen.Frame());
        for (int i = 0; i < 10; ++i) listed.milliseconds.push_back(screen.Frame());
        // 300 moves of 60 units make 18,000, about 163 heights of a row, so rows keep coming into
        // view and have to be filled.
        for (int i = 0; i < 300; ++i) {
            const double moved = ProcessorMilliseconds();
            list->view->MoveBy({0, 60, 0});
            scrolled.milliseconds.push_back(ProcessorMilliseconds() - moved + screen.Frame());
        }
        World::Destroy(&node);
        screen.Frame();
    }
    listed.Print("a list of 600 cards opens");
    scrolled.Print("it scrolls");
}
