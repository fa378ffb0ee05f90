/*
 * Stages the announcement of the current entry on the back screen. Init loads the effects for the
 * whole draw ahead of time, and PlayBackScreenAnimation shows the fitting one and starts the clip.
 * From then on the clip's events lead: they call for sounds, the number, the mascot, and through
 * GachaAnimator for the card. The entry is read afresh from GachaData at each step, so the index
 * there must not move during an announcement.
 */
#include "game/cards/gacha/GachaBackScreenCreator.h"

#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/cards/gacha/GachaAnimator.h"
#include "game/cards/gacha/GachaBackScreenExpectationEffect.h"
#include "game/dugout/data/CharaData.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(GachaBackScreenCreator)

/// A picture as an outline: all of it in one colour.
static const DefineShader s_silhouette{
    {.name = "Custom/Silhouette",
     .queue = Queue::Interface,
     .blend = Blend::Alpha,
     .bothSides = true,
     .depth = false,
     .code = "return vec4(tint.rgb, texture(_MainTex, uv).a * tint.a);"}};

using AssetType = GachaBackScreenCreator::ExpectationEffectAssetType;
using Gacha::GachaData;
using Gacha::ScreenType;

void GachaBackScreenCreator::OnWake() {
    // The field holds a plain Texture, so the cast finds the RenderTexture that the camera can
    // draw into.
    m_RenderTextureCamera->target = dynamic_cast<RenderTexture*>(m_Picture.Get());
    SetActiveExpectationEffect(false);
    m_Tobbo->SetActive(false);
    // Taken before the first burst. A burst that is cut short leaves raised values behind, so they
    // can't be read later.
    m_calm = {m_CRT->noiseX, m_CRT->sinNoiseScale, m_CRT->sinNoiseWidth};
}

// The amounts are passed on anew in each frame, so a change to the fields counts from the next
// one.
void GachaBackScreenCreator::OnFrame() {
    if (!m_CurrentExpectationEffect) return;
    m_CurrentExpectationEffect->UpdateBall(m_BallRotationAmount, m_BackScreenBallShakeAmount,
                                           m_BallShakeAmountRate);
}

// Effects

AssetType GachaBackScreenCreator::GetAssetTypeFromScreen(ScreenType screen) {
    switch (screen) {
        case ScreenType::WHITE:
            return AssetType::WHITE;
        case ScreenType::BLUE:
            return AssetType::BLUE;
        case ScreenType::RED:
            return AssetType::RED;
        case ScreenType::ELECTRIC:
            return AssetType::ELECTRIC;
        // These two share one effect, so a draw with both loads it once.
        case ScreenType::RAINBOW:
        case ScreenType::PREMIERE:
            return AssetType::RAINBOW;
        case ScreenType::VNG:
            return AssetType::VNG;
        case ScreenType::SKW:
            return AssetType::SKW;
        case ScreenType::PRM:
            return AssetType::PRM;
        default:
            // An unknown screen still gets an announcement, the plainest one.
            Debug::LogError("Default ScreenType = {}", ToText(screen));
            return AssetType::WHITE;
    }
}

std::string_view GachaBackScreenCreator::GetAssetNameFromAssetType(AssetType type) {
    // In the order of the enum, whose value is the index: ELECTRIC is 3 and gives
    // "eff_gatya_bg_Electric". The capital belongs to the asset's name.
    static constexpr std::array<std::string_view, 8> Words = {"white",   "blue", "red", "Electric",
                                                              "rainbow", "vng",  "skw", "prm"};
    const auto index = static_cast<size_t>(type);
    return index < Words.size() ? Words[index] : Words[0];
}

