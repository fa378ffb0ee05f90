#pragma once

#include "toolkit/UiTween.h"

namespace toolkit {

/// Turns its node below its parent; in degrees about x, y and z.
class TweenRotation : public UiTween {
public:
    Vec3 from{0};
    Vec3 to{0};

    Vec3 Now() const;
    static TweenRotation& Start(Node& node, float seconds, Vec3 to,
                                Easing easing = Easing::Linear) {
        return StartOn<TweenRotation>(node, seconds, to, easing);
    }

    FIELDS_OF(UiTween, from, to)

protected:
    void Apply(float share) override;
};

}  // namespace toolkit
