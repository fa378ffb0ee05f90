#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// Drops the word for success or failure of a mission into view.
class SFResultEffect : public Component {
public:
    void OnWake() override;

    /// Plays it as one of the things shown between two pitches. Whoever queues it has set
    /// OnFinishCallback before: the argument isn't called.
    virtual void DoPauseAction(std::function<void()> onFinished);
    void Play(std::function<void()> callback);
    void Reset();

    std::function<void()> OnFinishCallback;
    bool Success = false;  // counts while there is no mission

private:
    Ref<Node> SprSuccess, SprFailed;
};

}  // namespace game
