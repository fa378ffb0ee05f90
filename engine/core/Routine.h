#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <variant>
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

/// Thrown by the condition of a Wait: ends the routine without an error line.
struct Dropped {};

/// While it lives, the answers that are given come from somebody who answers for them: should an
/// error end a routine after it has gone on with one, `onError` hears of it, behind the error line.
class AnswerSource {
public:
    explicit AnswerSource(std::function<void()> onError);
    ~AnswerSource();
    AnswerSource(const AnswerSource&) = delete;

    // For Answer

    static std::function<void()> Current();           // empty when nobody answers for them
    static void GoOn(std::function<void()> onError);  // the running routine, with an answer

private:
    std::function<void()> m_before;
};

/// What somebody else's callback will bring. It is that callback, and a routine waits for it:
///
///     Answer<int> choice;
///     dialog->Show("リタイア", "プレイを中断しますか？", choice);
///     if (co_await choice == YES) ...
///
/// The routine goes on in the same frame. It ends, and its locals go, when the callback is dropped
/// without a call: the request failed, the view was closed.
///
/// Answer<> is for callbacks that bring nothing of interest.
template <class T = void>
class Answer {
    using Value = std::conditional_t<std::is_void_v<T>, std::monostate, T>;

public:
    /// Arguments behind the first are left out. Of several calls the last one counts.
    template <class... Rest>
    void operator()(Value value, const Rest&...) const requires(!std::is_void_v<T>) {
        m_given->value = std::move(value);
        m_given->onError = AnswerSource::Current();
    }
    template <class... Any>
    void operator()(const Any&...) const requires std::is_void_v<T> {
        m_given->value.emplace();
        m_given->onError = AnswerSource::Current();
    }

    bool await_ready() const { return m_given->value.has_value(); }
    template <class Promise>
    void await_suspend(std::coroutine_handle<Promise> routine) const {
        routine.promise().WaitFor(Until([this] {
            // Whoever could still call holds a copy.
            if (!m_given->value && m_given.use_count() == 1) throw Dropped();
            return m_given->value.has_value();
        }));
    }
    /// Awaited again, it waits for the next call.
    T await_resume() const {
        AnswerSource::GoOn(std::exchange(m_given->onError, nullptr));
        const auto value = std::exchange(m_given->value, std::nullopt);
        if constexpr (!std::is_void_v<T>) return *value;
    }

private:
    struct Given {
        std::optional<Value> value;
        std::function<void()> onError;
    };
    std::shared_ptr<Given> m_given = std::make_shared<Given>();
};

/// A long sequence written top to bottom, run by Component::StartRoutine:
///
///     Routine BattingScene::ShowResult(int score) {
///         co_await Seconds(0.3f);
///         m_Banner->Show(score);
///         co_await m_Banner->Slide();  // another routine, to its end
///     }
///
/// An error ends it and becomes an error line.
///
/// Take parameters by value, and never make one from a lambda that captures.
///
/// GCC 12 frees twice what is made inside an awaited call, when that is a record in braces, a
/// lambda that holds a Ref or another object, Bind(...), or an object or a text that `?` chooses.
/// Other texts, numbers and references are fine. Make the rest in a line before:
///
///     const auto slide = Tween::Move(m_Panel, {.x = 0}, {.seconds = 0.3f});
///     co_await slide;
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
