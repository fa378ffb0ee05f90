// The dugout's list: 600 cards of 65 widgets a row opens, stands, scrolls and closes. Without the
// graphics driver: everything up to the lists of quads that it gets.
#include "bench/Jobs.h"
#include "engine/core/World.h"
#include "engine/graphics/View.h"
#include "toolkit/AddChild.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TouchBox.h"
#include "toolkit/UiRoot.h"

using namespace engine;
using namespace toolkit;

namespace {

constexpr int Cards = 600, RowHeight = 150;

/// 65 widgets: the row, 30 sprites and 34 labels.
Node& MakeRow(Node& parent) {
    Node& row = parent.AddChild("Row");
    auto& back = row.Add<SpriteView>();
    back.SetSize(620, 140);
    back.SetSprite("plate");
    back.SetAtlas(Resources::Load<Atlas>("ui/Skin"));
    row.Add<TouchBox>();
    for (int i = 0; i < 64; ++i) {
        Node& node = row.AddChild("Widget");
        node.SetLocalPosition({i % 16 * 36 - 270, i / 16 * 30 - 45, 0});
        if (i < 30) {
            auto& sprite = node.Add<SpriteView>();
            sprite.SetSize(30, 26);
            sprite.SetDepth(1);
            sprite.SetAtlas(back.GetAtlas());
            sprite.SetSprite("dot");
        } else {
            auto& label = node.Add<Label>();
            label.SetSize(34, 24);
            label.SetDepth(2);
            label.SetText("打率");
        }
    }
    return row;
}

/// What a card's data changes in its row.
void Fill(Node& row, int card) {
    row.ForChildren([card](Node& child) {
        // Sprites have no Label and are passed over. The remainder keeps the text to one or two
        // digits: card 96 shows 96, card 97 shows 0.
        if (const auto label = child.Get<Label>()) label->SetText(std::to_string(card % 97));
    });
}

// The scene to measure: a camera, a pool with the one row that cards are copied from, and a
// clipped list with a slot for each card. The slots are plain pointers, so their nodes must
// outlive the use of this struct.
struct List {
    List() : root(World::Create("UI Root")) {
        root.Add<UiRoot>();
        Node& eye = root.AddChild("Camera");
        eye.SetLocalPosition({0, 0, -700});
        camera = &eye.Add<Camera>();
        camera->orthographic = true;
        camera->halfHeight = 1;
        Node& pool = root.AddChild("Pool");
        // The row in the pool is only a pattern for copies, so it is kept switched off.
        pool.SetActive(false);
        row = &MakeRow(pool);
        Node& list = root.AddChild("List");
        auto& panel = list.Add<Panel>();
        panel.clip = PanelClip::Rectangle;
        panel.size = {638, 900};
        view = &list.Add<ScrollView>();
        for (int i = 0; i < Cards; ++i) {
            Node& slot = list.AddChild("Slot");
            // Slots start switched off and empty; main fills them, and Cull decides which of them
            // are on.
            slot.SetActive(false);
            slots.push_back(&slot);
        }
        auto& grid = list.Add<Grid>();
        grid.flow = GridFlow::Down;
        // All slots are still inactive here, yet each needs its place in the column before it is
        // filled.
        grid.skipInactive = false;
        grid.cellHeight = RowHeight;
        grid.Layout();
    }

    void Frame(World& world) const {
        world.Frame();
        View drawn(*camera);
        World::Draw(drawn);
    }

    /// As the game's lists do it in each frame: slots far from the view are switched off.
    void Cull() const {
        // Scrolling moves the list's own node, so a slot's position plus this offset is its height
        // relative to the root.
        const float scroll = view->Owner().LocalPosition().y;
        // The first and the last slot are left out: main switches them on while the list opens,
        // and they stay on wherever it is scrolled. With slots 150 apart, the range of 1,600 holds
        // 10 or 11 of the others.
        for (size_t i = 1; i + 1 < slots.size(); ++i) {
            slots[i]->SetActive(std::abs(slots[i]->LocalPosition().y + scroll) < 800);
        }
    }

    Node& root;
    Ref<Camera> camera;
    Ref<Node> row;
    Ref<ScrollView> view;
    std::vector<Node*> slots;
};

}  // namespace

int main() {
    World world;
    List list;
    // The font and the atlas are there already when a player opens the list.
    list.row->Parent()->SetActive(true);
    list.Frame(world);
    // Off again, or the pattern row would be part of the frames measured below.
    list.row->Parent()->SetActive(false);

    double slowest = 0;
    int next = 0;
    const double all = bench::Milliseconds([&] {
        while (next < Cards) {
            const double frame = bench::Milliseconds([&] {
                // Ten cards come in the first frame and one in each later frame, so opening takes
                // 591 frames: 1 for the first ten and 590 for the rest.
                for (int i = next == 0 ? 10 : 1; i > 0; --i, ++next) {
                    Node& row = AddChild(*list.slots[static_cast<size_t>(next)], *list.row);
                    Fill(row, next);
                }
                list.slots.front()->SetActive(true);
                list.slots.back()->SetActive(true);
                list.Cull();
                // True in the first frame only: the inner loop has already moved next to 10, and
                // the following frame ends at 11.
                if (next == 10) list.view->ResetPosition();
                list.Frame(world);
            });
            slowest = std::max(slowest, frame);
        }
    });
    std::printf("open a list of 600 cards, slowest frame: game view\t%.3g\tms\n", slowest);
    std::printf("open a list of 600 cards, all frames: game view\t%.3g\tms\n", all);

    float way = -40;
    std::vector<double> scrolled;
    bench::Compare({{"a frame in which nothing changed: game view",
                     [&] { return bench::Milliseconds([&] { list.Frame(world); }); }},
                    {"a frame in which a row's 34 labels changed: game view",
                     [&] {
                         // The counter goes on from 600, so each run writes a number that differs
                         // from the one before: 601 gives 19, 602 gives 20. The texts are set
                         // before the clock starts, and the measured frame bears what follows from
                         // the change.
                         Fill(*list.slots[0]->Child(0), ++next);
                         return bench::Milliseconds([&] { list.Frame(world); });
                     }},
                    {"a frame of scrolling: game view",
                     [&] {
                         const float position = list.view->Owner().LocalPosition().y;
                         if (position < 500 || position > RowHeight * (Cards - 10)) way = -way;
                         scrolled.push_back(bench::Milliseconds([&] {
                             list.view->MoveBy({0, way, 0});
                             list.view->UpdateBars();
                             // Culling has to follow the move, since it reads the list's new
                             // position.
                             list.Cull();
                             list.Frame(world);
                         }));
                         return scrolled.back();
                     }},
                    {"hide the list and show it again: game view",
                     [&] {
                         Node& node = list.view->Owner();
                         // Both frames count, the one without the list and the one in which it
                         // returns.
                         return bench::Milliseconds([&] {
                             node.SetActive(false);
                             list.Frame(world);
                             node.SetActive(true);
                             list.Frame(world);
                         });
                     }}},
                   2000);
    // Multiplying before dividing keeps the integer index exact: of 2,000 samples it picks number
    // 1980, counted from 0, with 19 behind it. nth_element puts there the value that a full sort
    // would, without sorting the rest.
    const auto slow = scrolled.begin() + std::ssize(scrolled) * 99 / 100;
    std::nth_element(scrolled.begin(), slow, scrolled.end());
    std::printf("one of the slowest frames of scrolling, 1 in 100: game view\t%.3g\tms\n", *slow);
    std::printf("draw calls: game view\t%d\tcalls\n", list.view->GetPanel().DrawCalls());
}
