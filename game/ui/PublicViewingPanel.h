#pragma once

#include <cstdint>

#include "game/ui/UtilUIBase.h"

namespace game {

class ServerAnswer;

/// What the overlay needs of its live-score panels: the top, a game's detail, the team ranking, the
/// banner with notices.
class PublicViewingPanel : public UtilUIBase {
public:
    /// Whether there may be something new to fetch.
    virtual bool IsDue() const { return true; }
    /// Gets what the panel shows from the server. Only the detail panel needs a game.
    virtual ServerAnswer Fetch(int64_t gameId) = 0;
    /// Shows what was fetched, if it holds anything to show.
    virtual void ShowFetched(int64_t gameId) = 0;
    virtual void Hide() = 0;
    virtual int64_t GetGameId() const { return 0; }
};

}  // namespace game
