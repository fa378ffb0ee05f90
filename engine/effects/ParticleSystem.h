#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/effects/EffectRenderer.h"
#include "engine/graphics/Bounds.h"

namespace engine {

enum class Children { With, Without };

/// Many small pictures that fly from the node. All sizes, speeds and places grow with the node's
/// scale. Becoming active starts it anew.
///
/// A template says how it looks:
///     <ParticleSystem materials="Effects/Materials/Spark" duration="0.2" loop="false" rate="0"
///                     lifetime="0.5" startSpeed="6" colourOverLife="#FFFFFF;#FF800000">
///         <bursts><item count="30"/></bursts>
///     </ParticleSystem>
class ParticleSystem : public EffectRenderer {
public:
    /// Where particles start, and which way they fly.
    INNER_ENUM(Shape, Sphere,  // outwards from a ball of `radius`
               Cone,           // along z from a disc of `radius`, up to `angle` degrees aside
               Circle,         // outwards in the plane of x and y
               Box)            // along z, from anywhere in `box`

    struct Burst {
        float time = 0;  // seconds after the start, in each pass
        int count = 10;
        FIELDS(time, count)
    };

    void OnEnable() override;
    void OnDisable() override;
    void OnDraw(View& view) override;

    // Commands. With children, they reach all particle systems below the node too.

    /// Goes on after a pause; begins anew when it had stopped or ended. Living particles stay.
    void Play(Children children = Children::With);
    /// Nothing new comes; what lives flies on until it ends.
    void Stop(Children children = Children::With);
    void Pause(Children children = Children::With);
    void Clear(Children children = Children::With);
    /// Moves it on by hand, whatever the clocks say. From then on only this moves it, until Play.
    void Simulate(float seconds, Children children = Children::With);

    bool Playing() const { return m_playing; }
    /// Something flies, or still comes.
    bool Alive(Children children = Children::With) const;
    int Count() const { return static_cast<int>(m_particles.size()); }

    // When particles come. Seconds of game time.

    bool playOnWake = true;  // whenever it becomes active
    bool emission = true;    // off: it goes on, and nothing new comes
    float duration = 5;      // of one pass
    bool loop = true;
    float playbackSpeed = 1;
    float rate = 10;  // particles in a second
    std::vector<Burst> bursts;
    int mostParticles = 500;

    // How they start. A variation is the share by which some stay below: 0.2 gives 80 to 100 %.

    Shape shape = Shape::Cone;
    float radius = 0;
    float angle = 25;
    Vec3 box{1};
    float lifetime = 1, lifetimeVariation = 0;  // seconds
    float startSpeed = 1, speedVariation = 0;
    float startSize = 0.1f, sizeVariation = 0;
    Colour startColour;
    std::vector<Colour> palette;               // each takes one of them, times startColour
    float startAngle = 0, angleVariation = 0;  // degrees; here the variation is in degrees too

    // How they fly

    bool worldSpace = false;          // they stay behind when the node moves
    float gravity = 0;                // downwards, in units per second squared
    float drag = 0;                   // share of the speed that is lost in a second, about
    float sway = 0;                   // units per second to and fro, like snow
    float spin = 0;                   // degrees per second, half of them the other way round
    float tumble = 0;                 // turns per second about an axis in their plane, like paper
    float stretch = 0;                // seconds of flight that each covers: sparks
    std::vector<float> sizeOverLife;  // evenly spaced, times the start's
    std::vector<Colour> colourOverLife;
    std::vector<Ref<Node>> planes;  // the floor is each node's x and z
    float bounce = 0.4f;            // share of the speed that is left after a plane

    bool onlyInsideMask = false;  // see SpriteMask

    FIELDS_OF(Renderer, playOnWake, emission, duration, loop, playbackSpeed, rate, bursts,
              mostParticles, shape, radius, angle, box, lifetime, lifetimeVariation, startSpeed,
              speedVariation, startSize, sizeVariation, startColour, palette, startAngle,
              angleVariation, worldSpace, gravity, drag, sway, spin, tumble, stretch, sizeOverLife,
              colourOverLife, planes, bounce, onlyInsideMask)

protected:
    void Advance(float seconds) override;

private:
    struct Particle {
        Vec3 position, velocity;  // in the world, or in the node's own units
        Colour colour;
        float age, lifetime;  // seconds
        float size;
        float angle, spin;  // degrees, and per second
        float phase;        // of sway and tumble, 0 to 1
    };

    struct Axes {
        Vec3 right, up, ahead;
    };
    struct Space;
    template <class Call>
    void ForAll(Children children, Call call);
    void Step(float seconds);
    void Move(Particle& particle, float seconds, const Space& space) const;
    void Bounce(Particle& particle, const Space& space) const;
    void Emit(float seconds, const Space& space);
    void EmitOne(Vec3 origin, float age, const Space& space);
    void AppendParticle(std::vector<Quads::Corner>& corners, const Particle& particle,
                        const Mat4& place, float scale, const Axes& eye) const;
    float Random();  // from 0 up to 1
    float Vary(float value, float variation) { return value * (1 - variation * Random()); }

    std::vector<Particle> m_particles;
    Bounds m_bounds;      // of their places
    float m_largest = 0;  // size since the last Clear
    bool m_playing = false;
    bool m_paused = false;
    float m_time = 0;  // in the present pass, seconds
    float m_owed = 0;  // parts of a particle that the rate hasn't filled yet
    Vec3 m_lastOrigin{0};
    bool m_moved = false;  // m_lastOrigin is of this flight
    uint32_t m_random = 0;
    uint32_t m_emitted = 0;  // so far
};

}  // namespace engine
