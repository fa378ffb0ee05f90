#include "toolkit/Picker.h"

#include <algorithm>
#include <tuple>

#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "toolkit/Panel.h"
#include "toolkit/PanelOrder.h"
#include "toolkit/TouchBox.h"
#include "toolkit/UiCamera.h"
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
        for (const TouchBox* box : m_boxes) {
            Node& node = box->Owner();
            if (!(camera->layers >> node.Layer() & 1)) continue;
            const auto distance = box->Hit(ray);
            if (!distance) continue;
            Found one{{&node, camera, ray.At(*distance)}, -1, 0, *distance, box->Id()};
            if (const auto panel = node.GetAbove<Panel>()) {
                if (!panel->Shows(one.hit.point)) continue;
                one.panel =
                    static_cast<int>(std::ranges::find(panels, panel.Get()) - panels.begin());
                one.depth = DepthOf(node);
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
    const float farthest = DragDistance * static_cast<float>(Screen::Width()) / 640;
    for (const Touch& touch : std::vector(World::Get<Input>().Touches())) {
        if (touch.down) {
            const auto hits = AllAt(touch.position);
            Press press{touch.finger, touch.position, touch.position};
            if (!hits.empty()) {
                press.node = hits.front().node;
                press.camera = hits.front().camera;
            }
            m_presses.push_back(press);
            Tell(press, [&](TouchReceiver& receiver) { receiver.OnPress(press, true); });
            continue;
        }
        const auto held = std::ranges::find(m_presses, touch.finger, &Press::finger);
        if (held == m_presses.end()) continue;
        held->position = touch.position;
        held->dragged |= glm::distance(touch.position, held->start) > farthest;
        const Press press = *held;
        if (touch.up) m_presses.erase(held);
        if (touch.moved != Vec2(0)) {
            Tell(press, [&](TouchReceiver& receiver) { receiver.OnDrag(press, touch.moved); });
        }
        if (!touch.up) continue;
        const bool click = !press.dragged && press.node && At(press.position) == press.node;
        Tell(press, [&](TouchReceiver& receiver) { receiver.OnPress(press, false); });
        if (click) Tell(press, [&](TouchReceiver& receiver) { receiver.OnClick(press); });
    }
}

}  // namespace toolkit
