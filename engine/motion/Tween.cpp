/*
 * Moves values over time, with one Run for each started tween. The Tween functions fill in a run
 * of the fitting kind and pass it to TweenRunner, whose Step walks them in the tweens phase:
 * StepOne waits out the delay, lets Begin read the starting state, turns the clock into a Progress
 * and hands that to Apply. Stopping only marks a run as ended; Step drops marked runs after its
 * walk. Handles know their run by its id alone.
 */
#include "engine/motion/Tween.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/motion/NodeProperty.h"

namespace engine {

namespace {

struct Progress {
    float time;   // 0 to 1 in this pass
    float eased;  // the same along the easing curve; runs back when the loop does
    int pass;
    bool end;  // the last step of all: the exact end value is due
};

/// A started tween. What it moves is up to the classes below.
struct Run {
    virtual ~Run() = default;

    /// The delay is over.
    virtual void Begin(Node&, const std::vector<std::unique_ptr<Run>>& /*all*/) {}
    virtual void Apply(Node&, const Progress&) {}
    /// From start to end, for those that may have a speed.
    virtual float Distance() const { return 0; }

    int id = 0;
    Ref<Node> node;
    TweenOptions options;
    double started = 0;
    int startFrame = 0;
    int pass = 0;
    bool begun = false;
    bool ended = false;
};

// The end is returned as it is because from + (to - from) can round off: in floats, 1e8 towards 1
// would end at 0. A t outside 0 to 1 goes beyond the ends.
float Mix(float from, float to, float t) {
    return t == 1 ? to : from + (to - from) * t;
}

struct ValueRun : Run {
    void Apply(Node&, const Progress& now) override { set(Mix(from, to, now.eased)); }
    float Distance() const override { return std::abs(to - from); }

    float from, to;
    std::function<void(float)> set;
};

struct PropertyRun : ValueRun {
    // Reads the start only now, so that changes during the delay count. `set` captures this, which
    // has to wait until Start has moved the run to the heap. One number is moved, so the name
    // should pick one, such as position.x.
    void Begin(Node&, const std::vector<std::unique_ptr<Run>>&) override {
        from = property.Read().x;
        set = [this](float value) {
            if (property) property.Write(Vec4(value, 0, 0, 0));
        };
    }

    NodeProperty property;
};

/// The place, the angles or the scale of a node: three numbers, of which it moves some.
struct AxesRun : Run {
    enum What { Place, Angles, Scale };

    Vec3 Read(const Node& moved) const {
        if (what == Scale) return moved.LocalScale();
        if (what == Place) return options.local ? moved.LocalPosition() : moved.Position();
        // From 359.995 to 360 the way would be 0.005, hardly a move. Read as -0.005 it is 360.005,
        // which Unwind keeps as a whole turn.
        Vec3 angles = options.local ? moved.LocalEuler() : moved.Euler();
        for (int i = 0; i < 3; ++i) {
            if (angles[i] > 359.99f) angles[i] -= 360;  // nearly 0: a turn too few, else
        }
        return angles;
    }
    void Write(Node& moved, Vec3 value) const {
        if (what == Scale)
            moved.SetLocalScale(value);
        else if (what == Angles)
            options.local ? moved.SetLocalEuler(value) : moved.SetEuler(value);
        else
            options.local ? moved.SetLocalPosition(value) : moved.SetPosition(value);
    }

    void Begin(Node& moved, const std::vector<std::unique_ptr<Run>>&) override {
        if (!placed) from = Read(moved);
        // A local distance goes along the parent's axes, another one along the node's own, as they
        // lie when the run begins.
        if (by) to = from + (options.local ? to : moved.Rotation() * to);
        for (int i = 0; i < 3; ++i) {
            // NaN marks an axis that is left alone. Its end becomes its start, so that Distance
            // and Unwind get numbers.
            moves[i] = !std::isnan(to[i]);
            if (!moves[i]) to[i] = from[i];
        }
        if (what == Angles) Unwind();
    }

    void Apply(Node& moved, const Progress& now) override {
        // Other tweens may move the other axes. Angles can't be told apart like that.
        Vec3 value = what == Angles ? from : Read(moved);
        for (int i = 0; i < 3; ++i) {
            if (moves[i]) value[i] = Mix(from[i], to[i], now.eased);
        }
        Write(moved, value);
    }

