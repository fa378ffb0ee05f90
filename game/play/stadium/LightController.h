#pragma once

#include "engine/graphics/Light.h"
#include "game/app/SingletonComponent.h"

namespace game {

/// The lights of a play scene: by day, at night, and dimmed for a challenge, when only players and
/// ball stay lit.
class LightController : public SingletonComponent<LightController> {
public:
    void Init() {}

    void DayGameSetting(bool isNeedSunFlare);
    void NightGameSetting();
    void DisableSunFlare();
    void SetLightColor(Colour color);

    void SetChallengeMode(bool state);
    virtual void ChangeNormalMode();     // at once
    virtual void ChangeChallengeMode();  // within a second
    void ChangeLightMode(Colour originColor);

    /// For the pitching duel: another light takes the place of the main one.
    void SetHighSpeedMode(bool isEnable);
    void ChangeHighSpeedMode();
    void ChangeNormalModeForPitching();

    FIELDS(m_DayAmbient, m_NightAmbient, m_ChallengeAmbient, m_NormalRotation, m_ChallengeRotation)

protected:
    void Initialize() override;

private:
    void FadeIn(Colour to);

    static constexpr int m_NormalModeMask = ~(1 << 9);
    static constexpr int m_ChallengeModeMask = 1 << 11 | 1 << 12;

    Colour m_DayAmbient{0.75f, 0.78f, 0.82f, 1};
    Colour m_NightAmbient{0.42f, 0.46f, 0.6f, 1};
    Colour m_ChallengeAmbient{0.17f, 0.18f, 0.3f, 1};
    Colour m_NowAmbient = Colour::Black;  // of the day or the night, for the time after a mode
    Ref<Node> m_SunFlare;
    Ref<Light> m_Light;
    Ref<Light> m_PitchLight;
    Vec3 m_NormalRotation{80, 0, 180};  // degrees
    Vec3 m_ChallengeRotation{30, 0, 180};
    float m_NormalIntensity = 1;
    float m_ChallengeIntensity = 0.5f;
};

}  // namespace game
