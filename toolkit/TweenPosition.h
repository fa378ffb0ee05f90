/*
 * Declares a tween between two local positions; Start takes the present one as its beginning and
 * drops the handlers of an earlier run.
 */
#pragma once

#include "toolkit/UiTween.h"

namespace toolkit {

/// Moves its node below its parent.
class TweenPosition : public UiTween {
public:
    Vec3 from{0};
    Vec3 to{0};

    Vec3 Now() const;
    static TweenPosition& Start(Node& node, float seconds, Vec3 to,
                                Easing easing = Easing::Linear) {
        return StartOn<TweenPosition>(node, seconds, to, easing);
    }

    FIELDS_OF(UiTween, from, to)

protected:
    void Apply(float share) override;
};

}  // namespace toolkit
