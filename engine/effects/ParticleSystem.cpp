/*
 * Simulates particles and draws each as a quad that faces the camera. Advance calls Step, which
 * cuts the time into short steps; each step moves the living, removes the expired and then lets
 * Emit add new ones through EmitOne. Places and velocities are in the world or in the node's own
 * space, as worldSpace says, and a Space made for each Step holds what converts between the two.
 * OnDraw reads the result and leaves the particles unchanged. Play, Stop and Pause set flags that
 * Advance, Step and Emit obey.
 */
#include "engine/effects/ParticleSystem.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/ClassInfo.h"
#include "engine/effects/Ribbon.h"
#include "engine/effects/SpriteMask.h"
#include "engine/graphics/View.h"

namespace engine {

namespace {

constexpr float LongestStep = 1 / 15.0f;    // seconds; longer times are done in several steps
constexpr int MostEver = 10000;             // whatever a file says
constexpr float LongestSimulation = 60.0f;  // seconds in one call
constexpr float FullTurn = 2 * std::numbers::pi_v<float>;

/// A round spot that fades out towards its edge.
const Ref<Texture>& Dot() {
    static auto& dot = *new Ref<Texture>;
    if (!dot) {
        constexpr int Side = 64;
        Picture picture(Side, Side);
        for (int y = 0; y < Side; ++y) {
            for (int x = 0; x < Side; ++x) {
                const Vec2 place = (Vec2(x, y) + 0.5f) * (2.0f / Side) - 1.0f;
                // Doubling the square and capping it at 1 keeps the middle solid: alpha is 1 up to
                // about 0.29 of the radius, 0.5 at half of it and 0 at the edge.
                const float inside = std::max(0.0f, 1 - glm::length(place));
                picture.Set(x, y, Colour::White.WithAlpha(std::min(1.0f, inside * inside * 2)));
            }
        }
        dot = Resources::Keep(std::make_unique<Texture>(std::move(picture)));
    }
    return dot;
}

// An inactive child is skipped with its whole subtree. `call` goes by reference, so what it
// gathers is kept through the recursion.
template <class Call>
void ForAllBelow(const Node& node, Call& call) {
    for (int i = 0; i < node.ChildCount(); ++i) {
        const Ref<Node> child = node.Child(i);
        if (!child->Active()) continue;
        if (const auto system = child->Get<ParticleSystem>()) call(*system);
        ForAllBelow(*child, call);
    }
}

}  // namespace

COMPONENT(ParticleSystem)

/// How the particles' own space lies in the world.
struct ParticleSystem::Space {
    Mat4 toWorld;      // of the node
    Quat rotation;     // of the node in that space
    float scale;       // of speeds in that space
    Vec3 down;         // gravity
    Mat4 worldToHere;  // only for planes

