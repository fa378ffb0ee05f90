#pragma once

#include "engine/core/Enum.h"

namespace engine {

// The standard curves. In: starts gently; Out: ends gently; InOut: both.
ENUM(Easing, Linear, QuadIn, QuadOut, QuadInOut, CubicIn, CubicOut, CubicInOut, QuartIn, QuartOut,
     QuartInOut, QuintIn, QuintOut, QuintInOut, SineIn, SineOut, SineInOut, ExpoIn, ExpoOut,
     ExpoInOut, CircIn, CircOut, CircInOut, BackIn, BackOut, BackInOut, ElasticIn, ElasticOut,
     ElasticInOut, BounceIn, BounceOut, BounceInOut)

/// How far a motion is when a fraction of its time has gone: exactly 0 at 0 and exactly 1 at 1.
/// Back and elastic curves leave that range on the way.
float Ease(Easing easing, float fraction);

}  // namespace engine
