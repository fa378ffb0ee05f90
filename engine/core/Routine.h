#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Ref.h"

namespace engine {

class Component;
struct RoutineRun;

/// What a routine waits for. Made by the functions below.
struct Wait {
    enum class For { NextFrame, Seconds, RealSeconds, EndOfFrame, Condition };

    For what = For::NextFrame;
    double until = 0;                 // on the clock that `what` names
    std::function<bool()> condition;  // asked once a frame, first in the next one

    bool await_ready() const { return false; }
    template <class Promise>
    void await_suspend(std::coroutine_handle<Promise> routine) {
        routine.promise().WaitFor(std::move(*this));
    }
    void await_resume() const {}
};

Wait NextFrame();
Wait Seconds(float seconds);      // of game time; 0 or less: the next frame
Wait RealSeconds(float seconds);  // goes on while the time scale is 0
Wait EndOfFrame();                // after drawing
Wait Until(std::function<bool()> condition);

/// A long sequence written top to bottom, run by Component::StartRoutine:
///
///     Routine BattingScene::ShowResult(int score) {
///         co_await Seconds(0.3f);
///         m_Banner->Show(score);
///         co_await m_Banner->Slide();  // another routine, to its end
///     }
///
/// Take parameters by value, and never make one from a lambda that captures.
class [[nodiscard]] Routine {
public:
    struct promise_type {
        Routine get_return_object() {
            return Routine(std::coroutine_handle<promise_type>::from_promise(*this));
        }
        std::suspend_always initial_suspend() noexcept { return {}; }
        struct Finish {
            bool await_ready() noexcept { return false; }
            std::coroutine_handle<> await_suspend(
                std::coroutine_handle<promise_type> ended) noexcept {
                return ended.promise().Leave();
            }
            void await_resume() noexcept {}
        };
        Finish final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { error = std::current_exception(); }

        void WaitFor(Wait wait);
        std::coroutine_handle<> Leave() noexcept;

        RoutineRun* run = nullptr;
        std::coroutine_handle<promise_type> caller;
        std::exception_ptr error;
    };

    Routine(Routine&& other) noexcept : m_handle(std::exchange(other.m_handle, {})) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(m_handle, other.m_handle);
        return *this;
    }
    ~Routine() {
        if (m_handle) m_handle.destroy();
    }

    // Awaited by another routine: runs as a part of it.
    bool await_ready() const { return false; }
    std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> caller);
    void await_resume() const {
        if (m_handle.promise().error) std::rethrow_exception(m_handle.promise().error);
    }

private:
    friend class RoutineRunner;
    explicit Routine(std::coroutine_handle<promise_type> handle) : m_handle(handle) {}

    std::coroutine_handle<promise_type> m_handle;
};

/// Names a started routine. Awaiting it waits until that routine has ended, however it ends.
class RoutineHandle {
public:
    RoutineHandle() = default;
    explicit RoutineHandle(int id) : m_id(id) {}

    bool Running() const;
    void Stop();

    Wait operator co_await() const;

private:
    int m_id = 0;
};

/// Resumes the routines of all components, in the order in which they started.
class RoutineRunner {
public:
    RoutineRunner();
    ~RoutineRunner();

    int Start(Component& owner, Routine routine, std::string_view name);
    bool Running(int id) const;
    void Stop(int id);
    void Stop(const Component& owner);
    void Stop(const Component& owner, std::string_view name);

    void StepFrame();
    void StepEndOfFrame();

private:
    template <class Due>
    void Step(Due due);
    void Resume(RoutineRun& run);

    std::vector<std::unique_ptr<RoutineRun>> m_runs;
    int m_lastId = 0;
};

}  // namespace engine