    // In world space the node's matrix is not used for drawing, so its rotation and scale must go
    // into the speeds and gravity here. In the node's space drawing applies both; there gravity is
    // only turned back by the inverse rotation, so that it still points down in the world when the
    // node is tilted.
    explicit Space(const ParticleSystem& system) {
        const Node& node = system.Owner();
        toWorld = node.WorldMatrix();
        const float nodeScale = node.WorldScale().x;
        const Vec3 fall(0, -system.gravity, 0);
        if (system.worldSpace) {
            rotation = node.Rotation();
            scale = nodeScale;
            down = fall * nodeScale;
            worldToHere = Mat4(1);
        } else {
            rotation = Quat(1, 0, 0, 0);
            scale = 1;
            down = glm::conjugate(node.Rotation()) * fall;
            worldToHere = system.planes.empty() ? Mat4(1) : glm::inverse(toWorld);
        }
    }
};

template <class Call>
void ParticleSystem::ForAll(Children children, Call call) {
    call(*this);
    if (children == Children::With) ForAllBelow(Owner(), call);
}

void ParticleSystem::OnEnable() {
    EffectRenderer::OnEnable();
    // Makes the next Step take the node's present place as the last one. Otherwise new particles
    // would be strewn along the way from where it was when it was disabled.
    m_moved = false;
    if (playOnWake) Play(Children::Without);
}

// Stop is needed besides Clear: with m_playing still true, the next Play would return before it
// resets the time.
void ParticleSystem::OnDisable() {
    EffectRenderer::OnDisable();
    Stop(Children::Without);
    Clear(Children::Without);
}

void ParticleSystem::Play(Children children) {
    ForAll(children, [](ParticleSystem& system) {
        // ForAll calls the first system without asking whether its node is active, so that is
        // checked here.
        if (!system.Owner().ActiveInTree()) return;
        system.m_paused = false;
        // One that was playing already keeps its time and its owed share, which is how Play
        // continues after a pause.
        if (std::exchange(system.m_playing, true)) return;
        system.m_time = 0;
        system.m_owed = 0;
    });
}

void ParticleSystem::Stop(Children children) {
    ForAll(children, [](ParticleSystem& system) {
        system.m_playing = false;
        system.m_paused = false;
    });
}

void ParticleSystem::Pause(Children children) {
    ForAll(children, [](ParticleSystem& system) { system.m_paused = true; });
}

void ParticleSystem::Clear(Children children) {
    ForAll(children, [](ParticleSystem& system) {
        system.m_particles.clear();
        system.m_largest = 0;
    });
}

// The pause holds off Advance, while Step itself doesn't look at it. A system that is neither
// playing nor has particles stays still here, so call Play first. Stop lifts the pause too, and
// then the clock moves the system again.
void ParticleSystem::Simulate(float seconds, Children children) {
    ForAll(children, [seconds](ParticleSystem& system) {
        system.m_paused = true;
        system.Step(seconds);
    });
}

bool ParticleSystem::Alive(Children children) const {
    bool alive = m_playing || !m_particles.empty();
    auto look = [&alive](const ParticleSystem& system) {
        // ForAllBelow already visits the whole tree; asking with children here would walk the same
        // subtrees again and again.
        alive |= system.Alive(Children::Without);
    };
    if (children == Children::With) ForAllBelow(Owner(), look);
    return alive;
}

void ParticleSystem::Advance(float seconds) {
    if (!m_paused) Step(seconds);
}

void ParticleSystem::Step(float seconds) {
    const Vec3 origin = Owner().Position();
    if (!std::exchange(m_moved, true)) m_lastOrigin = origin;
    // An idle system still follows its node, so that a later Play doesn't spread particles over
    // the way it went meanwhile.
    if (!m_playing && m_particles.empty()) {
        m_lastOrigin = origin;
        return;
    }
    const Space space(*this);
    // A frame of 0.1 s becomes steps of 0.067 and 0.033 s. The limit of 60 s keeps one call to
    // about 900 steps, and a time of zero or less gives none.
    float left = std::min(seconds * playbackSpeed, LongestSimulation);
    while (left > 0) {
        const float step = std::min(left, LongestStep);
        left -= step;
        // Emitting comes last because EmitOne moves a new particle by its own part of the step;
        // moved here as well, it would be too far on.
        for (Particle& particle : m_particles) Move(particle, step, space);
        std::erase_if(m_particles, [](const Particle& p) { return p.age >= p.lifetime; });
        if (m_playing) Emit(step, space);
    }
    m_lastOrigin = origin;

    // Built afresh, since bounds that only grow would still hold places that particles have left.
    m_bounds = {};
    for (const Particle& particle : m_particles) m_bounds.Add(particle.position);
}

void ParticleSystem::Move(Particle& particle, float seconds, const Space& space) const {
    particle.age += seconds;
    particle.velocity += space.down * seconds;
    // The exponential makes the loss independent of the step length: a drag of 1 leaves about 37 %
    // of the speed after a second, however many steps it took.
    if (drag > 0) particle.velocity *= std::exp(-drag * seconds);
    particle.position += particle.velocity * seconds;
    particle.angle += particle.spin * seconds;
    // Sway shifts the place and not the velocity, so drag doesn't slow it and it doesn't build up.
    // Along x it swings once in 2.5 s, along z in 3.1 s and less widely, so the path is no plain
    // ellipse.
    if (sway != 0) {
        const float turn = (particle.age * 0.4f + particle.phase) * FullTurn;
        const Vec3 aside(std::sin(turn), 0, 0.6f * std::cos(turn * 0.8f));
        particle.position += aside * (sway * space.scale * seconds);
    }
    if (!planes.empty()) Bounce(particle, space);
}

void ParticleSystem::Bounce(Particle& particle, const Space& space) const {
    for (const Ref<Node>& plane : planes) {
        if (!plane) continue;
        // With 1 as the fourth part the matrix also moves the point; with 0 it only turns and
        // scales the direction, hence the normalize.
        const Vec3 point = space.worldToHere * Vec4(plane->Position(), 1);
        const Vec3 up = glm::normalize(Vec3(space.worldToHere * Vec4(plane->Up(), 0)));
        const float above = glm::dot(particle.position - point, up);
        const float speed = glm::dot(particle.velocity, up);
        // One that is below but already rising is left alone; turning it round again would send it
        // back down.
        if (above >= 0 || speed >= 0) continue;
        particle.position -= up * above;
        // Mirrors the part along `up`, then slows the whole velocity, the sliding part too. On a
        // level floor with bounce 0.4, (3, -2) becomes (3, 2) and then (1.2, 0.8).
        particle.velocity = (particle.velocity - up * (2 * speed)) * bounce;
    }
}

void ParticleSystem::Emit(float seconds, const Space& space) {
    const float before = m_time;
    m_time += seconds;
    if (emission) {
        const int most = std::clamp(mostParticles, 0, MostEver);
        // Without loop, only the part of the step before the end counts: with duration 0.2, a step
        // of 0.067 s from 0.15 emits for 0.05 s.
        const float emitting = loop ? seconds : std::clamp(duration - before, 0.0f, seconds);
        // Fractions wait for later steps: at rate 10 and 0.016 s each step adds 0.16, so the
        // seventh reaches 1.12, emits one and keeps 0.12. The clamp stops a negative rate from
        // running up a debt.
        m_owed = std::clamp(m_owed + rate * emitting, 0.0f, static_cast<float>(most));
        const int due = static_cast<int>(m_owed);
        m_owed -= static_cast<float>(due);
        // Spread over the way that the node took, so that a fast one leaves no heaps.
        for (int i = 0; i < due; ++i) {
            // Two particles in a step of 0.06 s get shares 0.25 and 0.75, so they start 0.045 and
            // 0.015 s old.
            const float share = (static_cast<float>(i) + 0.5f) / static_cast<float>(due);
            EmitOne(glm::mix(m_lastOrigin, Owner().Position(), share), (1 - share) * seconds,
                    space);
        }
        for (const Burst& burst : bursts) {
            // The start of the step counts and its end doesn't, so a burst on the border between
            // two steps of a pass comes once.
            if (burst.time < before || burst.time >= m_time) continue;
            for (int i = 0; i < std::min(burst.count, most); ++i)
                EmitOne(Owner().Position(), 0, space);
        }
    }
    if (m_time < duration) return;
    // The remainder is kept, so passes don't drift: with duration 5, a time of 5.03 goes on at
    // 0.03. A duration of 0 must not reach fmod, which would give NaN.
    if (loop && duration > 0)
        m_time = std::fmod(m_time, duration);
    else if (!loop)
        m_playing = false;
}

void ParticleSystem::EmitOne(Vec3 origin, float age, const Space& space) {
    // When full, new particles are dropped; the old ones are not replaced.
    if (static_cast<int>(m_particles.size()) >= std::min(mostParticles, MostEver)) return;
    // Evenly spread in two directions, without the clumps of chance.
    ++m_emitted;
    // Each particle turns 0.618 of a circle further than the one before. The count is cut at 4096
    // because a float loses its fraction as the product grows.
    const float turn =
        std::fmod(static_cast<float>(m_emitted % 4096) * 0.6180340f, 1.0f) * FullTurn;
    const float even = std::fmod(static_cast<float>(m_emitted % 4096) * 0.4142136f, 1.0f);
    const Vec3 round(std::cos(turn), std::sin(turn), 0);
    Vec3 place(0), way(0, 0, 1);
    switch (shape) {
        case Shape::Sphere: {
            // Even heights give an even spread over a sphere's surface. The cube root does the
            // same for depth: the inner half of the radius holds an eighth of the volume, and
            // 0.125 gives 0.5.
            const float z = even * 2 - 1;
            way = round * std::sqrt(1 - z * z) + Vec3(0, 0, z);
            place = way * (radius * std::cbrt(Random()));
            break;
        }
        case Shape::Cone: {
            // The root spreads them evenly over the disc: a quarter start within half the radius.
            // The tilt grows with it, so with angle 25 one at half the radius leaves at 12.5
            // degrees.
            const float out = std::sqrt(even);
            const float aside = glm::radians(angle) * out;
            place = round * (radius * out);
            way = round * std::sin(aside) + Vec3(0, 0, std::cos(aside));
            break;
        }
        case Shape::Circle:
            place = round * radius;
            way = round;
            break;
        case Shape::Box:
            place = (Vec3(Random(), Random(), Random()) - 0.5f) * box;
            break;
    }
    Particle& particle = m_particles.emplace_back();
    // The 0 leaves the node's position out of the matrix, because `origin` brings it and may lie
    // between two frames. In the node's own space `origin` isn't needed.
    if (worldSpace) place = origin + Vec3(space.toWorld * Vec4(place, 0));
    particle.position = place;
    particle.velocity = space.rotation * way * (Vary(startSpeed, speedVariation) * space.scale);
    particle.colour = startColour;
    if (!palette.empty()) {
        const auto pick = static_cast<size_t>(Random() * static_cast<float>(palette.size()));
        // Random stays below 1, but the product can still round up to the size of the palette.
        const Colour tint = palette[std::min(pick, palette.size() - 1)];
        particle.colour = {startColour.r * tint.r, startColour.g * tint.g, startColour.b * tint.b,
                           startColour.a * tint.a};
    }
    particle.age = 0;
    // AppendParticle divides by the lifetime, so it must not be 0.
    particle.lifetime = std::max(Vary(lifetime, lifetimeVariation), 0.001f);
    particle.size = Vary(startSize, sizeVariation);
    m_largest = std::max(m_largest, particle.size);
    particle.angle = startAngle + (Random() * 2 - 1) * angleVariation;
    // Half to full speed, either way round: a spin of 90 gives 45 to 90 degrees per second.
    particle.spin = (Random() < 0.5f ? -1 : 1) * Vary(spin, 0.5f);
    particle.phase = Random();
    // This may take it past its lifetime; the next step removes it, and until then the lookups
    // over its life clamp to their last value.
    if (age > 0) Move(particle, age, space);
}

float ParticleSystem::Random() {
    // A generator of its own: what effects draw must not change the game's chances.
    if (m_random == 0) m_random = static_cast<uint32_t>(Id()) * 2654435761u | 1;
    // These shifts turn 0 into 0 for good, so 0 can mean "not seeded yet", and the seed has its
    // lowest bit set.
    m_random ^= m_random << 13;
    m_random ^= m_random >> 17;
    m_random ^= m_random << 5;
    // 24 bits fit a float exactly, so the result can't round up to 1.
    return static_cast<float>(m_random >> 8) * (1.0f / (1 << 24));
}

void ParticleSystem::OnDraw(View& view) {
    if (m_particles.empty() || !view.Sees(Owner().Layer())) return;
    const float scale = Owner().WorldScale().x;
    const Mat4 place = worldSpace ? Mat4(1) : Owner().WorldMatrix();
    Bounds seen = m_bounds.Moved(place);
    // m_bounds holds centres, while a square turned by 45 degrees reaches 0.71 of its size beyond
    // its own.
    const float margin = std::abs(m_largest * scale);
    seen.low -= margin;
    seen.high += margin;
    // Stretched particles reach further the faster they fly, which the margin doesn't cover, so
    // they are drawn without this test.
    if (stretch <= 0 && !view.Sees(seen)) return;

    const Ref<SpriteMask> mask = onlyInsideMask ? SpriteMask::NearestTo(Owner()) : nullptr;
    if (onlyInsideMask && !mask) return;
    const Node& camera = view.Eye().Owner();
    const Axes eye{camera.Right(), camera.Up(), camera.Forward()};
    auto& corners = Corners();
    for (const Particle& particle : m_particles) {
        AppendParticle(corners, particle, place, scale, eye);
    }
    if (mask) {
        const ClipWindow region = mask->Region();
        // DrawCorners copies the windows, so a span over this local is enough.
        DrawCorners(view, corners, seen.Centre(), Dot(), {&region, 1});
    } else {
        DrawCorners(view, corners, seen.Centre(), Dot());
    }
}

void ParticleSystem::AppendParticle(std::vector<Quads::Corner>& corners, const Particle& particle,
                                    const Mat4& place, float scale, const Axes& eye) const {
    const float life = particle.age / particle.lifetime;
    const float half = 0.5f * particle.size * scale * ValueAlong(sizeOverLife, life);
    if (half <= 0) return;
    const Vec3 centre = place * Vec4(particle.position, 1);
    Vec3 right = eye.right, up = eye.up;
    float length = half;
    if (stretch > 0) {
        const Vec3 flight = place * Vec4(particle.velocity, 0);
        // Takes away the flight towards or away from the camera. When next to nothing is left
        // there is no direction to stretch in, and the quad keeps the camera's axes.
        const Vec3 visible = flight - eye.ahead * glm::dot(flight, eye.ahead);
        const float speed = glm::length(visible);
        if (speed > 1e-6f) {
            up = visible / speed;
            right = glm::cross(up, eye.ahead);
            // Half at each end: speed 6 and stretch 0.05 add 0.15 to both, together the way flown
            // in 0.05 s.
            length += speed * stretch * 0.5f;
        }
    } else if (particle.angle != 0) {
        const float turn = glm::radians(particle.angle);
        // The old `right` is needed for the new `up` as well.
        const Vec3 straight = right;
        right = straight * std::cos(turn) + up * std::sin(turn);
        up = up * std::cos(turn) - straight * std::sin(turn);
    }
    float width = half;
    if (tumble != 0) {
        // Narrows the quad as if it turned about its long axis: with tumble 1 and phase 0 it is
        // edge-on at 0.25 s and broad again at 0.5 s.
        width *= std::abs(std::cos((particle.age * tumble + particle.phase) * FullTurn));
    }
    right *= width;
    up *= length;
    const Colour tint = ColourAlong(colourOverLife, life);
    const uint32_t colour = PackColour({particle.colour.r * tint.r, particle.colour.g * tint.g,
                                        particle.colour.b * tint.b, particle.colour.a * tint.a});
    corners.insert(corners.end(), {{centre - right + up, {0, 1}, colour},
                                   {centre + right + up, {1, 1}, colour},
                                   {centre + right - up, {1, 0}, colour},
                                   {centre - right - up, {0, 0}, colour}});
}

}  // namespace engine
