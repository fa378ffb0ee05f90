/*
 * Judges what a player can see, reach and read in the scene as it stands; it keeps nothing between
 * calls. Shows is the base: it samples points of a widget, and one that is on the screen, inside
 * its panel and uncovered is enough. Find, TextOf and NamesLike walk the active nodes, parents
 * first, and ask Shows about the widgets they meet. TouchPoint asks the Picker instead, so a node
 * that Find returns can still be refused there. NamesLike calls Find for the part before the last
 * slash.
 */
#include "host/Sight.h"

#include <fmt/format.h>

#include <algorithm>
#include <optional>
#include <set>
#include <stdexcept>

#include "engine/core/ClassInfo.h"
#include "engine/core/Text.h"
#include "engine/core/World.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Painter.h"
#include "engine/graphics/Screen.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"
#include "toolkit/Markup.h"
#include "toolkit/Panel.h"
#include "toolkit/PanelOrder.h"
#include "toolkit/Picker.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TouchBox.h"

using namespace engine;
using namespace toolkit;

namespace host {

namespace {

// Bounds both the buttons that ButtonsBelow lists and the names that NamesLike answers with.
constexpr size_t MostNames = 8;

/// The camera that shows the node: of several the one that draws last.
Ref<Camera> CameraOf(const Node& node) {
    Camera* last = nullptr;
    for (Camera* camera : World::Get<Painter>().Cameras()) {
        // A camera with a target is passed over. The layers are a bit mask: a node on layer 5
        // needs bit 5 set.
        if (camera->target || !(camera->layers >> node.Layer() & 1)) continue;
        // Of cameras with equal order the later in the list wins, because of the >=.
        if (!last || camera->order >= last->order) last = camera;
    }
    return last;
}

// Width and height themselves are already outside. With z at 0 or less the point isn't in front of
// the camera, and its x and y must not be used.
bool IsOnScreen(Vec3 point) {
    return point.z > 0 && point.x >= 0 && point.x < static_cast<float>(Screen::Width()) &&
           point.y >= 0 && point.y < static_cast<float>(Screen::Height());
}

/// Whether something that hides it is drawn over a widget: a cover of the screen, a dialog.
bool IsCovered(const Widget& widget, const Camera& camera, Vec2 pixels) {
    constexpr float Opaque = 0.9f;
    const auto panels = World::Get<PanelOrder>().BackToFront();
    // The panel's index from the back. A widget whose panel isn't in the list gets the list's
    // size, and so ranks in front of all panels.
    const auto place = [&](const Widget& drawn) {
        return std::ranges::find(panels, drawn.OuterPanel().Get()) - panels.begin();
    };
    return std::ranges::any_of(World::Get<Picker>().AllAt(pixels), [&](const Picker::Hit& hit) {
        const Widget* cover = hit.node->Get<Widget>().Get();
        // Hits without a widget, plain Widgets and anything with an alpha below 0.9 don't count as
        // hiding what is behind them.
        if (!cover || typeid(*cover) == typeid(Widget) || cover->FinalAlpha() < Opaque)
            return false;
        // Between two cameras their order decides; the panels matter only within one. Widgets of
        // the same panel have equal places, so neither covers the other here.
        if (hit.camera.Get() != &camera) return hit.camera->order > camera.order;
        return place(*cover) > place(widget);
    });
}

}  // namespace

bool Sight::Shows(const Widget& widget) {
    const Ref<Camera> camera = CameraOf(widget.Owner());
    if (!camera || !widget.Running() || widget.FinalAlpha() <= 0) return false;
    const Ref<Panel> panel = widget.OuterPanel();
    const Rectangle area = widget.Area();
    constexpr int Points = 5;  // looked at in each row and column
    // Looks at 25 points, edges and corners included, and stops at the first that can be seen. For
    // i = 7 the column is 2 and the row 1, so part is (0.5, 0.25).
    for (int i = 0; i < Points * Points; ++i) {
        const Vec2 part = Vec2(i % Points, i / Points) / (Points - 1.0f);
        const Vec3 point = widget.Owner().ToWorld({glm::mix(area.low, area.high, part), 0});
        const Vec3 pixels = camera->WorldToScreen(point);
        if (IsOnScreen(pixels) && (!panel || panel->Shows(point)) &&
            !IsCovered(widget, *camera, {pixels.x, pixels.y})) {
            return true;
        }
    }
    return false;
}

namespace {

/// Groups without a widget show what is below them; things outside of the interface just exist.
bool IsVisible(const Node& node) {
    if (!node.ActiveInTree()) return false;
    const auto widgets = node.GetAllBelow<Widget>();
    return widgets.empty() || std::ranges::any_of(widgets, [](const Ref<Widget>& widget) {
               return Sight::Shows(*widget);
           });
}

template <class Use>
void ForEachActive(const Node& node, const Use& use) {
    // An inactive node cuts off its whole branch, even children that are active themselves.
    if (!node.Active()) return;
    use(node);
    node.ForChildren([&](const Node& child) { ForEachActive(child, use); });
}

template <class Use>
void ForEachActive(const Use& use) {
    for (const Ref<Node>& top : World::TopNodes()) ForEachActive(*top, use);
}

Vec3 MiddleOf(const Node& node) {
    // A widget's centre comes first, then that of a touch box; the bare position is left for nodes
    // with neither.
    if (const auto widget = node.Get<Widget>()) return widget->WorldCentre();
    if (const auto box = node.GetBelow<TouchBox>()) return box->Owner().ToWorld(box->Centre());
    return node.Position();
}

/// Whether nodes of the names but the last stand above it, in that order.
bool LiesBelow(const Node& node, const std::vector<std::string_view>& names) {
    // Climbs from the parent and matches the names from the last but one back to the first; other
    // nodes may stand between. For "Dialog/Row/OK" left starts at 2, Row makes it 1 and Dialog 0.
    // A single name fits at once. The list must not be empty, or the size would wrap.
    size_t left = names.size() - 1;
    for (auto above = node.Parent(); above && left > 0; above = above->Parent()) {
        if (above->Name() == names[left - 1]) --left;
    }
    return left == 0;
}

/// The digit that a sprite shows, or none: its atlas has the other nine, too.
std::optional<char> DigitOf(const SpriteView& view) {
    const std::string& sprite = view.Sprite();
    const auto isDigit = [&](size_t at) {
        return at < sprite.size() && sprite[at] >= '0' && sprite[at] <= '9';
    };
    // Tries each digit that stands alone: "num_7" counts when the atlas has "num_0" to "num_9",
    // while the digits of "item12" are skipped. At place 0, at - 1 wraps to the largest size_t,
    // which isDigit rejects as past the end.
    for (size_t at = 0; at < sprite.size() && view.GetAtlas(); ++at) {
        if (!isDigit(at) || isDigit(at - 1) || isDigit(at + 1)) continue;
        std::string other = sprite;
        if (std::ranges::all_of(std::string_view("0123456789"), [&](char digit) {
                other[at] = digit;
                return view.GetAtlas()->Find(other) != nullptr;
            })) {
            return sprite[at];
        }
    }
    return {};
}

/// What the digits among the nodes say, from left to right.
std::string NumberIn(const std::vector<Ref<Node>>& nodes) {
    std::vector<std::pair<float, char>> digits;
    for (const Ref<Node>& node : nodes) {
        const auto view = node->Active() ? node->Get<SpriteView>() : nullptr;
        const auto digit = view ? DigitOf(*view) : std::nullopt;
        if (digit && Sight::Shows(*view)) digits.emplace_back(view->WorldCentre().x, *digit);
    }
    // A 5 at x 30 and a 1 at x 10 give "15". Height plays no part, and digits at the same x keep
    // the order of their nodes.
    std::ranges::stable_sort(digits, {}, &std::pair<float, char>::first);
    std::string number;
    for (const auto& [x, digit] : digits) number += digit;
    return number;
}

/// Each with what it says: Select0 "はい", Select1 "いいえ".
std::string ButtonsBelow(const Node& node) {
    std::vector<std::string> buttons;
    ForEachActive(node, [&](const Node& below) {
        if (!below.Get<Button>() || !IsVisible(below) || buttons.size() == MostNames) return;
        const std::string text = Replace(Sight::TextOf(below), "\n", " / ");
        buttons.push_back(text.empty() ? below.Name()
                                       : fmt::format("{} \"{}\"", below.Name(), text));
    });
    return fmt::format("{}", fmt::join(buttons, ", "));
}

}  // namespace

std::vector<Ref<Node>> Sight::Find(std::string_view path) {
    const auto names = Split(path, '/');
    std::vector<Ref<Node>> found;
    if (names.empty()) return found;
    ForEachActive([&](const Node& node) {
        // The name goes first because it is cheap; visibility, which samples points, is checked
        // last.
        if (node.Name() != names.back()) return;
        const bool fits = path.starts_with('/') ? node.Path() == path : LiesBelow(node, names);
        if (fits && IsVisible(node)) found.emplace_back(const_cast<Node*>(&node));
    });
    return found;
}

Vec2 Sight::TouchPoint(const Node& node) {
    const Ref<Camera> camera = CameraOf(node);
    if (!camera) throw std::runtime_error("no camera shows it");
    const Vec3 point = camera->WorldToScreen(MiddleOf(node));
    if (!IsOnScreen(point)) throw std::runtime_error("its middle lies outside the screen");

    const Ref<Node> hit = World::Get<Picker>().At({point.x, point.y});
    // Whether the node has a box to be touched decides how strict the next test is.
    const bool hasBox(node.GetBelow<TouchBox>());
    // A hit inside the node is fine. A node without a box may also be touched through one that
    // contains it, such as a label on its button, or where nothing is hit at all. A node with a
    // box must be hit itself.
    if (hit ? !node.Contains(*hit) && (hasBox || !hit->Contains(node)) : hasBox) {
        throw std::runtime_error(hit ? fmt::format("{} lies over it", hit->Path())
                                     : "nothing can be touched there");
    }
    const Ref<Button> button = hit ? hit->Get<Button>() : nullptr;
    if (button && (!button->Enabled() || button->State() == ButtonState::Disabled)) {
        throw std::runtime_error("its button is switched off");
    }
    return {point.x, point.y};
}

std::string Sight::TextOf(const Node& node) {
    std::string all;
    const auto add = [&](std::string_view text) {
        if (!text.empty()) all += (all.empty() ? "" : "\n") + std::string(text);
    };
    // The walk below reads digits only among the children of each node, so the node's own sprite
    // is read here, alone.
    add(NumberIn({Ref<Node>(const_cast<Node*>(&node))}));
    ForEachActive(node, [&](const Node& below) {
        add(NumberIn(below.Children()));
        for (const Ref<Component>& component : below.Components()) {
            if (const auto* label = dynamic_cast<const Label*>(component.Get())) {
                if (Shows(*label)) add(Markup::WithoutTags(label->Text()));
                // Hidden labels end here too; otherwise the search for a text field below could
                // bring their text back.
                continue;
            }
            // Other components are read through their class description: any with a field "text"
            // of the kind Text, as long as it is enabled.
            const Field* field = component->Class().fields().Find("text");
            if (!field || field->type->kind != Kind::Text || !component->Enabled()) continue;
            add(WriteValue(*field->type, field->In(static_cast<Object*>(component.Get()))));
        }
    });
    return all;
}

std::string Sight::NamesLike(std::string_view path) {
    const size_t slash = path.rfind('/');
    // A slash at 0, as in "/OK", has nothing before it to find, so such a path goes straight to
    // the names below.
    if (slash != path.npos && slash > 0) {
        const auto above = Find(path.substr(0, slash));
        const std::string buttons = above.empty() ? "" : ButtonsBelow(*above.front());
        if (!buttons.empty()) return buttons;
    }
    // Without a slash rfind gives npos, and npos + 1 is 0: the whole path is the name.
    const std::string name = ToLower(path.substr(path.rfind('/') + 1));
    std::set<std::string> visible, buttons;
    ForEachActive([&](const Node& node) {
        if (node.Name().empty() || !IsVisible(node)) return;
        visible.insert(node.Name());
        if (node.Get<Button>()) buttons.insert(node.Name());
    });
    std::vector<std::string> like;
    for (const std::string& known : visible) {
        const std::string lower = ToLower(known);
        // Either may contain the other, whatever the case: "ok" finds "OkButton", and "okbutton2"
        // finds it as well.
        if (lower.find(name) != lower.npos || name.find(lower) != name.npos) like.push_back(known);
    }
    // Each step is for when the one before gave nothing: the nearest name, then the visible
    // buttons, then all visible names.
    if (like.empty()) like.push_back(Nearest(name, {visible.begin(), visible.end()}));
    if (like.front().empty()) like.assign(buttons.begin(), buttons.end());
    if (like.empty()) like.assign(visible.begin(), visible.end());
    if (like.size() > MostNames) like.resize(MostNames);
    return like.empty() ? "nothing" : fmt::format("{}", fmt::join(like, ", "));
}

}  // namespace host
