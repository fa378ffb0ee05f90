/*
 * Turns touches into calls on the receivers under each finger, and into the dragging of scroll
 * views. Step runs in the Input phase: a touch begins a press, which stays in m_presses while it
 * moves and ends. The node is chosen once, at the start, by casting a ray from each camera and
 * sorting the hits. The view can still change when the finger first passes the drag threshold.
 */
#include "toolkit/Picker.h"

#include <algorithm>
#include <ranges>
#include <tuple>

#include "engine/graphics/Screen.h"
#include "engine/physics/Physics.h"
#include "toolkit/DragForward.h"
#include "toolkit/Panel.h"
#include "toolkit/PanelOrder.h"
#include "toolkit/UiCamera.h"
#include "toolkit/UiRoot.h"
#include "toolkit/Widget.h"

namespace toolkit {

namespace {

/// The depth at which a node lies in its panel.
int DepthOf(const Node& node) {
    // Stays this low if no active widget is found, which puts the node behind those that have one.
    int depth = std::numeric_limits<int>::min();
    auto look = [&](auto& self, const Node& at) -> void {
        if (!at.ActiveInTree()) return;
        // A panel nested further down has its own depths, so its widgets don't count here.
        if (&at != &node && at.Get<Panel>()) return;
        if (const auto widget = at.Get<Widget>()) depth = std::max(depth, widget->Depth());
        at.ForChildren([&](const Node& child) { self(self, child); });
    };
    if (const auto widget = node.Get<Widget>()) return widget->Depth();
    look(look, node);
    return depth;
}

bool Sees(const Camera& eye, const Node& node) {
    return eye.layers >> node.Layer() & 1;
}

/// What lies at a point of the screen, as far away as the node does.
Vec3 PointBeside(const Node& node, const Camera& eye, Vec2 pixels) {
    // The node's screen depth is kept, so the point lies level with it and can be compared with
    // its panel's window.
    return eye.ScreenToWorld(Vec3(pixels, eye.WorldToScreen(node.Position()).z));
}

struct Found {
    Picker::Hit hit;
    // With -1, whatever lies in no rooted panel sorts behind all that does, and there only
    // distance and id decide.
    int panel = -1, depth = 0;
    float distance = 0;
    int id = 0;

