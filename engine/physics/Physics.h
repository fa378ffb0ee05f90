#pragma once

#include <limits>
#include <memory>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/physics/Collider.h"

namespace engine {

struct RayHit {
    Ref<Collider> collider;
    Vec3 point{0};
    Vec3 normal{0};  // of the surface, on the ray's side
    float distance = 0;

    explicit operator bool() const { return bool(collider); }
    Node& Owner() const { return collider->Owner(); }
};

/// Moves rigid bodies in steps of Time::FixedStep, behind the OnFixed hooks, tells colliders of
/// their contacts, and finds colliders. Between two steps bodies show on the way from the last
/// place to the next, so that they fly smoothly at any frame rate.
class Physics : public Service {
public:
    static constexpr Vec3 Gravity{0, -9.81f, 0};
    static constexpr int AllLayers = -1;
    static constexpr float Endless = std::numeric_limits<float>::infinity();

    Physics();
    ~Physics() override;

    // Finding colliders, triggers included, on layers of a mask: see Layers::Mask. Rays don't see
    // what they start in.

    /// The nearest one, or an empty hit.
    RayHit Ray(const engine::Ray& ray, float length = Endless, int layers = AllLayers);
    /// Nearest first.
    std::vector<RayHit> RayAll(const engine::Ray& ray, float length = Endless,
                               int layers = AllLayers);
    /// That collider only, whatever stands before it.
    RayHit Ray(const engine::Ray& ray, const Collider& collider, float length = Endless);
    std::vector<Ref<Collider>> OverlapSphere(Vec3 centre, float radius, int layers = AllLayers);

    // Stepping. Who switches automatic steps off makes them, and restores the setting.

    bool AutoStep() const { return m_autoStep; }
    void SetAutoStep(bool automatic) { m_autoStep = automatic; }
    void Step(float seconds = Time::FixedStep);
    /// There is no flat physics, only this setting for those who save and restore both.
    bool autoStep2D = true;

private:
    friend class Collider;
    friend class RigidBody;
    struct State;

    std::unique_ptr<State> m_state;
    bool m_autoStep = true;
};

}  // namespace engine