// Loads one effect for each type that occurs in the draw, however many entries share it, and keeps
// it hidden. Without bundles the dictionary stays empty, the lookups give null, and the
// announcements run without effects.
void GachaBackScreenCreator::Init() {
    m_ExpectationEffectDictionary.clear();
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    for (const Gacha::GachaChara& entry : GachaData::gachaCharas) {
        const AssetType type = GetAssetTypeFromScreen(entry.gachaEffect.Screen());
        if (m_ExpectationEffectDictionary.contains(type)) continue;
        const Ref<Node> effect = bundles->LoadGameobject(
            AssetBundleId::GACHA, fmt::format("eff_gatya_bg_{}", GetAssetNameFromAssetType(type)),
            false);
        // A failed load isn't noted, so the next entry of that type tries again.
        if (!effect) continue;
        effect->SetParent(m_ExpectationEffectParent, Keep::LocalPlace);
        effect->SetLocalPosition(Vec3(0));
        effect->SetLayerBelow(m_ExpectationEffectParent->Layer());
        auto& driver = effect->Add<GachaBackScreenExpectationEffect>();
        driver.Init();
        effect->SetActive(false);
        m_ExpectationEffectDictionary[type] = &driver;
    }
}

// Null if the type wasn't loaded, so callers have to check.
Ref<GachaBackScreenExpectationEffect> GachaBackScreenCreator::GetExpectationEffect(
    ScreenType screen) const {
    const auto found = m_ExpectationEffectDictionary.find(GetAssetTypeFromScreen(screen));
    return found == m_ExpectationEffectDictionary.end() ? nullptr : found->second;
}

Ref<GachaBackScreenExpectationEffect> GachaBackScreenCreator::GetBackScreenExpectationEffect()
    const {
    const auto* const entry = GachaData::GetCurrentGachaCharaData();
    return entry ? GetExpectationEffect(entry->gachaEffect.Screen()) : nullptr;
}

// Makes the effect visible but still: it starts when the clip calls
// PlayBackScreenExpectationEffect, and the ball stays black until
// OnAnimationEvent_SetBallColorIfReflect. If there is no effect, the current one becomes null, and
// OnFrame no longer turns the ball of the entry before.
void GachaBackScreenCreator::ShowBackScreenExpectationEffect() {
    m_CurrentExpectationEffect = GetBackScreenExpectationEffect();
    if (!m_CurrentExpectationEffect) return;
    m_CurrentExpectationEffect->Owner().SetActive(true);
    m_CurrentExpectationEffect->Stop();
    m_CurrentExpectationEffect->SetBallReflectColor(Colour::Black);  // not to tell too early
}

// Finds the effect by the current entry, not by m_CurrentExpectationEffect. It has to be called
// before the index moves on, or it would hide that of the next entry.
void GachaBackScreenCreator::HideBackScreenExpectationEffect() {
    const auto effect = GetBackScreenExpectationEffect();
    if (!effect) return;
    effect->Stop();
    effect->Owner().SetActive(false);
}

void GachaBackScreenCreator::PlayBackScreenExpectationEffect() {
    if (const auto effect = GetBackScreenExpectationEffect()) effect->Play();
}

void GachaBackScreenCreator::HideExpectationEffects() {
    for (const auto& [type, effect] : m_ExpectationEffectDictionary) {
        if (effect) effect->Owner().SetActive(false);
    }
}

// An announcement

void GachaBackScreenCreator::PlayBackScreenAnimation() {
    // Before the current effect is shown, or it would be hidden along with the rest.
    HideExpectationEffects();
    ShowBackScreenExpectationEffect();
    // Left over from an earlier announcement, it would also keep PlayScreenTobboNoiseEffect from
    // bringing the mascot in again.
    m_Tobbo->SetActive(false);
    m_GachaAnimator->PlaySE("2");
    PlayScreenNoiseEffect();
    m_BackScreenAnimation->Play("GachaBackScreenAnimation");
}

// Question marks stand for a mascot, for IsGrzSP cards, and for an entry that announces no player
// at all. After the last entry nothing happens.
void GachaBackScreenCreator::ShowBackNumber() {
    const auto* const entry = GachaData::GetCurrentGachaCharaData();
    if (!entry) return;
    const Dugout::Chara card = GachaData::GetCurrentBackScreenCharaData();
    m_BackNumber->Owner().SetActive(true);
    if (!card) return m_BackNumber->Shuffle(true, "");
    m_BackNumber->Shuffle(card->IsMascot() || card->IsGrzSP(), card->uniform);
}

