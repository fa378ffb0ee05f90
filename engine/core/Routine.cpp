/*
 * Runs coroutines for components, one step at a time. Start records a run and takes it to its
 * first wait or its end; StepFrame and StepEndOfFrame later resume the runs whose wait is over,
 * and Step removes those that ended or were stopped. The promise links a routine to its run, and
 * `current` is the innermost nested routine, where a resume goes on. While a run executes,
 * s_running points to it, which is how RoutineOwner and GoOn find it.
 */
#include "engine/core/Routine.h"

#include <algorithm>

#include "engine/core/Component.h"
#include "engine/core/RoutineFailure.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"

namespace engine {

struct RoutineRun {
    int id;
    Ref<Component> owner;
    std::string name;
    Routine routine;
    std::coroutine_handle<Routine::promise_type> current;  // the innermost one that waits
    Wait wait{};
    int waitsSince = 0;             // frame number
    std::function<void()> onError;  // of whoever brought the last answer
    bool resuming = false;
    bool stopped = false;
    bool ended = false;
};

namespace {

std::function<void()> s_source;
RoutineRun* s_running = nullptr;

}  // namespace

AnswerSource::AnswerSource(std::function<void()> onError)
    : m_before(std::exchange(s_source, std::move(onError))) {}

AnswerSource::~AnswerSource() {
    s_source = std::move(m_before);
}

std::function<void()> AnswerSource::Current() {
    return s_source;
}

void AnswerSource::GoOn(std::function<void()> onError) {
    if (s_running && onError) s_running->onError = std::move(onError);
}

Component* RoutineOwner() {
    return s_running ? s_running->owner.Get() : nullptr;
}

Wait NextFrame() {
    return {};
}

// A time of zero or less waits like NextFrame. Otherwise the end is fixed now: at Time::Now() 10,
// Seconds(2) is over once Now() reaches 12.
Wait Seconds(float seconds) {
    if (seconds <= 0) return {};
    return {.what = Wait::For::Seconds, .until = Time::Now() + seconds, .condition = {}};
}

Wait RealSeconds(float seconds) {
    if (seconds <= 0) return {};
    return {.what = Wait::For::RealSeconds, .until = Time::RealNow() + seconds, .condition = {}};
}

Wait EndOfFrame() {
    return {.what = Wait::For::EndOfFrame, .condition = {}};
}

Wait Until(std::function<bool()> condition) {
    return {.what = Wait::For::Condition, .condition = std::move(condition)};
}

void Routine::promise_type::WaitFor(Wait wait) {
    run->wait = std::move(wait);
    run->waitsSince = Time::Frame();
}

// A nested routine that ends makes its caller current and goes straight on with it. The outermost
// one has no caller: it marks the run ended, and the noop handle returns control to Resume.
std::coroutine_handle<> Routine::promise_type::Leave() noexcept {
    if (caller) {
        run->current = caller;
        return caller;
    }
    run->ended = true;
    return std::noop_coroutine();
}

// The nested routine joins its caller's run and starts at once, without waiting for a frame.
std::coroutine_handle<> Routine::await_suspend(std::coroutine_handle<promise_type> caller) {
    m_handle.promise().caller = caller;
    m_handle.promise().run = caller.promise().run;
    return caller.promise().run->current = m_handle;
}

bool RoutineHandle::Running() const {
    return World::Routines().Running(m_id);
}

void RoutineHandle::Stop() {
    World::Routines().Stop(m_id);
}

Wait RoutineHandle::operator co_await() const {
    return Until([handle = *this] { return !handle.Running(); });
}

RoutineRunner::RoutineRunner() = default;
RoutineRunner::~RoutineRunner() = default;

int RoutineRunner::Start(Component& owner, Routine routine, std::string_view name) {
    const auto handle = routine.m_handle;
    // Each run has its own allocation, so `run` and the promise's pointer hold when the first step
    // starts more routines and m_runs grows.
    m_runs.push_back(std::make_unique<RoutineRun>(RoutineRun{
        ++m_lastId, Ref<Component>(&owner), std::string(name), std::move(routine), handle}));
    RoutineRun& run = *m_runs.back();
    run.onError = AnswerSource::Current();  // one that reads an answer belongs to it
    handle.promise().run = &run;
    const int id = run.id;
    Resume(run);
    return id;
}

void RoutineRunner::Resume(RoutineRun& run) {
    // A routine may start another, whose first step runs inside this one, so the outer run is put
    // back afterwards.
    RoutineRun* const outer = std::exchange(s_running, &run);
    run.resuming = true;
    run.current.resume();
    run.resuming = false;
    s_running = outer;
    if (run.ended && run.routine.m_handle.promise().error) {
        try {
            std::rethrow_exception(run.routine.m_handle.promise().error);
        } catch (...) {
            ReportException(run.owner.Get(), run.name.empty() ? "a routine" : run.name);
            if (run.onError)
                run.onError();
            else if (run.owner)
                RoutineFailure::heard(*run.owner);
        }
    }
}

bool RoutineRunner::Running(int id) const {
    const auto run = std::ranges::find_if(m_runs, [id](const auto& r) { return r->id == id; });
    return run != m_runs.end() && !(*run)->stopped && !(*run)->ended;
}

void RoutineRunner::Stop(int id) {
    // Only marks the run and leaves the removal to Step, so a routine may stop itself and still
    // runs on to its next wait.
    for (auto& run : m_runs) run->stopped |= run->id == id;
}

void RoutineRunner::Stop(const Component& owner) {
    for (auto& run : m_runs) run->stopped |= run->owner.Get() == &owner;
}

void RoutineRunner::Stop(const Component& owner, std::string_view name) {
    for (auto& run : m_runs) run->stopped |= run->owner.Get() == &owner && run->name == name;
}

template <class Due>
void RoutineRunner::Step(Due due) {
    // Routines that start during this loop have had their first step already.
    const size_t count = m_runs.size();
    for (size_t i = 0; i < count; ++i) {
        RoutineRun& run = *m_runs[i];
        if (run.stopped || run.ended || run.resuming || !due(run)) continue;
        if (run.owner)
            Resume(run);
        else
            run.stopped = true;
    }
    // Their locals may start and stop routines as they go.
    const auto over = std::stable_partition(m_runs.begin(), m_runs.end(), [](const auto& run) {
        // A run still inside Resume stays, even when stopped, as its coroutine is executing.
        return run->resuming || !(run->stopped || run->ended);
    });
    // Moved out of m_runs first, so they die at the end of this function, when the list is whole
    // again.
    const std::vector ended(std::make_move_iterator(over), std::make_move_iterator(m_runs.end()));
    m_runs.erase(over, m_runs.end());
}

void RoutineRunner::StepFrame() {
    Step([](RoutineRun& run) {
        // A wait begun in this frame isn't checked until a later one: after WaitFor in frame 7,
        // the run is due in frame 8 at the soonest.
        if (run.waitsSince == Time::Frame()) return false;
        switch (run.wait.what) {
            case Wait::For::NextFrame:
                return true;
            case Wait::For::Seconds:
                return Time::Now() >= run.wait.until;
            case Wait::For::RealSeconds:
                return Time::RealNow() >= run.wait.until;
            case Wait::For::EndOfFrame:
                return false;
            case Wait::For::Condition:
                // A condition that throws stops its routine: Dropped does so silently, anything
                // else is reported first.
                try {
                    return run.wait.condition();
                } catch (const Dropped&) {
                } catch (...) {
                    ReportException(run.owner.Get(), run.name + ", waiting");
                    if (run.owner) RoutineFailure::heard(*run.owner);
                }
                run.stopped = true;
                return false;
        }
        return false;
    });
}

void RoutineRunner::StepEndOfFrame() {
    // The frame number isn't compared here, so a wait begun in this frame can end in it.
    Step([](const RoutineRun& run) { return run.wait.what == Wait::For::EndOfFrame; });
}

}  // namespace engine
