#pragma once

#include <functional>
#include <memory>

#include "game/Game.h"
#include "game/app/Calls.h"

namespace game {

/// Something that is shown between two pitches while the play stands still.
class PauseActionBase {
public:
    virtual ~PauseActionBase() = default;
    /// Calls `onFinished` exactly once when it is over.
    virtual void DoPauseAction(std::function<void()> onFinished) = 0;
};

/// What the screens need of the batting game.
struct BattingCalls {
    /// Queues it behind those that wait.
    static inline void (*AddPauseAction)(std::shared_ptr<PauseActionBase> action) =
        [](std::shared_ptr<PauseActionBase>) {};
    /// The node of the batting controller; none while no game is played.
    static inline Ref<Node> (*Controller)() = [] { return Ref<Node>(); };
};

}  // namespace game
