/*
 * Runs two overlays of the raid: the appearance of a boss and the start of a GRAND ZONE. Both load
 * their pictures first and show them only when these are there. For a boss the order is Init,
 * Show, Finish and Hide: the waiting pose, the pictures with their clip, the callback, and the
 * release of the textures.
 */
#include "game/events/raid/RaidOverlays.h"

#include "game/app/App.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(Raid_Encount)
COMPONENT(Raid_GLRZONE)

// The boss

void Raid_Encount::Init() {
    Owner().SetActive(true);
    Get<ClipPlayer>()->Sample("Raid_Waiting");  // a boss may have been shown before
    Pitcher->Owner().SetActive(false);
    Caption->Owner().SetActive(false);
}

void Raid_Encount::Show(const std::string& strPitcherImage, const std::string& strCaptionImage,
                        Action HideCallback) {
    m_HideCallback = std::move(HideCallback);
    StartRoutine(Play(strPitcherImage, strCaptionImage));
}

Routine Raid_Encount::Play(std::string pitcher, std::string caption) {
    // Both loads start before the first wait, so they run side by side. Neither view is switched
    // on until both answers are in, and the clip starts after that.
    const Answer<> hasPitcher, hasCaption;
    App::Texture()->load(Pitcher, pitcher, hasPitcher);
    App::Texture()->load(Caption, caption, hasCaption, [view = Caption] { view->SizeToTexture(); });
    co_await hasPitcher;
    co_await hasCaption;
    Pitcher->Owner().SetActive(true);
    Caption->Owner().SetActive(true);
    RegisterPlayingAnimation("Raid_Encount");
    SoundCalls::PlaySE("13", 1);
}

void Raid_Encount::Finish() {
    // The member is emptied before the call. A second Finish then does nothing, and the callback
    // may itself call Show without losing the new callback.
    if (const Action callback = std::exchange(m_HideCallback, nullptr)) callback();
}

void Raid_Encount::Hide() {
    UtilSystem::ReleaseTexture(Pitcher, true);
    UtilSystem::ReleaseTexture(Caption, true);
    Owner().SetActive(false);
}

// The zone

void Raid_GLRZONE::StartAnimation() {
    const auto onLoaded = [this](const Ref<Texture>& texture) {
        // The same texture is picture and mask, so the light is cut to the shape of the lettering.
        // The overlay becomes active last, with both in place.
        m_GLR_ZONE->SetTexture(texture);
        m_Mask->mask = texture;
        SoundCalls::PlaySE("22", 1);
        Owner().SetActive(true);
    };
    if (const auto& bundles = AssetBundleManager::order()) {
        bundles->Load<Texture>(AssetBundleId::RAID2016, "grandzone_start", Bind(this, onLoaded));
    }
}

void Raid_GLRZONE::OnLate() {
    const Ref<Texture>& flash = m_ChallengeFlash->GetTexture();
    if (flash) flash->wrap = Wrap::Clamp;  // else it is never off the name
    const Vec4 uv = m_ChallengeFlash->Uv();
    m_ChallengeFlash->SetUv({m_FlashUVRectX, m_FlashUVRectX, uv.z, uv.w});
}

void Raid_GLRZONE::Finish() {
    // Drops both uses of the texture, so the overlay no longer holds on to it while hidden.
    m_GLR_ZONE->SetTexture(nullptr);
    m_Mask->mask = nullptr;
    Owner().SetActive(false);
}

}  // namespace game
