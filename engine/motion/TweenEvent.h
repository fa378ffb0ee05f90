#pragma once

#include <string>
#include <vector>

#include "engine/core/ClassInfo.h"
#include "engine/motion/Tween.h"

namespace engine {

/// A tween that a scene file sets up and others play by its name:
///     <TweenEvent tweenName="Appear" kind="MoveFrom" amount="-700 0 0" axes="x" seconds="0.3"
///                 call="OnAppeared"/>
class TweenEvent : public Component {
public:
    INNER_ENUM(Motion, Move, MoveBy, MoveFrom, MovePath, Rotate, RotateBy, RotateFrom, Scale,
               ScaleFrom, PunchScale, PunchRotation, Shake, Property)

    void Play();
    void Stop();

    FIELDS(tweenName, kind, moved, amount, axes, points, property, seconds, delay, easing, loop,
           local, realTime, call, receiver)
    METHODS(TweenEvent, Play, Stop)

    std::string tweenName;
    Motion kind = Motion::Move;
    Ref<Node> moved;  // left out: its own node
    Vec3 amount{0};   // the place, distance, angles or scale; for Property, its x
    std::string axes = "xyz";
    std::vector<Vec3> points;  // for MovePath
    std::string property;      // for Property: see NodeProperty
    float seconds = 1;
    float delay = 0;
    Easing easing = Easing::ExpoOut;
    Loop loop = Loop::Once;
    bool local = true;
    bool realTime = false;
    std::string call;    // a method to call when it is complete
    Ref<Node> receiver;  // whose; left out: its own node's
};

}  // namespace engine
