#pragma once

#include "toolkit/UiTween.h"

namespace toolkit {

/// Fades its node and everything below it.
class TweenAlpha : public UiTween {
public:
    float from = 1;
    float to = 1;

    float Now() const;
    static TweenAlpha& Start(Node& node, float seconds, float to, Easing easing = Easing::Linear) {
        return StartOn<TweenAlpha>(node, seconds, to, easing);
    }

    FIELDS_OF(UiTween, from, to)

protected:
    void Apply(float share) override;
};

}  // namespace toolkit
