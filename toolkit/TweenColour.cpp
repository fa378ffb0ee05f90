/*
 * Reads and sets the colour of the node's widget, mixing each channel by itself.
 */
#include "toolkit/TweenColour.h"

#include "engine/core/ClassInfo.h"
#include "toolkit/Widget.h"

namespace toolkit {

COMPONENT(TweenColour)

Colour TweenColour::Now() const {
    const auto widget = Get<Widget>();
    // Without a widget the start counts as white, and Apply then changes nothing.
    return widget ? widget->GetColour() : Colour::White;
}

void TweenColour::Apply(float share) {
    const auto widget = Get<Widget>();
    if (!widget) return;
    auto mix = [share](float a, float b) { return a + (b - a) * share; };
    widget->SetColour({mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)});
}

}  // namespace toolkit
