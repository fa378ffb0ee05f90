// The tree's steady work: 10,000 frame hooks, 10,000 moved nodes, 150 copies of a list row.
#include "bench/Jobs.h"
#include "engine/core/Fields.h"
#include "engine/core/World.h"

using namespace engine;

namespace {

/// Several classes, so that the compiler can't tell which hook a call reaches.
template <int Kind>
class Widget : public Component {
public:
    void OnWake() override {}
    // Emits no instruction, but counts as a use of Kind and a change of memory, so the compiler
    // can't drop the body or merge the classes' hooks into one.
    void OnFrame() override { asm volatile("" : : "r"(Kind) : "memory"); }

    FIELDS(text, colour, sprite, next)

    std::string text = "選手カード一覧";
    Colour colour;
    int sprite = Kind;
    Ref<Node> next;  // each copy's must point into the copy
};
using Widget0 = Widget<0>;
using Widget1 = Widget<1>;
using Widget2 = Widget<2>;
using Widget3 = Widget<3>;
COMPONENT(Widget0)
COMPONENT(Widget1)
COMPONENT(Widget2)
COMPONENT(Widget3)

template <int Kind>
void AddWidget(Node& node) {
    // The reference leads to the parent, so in a copied row the one in a cell has to lead to the
    // new row and not to the pattern.
    node.Add<Widget<Kind>>().next = node.Parent();
}

Node& MakeNode(const char* name, Node* parent, bool withWidget) {
    // Runs on across all calls but counts only nodes with a widget: they get classes 0, 1, 2, 3, 0
    // and so on, so neighbours differ. The 4 below must match the length of the table.
    static int kind = 0;
    Node& node = World::Create(name, parent);
    if (!withWidget) return node;
    constexpr void (*add[])(Node&) = {AddWidget<0>, AddWidget<1>, AddWidget<2>, AddWidget<3>};
    add[kind++ % 4](node);
    return node;
}

}  // namespace

int main() {
    World world;
    Node& root = MakeNode("root", nullptr, false);
    std::vector<Node*> nodes;
    // 100 groups of 100 give the 10,000 nodes with widgets; the root and the groups have none.
    for (int i = 0; i < 100; ++i) {
        Node& group = MakeNode("group", &root, false);
        for (int j = 0; j < 100; ++j) nodes.push_back(&MakeNode("node", &group, true));
    }
    // The first frame after the nodes are made is run here, apart from the samples.
    world.Frame();

    float step = 0;
    bench::Compare({{"10,000 empty frame hooks: game view",  // a whole frame, with all its phases
                     [&] { return bench::Milliseconds([&] { world.Frame(); }); }},
                    {"move 10,000 nodes: game view",
                     [&] {
                         // Another value in each round, so no node is set to the position that it
                         // already has.
                         step += 0.1f;
                         return bench::Milliseconds([&] {
                             for (Node* node : nodes) node->SetLocalPosition({step, 0, 0});
                             // The matrices are asked for only after all nodes have moved. The
                             // results aren't used; the call is there so that work put off until
                             // someone asks is counted too.
                             for (const Node* node : nodes) node->WorldMatrix();
                         });
                     }}},
                   1000);
    // Takes the big tree out of the frames that follow, so they don't run its 10,000 hooks.
    root.SetActive(false);

    // One row, 8 cells and 8 × 7 = 56 widgets make 65, so 150 copies make 9,750 nodes in each run.
    Node& row = MakeNode("row", nullptr, true);  // 65 nodes
    for (int i = 0; i < 8; ++i) {
        Node& cell = MakeNode("cell", &row, true);
        for (int j = 0; j < 7; ++j) MakeNode("widget", &cell, true);
    }
    bench::Compare({{"copy a 65-node row 150 times: game view",
                     [&] {
                         Node& list = World::Create("list");
                         const double time = bench::Milliseconds([&] {
                             for (int i = 0; i < 150; ++i) World::Copy(row, &list);
                         });
                         // The copies go after the clock was read, and a frame follows, so that
                         // each run starts without the last one's list.
                         World::Destroy(&list);
                         world.Frame();
                         return time;
                     }}},
                   200);
}
