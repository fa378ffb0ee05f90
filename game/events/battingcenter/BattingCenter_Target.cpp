/*
 * Gives a target the picture that fits its colour and its star, bomb and treasure flags, and shows
 * it or bursts it. Show stores the data, puts the picture on the material and restores the full
 * size; StartBombAnimation shrinks the target to nothing and leaves its pieces visible for 2.5
 * seconds.
 */
#include "game/events/battingcenter/BattingCenter_Target.h"

#include "engine/graphics/Renderer.h"
#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(BattingCenter_Target)

void BattingCenter_Target::OnWake() {
    if (const auto& bundles = AssetBundleManager::order()) {
        // Set before BattingTarget::OnWake runs, so that the picture is in place when the base
        // wakes.
        m_NormalTexture =
            bundles->Load<Texture>(AssetBundleId::BATTING_CENTER2016, PictureOf(m_Data));
    }
    BattingTarget::OnWake();
}

std::string BattingCenter_Target::PictureOf(const BattingCenter::TargetData& data) {
    // The order settles mixed flags. Star with bomb gives 5 even if there is a treasure, and a
    // treasure beats a single star or bomb: colour 2 with star and treasure gives Target_2_03.
    const int picture = data.m_bStar && data.m_bBomb ? 5
                        : data.m_bTreasure           ? 3
                        : data.m_bStar               ? 2
                        : data.m_bBomb               ? 4
                                                     : 1;
    return fmt::format("Target_{}_{:02}", data.m_nColor, picture);
}

void BattingCenter_Target::Show(const BattingCenter::TargetData& data) {
    m_Data = data;
    const auto& bundles = AssetBundleManager::order();
    const auto renderer = m_objTarget->GetBelow<Renderer>();
    if (bundles && renderer) {
        renderer->OwnMaterial()->mainTexture =
            bundles->Load<Texture>(AssetBundleId::BATTING_CENTER2016, PictureOf(data));
    }
    m_objTarget->SetLocalScale(Vec3(1));  // a bomb takes it away
    StartInAnimation();
}

void BattingCenter_Target::StartBombAnimation() {
    constexpr float seconds = 2.5f;
    m_bEnable = false;
    m_objTarget->SetLocalScale(Vec3(0));
    SoundCalls::PlaySE("Rocket", 3);
    m_BreakableTarget->SetActive(true);
    Tween::Wait(
        *this, {.seconds = seconds, .onComplete = [this] { m_BreakableTarget->SetActive(false); }});
}

}  // namespace game
