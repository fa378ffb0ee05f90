/*
 * Open and Close each run two tweens on the frame under one name: one scales the frame, the other
 * fades the contents. The shared name lets a new motion stop both tweens of the former one. The
 * caller's action hangs on the tween that ends last.
 */
#include "game/dictionary/FrameMotion.h"

#include "engine/motion/Tween.h"

namespace game::PlayersDictionary {

namespace {

constexpr const char* MotionName = "FrameMotion";
constexpr float FrameSeconds = 0.3f, ContentsSeconds = 0.2f;

Tween::Options Options(float seconds, float delay, FrameMotion::Action onComplete) {
    return {.seconds = seconds,
            .delay = delay,
            .easing = Easing::QuadOut,
            .local = true,
            .realTime = true,
            .name = MotionName,
            .onComplete = std::move(onComplete)};
}

void Fade(Node& frame, toolkit::PanelPart& contents, float from, float to, Tween::Options options) {
    // The tween belongs to the frame, not to the contents, so each step checks that the panel is
    // still there.
    const auto set = [part = Ref(&contents)](float alpha) {
        if (part) part->SetAlpha(alpha);
    };
    // Set at once, since the tween itself may start only after its delay.
    contents.SetAlpha(from);
    Tween::Value(frame, from, to, set, std::move(options));
}

}  // namespace

void FrameMotion::Reset(Node& frame, toolkit::PanelPart& contents) {
    Tween::Stop(frame, MotionName);
    frame.SetLocalScale({0, 0, 1});
    contents.SetAlpha(0);
}

void FrameMotion::Open(Node& frame, toolkit::PanelPart& contents, Action onEnd) {
    constexpr float delay = 0.4f;
    Reset(frame, contents);
    Tween::Scale(frame, {.x = 1, .y = 1}, Options(FrameSeconds, 0, nullptr));
    // The frame grows from 0 to 0.3 s, the contents fade in from 0.4 to 0.6 s, and then onEnd
    // runs.
    Fade(frame, contents, 0, 1, Options(ContentsSeconds, delay, std::move(onEnd)));
}

void FrameMotion::Close(Node& frame, toolkit::PanelPart& contents, Action onEnd) {
    constexpr float delay = 0.3f;
    // No Reset here: it would make the frame vanish before it could shrink.
    Tween::Stop(frame, MotionName);
    Fade(frame, contents, 1, 0, Options(ContentsSeconds, 0, nullptr));
    // The contents are gone after 0.2 s; the frame shrinks from 0.3 to 0.6 s.
    Tween::Scale(frame, {.x = 0, .y = 0}, Options(FrameSeconds, delay, std::move(onEnd)));
}

}  // namespace game::PlayersDictionary
