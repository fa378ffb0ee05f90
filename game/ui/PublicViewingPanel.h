#pragma once

#include <cstdint>
#include <functional>

#include "game/ui/UtilUIBase.h"

namespace game {

/// What the overlay needs of its live-score panels: the top, a game's detail, the team ranking, the
/// banner with notices.
class PublicViewingPanel : public UtilUIBase {
public:
    /// Gets what the panel shows from the server. Only the detail panel needs a game.
    virtual void Fetch(int64_t gameId, std::function<void(bool success)> onAnswer) = 0;
    /// Shows what was fetched, if it holds anything to show.
    virtual void ShowFetched(int64_t gameId) = 0;
    virtual void Hide() = 0;
    virtual int64_t GetGameId() const { return 0; }
};

}  // namespace game
