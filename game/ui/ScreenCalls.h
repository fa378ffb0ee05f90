#pragma once

#include <optional>

#include "game/app/Calls.h"
#include "game/net/CommonData.h"

namespace game {

/// What the common menu needs of screens that stand above it.
struct ScreenCalls {
    static inline void (*ShowDailyChallenges)(const std::optional<CommonData::MenuData>& menuData) =
        [](const std::optional<CommonData::MenuData>&) {};
};

}  // namespace game
