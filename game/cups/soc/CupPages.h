#pragma once

#include <cmath>

#include "engine/input/Gestures.h"
#include "game/app/Common.h"
#include "game/app/SceneManager.h"

namespace game {

/// What the cup's views do alike.
struct CupPages {
    static constexpr float SwipeLength = 150;  // pixels

    /// After a failed request.
    static void LeaveForNews() {
        SceneManager::I()->ForceChangeScene(
            SceneManager::GetToWebArg(Common::Url(UrlListEnum::NEWS)));
    }
    static bool IsPaging(const Swipe& swipe) {
        return std::abs(swipe.Direction().x) > SwipeLength;
    }
};

}  // namespace game
