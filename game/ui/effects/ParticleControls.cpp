#include "engine/effects/ParticleSystem.h"
#include "engine/effects/TrailRenderer.h"
#include "engine/motion/ClipPlayer.h"
#include "game/Game.h"
#include "game/app/Debug.h"

// Small helpers that scenes put beside particle systems. No code calls them.

namespace game {

namespace {

/// Keeps its node from turning with the nodes above it, and from drawing a trail.
class LegacyParticleFadeAndTrailAnimation : public Component {
public:
    void OnBegin() override {
        trailrenderer = Get<TrailRenderer>();
        m_BaseRotation = Owner().Rotation();
    }
    void OnEnable() override {
        if (const auto clips = Get<ClipPlayer>()) clips->SetEnabled(false);
        StartRoutine(LateAnimationPlay());
    }
    void OnFixed() override {
        if (trailrenderer) trailrenderer->time = 0;
        Owner().SetRotation(m_BaseRotation);
    }

private:
    /// In the first frame the clip would start from a pose that isn't there yet.
    Routine LateAnimationPlay() {
        const auto clips = Get<ClipPlayer>();
        if (!clips) co_return;
        clips->SetEnabled(false);
        co_await NextFrame();
        clips->SetEnabled(true);
    }

    Quat m_BaseRotation{1, 0, 0, 0};
    Ref<TrailRenderer> trailrenderer;
};
COMPONENT(LegacyParticleFadeAndTrailAnimation)

class LegacyPatricleOneShoter : public Component {
public:
    void OnWake() override {
        Debug::Log("LegacyPatricleOneShoter");
        SetEnabled(false);
    }
};
COMPONENT(LegacyPatricleOneShoter)

/// Its particles go on while the game's time stands still.
class UnscaledParticle : public Component {
public:
    void OnWake() override { m_particle = Get<ParticleSystem>(); }
    void OnFrame() override { m_particle->Simulate(Time::RealDelta()); }

private:
    Ref<ParticleSystem> m_particle;
};
COMPONENT(UnscaledParticle)

/// Makes all particles below it larger and faster.
class ParticleEffectScale : public Component {
public:
    void OnWake() override {
        for (const auto& system : Owner().GetAllBelow<ParticleSystem>()) {
            system->startSize *= m_StartSizeScale;
            system->startSpeed *= m_StartSpeedScale;
        }
    }

    FIELDS(m_StartSizeScale, m_StartSpeedScale)

private:
    float m_StartSizeScale = 1;
    float m_StartSpeedScale = 1;
};
COMPONENT(ParticleEffectScale)

class FlagBGRenderController : public Component {
public:
    void OnBegin() override { m_Particle->Play(); }

    Need<ParticleSystem> m_Particle;

    FIELDS(m_Particle)
};
COMPONENT(FlagBGRenderController)

}  // namespace

}  // namespace game