    float Distance() const override { return glm::distance(from, to); }

    /// The short way round, unless whole turns were asked for. Half a turn is a positive one.
    void Unwind() {
        // Shifts the start by a turn, not the end, so the end value stays as asked. From 10 to 350
        // the way is 340: the start becomes 370 and the node turns back by 20. From 180 to 0 it is
        // -180: the start becomes -180. The margin lets a way slightly off 180 count as half a
        // turn.
        constexpr float rounding = 0.001f;
        for (int i = 0; i < 3; ++i) {
            const float way = to[i] - from[i];
            if (std::abs(way) >= 360) continue;
            if (way > 180 + rounding) from[i] += 360;
            if (way < -180 + rounding) from[i] -= 360;
        }
    }

    What what;
    Vec3 from{}, to{};
    bool placed = false;  // the node stands at `from` already
    bool by = false;      // `to` is a distance until the run begins
    bool moves[3];
};

struct PathRun : Run {
    void Apply(Node& moved, const Progress& now) override {
        const Vec3 place = At(now.eased);
        options.local ? moved.SetLocalPosition(place) : moved.SetPosition(place);
    }
    float Distance() const override {
        float sum = 0;
        for (size_t i = 1; i < points.size(); ++i) sum += glm::distance(points[i - 1], points[i]);
        return sum;
    }

    // A Catmull-Rom curve through the points; each stretch takes the same share of t, whatever its
    // length. With four points and t = 0.5, place is 1.5: index 1 and u 0.5, midway between the
    // second and third point. At the ends, the first or last point also serves as its own
    // neighbour.
    Vec3 At(float t) const {
        const int last = static_cast<int>(points.size()) - 1;
        const float place = t * static_cast<float>(last);
        // At t = 1 this stays on the last stretch, with u = 1. A single point gives index 0 and u
        // 0.
        const int index = std::clamp(static_cast<int>(place), 0, std::max(last - 1, 0));
        const float u = place - static_cast<float>(index);
        const auto point = [&](int i) { return points[std::clamp(i, 0, last)]; };
        const Vec3 a = point(index - 1), b = point(index), c = point(index + 1),
                   d = point(index + 2);
        if (u == 1) return c;
        return b + 0.5f * u *
                       (c - a +
                        u * (2.0f * a - 5.0f * b + 4.0f * c - d + u * (3.0f * (b - c) + d - a)));
    }

    std::vector<Vec3> points;
};

struct TurnRun : Run {
    void Begin(Node& turned, const std::vector<std::unique_ptr<Run>>&) override {
        from = turned.LocalRotation();
    }
    void Apply(Node& turned, const Progress& now) override {
        // A repeating turn goes on where the last pass ended instead of jumping back. With 90
        // degrees, halfway through pass 5, turns is 5.5 and the angle 495, brought down to 135 to
        // stay precise after many passes.
        const double turns = now.eased + (options.loop == Loop::Repeat ? now.pass : 0);
        const double angle = std::fmod(turns * Distance(), 360);
        if (Distance() == 0) return;
        turned.SetLocalRotation(
            from * glm::angleAxis(static_cast<float>(glm::radians(angle)), degrees / Distance()));
    }
    // The three numbers are one axis with its angle, not turns done one after another: (90, 90, 0)
    // is 127 degrees about the diagonal of x and y.
    float Distance() const override { return glm::length(degrees); }

    Vec3 degrees;
    Quat from;
};

/// Swings about the state in which it found the node, and leaves it exactly so.
struct SwingRun : Run {
    enum What { Scale, Angles, Place };

    void Begin(Node& swung, const std::vector<std::unique_ptr<Run>>& all) override {
        scale = swung.LocalScale();
        rotation = swung.LocalRotation();
        position = swung.LocalPosition();
        // A button that is tapped twice must not come to rest at the size of a swing.
        for (const auto& other : all) {
            const auto* swing = dynamic_cast<const SwingRun*>(other.get());
            if (!swing || swing == this || swing->what != what || swing->node != node) continue;
            if (!swing->begun || swing->ended) continue;
            scale = swing->scale;
            rotation = swing->rotation;
            position = swing->position;
            break;
        }
    }

