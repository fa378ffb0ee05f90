#pragma once

#include <functional>
#include <memory>

#include "game/Game.h"

namespace game {

/// What must not stay as it is should a callback never run: time that stands still for a question,
/// touches that are blocked for a request. The callback owns it, so it lets go at the latest when
/// that is dropped: another question took the place, the view was closed.
///
///     dialog->Show(title, text, [time = Hold::Time()](int choice) {
///         time.LetGo();  // first: dialogs keep their callback after the answer
///         ...
///     });
class [[nodiscard]] Hold {
public:
    /// What lets go. It may outlive its owner: use Bind.
    explicit Hold(std::function<void()> release)
        : m_release(std::make_shared<Release>(std::move(release))) {}

    /// Stops the game's time.
    static Hold Time() {
        const float scale = engine::Time::Scale();
        engine::Time::SetScale(0);
        return Hold([scale] {
            if (engine::Time::Scale() == 0) engine::Time::SetScale(scale);
        });
    }

    /// Now, once. Does nothing after that.
    void LetGo() const { m_release->Run(); }

private:
    struct Release {
        explicit Release(std::function<void()> call) : call(std::move(call)) {}
        ~Release() { Run(); }
        Release(const Release&) = delete;

        void Run() {
            if (const auto taken = std::exchange(call, nullptr)) Guarded(nullptr, "a hold", taken);
        }

        std::function<void()> call;
    };

    std::shared_ptr<Release> m_release;
};

/// What several want at a time, each for as long as it holds: touches blocked, the screen dim. It
/// goes on with the first hold and off with the last.
class HoldCount {
public:
    explicit HoldCount(std::function<void(bool on)> onChange)
        : m_state(std::make_shared<State>(std::move(onChange))) {}
    ~HoldCount() { m_state->onChange = nullptr; }  // holds may outlive it
    HoldCount(const HoldCount&) = delete;

    [[nodiscard]] Hold Take() {
        m_state->Change(1);
        return Hold([state = m_state] { state->Change(-1); });
    }
    bool IsHeld() const { return m_state->count > 0; }
    /// Off, whoever still holds: their ends change nothing any more.
    void Forget() {
        auto onChange = std::exchange(m_state->onChange, nullptr);
        if (IsHeld() && onChange) onChange(false);
        m_state = std::make_shared<State>(std::move(onChange));
    }

private:
    struct State {
        explicit State(std::function<void(bool)> call) : onChange(std::move(call)) {}

        void Change(int by) {
            const bool wasOn = count > 0;
            count += by;
            if (wasOn != (count > 0) && onChange) onChange(count > 0);
        }

        std::function<void(bool)> onChange;
        int count = 0;
    };

    std::shared_ptr<State> m_state;
};

}  // namespace game
