#pragma once

#include "engine/core/Maths.h"

namespace engine {

/// Lines in the world for developers. Players never see them.
class DebugLines {
public:
    /// Whoever starts a run for developers switches them on. Until then Draw does nothing.
    static void SetShown(bool shown) { s_shown = shown; }
    static bool Shown() { return s_shown; }

    /// For so many seconds of real time; 0: for one frame. Without `depthTest` nothing hides it.
    static void Draw(Vec3 start, Vec3 end, Colour colour = Colour::White, float seconds = 0,
                     bool depthTest = true);

private:
    static inline bool s_shown = false;
};

}  // namespace engine
