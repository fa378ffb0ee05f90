#pragma once

namespace engine {

/// The clocks of the frame that is running.
class Time {
public:
    static constexpr float FixedStep = 0.02f;    // seconds of game time between physics steps
    static constexpr float LongestFrame = 0.1f;  // a hitch counts as no more than this
    static constexpr float LongestFixed =
        1 / 3.f;  // physics drops what a frame simulates beyond it

    static float Delta() { return s_delta; }          // of game time, in seconds
    static double Now() { return s_now; }             // game time since the start
    static float RealDelta() { return s_realDelta; }  // goes on while the scale is 0
    static double RealNow() { return s_realNow; }
    static int Frame() { return s_frame; }
    /// Game time that no physics step has covered yet: 0 up to FixedStep.
    static float FixedRest() { return s_fixedRest; }

    static float Scale() { return s_scale; }
    static void SetScale(float scale) { s_scale = scale < 0 ? 0 : scale; }  // from the next frame

    static int TargetFrameRate() { return s_frameRate; }
    static void SetTargetFrameRate(int framesPerSecond) { s_frameRate = framesPerSecond; }

private:
    friend class World;

    static inline float s_delta = 0;
    static inline double s_now = 0;
    static inline float s_realDelta = 0;
    static inline double s_realNow = 0;
    static inline float s_fixedRest = 0;
    static inline int s_frame = 0;
    static inline float s_scale = 1;
    static inline int s_frameRate = 30;
};

}  // namespace engine
