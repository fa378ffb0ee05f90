#include "game/app/ScreenAnimator.h"

#include "game/app/OverlayCalls.h"

namespace game {

COMPONENT(ScreenAnimator)

void ScreenAnimator::notifyStartSceneChange(ScreenAnimation::Type type,
                                            Callback callbackOnTimingOfSceneChange) {
    if (Covers(type)) {
        OverlayCalls::FrontScreenFadeIn(type, std::move(callbackOnTimingOfSceneChange));
    } else {
        callbackOnTimingOfSceneChange();
    }
}

void ScreenAnimator::notifyFinishSceneChange(ScreenAnimation::Type, Callback callbackOnEndOfAnim) {
    OverlayCalls::FrontScreenFadeOut(std::move(callbackOnEndOfAnim));
}

bool ScreenAnimator::isPlayingAnimation() const {
    return OverlayCalls::FrontFadeAnimPlaying();
}

bool ScreenAnimator::Covers(ScreenAnimation::Type type) {
    using enum ScreenAnimation::Type;
    return type == BLACK_FADE || type == WHITE_FADE || type == BLACK_SHUTTER;
}

}  // namespace game
