#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// Frees a play scene that waits too long for the server: drops all requests, then acts. It
/// destroys itself after that; keep a Ref to it.
class Application_FreezeChecker : public Component {
public:
    /// Starts one on a node of its own. Without a callback the player is told and leaves for the
    /// news page.
    static Application_FreezeChecker& Init(std::function<void()> callback = nullptr);

    void OnFrame() override { Check(); }

    void Setup(std::function<void()> callback);  // starts again
    void Reset();                                // ends it
    void Check();

private:
    static constexpr float nCountDownTime = 10;  // seconds of game time

    bool bEnable = false;
    float nSetTime = 0;
    std::function<void()> m_cCallback;
};

}  // namespace game
