/*
 * Spreads a layout over the extra height of a tall screen when it wakes, and remembers what it
 * moved. OnWake measures that height and either moves its node whole or calls Divide, which hands
 * the children to Place; that moves or stretches a node, or divides it in turn. The moves gather
 * in m_shifts. The static ShiftAt reads those of all TallScreens later, to tell where a place of
 * the common layout is now.
 */
#include "game/ui/widgets/TallScreen.h"

#include <algorithm>
#include <cmath>

#include "game/ui/widgets/UtilUIAnchor.h"
#include "toolkit/DialogFrame.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/TouchBox.h"
#include "toolkit/UiRoot.h"

namespace game {

COMPONENT(TallScreen)

namespace {

constexpr float CommonHalfHeight = 569;  // of a screen of 9:16
constexpr float FrameHeight = 400;       // what is as high as that stands around others

/// The panel of a list that scrolls up and down, if the node is one.
Ref<Panel> ListOf(const Node& node) {
    const auto rows = node.Get<RowList>();
    const auto view = rows ? Ref<ScrollView>(rows->view) : node.Get<ScrollView>();
    if (!view || view->direction != ScrollDirection::Vertical) return nullptr;
    return &view->GetPanel();
}

Node* FindList(const Node& group) {
    for (const auto& node : group.Children()) {
        if (ListOf(*node)) return node.Get();
    }
    return nullptr;
}

/// In units from the screen's middle.
bool ShowsAt(const Node& node, Vec2 place, const Node& root) {
    const Vec3 point = Vec3(place, 0) * root.WorldScale();
    return std::ranges::any_of(node.GetAllBelow<Widget>(), [&](const Ref<Widget>& widget) {
        const Vec3 away = glm::abs(point - widget->WorldCentre());
        const Vec3 size = Vec3(widget->Size(), 0) * widget->Owner().WorldScale();
        // The distance is from the centre but the size is the whole one, hence the 2: a widget 100
        // wide reaches 50 to each side.
        if (away.x * 2 > size.x || away.y * 2 > size.y) return false;
        const auto panel = widget->Owner().GetAbove<Panel>();  // a list's may hide it
        return !panel || panel->Shows(point);
    });
}

}  // namespace

void TallScreen::OnWake() {
    const auto root = UiRoot::Of(Owner());
    m_more = root ? root->HalfHeight() - CommonHalfHeight : 0;
    if (m_more <= 0) return;
    if (whole == Whole::No) return Divide(Owner());
    // With 113.8 units more, the screen is 1.2 times as tall as a common one: a `most` of 1.5
    // gives 1.2, one of 1.1 gives 1.1, and the default of 1 keeps the size.
    const float times = std::min(most, 1 + m_more / CommonHalfHeight);
    Owner().SetLocalScale(Owner().LocalScale() * Vec3(times, times, 1));
    MoveY(Owner(), whole == Whole::Middle ? 0 : whole == Whole::Upper ? m_more : -m_more, times);
}

Vec2 TallScreen::ShiftAt(Vec2 place) {
    Vec2 inList(0);  // that of rows, also of those that a common phone has no room for
    for (const auto& screen : World::FindAllType<TallScreen>()) {
        const auto root = UiRoot::Of(screen->Owner());
        if (!root) continue;
        for (const Shift& shift : screen->m_shifts) {
            if (!shift.node || !shift.node->ActiveInTree()) continue;
            // Each shift is tried as if the place belonged to its node; it counts only if the node
            // shows something at the place that results.
            const Vec2 now = shift.Move(place, root->Owner());
            if (!ShowsAt(*shift.node, now, root->Owner())) continue;
            // What stands outside lists wins at once. A hit in a list is only kept for the case
            // that nothing else is found.
            if (!ListOf(*shift.node) && !shift.node->GetAbove<ScrollView>()) return now - place;
            inList = now - place;
        }
    }
    return inList;
}

Vec2 TallScreen::Shift::Move(Vec2 place, const Node& root) const {
    // The origin is where the node stands now, already moved, so the distance is added to the
    // place before the two are compared. For a node moved from 0 to 100 and enlarged 1.2 times, a
    // place at 50 is now at 100 + (50 + 100 - 100) * 1.2 = 160.
    const Vec2 origin(node->Position() / root.WorldScale());
    return origin + (place + Vec2(0, distance) - origin) * times;
}

void TallScreen::Divide(const Node& group) {
    Parts parts{static_cast<float>(upper), static_cast<float>(lower)};
    if (const Node* list = FindList(group)) {
        // Both limits meet at the list's middle, so no part stays in place: a sibling at or above
        // it goes up, one below it goes down.
        parts.upper = parts.lower = list->LocalPosition().y + ListOf(*list)->centre.y;
        const auto box = group.Get<TouchBox>();
        if (box) box->SetSize(box->Size() + Vec3(0, 2 * m_more, 0));
    }
    for (const auto& node : group.Children()) {
        const bool placesItself =
            node->Get<TallScreen>() || node->Get<UtilUIAnchor>() || node->Get<DialogFrame>();
        if (!placesItself) Place(*node, parts);
    }
}

void TallScreen::Place(Node& node, Parts parts) {
    if (const auto panel = ListOf(node)) {
        if (const auto rows = node.Get<RowList>()) {
            rows->height += static_cast<int>(2 * m_more);
            // The node itself isn't moved, only its height grows, so the shift of the rows is
            // recorded by hand for ShiftAt.
            m_shifts.push_back({&node, m_more, 1});  // its rows hang from its upper edge
            return;
        }
        panel->size.y += 2 * m_more;
        // The panel grows at both ends, so its contents follow the upper edge.
        for (const auto& contents : node.Children()) MoveY(*contents, m_more);
        return;
    }
    const float y = node.LocalPosition().y;
    const auto widget = node.Get<Widget>();
    // A node without a widget is just a group when it is in the middle or holds a list; its
    // children are then judged one by one.
    if (!widget && (y == 0 || FindList(node))) return Divide(node);
    const Rectangle area = widget ? widget->Area() : Rectangle{};
    const bool isFrame = area.Size().y >= FrameHeight;
    if (y == 0 && !isFrame) return;  // its place is found later
    const float up = ShiftAt(y + area.high.y, parts), down = ShiftAt(y + area.low.y, parts);
    if (up == down || !isFrame) {
        // A small widget that reaches into both outer parts, or into neither, stays. Otherwise its
        // own position decides: with 100 more and the usual limits, one at 250 that reaches up to
        // 350 stays, since 250 is below 300.
        MoveY(node, up == -down ? 0 : ShiftAt(y, parts));
        return;
    }
    Stretch(*widget, up, down);
    Divide(node);
}

/// Moves its upper edge up by `up`, its lower one by `down`.
void TallScreen::Stretch(Widget& widget, float up, float down) {
    const Vec2 size = widget.Size();
    const float height = size.y + up - down;
    // The pivot divides the growth: with up 100, down 0 and a pivot in the middle, the height
    // grows by 100 and the node rises by 50, which leaves the lower edge where it was.
    MoveY(widget.Owner(), down + widget.Pivot().y * (up - down));
    // A picture behind all keeps its shape.
    const auto picture = dynamic_cast<PictureView*>(&widget);
    const bool isBackground = picture && size.x >= UiRoot::UsualWidth;
    const float width = isBackground && !hanging ? size.x * height / size.y : size.x;
    // Grown from 1000 to 1200, it shows the texture from -0.2 to 1: the top stays at the top, and
    // what is below 0 lies outside the texture.
    if (isBackground && hanging) picture->SetUv({0, 1 - height / size.y, 1, height / size.y});
    const auto box = widget.Get<TouchBox>();
    // Compared before the size changes; a touch box that had another height on purpose or by
    // layout isn't fitted.
    const bool fits = box && std::abs(box->Size().y - size.y) < 1;
    widget.SetSize(static_cast<int>(width), static_cast<int>(height));
    if (fits) widget.FitTouchBox();
}

void TallScreen::MoveY(Node& node, float distance, float times) {
    // `times` is only recorded here; the caller has set the scale already.
    if (distance == 0 && times == 1) return;
    node.SetLocalPosition(node.LocalPosition() + Vec3(0, distance, 0));
    m_shifts.push_back({&node, distance, times});
}

float TallScreen::ShiftAt(float y, Parts parts) const {
    if (y >= parts.upper) return m_more;
    return y <= parts.lower ? -m_more : 0;
}

}  // namespace game
