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
class Hold {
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

}  // namespace game
