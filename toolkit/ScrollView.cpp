#include "toolkit/ScrollView.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollBar.h"
#include "toolkit/SpringTo.h"
#include "toolkit/Widget.h"

namespace toolkit {

COMPONENT(ScrollView)

namespace {

constexpr float UnitsPerStep = 50;
constexpr float FollowSpeed = 20;      // share of the finger's speed taken over in a second
constexpr float Friction = 3;          // share of its speed that a rolling view loses in a second
constexpr float PushSpeed = 12;        // share of the way to go that a push makes in a second
constexpr float SlowestPush = 150;     // units a second: it doesn't creep to its end
constexpr float FlickSpeed = 400;      // units a second
constexpr float SpringSpeed = 14;      // the same, back inside the limits
constexpr float SlowestRoll = 20;      // units a second; slower ones stop
constexpr float SlowRoll = 80;         // the same; a tap on slower content isn't meant to stop it
constexpr float PullOutside = 0.4f;    // how far content follows a finger beyond its limits
constexpr float SmallestMove = 0.25f;  // units

int Axis(ScrollDirection direction) {
    return direction == ScrollDirection::Horizontal ? 0 : 1;
}

/// The share of a way that is made in this frame, when `speed` of it is made in a second.
float Share(float speed) {
    return 1 - std::exp(-speed * Time::RealDelta());
}

void AddBounds(const Node& node, const Mat4& place, Rectangle& bounds, bool& any) {
    auto add = [&](const Rectangle& area) {
        for (const Vec2 corner :
             {area.low, area.high, Vec2(area.low.x, area.high.y), Vec2(area.high.x, area.low.y)}) {
            const Vec2 point(place * Vec4(corner, 0, 1));
            if (!any) bounds = {point, point};
            any = true;
            bounds.Add(point);
        }
    };
    bool window = false;
    node.ForComponents([&](Component& component) {
        if (const auto* widget = dynamic_cast<Widget*>(&component)) {
            if (widget->Enabled()) add(widget->Area());
        } else if (const auto* panel = dynamic_cast<Panel*>(&component)) {
            if (panel->clip == PanelClip::None) return;
            add(panel->Window());
            window = true;
        }
    });
    if (window) return;  // of what lies inside, only that much shows
    node.ForChildren([&](const Node& child) {
        if (child.Active()) AddBounds(child, place * child.LocalMatrix(), bounds, any);
    });
}

}  // namespace

void ScrollView::OnWake() {
    m_home = GetPanel().offset;
    for (const auto& bar : {horizontalBar, verticalBar}) {
        if (bar) bar->SetView(this);
    }
    UpdateBars();  // none beside what is still to be filled
}

void ScrollView::OnEnable() {
    RaisePanel();
}

void ScrollView::OnReplanted() {
    RaisePanel();
}

void ScrollView::RaisePanel() const {
    Panel& panel = GetPanel();
    const Ref<Panel> around = panel.OuterPanel();
    if (!around || std::pair(panel.sortingOrder, panel.depth) >
                       std::pair(around->sortingOrder, around->depth)) {
        return;
    }
    panel.sortingOrder = around->sortingOrder;
    panel.depth = around->depth + 1;
}

Panel& ScrollView::GetPanel() const {
    if (!m_panel) m_panel = Get<Panel>();
    return m_panel ? *m_panel : Owner().Add<Panel>();
}

Rectangle ScrollView::ContentBounds() const {
    Rectangle bounds;
    bool any = false;
    Owner().ForChildren([&](const Node& child) {
        if (child.Active()) AddBounds(child, child.LocalMatrix(), bounds, any);
    });
    return bounds;
}

/// Content comes to rest clear of the soft edges, half at either end.
Rectangle ScrollView::InnerWindow() const {
    const Panel& panel = GetPanel();
    const Rectangle window = panel.Window();
    return {window.low + panel.softness * 0.5f, window.high - panel.softness * 0.5f};
}

bool ScrollView::Exceeds(ScrollDirection way) const {
    const int axis = Axis(way);
    return ContentBounds().Size()[axis] > InnerWindow().Size()[axis] + SmallestMove;
}

Vec2 ScrollView::BackInside(const Rectangle& content) const {
    Vec2 back(0);
    if (!limited || content.Size() == Vec2(0)) return back;
    const Rectangle window = InnerWindow();
    const int axis = Axis(direction);
    const float toLow = window.low[axis] - content.low[axis];
    const float toHigh = window.high[axis] - content.high[axis];
    if (content.Size()[axis] <= window.Size()[axis])
        back[axis] = axis == 0 ? toLow : toHigh;  // it starts on the left, or at the top
    else if (toLow < 0)
        back[axis] = toLow;
    else if (toHigh > 0)
        back[axis] = toHigh;
    return back;
}

void ScrollView::MoveBy(Vec3 distance) {
    GetPanel().MoveUnderWindow(distance);
}

void ScrollView::MoveContent(Vec2 distance) {
    if (distance != Vec2(0)) MoveBy(Vec3(distance * Vec2(Owner().LocalScale()), 0));
}

void ScrollView::SetPosition(float x, float y, bool updateBars) {
    Stop();
    const Rectangle content = ContentBounds(), window = InnerWindow();
    const Vec2 start(window.low.x - content.low.x, window.high.y - content.high.y);
    const Vec2 end(window.high.x - content.high.x, window.low.y - content.low.y);
    Vec2 move = start + (end - start) * Vec2(x, y);
    if (content.Size() == Vec2(0)) move = GetPanel().offset - m_home;
    move[1 - Axis(direction)] = 0;
    MoveContent(move);
    if (updateBars) UpdateBars(content);
}

Vec2 ScrollView::PositionOf(const Rectangle& content) const {
    const Rectangle window = InnerWindow();
    const Vec2 range = content.Size() - window.Size();
    const Vec2 gone(window.low.x - content.low.x, content.high.y - window.high.y);
    auto share = [](float gone, float range) {
        return range > SmallestMove ? glm::clamp(gone / range, 0.0f, 1.0f) : 0.0f;
    };
    return {share(gone.x, range.x), share(gone.y, range.y)};
}

void ScrollView::Push(float steps) {
    m_velocity = Vec2(0);
    const float distance = steps * UnitsPerStep;
    if (std::abs(distance) >= SmallestMove) {
        const Vec2 rest = m_push;
        Stop();
        m_push = rest;
        // Up and to the right end: both ways the content goes towards smaller coordinates.
        m_push[Axis(direction)] -= distance;
    }
    Refresh();
}

void ScrollView::Refresh() {
    const Rectangle content = ContentBounds();
    m_returning = BackInside(content) != Vec2(0);
    UpdateBars(content);
}

void ScrollView::UpdateBars(const Rectangle& content) {
    if (!horizontalBar && !verticalBar) return;
    const Vec2 position = PositionOf(content);
    const Vec2 share = InnerWindow().Size() / glm::max(content.Size(), Vec2(1));
    if (horizontalBar) horizontalBar->Show(*this, position.x, share.x);
    if (verticalBar) verticalBar->Show(*this, position.y, share.y);
}

void ScrollView::Stop() {
    m_velocity = m_push = Vec2(0);
    m_returning = false;
    if (const auto spring = Get<SpringTo>()) spring->SetEnabled(false);
}

bool ScrollView::Hold(int finger) {
    if (m_finger >= 0) return false;  // another finger has it
    const bool rolled = glm::length(m_velocity) > SlowRoll;
    Stop();
    m_finger = finger;
    return rolled;
}

void ScrollView::DragBy(int finger, Vec2 distance) {
    if (finger != m_finger) return;
    if (!m_dragging) {
        m_dragging = true;
        onDragStart(Owner());
    }
    const int axis = Axis(direction);
    distance[1 - axis] = 0;
    const Rectangle content = ContentBounds();
    if (const float way = distance[axis] / Owner().LocalScale()[axis]; way != 0) {
        Vec2 moved(0);
        moved[axis] = way;
        const float outside = -BackInside({content.low + moved, content.high + moved})[axis];
        const float pull = effect == ScrollEffect::MomentumAndSpring ? PullOutside : 0;
        distance *= 1 - (1 - pull) * std::clamp(outside / way, 0.0f, 1.0f);
    }
    m_dragged += distance;
    MoveBy(Vec3(distance, 0));
    UpdateBars(content);
}

void ScrollView::LetGo(int finger) {
    if (finger != m_finger) return;
    m_finger = -1;
    m_returning = true;
    if (std::exchange(m_dragging, false)) {
        // A finger that leaves amid a frame only looks slower.
        const Vec2 last = FingerVelocity();
        if (glm::dot(last - m_velocity, last) > 0) m_velocity = last;
        onDragFinish(Owner());
    }
    onRelease(Owner());
}

Vec2 ScrollView::FingerVelocity() const {
    const float seconds = Time::RealDelta();
    if (seconds <= 0) return m_velocity;
    return glm::mix(m_velocity, m_dragged / seconds, Share(FollowSpeed));
}

void ScrollView::Release() {
    m_finger = -1;
    m_dragging = false;
    m_velocity = Vec2(0);
}

void ScrollView::OnDisable() {
    Release();
    m_push = Vec2(0);
}

void ScrollView::OnFrame() {
    if (m_dragging) m_velocity = FingerVelocity();
    m_dragged = Vec2(0);
    if (m_finger >= 0) return;
    if (m_push == Vec2(0) && m_velocity == Vec2(0) && !m_returning) return;

    const Vec2 push = m_push;
    const bool pushed = push != Vec2(0);
    Vec2 move(0);
    if (pushed) {
        const float least = SlowestPush * Time::RealDelta() / glm::length(m_push);
        move = m_push * std::min(std::max(Share(PushSpeed), least), 1.0f);
        m_push -= move;
    } else if (m_velocity != Vec2(0)) {
        move = m_velocity * Time::RealDelta();
        m_velocity *= 1 - Share(Friction);
        if (glm::length(m_velocity) < SlowestRoll) m_velocity = Vec2(0);
    }
    MoveBy(Vec3(move, 0));

    const Rectangle content = ContentBounds();
    const Vec2 back = BackInside(content);
    const bool springs = effect == ScrollEffect::MomentumAndSpring;
    m_returning = springs && glm::length(back) > SmallestMove;
    if (back != Vec2(0)) {
        m_velocity = m_push = Vec2(0);
        if (move == Vec2(0) && springs)
            MoveContent(m_returning ? back * Share(SpringSpeed) : back);
        else if (move != Vec2(0))  // it has just run over its end
            MoveContent(springs && !pushed ? back * (1 - PullOutside) : back);
    }
    UpdateBars(content);
    if (move == Vec2(0) || m_push != Vec2(0) || m_velocity != Vec2(0)) return;
    // A finger that let go beyond the end has told so already.
    if (pushed || glm::length(back) <= glm::length(move)) onDragFinish(Owner());
    if (!pushed) return;
    // It ends like a flick: a picker goes on to the next item at least.
    m_velocity = glm::normalize(push) * FlickSpeed;
    onRelease(Owner());
    m_velocity = Vec2(0);
}

}  // namespace toolkit
