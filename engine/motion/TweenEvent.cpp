/*
 * Turns the fields that a scene sets into one call of Tween. Play reads them afresh each time, so
 * a changed field counts from the next Play on. No handle is kept: Stop looks for the tween by its
 * node and tweenName.
 */
#include "engine/motion/TweenEvent.h"

namespace engine {

void TweenEvent::Play() {
    Node& node = moved ? *moved : Owner();
    TweenOptions options{.seconds = seconds,
                         .delay = delay,
                         .easing = easing,
                         .loop = loop,
                         .local = local,
                         .realTime = realTime,
                         .name = tweenName};
    if (!call.empty()) {
        // Holds copies of the receiver and the method name instead of this component, and tests
        // the receiver since it may be gone by then. In a loop the call is sent after each pass.
        options.onComplete = [told = receiver ? receiver : Ref<Node>(&Owner()), call = call] {
            if (told) told->Send(call, {}, Receiver::Needed);
        };
    }
    // Axes start as Same, so one whose letter is missing isn't moved: amount "-700 0 0" with axes
    // "x" gives {-700, Same, Same}.
    Axes some;
    if (axes.find('x') != std::string::npos) some.x = amount.x;
    if (axes.find('y') != std::string::npos) some.y = amount.y;
    if (axes.find('z') != std::string::npos) some.z = amount.z;
    switch (kind) {
        case Motion::Move:
            Tween::Move(node, some, options);
            break;
        case Motion::MoveBy:
            Tween::MoveBy(node, amount, options);
            break;
        case Motion::MoveFrom:
            Tween::MoveFrom(node, some, options);
            break;
        case Motion::MovePath:
            Tween::MovePath(node, points, options);
            break;
        case Motion::Rotate:
            Tween::Rotate(node, some, options);
            break;
        case Motion::RotateBy:
            Tween::RotateBy(node, amount, options);
            break;
        case Motion::RotateFrom:
            Tween::RotateFrom(node, some, options);
            break;
        case Motion::Scale:
            Tween::Scale(node, some, options);
            break;
        case Motion::ScaleFrom:
            Tween::ScaleFrom(node, some, options);
            break;
        case Motion::PunchScale:
            Tween::PunchScale(node, amount, options);
            break;
        case Motion::PunchRotation:
            Tween::PunchRotation(node, amount, options);
            break;
        case Motion::Shake:
            Tween::Shake(node, amount, options);
            break;
        case Motion::Property:
            // The target is one number, so y and z of the amount are ignored here.
            Tween::Property(node, property, amount.x, options);
            break;
    }
}

void TweenEvent::Stop() {
    Tween::Stop(moved ? *moved : Owner(), tweenName);
}

COMPONENT(TweenEvent)

}  // namespace engine
