/*
 * Declares a tween between two colours; Start goes from the widget's present colour to the given
 * one, alpha included.
 */
#pragma once

#include "toolkit/UiTween.h"

namespace toolkit {

/// Tints the widget of its node.
class TweenColour : public UiTween {
public:
    Colour from;
    Colour to;

    Colour Now() const;
    static TweenColour& Start(Node& node, float seconds, Colour to,
                              Easing easing = Easing::Linear) {
        return StartOn<TweenColour>(node, seconds, to, easing);
    }

    FIELDS_OF(UiTween, from, to)

protected:
    void Apply(float share) override;
};

}  // namespace toolkit
