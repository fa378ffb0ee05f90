/*
 * Runs a firework in fixed steps, as many in a frame as FrameSteps gives. While `state` is set a
 * step is Fly, which moves the rocket until TIME passes duration_to_explosion and then calls
 * Explode. That clears `state`, so the steps after it are BurnOut, which dims the light and waits
 * for the explosion's particles to end.
 */
#include "game/ui/effects/Fireworks.h"

#include <algorithm>

#include "game/app/FrameSteps.h"

namespace game {

namespace {

constexpr float TrailSeconds = 0.2f;
constexpr float TrailWidth = 0.2f;
constexpr float LightFade = 0.5f;  // of its intensity, in each step

}  // namespace

COMPONENT(Fireworks)

void Fireworks::EnableRocket() {
    state = true;
    particleArray[0]->Play(Children::Without);
    trail_renderer->time = TrailSeconds;
    // Zero width hides the trail and also tells Fly that it has yet to widen it.
    trail_renderer->startWidth = 0;
}

void Fireworks::DisableRocket() {
    state = false;
    particleArray[0]->emission = false;
    trail_renderer->time = 0;
}

void Fireworks::OnFrame() {
    for (int steps = FrameSteps(); steps > 0; --steps) {
        if (state) {
            Fly();
        } else {
            BurnOut();
        }
    }
}

void Fireworks::Fly() {
    TIME += Time::FixedStep;
    radius += add_value;
    x = radius * std::cos(glm::radians(angle));
    // With a = -10, b = 35 and c = 0 the top is at radius 1.75, 30.625 high, reached after 35
    // steps of 0.05.
    y = a * radius * radius + b * radius + c;
    z = radius * std::sin(glm::radians(angle));
    oldPosition = newPosition;
    newPosition = {x * XZ_multiplier, y, z * XZ_multiplier};
    Owner().SetLocalPosition(newPosition);
    Owner().SetLocalRotation(LookRotation(newPosition - oldPosition));

    if (TIME > duration_to_explosion) Explode();
    // Only the upper half of the way shows a trail.
    if (TIME > duration_to_explosion / 2 && trail_renderer->startWidth == 0) {
        trail_renderer->startWidth = TrailWidth;
    }
}

void Fireworks::Explode() {
    particleArray[1]->Owner().SetLocalPosition(particleArray[0]->Owner().LocalPosition());
    DisableRocket();
    particleArray[1]->Play();
    point_light->SetEnabled(enabled_light);
}

void Fireworks::BurnOut() {
    if (enabled_light) point_light->intensity = std::max(0.0f, point_light->intensity - LightFade);
    if (!particleArray[1]->Alive()) World::Destroy(Owner().Parent());
}

}  // namespace game
