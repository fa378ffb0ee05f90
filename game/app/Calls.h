#pragma once

#include "engine/core/ClassInfo.h"

/// The core stands below the overlay, the network manager and the resident managers of sound and
/// pictures, and yet has to call them. It does so through functions that they fill in when the
/// program starts, each in its own .cpp:
///
///     FILL_CALLS(OverlayCalls::FrontFadeAnimPlaying = [] { return ...; },
///                OverlayCalls::Clear = [] { ... })
///
/// While nobody has filled one, it does what a game view without that subsystem does.
#define FILL_CALLS(...) \
    static const bool ENGINE_JOIN(s_filledCalls, __COUNTER__) = ((__VA_ARGS__), true);
