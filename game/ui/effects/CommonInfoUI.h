#pragma once

#include "game/ui/UtilUIBase.h"

namespace game {

/// A banner for a moment of play. Its clip, whose name ends in "InOut", brings it in, holds it and
/// takes it out.
class CommonInfoUI : public UtilUIBase {
public:
    /// Calls back when the clip has run, or at once without one.
    void ShowHide(Action callback) { PlayAnimationByEndName("InOut", std::move(callback)); }
    Answer<> ShowHide() { return PlayAnimationByEndName("InOut"); }
};

/// The same for a node that isn't a screen. It may have a short clip too, "InOut_Fast".
class CommonInfo_InOutAnimation : public Component {
public:
    void ShowHide(bool isFast, std::function<void()> callback);

private:
    Routine AnimationEndEvent(float delay, std::function<void()> callback);
};

}  // namespace game
