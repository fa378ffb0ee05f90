/*
 * Controls the main light, the pitching light, the sun flare and the ambient colour. The day and
 * night settings store their ambient in m_NowAmbient, and the way back from a challenge or a
 * pitching duel reads it from there, so one of them should run before such a mode. A challenge
 * fades in through two tweens, dark first and then bright; the other changes happen at once.
 */
#include "game/play/stadium/LightController.h"

#include <algorithm>

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(LightController)

namespace {

// Two of these in a row, ChangeLightMode's and then FadeIn's, make up the one second of the whole
// change.
TweenOptions HalfOfFade() {
    TweenOptions options;
    options.seconds = 0.5f;
    options.easing = Easing::Linear;
    return options;
}

Colour Mix(Colour a, Colour b, float part) {
    return {std::lerp(a.r, b.r, part), std::lerp(a.g, b.g, part), std::lerp(a.b, b.b, part),
            std::lerp(a.a, b.a, part)};
}

}  // namespace

void LightController::Initialize() {
    const auto light = [this](const char* name) {
        const Ref<Node> node = Owner().Find(name);
        return node ? node->Get<Light>() : nullptr;
    };
    // The flare may be missing and is checked wherever it is used. The directional light must
    // exist, as it is set up right below.
    m_SunFlare = Owner().Find("SunFlare");
    m_Light = light("DirectionalLight");
    m_PitchLight = light("DirectionalLight_Pitch");
    m_Light->layers = m_NormalModeMask;
    m_Light->Owner().SetEuler(m_NormalRotation);
    m_Light->intensity = m_NormalIntensity;
}

// Day and night

void LightController::DayGameSetting(bool isNeedSunFlare) {
    Light::SetAmbient(m_DayAmbient);
    m_NowAmbient = m_DayAmbient;
    if (m_SunFlare) m_SunFlare->SetActive(isNeedSunFlare);
}

void LightController::NightGameSetting() {
    Light::SetAmbient(m_NightAmbient);
    m_NowAmbient = m_NightAmbient;
    DisableSunFlare();
}

void LightController::DisableSunFlare() {
    if (m_SunFlare) m_SunFlare->SetActive(false);
}

void LightController::SetLightColor(Colour color) {
    m_Light->colour = color;
}

// The challenge

void LightController::SetChallengeMode(bool state) {
    if (state) {
        ChangeChallengeMode();
    } else {
        ChangeNormalMode();
    }
}

void LightController::ChangeNormalMode() {
    // A fade still running would go on writing its colours, angle and intensity over the values
    // restored here.
    Tween::Stop(*this);
    m_Light->layers = m_NormalModeMask;
    // Back to white, whatever SetLightColor had set before.
    m_Light->colour = Colour::White;
    m_Light->intensity = m_NormalIntensity;
    m_Light->Owner().SetEuler(m_NormalRotation);
    Light::SetAmbient(m_NowAmbient);
}

void LightController::ChangeChallengeMode() {
    ChangeLightMode(Colour::White);
}

void LightController::ChangeLightMode(Colour originColor) {
    // Read once, before the tween starts to change it, as both the starting colour and the blend
    // depend on the old value.
    const Colour ambient = Light::Ambient();
    // From here on the ground, so far of its own colour, is lit: what the sky doesn't give it yet
    // comes from the light.
    constexpr float sky = 1.15f;
    // With the day's red ambient of 0.75 the light starts at 1 - 1.15 * 0.75 = 0.1375 of its red;
    // with the night's 0.42 it is 0.517. The max keeps an ambient above about 0.87 from giving a
    // negative colour.
    const auto rest = [](float full, float ambient) {
        return full * std::max(1 - sky * ambient, 0.0f);
    };
    const Colour start(rest(originColor.r, ambient.r), rest(originColor.g, ambient.g),
                       rest(originColor.b, ambient.b), originColor.a);
    TweenOptions options = HalfOfFade();
    // The second half starts only when the light has reached black.
    options.onComplete = Bind(this, [this, originColor] { FadeIn(originColor); });
    Tween::Value(
        *this, 0, 1,
        [this, start, ambient](float part) {
            m_Light->colour = Mix(start, Colour::Black, part);
            Light::SetAmbient(Mix(ambient, m_ChallengeAmbient, part));
        },
        std::move(options));
}

void LightController::FadeIn(Colour to) {
    // The light is black at this moment, so the change of layers isn't seen. Before, it lit all
    // layers but 9; from now on it lights only 11 and 12.
    m_Light->layers = m_ChallengeModeMask;
    Tween::Value(
        *this, 0, 1,
        [this, to](float part) {
            m_Light->colour = Mix(Colour::Black, to, part);
            // Halfway the x angle is 55 degrees, between 80 and 30, and the intensity 0.75. The
            // ambient isn't touched, as the first half has already brought it to its challenge
            // value.
            m_Light->Owner().SetEuler(glm::mix(m_NormalRotation, m_ChallengeRotation, part));
            m_Light->intensity = std::lerp(m_NormalIntensity, m_ChallengeIntensity, part);
        },
        HalfOfFade());
}

// The pitching duel

void LightController::SetHighSpeedMode(bool isEnable) {
    if (isEnable) {
        ChangeHighSpeedMode();
    } else {
        ChangeNormalModeForPitching();
    }
}

// Swaps the lights by their nodes and leaves the main light's colour, layers and angle alone, so
// the way back needs only the nodes and the ambient.
void LightController::ChangeHighSpeedMode() {
    m_PitchLight->Owner().SetActive(true);
    m_Light->Owner().SetActive(false);
    Light::SetAmbient(m_ChallengeAmbient);
}

void LightController::ChangeNormalModeForPitching() {
    m_PitchLight->Owner().SetActive(false);
    m_Light->Owner().SetActive(true);
    Light::SetAmbient(m_NowAmbient);
}

}  // namespace game
