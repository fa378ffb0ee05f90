#pragma once

#include <concepts>
#include <functional>
#include <limits>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Node.h"
#include "engine/core/Routine.h"
#include "engine/motion/Easing.h"

namespace engine {

ENUM(Loop, Once, Repeat, PingPong)

/// How a tween runs. All of it has a default: {.seconds = 0.3f, .easing = Easing::QuadOut}
struct TweenOptions {
    float seconds = 1;
    float speed = 0;  // units (degrees, for a rotation) a second, in place of `seconds`
    float delay = 0;
    Easing easing = Easing::ExpoOut;
    Loop loop = Loop::Once;
    bool local = false;                // places and angles below the parent, not in the world
    bool realTime = false;             // goes on while the time scale is 0
    std::string name;                  // for Stop
    std::function<void()> onStart;     // after the delay
    std::function<void()> onUpdate;    // after each step
    std::function<void()> onComplete;  // after the last step, or at the end of each pass of a loop
};

/// Some axes of a place, an angle or a scale: {.y = 5} leaves x and z as they are.
struct Axes {
    struct Named {
        explicit Named() = default;  // keeps {1, 2, 3} a Vec3
    };
    static constexpr float Same = std::numeric_limits<float>::quiet_NaN();

    Named named{};
    float x = Same, y = Same, z = Same;
};

/// Whose node moves: a node, a component, or a reference to either.
struct TweenTarget {
    TweenTarget(Node& target) : node(target) {}
    TweenTarget(Component& component) : node(component.Owner()) {}
    TweenTarget(const Ref<Node>& target) : node(*target) {}
    template <std::derived_from<Component> T>
    TweenTarget(const Ref<T>& component) : node((*component).Owner()) {}

    Node& node;
};

/// Names a started tween. A routine can wait until it has ended or was stopped:
///     const auto slide = Tween::Move(m_Panel, {.x = 0});
///     co_await slide;
class TweenHandle {
public:
    TweenHandle() = default;
    explicit TweenHandle(int id) : m_id(id) {}

    bool Running() const;
    void Stop();

    Wait operator co_await() const&;
    // GCC 12 destroys the options twice when the call itself is awaited.
    Wait operator co_await() const&& = delete;

private:
    int m_id = 0;
};

/// Moves a node, or any value, over time:
///
///     Tween::Move(m_Panel, {.x = 0}, {.seconds = 0.3f, .easing = Easing::QuadOut, .local = true});
///     Tween::Value(*this, 0, 1, [this](float alpha) { m_Sprite->SetAlpha(alpha); });
///
/// A tween belongs to its node: it ends without a word when that is destroyed, but goes on while it
/// is inactive. Any number run side by side. It starts from where the node is once the delay is
/// over, and the last step gives the exact end value. Stopping one leaves the node where it is and
/// never calls onComplete. Callbacks may start, stop and destroy anything.
class Tween {
public:
    using Options = TweenOptions;

    static TweenHandle Move(TweenTarget target, Axes to, Options options = {});
    /// Along the node's own axes, or the parent's if `local`.
    static TweenHandle MoveBy(TweenTarget target, Vec3 distance, Options options = {});
    /// Puts the node there now, and moves it back to where it was. So do the other From forms.
    static TweenHandle MoveFrom(TweenTarget target, Axes from, Options options = {});
    /// Smoothly through all points, each the same share of the time from the next.
    static TweenHandle MovePath(TweenTarget target, std::vector<Vec3> points, Options options = {});

    /// To these angles in degrees: the short way, or with the whole turns that they add.
    static TweenHandle Rotate(TweenTarget target, Axes to, Options options = {});
    static TweenHandle RotateFrom(TweenTarget target, Axes from, Options options = {});
    /// About the node's own axis `degrees`, by its length. A loop goes on turning.
    static TweenHandle RotateBy(TweenTarget target, Vec3 degrees, Options options = {});
    static TweenHandle RotateTurns(TweenTarget target, Vec3 turns, Options options = {}) {
        return RotateBy(target, turns * 360.0f, std::move(options));
    }

    static TweenHandle Scale(TweenTarget target, Axes to, Options options = {});
    static TweenHandle ScaleFrom(TweenTarget target, Axes from, Options options = {});

    // Out by the amount and back, dying away; the node ends exactly where it started.
    static TweenHandle PunchScale(TweenTarget target, Vec3 amount, Options options = {});
    static TweenHandle PunchRotation(TweenTarget target, Vec3 degrees, Options options = {});
    static TweenHandle Shake(TweenTarget target, Vec3 amount, Options options = {});

    /// Hands over a value each frame, the last one exactly.
    static TweenHandle Value(TweenTarget target, float from, float to,
                             std::function<void(float)> set, Options options = {});
    static TweenHandle Value(TweenTarget target, Colour from, Colour to,
                             std::function<void(Colour)> set, Options options = {});
    /// One number of a node or component by its name, as NodeProperty has it: "Label.colour.a".
    static TweenHandle Property(TweenTarget target, std::string_view name, float to,
                                Options options = {});
    /// Moves nothing: a timer that ends with its node.
    static TweenHandle Wait(TweenTarget target, Options options);

    static void Stop(TweenTarget target);
    static void Stop(TweenTarget target, std::string_view name);
    static void StopAll(std::string_view name);  // on any node

    // A Vec3 names all three axes.
    static TweenHandle Move(TweenTarget target, Vec3 to, Options options = {}) {
        return Move(target, All(to), std::move(options));
    }
    static TweenHandle MoveFrom(TweenTarget target, Vec3 from, Options options = {}) {
        return MoveFrom(target, All(from), std::move(options));
    }
    static TweenHandle Rotate(TweenTarget target, Vec3 to, Options options = {}) {
        return Rotate(target, All(to), std::move(options));
    }
    static TweenHandle RotateFrom(TweenTarget target, Vec3 from, Options options = {}) {
        return RotateFrom(target, All(from), std::move(options));
    }
    static TweenHandle Scale(TweenTarget target, Vec3 to, Options options = {}) {
        return Scale(target, All(to), std::move(options));
    }
    static TweenHandle ScaleFrom(TweenTarget target, Vec3 from, Options options = {}) {
        return ScaleFrom(target, All(from), std::move(options));
    }

private:
    static Axes All(Vec3 values) { return {.x = values.x, .y = values.y, .z = values.z}; }
};

}  // namespace engine