    bool IsOver(const Found& other) const {
        // Distance is negated because nearer must count as higher.
        return std::tuple(panel, depth, -distance, id) >
               std::tuple(other.panel, other.depth, -other.distance, other.id);
    }
};

}  // namespace

Picker::Picker() {
    World::Get<Input>();  // steps first
    World::At(Phase::Input, [this] { Step(); });
}

std::vector<Ref<Camera>> Picker::Eyes() const {
    std::vector<Ref<Camera>> eyes;
    for (const UiCamera* camera : m_cameras) {
        const auto eye = camera->Eye();
        if (eye && eye->Running()) eyes.push_back(eye);
    }
    std::ranges::stable_sort(eyes, std::greater(), [](const auto& eye) { return eye->order; });
    return eyes;
}

std::vector<Picker::Hit> Picker::AllAt(Vec2 pixels) const {
    const std::vector<Panel*> panels = World::Get<PanelOrder>().BackToFront();
    std::vector<Hit> hits;
    // Hits are sorted for each camera by itself: all those of a front camera come before the next
    // one's, however near these are.
    for (const Ref<Camera>& camera : Eyes()) {
        const Ray ray = camera->ScreenToRay(pixels);
        std::vector<Found> found;
        for (const RayHit& touched :
             World::Get<Physics>().RayAll(ray, camera->farClip, camera->layers)) {
            Node& node = touched.Owner();
            Found one{
                {&node, camera, touched.point}, -1, 0, touched.distance, touched.collider->Id()};
            if (const auto panel = node.GetAbove<Panel>()) {
                // A box may reach beyond its panel's window; the part outside can't be touched.
                if (!panel->Shows(one.hit.point)) continue;
                if (panel->Root()) {
                    // The place in the back to front list: a higher one is farther in front.
                    one.panel =
                        static_cast<int>(std::ranges::find(panels, panel.Get()) - panels.begin());
                    one.depth = DepthOf(node);
                }
            }
            found.push_back(std::move(one));
        }
        std::sort(found.begin(), found.end(), std::mem_fn(&Found::IsOver));
        for (Found& one : found) hits.push_back(std::move(one.hit));
    }
    return hits;
}

Ref<Node> Picker::At(Vec2 pixels) const {
    const auto hits = AllAt(pixels);
    return hits.empty() ? nullptr : hits.front().node;
}

Ref<ScrollView> Picker::ViewAt(Vec2 pixels) const {
    // A press that is never stored or told, only filled with what ViewFor reads.
    Press press{.position = pixels, .start = pixels};
    if (const auto hits = AllAt(pixels); !hits.empty()) {
        press.node = hits.front().node;
        press.camera = hits.front().camera;
    }
    return ViewFor(press);
}

bool Picker::IsAt(Vec2 pixels, std::string_view partOfName) const {
    return std::ranges::any_of(AllAt(pixels), [&](const Hit& hit) {
        return hit.node->Name().find(partOfName) != std::string::npos;
    });
}

bool Picker::Holds(const Node& node) const {
    return std::ranges::any_of(m_presses, [&](const Press& press) {
        return (press.node && node.Contains(*press.node)) ||
               (press.view && node.Contains(press.view->Owner()));
    });
}

template <class Call>
void Picker::Tell(const Press& press, Call call) {
    // Set even when no node was touched, so Current follows such presses as well.
    m_current = press;
    if (!press.node) return;
    for (const auto& receiver : press.node->GetAll<TouchReceiver>()) {
        // Asked anew before each call, since an earlier receiver may have destroyed this one or
        // switched it off.
        if (!receiver || !receiver->Running()) continue;
        Guarded(receiver.Get(), "a touch", [&] { call(*receiver); });
    }
}

void Picker::Step() {
    // Fingers lifted in the last step go only now, which lets Holds stay true for the rest of that
    // frame.
    for (const int finger : std::exchange(m_lifted, {})) {
        std::erase_if(m_presses, [&](const Press& press) { return press.finger == finger; });
    }
    // Runs over a copy, so changes to the touches during the calls don't disturb the loop.
    for (const Touch& touch : std::vector(World::Get<Input>().Touches())) {
        if (touch.down) {
            Begin(touch);
            continue;
        }
        const auto held = std::ranges::find(m_presses, touch.finger, &Press::finger);
        if (held == m_presses.end()) continue;
        // Comes before the end, so that a last jump beyond the threshold still prevents the click.
        if (touch.moved != Vec2(0)) Move(*held, touch);
        if (touch.up) {
            m_lifted.push_back(touch.finger);
            End(Press(*held));
        }
    }
}

void Picker::Begin(const Touch& touch) {
    Press press{touch.finger, touch.position, touch.position};
    if (const auto hits = AllAt(touch.position); !hits.empty()) {
        press.node = hits.front().node;
        press.camera = hits.front().camera;
    }
    press.view = ViewFor(press);
    // A finger that stops a rolling list clicks nothing.
    if (press.view) press.dragged = press.view->Hold(press.finger);
    // Stored before anyone is told: a receiver that asks Holds gets true already.
    m_presses.push_back(press);
    Tell(press, [&](TouchReceiver& receiver) { receiver.OnPress(press, true); });
}

void Picker::Move(Press& held, const Touch& touch) {
    // The threshold grows with the screen: if UsualWidth is 640, a screen 1280 wide allows 20
    // pixels.
    const float farthest = DragDistance * static_cast<float>(Screen::Width()) / UiRoot::UsualWidth;
    held.position = touch.position;
    // Once dragged, a press stays so, even if the finger returns to its start.
    held.dragged |= glm::distance(touch.position, held.start) > farthest;
    Vec2 way = touch.moved;
    if (held.dragged && !held.scrolls) {
        ChooseView(held);
        held.scrolls = bool(held.view);
        // A slow phone sees a whole flick in a frame or two: what lies beyond the threshold counts.
        way = held.position - held.start;
        // With a threshold of 20 and a way of 50 the factor is 1 - 20 / 50 = 0.6, so 30 pixels
        // count. A way within the threshold, possible after stopping a rolling list, gives 0.
        way *= 1 - farthest / std::max(glm::length(way), farthest);
    }
    if (held.scrolls && held.view) DragView(held, way);
    const Press press = held;
    Tell(press, [&](TouchReceiver& receiver) { receiver.OnDrag(press, touch.moved); });
}

void Picker::DragView(const Press& press, Vec2 way) const {
    const Node& moving = press.view->Owner();
    const auto eyes = Eyes();
    // The first camera that sees the view's layer, which need not be the one that hit the node.
    const auto eye =
        std::ranges::find_if(eyes, [&](const auto& eye) { return Sees(*eye, moving); });
    if (eye == eyes.end()) return;
    auto at = [&](Vec2 pixels) {
        const Vec3 point = PointBeside(moving, **eye, pixels);
        const Ref<Node> parent = moving.Parent();
        // Measured in the parent's space, where the view itself is placed, so its own scale
        // doesn't distort the way.
        return Vec2(parent ? parent->ToLocal(point) : point);
    };
    press.view->DragBy(press.finger, at(press.position) - at(press.position - way));
}

void Picker::End(const Press& press) {
    // Decided before the receivers hear of the release, since they may move or hide what lies
    // there. The finger must still be over the node that it pressed.
    const bool click = !press.dragged && press.node && At(press.position) == press.node;
    Tell(press, [&](TouchReceiver& receiver) { receiver.OnPress(press, false); });
    if (press.view) press.view->LetGo(press.finger);
    if (click) Tell(press, [&](TouchReceiver& receiver) { receiver.OnClick(press); });
}

Ref<ScrollView> Picker::ViewFor(const Press& press) const {
    const auto forward = press.node ? press.node->Get<DragForward>() : nullptr;
    if (forward) {
        const bool leads = forward->Running() && forward->target && forward->target->Running();
        // A DragForward has the last word: if it can't lead, nothing is dragged, not even a view
        // around the node.
        return leads ? forward->target : nullptr;
    }
    const auto view = ViewAround(press.node);
    return view ? view : WindowAt(press);
}

/// Between its rows a list moves as well: the view whose window lies there, over what was touched.
Ref<ScrollView> Picker::WindowAt(const Press& press) const {
    const std::vector<Panel*> panels = World::Get<PanelOrder>().BackToFront();
    const auto touched = press.node ? press.node->GetAbove<Panel>() : nullptr;
    for (const Ref<Camera>& eye : Eyes()) {
        for (Panel* panel : std::views::reverse(panels)) {
            const Node& node = panel->Owner();
            if (!Sees(*eye, node)) continue;
            // What lies behind the touched panel can't be meant. Its own window isn't tried
            // either, as ViewAround has already looked above the node.
            if (panel == touched.Get()) return nullptr;
            const auto view = node.Get<ScrollView>();
            if (view && view->Running() && panel->clip != PanelClip::None &&
                panel->Shows(PointBeside(node, *eye, press.position))) {
                return view;
            }
        }
        // Cameras behind the one that hit are left out. Without a hit there is no such camera, and
        // all are tried.
        if (eye == press.camera) return nullptr;
    }
    return nullptr;
}

Ref<ScrollView> Picker::ViewAround(const Ref<Node>& node) {
    const auto view = node ? node->GetAbove<ScrollView>() : nullptr;
    // A view that isn't running is passed over, and the search goes on from its parent.
    return !view || view->Running() ? view : ViewAround(view->Owner().Parent());
}

/// A row of pages in a list: the finger's way decides which of the two moves.
void Picker::ChooseView(Press& press) {
    if (!press.view || (press.node && press.node->Get<DragForward>())) return;
    const Vec2 way = glm::abs(press.position - press.start);
    // A way of 30 across and 12 up asks for a horizontal view; equal ways count as vertical.
    const auto wanted = way.x > way.y ? ScrollDirection::Horizontal : ScrollDirection::Vertical;
    auto view = press.view;
    while (view && view->direction != wanted) view = ViewAround(view->Owner().Parent());
    // If no view around goes the wanted way, the first one keeps the finger.
    if (!view || view == press.view) return;
    // The hold moves along with the press, because later drags and the release reach only
    // press.view.
    press.view->LetGo(press.finger);
    press.view = view;
    view->Hold(press.finger);
}

}  // namespace toolkit
