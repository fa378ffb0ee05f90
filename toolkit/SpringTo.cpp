/*
 * Eases a node towards a target below its parent, a share of the way each frame, then switches
 * itself off and calls its handlers. MoveTo keeps the panel's window still and the scroll view's
 * bars up to date.
 */
#include "toolkit/SpringTo.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollView.h"

namespace toolkit {

COMPONENT(SpringTo)

SpringTo& SpringTo::Start(Node& node, Vec3 target, float speed) {
    const auto existing = node.Get<SpringTo>();
    SpringTo& spring = existing ? *existing : node.Add<SpringTo>();
    spring.onArrive.Clear();
    spring.target = target;
    spring.speed = speed;
    if (speed >= AtOnce) spring.MoveTo(target);
    spring.SetEnabled(speed < AtOnce);
    return spring;
}

SpringTo& SpringTo::StartInside(ScrollView& view, float y) {
    Node& node = view.Owner();
    const Vec3 place = node.LocalPosition();
    // Finds an end by really moving the view there, without its bars; MoveBy below undoes it.
    // SetPosition also stops a running spring, so Start has to come last.
    const auto end = [&](float share) {
        view.SetPosition(0, share, false);
        return node.LocalPosition().y;
    };
    const float first = end(0);
    const float last = std::max(end(1), first);  // lower when all of it fits into the window
    view.MoveBy(place - node.LocalPosition());
    return Start(node, {place.x, std::clamp(y, first, last), place.z});
}

void SpringTo::OnFrame() {
    constexpr float Near = 0.5f;
    const Vec3 from = Owner().LocalPosition(), way = target - from;
    if (glm::length(way) > Near) {
        // At speed 8 and 60 frames a second this makes about an eighth of the way left; the
        // exponent keeps the pace alike at other frame rates.
        MoveTo(from + way * (1 - std::exp(-speed * Time::RealDelta())));
        return;
    }
    MoveTo(target);
    SetEnabled(false);  // first: a handler may start it again
    onArrive(Owner());
}

void SpringTo::MoveTo(Vec3 position) {
    if (const auto panel = Get<Panel>()) {
        panel->MoveUnderWindow(position - Owner().LocalPosition());
    }
    Owner().SetLocalPosition(position);
    if (const auto view = Get<ScrollView>()) view->UpdateBars();
}

}  // namespace toolkit
