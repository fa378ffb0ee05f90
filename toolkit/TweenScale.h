/*
 * Declares a tween between two local scales, axis by axis; both ends are 1 until somebody sets
 * them or calls Start.
 */
#pragma once

#include "toolkit/UiTween.h"

namespace toolkit {

/// Changes the size of its node.
class TweenScale : public UiTween {
public:
    Vec3 from{1};
    Vec3 to{1};

    Vec3 Now() const;
    static TweenScale& Start(Node& node, float seconds, Vec3 to, Easing easing = Easing::Linear) {
        return StartOn<TweenScale>(node, seconds, to, easing);
    }

    FIELDS_OF(UiTween, from, to)

protected:
    void Apply(float share) override;
};

}  // namespace toolkit
