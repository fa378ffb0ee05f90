#pragma once

#include <functional>

#include "game/Game.h"
#include "game/app/ScreenAnimation.h"

namespace game {

/// Covers the screen with the overlay while scenes change.
class ScreenAnimator : public Component {
public:
    using Callback = std::function<void()>;

    static void notifyStartSceneChange(ScreenAnimation::Type type,
                                       Callback callbackOnTimingOfSceneChange);
    static void notifyFinishSceneChange(ScreenAnimation::Type type, Callback callbackOnEndOfAnim);

    virtual bool isPlayingAnimation() const;

    /// NONE, for one, leaves the screen open.
    static bool Covers(ScreenAnimation::Type type);
};

}  // namespace game
