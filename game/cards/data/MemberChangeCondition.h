#pragma once

#include <string>
#include <string_view>

#include "game/Game.h"

namespace game {

/// Whether a card may take a place in the line-up and, if not, what to tell the player.
struct MemberChangeCondition {
    INNER_ENUM(CannotBecause, DEFAULT = 0, PITCHER_IS_IN_RECOVER, NO_DIALOG)

    static MemberChangeCondition Success() { return {.CanChange = true}; }
    static MemberChangeCondition Cannot(CannotBecause reason);
    static MemberChangeCondition Cannot(std::string_view who, std::string_view toPos);
    /// The one of DEFAULT has {0} and {1} for the card's name and the place.
    static std::string GetMessage(CannotBecause reason);

    bool CanChange = false;
    CannotBecause Reason = CannotBecause::DEFAULT;
    std::string ReasonMessage;  // empty: show nothing
};

}  // namespace game