    void Apply(Node& swung, const Progress& now) override {
        // Goes by time, not eased, so the easing has no say. Only the end step puts the exact
        // state back; a run that is stopped before gets none.
        const Vec3 offset = now.end ? Vec3(0) : amount * (what == Place ? Jitter(now) : Swing(now));
        if (what == Scale) {
            swung.SetLocalScale(scale + offset);
        } else if (what == Angles) {
            swung.SetLocalRotation(now.end ? rotation : rotation * FromEuler(offset));
        } else {
            // The rest place is kept below the parent, so a moving parent carries the shake along.
            swung.SetLocalPosition(options.local ? position + offset : position);
            if (!options.local && !now.end) swung.SetPosition(swung.Position() + offset);
        }
    }

    /// Three times out and back, dying away. The first swing reaches nearly 1.
    static Vec3 Swing(const Progress& now) {
        // The sine makes three full turns in a pass. Near its first peak, at time 1/12, the result
        // is 1.15 * 0.84 = 0.97; the square shrinks the later ones.
        const float left = 1 - now.time;
        return Vec3(1.15f * left * left * std::sin(now.time * 6 * glm::pi<float>()));
    }
    /// Restless, differently on each axis, and dying away.
    Vec3 Jitter(const Progress& now) const {
        // Seconds, not the share of the pass: a longer shake isn't a slower one. The waves weigh
        // 0.6 and 0.4, so the offset never exceeds the amount.
        const float seconds = now.time * options.seconds;
        const auto wave = [&](float a, float b) {
            return (1 - now.time) * (0.6f * std::sin(seconds * a) + 0.4f * std::sin(seconds * b));
        };
        return {wave(83, 131), wave(97, 149), wave(89, 113)};
    }

    What what;
    Vec3 amount;
    Vec3 scale, position;
    Quat rotation;
};

class TweenRunner : public Service {
public:
    TweenRunner() {
        World::At(Phase::Tweens, [this] { Step(); });
    }

    TweenHandle Start(std::unique_ptr<Run> run, TweenTarget target, TweenOptions options);

    template <class Fits>
    void Stop(Fits fits) {
        // Only marks them, as Step may be walking the list right now. The |= keeps those ended
        // that were so before.
        for (const auto& run : m_runs) run->ended |= fits(*run);
    }
    bool Running(int id) const {
        return std::ranges::any_of(m_runs,
                                   [id](const auto& r) { return r->id == id && !r->ended; });
    }

private:
    double Now(const Run& run) { return run.options.realTime ? RealNow() : Time::Now(); }
    double RealNow();
    void Step();
    void StepOne(Run& run, Node& node);
    template <class Callback>
    static void Call(const Run& run, const char* what, Callback&& callback);

