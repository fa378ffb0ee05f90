/*
 * Moves a target between its place and a spot out of sight, and passes ball contacts on to a
 * callback. OnWake remembers the place and hides the target, and StartInAnimation puts it back.
 * Leaving and being hit share one path that marks the target as down and plays a clip.
 */
#include "game/batting/modes/BattingTarget.h"

#include "engine/graphics/Renderer.h"
#include "engine/motion/ClipPlayer.h"
#include "game/play/ball/ColliderEventReceiver.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(BattingTarget)

void BattingTarget::OnWake() {
    constexpr Vec3 outOfSight{0, -100, 0};
    m_vDefaultPos = Owner().LocalPosition();
    Owner().SetLocalPosition(outOfSight);
    const auto& bundles = AssetBundleManager::order();
    if (!m_NormalTexture && bundles) {
        m_NormalTexture = bundles->Load<Texture>(AssetBundleId::BATTING2016, "Target");
    }
}

void BattingTarget::OnBegin() {
    for (const Ref<Node>& target : {Ref<Node>(m_objTarget), m_objGenteiTarget}) {
        if (!target) continue;
        // Inactive nodes are searched too, since SetEventWorld switches one of the two faces off.
        const auto receiver = target->GetBelow<ColliderEventReceiver>(Include::Inactive);
        if (receiver) receiver->SetEnterCallback(Bind(this, &BattingTarget::OnBallHit));
    }
}

// The texture is cleared first, so SetColor writes null and the material no longer refers to it.
void BattingTarget::OnDestroy() {
    m_NormalTexture = nullptr;
    if (m_objTarget) SetColor(false);
}

void BattingTarget::SetEventWorld(bool isEventWorld) {
    if (!m_objGenteiTarget) return;
    m_objTarget->SetActive(!isEventWorld);
    m_objGenteiTarget->SetActive(isEventWorld);
}

void BattingTarget::SetColor(bool) {
    if (const auto renderer = m_objTarget->GetBelow<Renderer>()) {
        renderer->OwnMaterial()->mainTexture = m_NormalTexture;
    }
}

// Until OnWake has stored a place it is zero, and the node's current position serves instead.
Vec3 BattingTarget::GetDefaultPos() const {
    return m_vDefaultPos == Vec3(0) ? Owner().LocalPosition() : m_vDefaultPos;
}

void BattingTarget::OnBallHit(Node& ball, Vec3 point) {
    if (m_BallHitCallback) m_BallHitCallback(*this, ball, point);
}

void BattingTarget::StartInAnimation() {
    Owner().SetLocalPosition(m_vDefaultPos);
    m_bEnable = true;
    Play("TargetIn");
}

void BattingTarget::StartOutAnimation() {
    Leave("TargetOut");
}

void BattingTarget::StartHitAnimation() {
    Leave("TargetHit");
}

// The flag falls before the clip starts, so IsEnable is already false while the target is still
// moving away.
void BattingTarget::Leave(const char* clip) {
    m_bEnable = false;
    Play(clip);
}

void BattingTarget::Play(const char* ending) {
    const auto player = Get<ClipPlayer>();
    if (const auto* clip = player->FindEnding(ending)) player->Play(clip->Name());
}

}  // namespace game
