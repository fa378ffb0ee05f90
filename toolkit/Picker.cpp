#include "toolkit/Picker.h"

#include <algorithm>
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
    int depth = std::numeric_limits<int>::min();
    auto look = [&](auto& self, const Node& at) -> void {
        if (!at.ActiveInTree()) return;
        if (&at != &node && at.Get<Panel>()) return;
        if (const auto widget = at.Get<Widget>()) depth = std::max(depth, widget->Depth());
        at.ForChildren([&](const Node& child) { self(self, child); });
    };
    if (const auto widget = node.Get<Widget>()) return widget->Depth();
    look(look, node);
    return depth;
}

struct Found {
    Picker::Hit hit;
    int panel = -1, depth = 0;
    float distance = 0;
    int id = 0;

    bool IsOver(const Found& other) const {
        return std::tuple(panel, depth, -distance, id) >
               std::tuple(other.panel, other.depth, -other.distance, other.id);
    }
};

}  // namespace

Picker::Picker() {
    World::Get<Input>();  // steps first
    World::At(Phase::Input, [this] { Step(); });
}

std::vector<Picker::Hit> Picker::AllAt(Vec2 pixels) const {
    std::vector<std::pair<int, Ref<Camera>>> cameras;
    for (const UiCamera* camera : m_cameras) {
        const auto eye = camera->Eye();
        if (eye && eye->Running()) cameras.emplace_back(-eye->order, eye);
    }
    std::ranges::stable_sort(cameras, {}, [](const auto& camera) { return camera.first; });
    const std::vector<Panel*> panels = World::Get<PanelOrder>().BackToFront();
    std::vector<Hit> hits;
    for (const auto& [order, camera] : cameras) {
        const Ray ray = camera->ScreenToRay(pixels);
        std::vector<Found> found;
        for (const RayHit& touched :
             World::Get<Physics>().RayAll(ray, camera->farClip, camera->layers)) {
            Node& node = touched.Owner();
            Found one{
                {&node, camera, touched.point}, -1, 0, touched.distance, touched.collider->Id()};
            if (const auto panel = node.GetAbove<Panel>()) {
                if (!panel->Shows(one.hit.point)) continue;
                if (panel->Root()) {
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

bool Picker::IsAt(Vec2 pixels, std::string_view partOfName) const {
    return std::ranges::any_of(AllAt(pixels), [&](const Hit& hit) {
        return hit.node->Name().find(partOfName) != std::string::npos;
    });
}

template <class Call>
void Picker::Tell(const Press& press, Call call) {
    m_current = press;
    if (!press.node) return;
    for (const auto& receiver : press.node->GetAll<TouchReceiver>()) {
        if (!receiver || !receiver->Running()) continue;
        Guarded(receiver.Get(), "a touch", [&] { call(*receiver); });
    }
}

void Picker::Step() {
    for (const Touch& touch : std::vector(World::Get<Input>().Touches())) {
        if (touch.down) {
            Begin(touch);
            continue;
        }
        const auto held = std::ranges::find(m_presses, touch.finger, &Press::finger);
        if (held == m_presses.end()) continue;
        if (touch.moved != Vec2(0)) Move(*held, touch);
        if (touch.up) {
            const Press press = *held;
            m_presses.erase(held);
            End(press);
        }
    }
}

void Picker::Begin(const Touch& touch) {
    Press press{touch.finger, touch.position, touch.position};
    if (const auto hits = AllAt(touch.position); !hits.empty()) {
        press.node = hits.front().node;
        press.camera = hits.front().camera;
        press.view = ViewAround(*press.node);
        // A finger that stops a rolling list clicks nothing.
        if (press.view) press.dragged = press.view->Hold(press.finger);
    }
    m_presses.push_back(press);
    Tell(press, [&](TouchReceiver& receiver) { receiver.OnPress(press, true); });
}

void Picker::Move(Press& held, const Touch& touch) {
    const float farthest = DragDistance * static_cast<float>(Screen::Width()) / UiRoot::UsualWidth;
    held.position = touch.position;
    held.dragged |= glm::distance(touch.position, held.start) > farthest;
    if (held.dragged && !held.scrolls) {
        ChooseView(held);
        held.scrolls = bool(held.view);
    } else if (held.scrolls && held.view && held.camera) {
        const Node& moving = held.view->Owner();
        const float depth = held.camera->WorldToScreen(moving.Position()).z;
        auto at = [&](Vec2 pixels) {
            const Vec3 point = held.camera->ScreenToWorld(Vec3(pixels, depth));
            const Ref<Node> parent = moving.Parent();
            return Vec2(parent ? parent->ToLocal(point) : point);
        };
        held.view->DragBy(held.finger, at(touch.position) - at(touch.position - touch.moved));
    }
    const Press press = held;
    Tell(press, [&](TouchReceiver& receiver) { receiver.OnDrag(press, touch.moved); });
}

void Picker::End(const Press& press) {
    const bool click = !press.dragged && press.node && At(press.position) == press.node;
    Tell(press, [&](TouchReceiver& receiver) { receiver.OnPress(press, false); });
    if (press.view) press.view->LetGo(press.finger);
    if (click) Tell(press, [&](TouchReceiver& receiver) { receiver.OnClick(press); });
}

Ref<ScrollView> Picker::ViewAround(const Node& node) {
    if (const auto forward = node.Get<DragForward>()) {
        return forward->Running() && forward->target && forward->target->Running() ? forward->target
                                                                                   : nullptr;
    }
    const auto view = node.GetAbove<ScrollView>();
    return !view || view->Running() ? view : NextAround(*view);
}

/// Only by the tree, so that it comes to an end: a list hands drags on itself to the view inside it.
Ref<ScrollView> Picker::NextAround(const ScrollView& inner) {
    const auto above = inner.Owner().Parent();
    const auto view = above ? above->GetAbove<ScrollView>() : nullptr;
    return !view || view->Running() ? view : NextAround(*view);
}

/// A row of pages in a list: the finger's way decides which of the two moves.
void Picker::ChooseView(Press& press) {
    if (!press.view || press.node->Get<DragForward>()) return;
    const Vec2 way = glm::abs(press.position - press.start);
    const auto wanted = way.x > way.y ? ScrollDirection::Horizontal : ScrollDirection::Vertical;
    auto view = press.view;
    while (view && view->direction != wanted) view = NextAround(*view);
    if (!view || view == press.view) return;
    press.view->LetGo(press.finger);
    press.view = view;
    view->Hold(press.finger);
}

}  // namespace toolkit
