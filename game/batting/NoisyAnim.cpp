#include "engine/data/Random.h"
#include "engine/graphics/Renderer.h"
#include "game/batting/BattingController.h"

// The crowds of the stadiums. Each moves the texture of a material that many seats share.

namespace game {

namespace {

/// Game time runs faster while a hit ball flies; the crowd doesn't.
Wait UntilNextPose() {
    constexpr float PoseSeconds = 0.3f;
    return Seconds(BattingController::OriginalTimeScale * PoseSeconds);
}

/// The people come last, after what they sit on.
void MoveTexture(const Renderer& crowd, Vec2 offset) {
    if (!crowd.SharedMaterials().empty()) {
        crowd.SharedMaterials().back()->mainTextureOffset = offset;
    }
}

/// Flickers.
class NoisyAnim : public Component {
public:
    void OnBegin() override { StartRoutine(StartAnim()); }

private:
    Routine StartAnim() {
        while (true) {
            co_await UntilNextPose();
            MoveTexture(*Get<Renderer>(),
                        {Random::Range(-0.9f, 0.9f), Random::Range(-0.01f, 0.0f)});
        }
    }
};
COMPONENT(NoisyAnim)

/// Raises its hands and lowers them. The texture has a band for each pose of two crowds; a node
/// whose name ends in "A" shows the first crowd.
class NoisyAnim2014 : public Component {
public:
    INNER_ENUM(AudienceType, TypeA = 0, TypeB)

    void OnBegin() override {
        AudType = Owner().Name().ends_with('A') ? AudienceType::TypeA : AudienceType::TypeB;
        StartRoutine(StartAnim());
    }

    float GetV() const {
        if (AudType == AudienceType::TypeB) return m_isRaiseHands ? 1.0f : 0.75f;
        return m_isRaiseHands ? 0.5f : 0.25f;
    }

    FIELDS(AudType)

private:
    Routine StartAnim() {
        while (true) {
            co_await UntilNextPose();
            m_v = GetV();
            MoveTexture(*Get<Renderer>(), {1, m_v});
            m_isRaiseHands = !m_isRaiseHands;
        }
    }

    AudienceType AudType = AudienceType::TypeA;
    float m_v = 1;
    bool m_isRaiseHands = false;
};
COMPONENT(NoisyAnim2014)

}  // namespace

}  // namespace game
