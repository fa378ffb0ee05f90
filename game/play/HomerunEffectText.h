#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// The big words of a home run.
class HomerunEffectText : public Component {
public:
    void OnWake() override { Reset(); }

    /// `delay` in seconds of game time. Calls back once the words are gone.
    void ShowAnim(std::function<void()> callback, float delay);
    void Reset();

private:
    Routine Play(std::function<void()> callback);
};

}  // namespace game
