#pragma once

#include <functional>
#include <utility>

#include "game/Game.h"

namespace game {

/// Hands on that a runner has come home, which his clip tells the node that it plays on.
class RegularTournament_ReplayAddScoreEvent : public Component {
public:
    void SetEventcallback(std::function<void()> callback) { EventCallback = std::move(callback); }
    void AddScoreEvent() {
        if (EventCallback) EventCallback();
    }

    METHODS(RegularTournament_ReplayAddScoreEvent, AddScoreEvent)

private:
    std::function<void()> EventCallback;
};

}  // namespace game
