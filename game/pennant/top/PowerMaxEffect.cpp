/*
 * Plays the picture that announces a full meter: the backdrop fades in, the picture shrinks into
 * place and shakes, both fade out, and a tutorial explains it. Each stage is awaited, so the order
 * holds.
 */
#include "game/pennant/top/PowerMaxEffect.h"

#include "game/app/App.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/SoundManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PowerMaxEffect)

using toolkit::TweenAlpha;

void PowerMaxEffect::OnBegin() {
    AssetBundleManager::order()->Load<Texture>(
        AssetBundleId::PENNANT2016, "powerMAX",
        Bind(this, [this](const Ref<Texture>& picture) { m_BVSprite->SetTexture(picture); }));
}

Routine PowerMaxEffect::Play() {
    Node& picture = m_BVSprite->Owner();
    picture.SetActive(false);
    // Tweens of zero length set the starting values. An earlier play has left both transparent,
    // and the picture must be opaque when it appears.
    TweenAlpha::Start(*m_BVBG, 0, 0);
    TweenAlpha::Start(picture, 0, 1);
    m_BVObj->SetActive(true);
    co_await TweenAlpha::Start(*m_BVBG, 0.5f, 1).Ended();

    picture.SetActive(true);
    App::Sound()->PlaySE("22");
    const auto shrink = Tween::ScaleFrom(picture, Axes{.x = 3, .y = 3}, {.local = true});
    co_await shrink;
    App::Sound()->PlaySE("24");
    const auto shake = Tween::Shake(picture, {0.1f, 0.1f, 0}, {});
    co_await shake;

    // Both fades take half a second, so waiting for the second covers the first.
    TweenAlpha::Start(*m_BVBG, 0.5f, 0);
    co_await TweenAlpha::Start(picture, 0.5f, 0).Ended();
    m_BVObj->SetActive(false);
    co_await Explain(TutorialIds::PENNANT_UP);
}

}  // namespace game