void GachaBackScreenCreator::PlayScreenNoiseEffect() {
    Noise(nullptr);
}

void GachaBackScreenCreator::PlayScreenTobboNoiseEffect() {
    Noise([this](float value) {
        // The mascot comes in the middle of the burst, after 0.25 of 0.5 seconds. That it is
        // active then marks it as done, so the sound isn't repeated at each further step.
        if (value <= 0.5f || m_Tobbo->Active()) return;
        m_GachaAnimator->PlaySE("gacha_06");
        m_Tobbo->SetActive(true);
    });
}

/// Grows from nothing, and ends at its strongest.
void GachaBackScreenCreator::Noise(std::function<void(float)> onUpdate) {
    static constexpr const char* Name = "Noise";
    // Stopped by name, so that only an earlier burst ends and not other tweens of this component.
    Tween::Stop(*this, Name);
    if (m_CRT->IsSupported()) m_CRT->SetEnabled(true);
    Tween::Value(*this, 0, 1,
                 [this, onUpdate = std::move(onUpdate)](float value) {
                     // Halfway through, the default strengths of 0.3, 0.05 and 30 stand at 0.15,
                     // 0.025 and 15.
                     m_CRT->noiseX = m_NoixeX * value;
                     m_CRT->sinNoiseScale = m_NoiseScale * value;
                     m_CRT->sinNoiseWidth = m_NoiseWidth * value;
                     if (onUpdate) onUpdate(value);
                 },
                 {.seconds = m_NoiseEffectTime,
                  .easing = Easing::Linear,
                  .name = Name,
                  .onComplete = [this] {
                      // Back to the values of OnWake, then the effect is switched off until the
                      // next burst.
                      m_CRT->noiseX = m_calm.x;
                      m_CRT->sinNoiseScale = m_calm.y;
                      m_CRT->sinNoiseWidth = m_calm.z;
                      m_CRT->SetEnabled(false);
                  }});
}

// Events

void GachaBackScreenCreator::OnAnimationEvent_PlayBallRotationSE() {
    m_GachaAnimator->PlaySE("gacha_01");
}

void GachaBackScreenCreator::OnAnimationEvent_PlayBallEffectSE() {
    m_GachaAnimator->PlaySE("18");
}

void GachaBackScreenCreator::OnAnimationEvent_PlayTeamLogoSE() {
    m_GachaAnimator->PlaySE("gacha_02");
}

void GachaBackScreenCreator::OnAnimationEvent_PlayCharaSilhouetteSE() {
    m_GachaAnimator->PlaySE("gacha_03");
}

// Prepares the card's display. The card itself follows with OnAnimationEvent_ShowCardUI.
void GachaBackScreenCreator::OnAnimationEvent_ShowCardGroupUI() {
    m_GachaAnimator->ShowCardAnimationUI();
}

void GachaBackScreenCreator::OnAnimationEvent_ShowCardUI() {
    m_GachaAnimator->ShowCardUI();
}

// The clip is the same for all entries, so whether this one deserves the shake is decided here.
void GachaBackScreenCreator::OnAnimationEvent_ShakeBackScreenFrontCamera() {
    if (m_GachaAnimator->IsBackScreenBallShakeAura()) {
        m_GachaAnimator->ShakeBackScreenFrontCamera();
    }
}

// Ends the black that ShowBackScreenExpectationEffect gave the ball: now its colour may tell.
void GachaBackScreenCreator::OnAnimationEvent_SetBallColorIfReflect() {
    if (m_CurrentExpectationEffect) m_CurrentExpectationEffect->SetBallDefaultReflectColor();
}

// Comes with each announcement, but only some draws have the mascot. Its burst replaces one that
// is still running.
void GachaBackScreenCreator::OnAnimationEvent_ShowTobbo() {
    if (GachaData::IsTobboScreenEffect()) {
        PlayScreenTobboNoiseEffect();
    } else {
        m_Tobbo->SetActive(false);
    }
}

// May come as well as the end of the last card. EndScene acts only on the first call.
void GachaBackScreenCreator::OnAnimationEvent_EndScene() {
    m_GachaAnimator->EndScene();
}

}  // namespace game