    std::vector<std::unique_ptr<Run>> m_runs;  // callbacks add to it while it is walked
    double m_realNow = 0;  // doesn't jump after a long frame: no motion is skipped
    int m_realFrame = 0;   // in which it was counted last
    int m_lastId = 0;
};

TweenHandle TweenRunner::Start(std::unique_ptr<Run> run, TweenTarget target, TweenOptions options) {
    run->id = ++m_lastId;
    run->node = &target.node;
    // Has to come before Now, which reads realTime from the options.
    run->options = std::move(options);
    run->started = Now(*run);
    run->startFrame = Time::Frame();
    m_runs.push_back(std::move(run));
    return TweenHandle(m_lastId);
}

double TweenRunner::RealNow() {
    if (std::exchange(m_realFrame, Time::Frame()) != Time::Frame()) {
        m_realNow += std::min(Time::RealDelta(), Time::LongestFrame);
    }
    return m_realNow;
}

void TweenRunner::Step() {
    // Called even when no run uses real time, or that clock would miss this frame.
    RealNow();
    // By index, with the size read anew: callbacks may add runs, which are then stepped in this
    // same walk. The vector holds pointers, so a Run stays in place when it grows.
    for (size_t i = 0; i < m_runs.size(); ++i) {
        Run& run = *m_runs[i];
        if (run.ended) continue;
        if (Node* node = run.node.Get())
            StepOne(run, *node);
        else
            run.ended = true;
    }
    std::erase_if(m_runs, [](const auto& run) { return run->ended; });
}

void TweenRunner::StepOne(Run& run, Node& node) {
    TweenOptions& options = run.options;
    const double begin = run.started + std::max(options.delay, 0.0f);
    if (Now(run) < begin) return;
    if (!run.begun) {
        // Before Begin, so that what onStart does to the node is part of the starting state. It
        // may also stop the run.
        if (options.onStart) Call(run, "onStart", options.onStart);
        if (run.ended) return;
        run.Begin(node, m_runs);
        run.begun = true;
        // Only after Begin are both ends known: a distance of 6 at a speed of 3 takes 2 seconds.
        if (options.speed > 0) options.seconds = run.Distance() / options.speed;
        // A loop of no length would divide by 0 below.
        if (options.seconds <= 0) options.loop = Loop::Once;
    }

    // Even one of no length ends in a later frame than it started in.
    const bool first = Time::Frame() == run.startFrame;
    const bool end = options.loop == Loop::Once && !first && Now(run) >= begin + options.seconds;
    // 0 in the starting frame and exactly 1 at the end. Between them it counts passes: 5 seconds
    // into a loop of 2 seconds it is 2.5, so pass 2 and time 0.5.
    const double passed = first || end ? end : (Now(run) - begin) / options.seconds;
    // Stays 0 without a loop, or the end would become time 0 of pass 1.
    const int pass = options.loop == Loop::Once ? 0 : static_cast<int>(passed);
    const auto time = static_cast<float>(passed - pass);
    const float eased = Ease(options.easing, time);
    const bool back = options.loop == Loop::PingPong && pass % 2 == 1;
    // In a loop, onComplete comes after each pass, but just once when several pass within one
    // frame.
    const bool passEnded = end || pass > run.pass;
    run.pass = pass;

    Call(run, "its value", [&] { run.Apply(node, {time, back ? 1 - eased : eased, pass, end}); });
    if (!run.ended && options.onUpdate) Call(run, "onUpdate", options.onUpdate);
    if (run.ended) return;
    // Set before onComplete, so that the tween no longer counts as running there.
    run.ended = end;
    if (passEnded && options.onComplete) Call(run, "onComplete", options.onComplete);
}

template <class Callback>
void TweenRunner::Call(const Run& run, const char* what, Callback&& callback) {
    try {
        callback();
    } catch (...) {
        const auto& name = run.options.name;
        ReportException(nullptr, fmt::format("{}, tween{}{}, {}", run.node->Path(),
                                             name.empty() ? "" : " ", name, what));
    }
}

template <class Made>
TweenHandle Start(Made run, TweenTarget target, TweenOptions options) {
    return World::Get<TweenRunner>().Start(std::make_unique<Made>(std::move(run)), target,
                                           std::move(options));
}

Vec3 Values(const Axes& axes) {
    return {axes.x, axes.y, axes.z};
}

TweenHandle To(AxesRun::What what, TweenTarget target, const Axes& to, TweenOptions options) {
    AxesRun run;
    run.what = what;
    run.to = Values(to);
    return Start(std::move(run), target, std::move(options));
}

TweenHandle From(AxesRun::What what, TweenTarget target, const Axes& from, TweenOptions options) {
    AxesRun run;
    run.what = what;
    // Read and Write below need it, and Start sets the options only later.
    run.options.local = options.local;
    run.placed = true;
    run.from = run.to = run.Read(target.node);
    // With only x = 0 given for a node at scale (1, 1, 1), from becomes (0, 1, 1) and to (1, NaN,
    // NaN): x alone moves, back to what it was.
    for (int i = 0; i < 3; ++i) {
        const float wanted = Values(from)[i];
        (std::isnan(wanted) ? run.to : run.from)[i] = wanted;
    }
    // Done at once, so that the node isn't seen at its end during the delay.
    run.Write(target.node, run.from);
    return Start(std::move(run), target, std::move(options));
}

TweenHandle Swing(SwingRun::What what, TweenTarget target, Vec3 amount, TweenOptions options) {
    SwingRun run;
    run.what = what;
    run.amount = amount;
    return Start(std::move(run), target, std::move(options));
}

}  // namespace

bool TweenHandle::Running() const {
    return World::Get<TweenRunner>().Running(m_id);
}

// Leaves the value where it is, and onComplete isn't called.
void TweenHandle::Stop() {
    World::Get<TweenRunner>().Stop([this](const Run& run) { return run.id == m_id; });
}

// The handle is copied because the wait may outlast it. A tween that is stopped or loses its node
// ends the wait too; a loop never does by itself.
Wait TweenHandle::operator co_await() const& {
    return Until([handle = *this] { return !handle.Running(); });
}

TweenHandle Tween::Move(TweenTarget target, Axes to, Options options) {
    return To(AxesRun::Place, target, to, std::move(options));
}

TweenHandle Tween::MoveBy(TweenTarget target, Vec3 distance, Options options) {
    AxesRun run;
    run.what = AxesRun::Place;
    run.by = true;
    run.to = distance;
    return Start(std::move(run), target, std::move(options));
}

TweenHandle Tween::MoveFrom(TweenTarget target, Axes from, Options options) {
    return From(AxesRun::Place, target, from, std::move(options));
}

TweenHandle Tween::MovePath(TweenTarget target, std::vector<Vec3> points, Options options) {
    // PathRun::At needs a last index of at least 0.
    if (points.empty()) throw std::invalid_argument("a path needs a point");
    PathRun run;
    run.points = std::move(points);
    return Start(std::move(run), target, std::move(options));
}

TweenHandle Tween::Rotate(TweenTarget target, Axes to, Options options) {
    return To(AxesRun::Angles, target, to, std::move(options));
}

TweenHandle Tween::RotateFrom(TweenTarget target, Axes from, Options options) {
    return From(AxesRun::Angles, target, from, std::move(options));
}

TweenHandle Tween::RotateBy(TweenTarget target, Vec3 degrees, Options options) {
    TurnRun run;
    run.degrees = degrees;
    return Start(std::move(run), target, std::move(options));
}

TweenHandle Tween::Scale(TweenTarget target, Axes to, Options options) {
    return To(AxesRun::Scale, target, to, std::move(options));
}

TweenHandle Tween::ScaleFrom(TweenTarget target, Axes from, Options options) {
    return From(AxesRun::Scale, target, from, std::move(options));
}

TweenHandle Tween::PunchScale(TweenTarget target, Vec3 amount, Options options) {
    return Swing(SwingRun::Scale, target, amount, std::move(options));
}

TweenHandle Tween::PunchRotation(TweenTarget target, Vec3 degrees, Options options) {
    return Swing(SwingRun::Angles, target, degrees, std::move(options));
}

TweenHandle Tween::Shake(TweenTarget target, Vec3 amount, Options options) {
    return Swing(SwingRun::Place, target, amount, std::move(options));
}

TweenHandle Tween::Value(TweenTarget target, float from, float to, std::function<void(float)> set,
                         Options options) {
    ValueRun run;
    run.from = from;
    run.to = to;
    run.set = std::move(set);
    return Start(std::move(run), target, std::move(options));
}

TweenHandle Tween::Value(TweenTarget target, Colour from, Colour to,
                         std::function<void(Colour)> set, Options options) {
    auto mix = [from, to, set = std::move(set)](float t) {
        set({Mix(from.r, to.r, t), Mix(from.g, to.g, t), Mix(from.b, to.b, t),
             Mix(from.a, to.a, t)});
    };
    // One run from 0 to 1 drives all four channels, so a speed counts in shares of the whole way:
    // 2 takes half a second.
    return Value(target, 0, 1, std::move(mix), std::move(options));
}

TweenHandle Tween::Property(TweenTarget target, std::string_view name, float to, Options options) {
    PropertyRun run;
    // Throws here, at the call and not when the tween begins, if the node has no such property.
    run.property = NodeProperty(target.node, name);
    run.to = to;
    return Start(std::move(run), target, std::move(options));
}

TweenHandle Tween::Wait(TweenTarget target, Options options) {
    // A bare Run moves nothing: only its delay, seconds and callbacks matter. Its Distance is 0,
    // so it needs seconds, not a speed.
    return Start(Run(), target, std::move(options));
}

void Tween::Stop(TweenTarget target) {
    World::Get<TweenRunner>().Stop([&](const Run& run) { return run.node.Get() == &target.node; });
}

void Tween::Stop(TweenTarget target, std::string_view name) {
    World::Get<TweenRunner>().Stop(
        [&](const Run& run) { return run.node.Get() == &target.node && run.options.name == name; });
}

void Tween::StopAll(std::string_view name) {
    // Goes by the name alone, on whatever node the run is.
    World::Get<TweenRunner>().Stop([&](const Run& run) { return run.options.name == name; });
}

}  // namespace engine
