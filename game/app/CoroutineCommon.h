#pragma once

#include <functional>

namespace game {

/// Delayed actions that outlive the scene.
class CoroutineCommon {
public:
    static void CallWaitForOneFrame(std::function<void()> act);
    static void CallWaitForSeconds(float seconds, std::function<void()> act);  // of game time
};

}  // namespace game
