/*
 * Turns contacts of the ball with panels and zones into batting results for a callback. Colliders
 * registered through Listen report to OnBallHit, which filters them and passes the rest to
 * BallHit, and that hands over result, target and ball. Hit panels break into pieces on HitEvent.
 * An out panel can become a single by covering itself with a copied hit panel that shares its
 * number and callback, until ResetPanel takes it away.
 */
#include "game/events/slugger/batting/YakyuBan_Target.h"

#include "engine/core/SceneFile.h"
#include "engine/graphics/Renderer.h"
#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"

namespace game {

COMPONENT(YakyuBan_HitPanel)
COMPONENT(YakyuBan_OutPanel)
COMPONENT(YakyuBan_TrigerPanel)

// What all have in common

void YakyuBan_Target::Listen(const std::vector<Ref<ColliderEventReceiver>>& receivers) {
    for (const auto& receiver : receivers) {
        receiver->SetEnterCallback(Bind(this, &YakyuBan_Target::OnBallHit));
    }
}

void YakyuBan_Target::OnBallHit(Node& object, Vec3 point) {
    // Balls are told by their node's name alone, so a ball whose name lacks "Ball" would score
    // nothing. Other objects serve only the overlap notes for debugging.
    if (object.Name().find("Ball") == std::string::npos) return NoteOverlap(object);
    // A panel that has been hit lets further balls pass without a result. Out panels are exempt
    // here because they keep their own m_IsTouched.
    if (m_eType == TargetType::TARGET && m_eBattingResult != EBATTING_RESULT::OUT && m_bHit) return;
    BallHit(object, point);
}

void YakyuBan_Target::BallHit(Node& ball, Vec3) {
    if (m_BallHitCallback) m_BallHitCallback(m_eBattingResult, *this, ball);
}

/// Once for each pair, from the lower number.
void YakyuBan_Target::NoteOverlap(const Node& object) const {
    if (!UtilSystem::IsDebug()) return;
    // Targets numbered below 1 or with NO_ID don't count as panels and are left out of the notes.
    const auto isPanel = [](int id) { return id >= 1 && id != NO_ID; };
    const auto other = object.GetAbove<YakyuBan_Target>();
    if (!other || other.Get() == this || !isPanel(m_nId) || !isPanel(other->m_nId)) return;
    if (m_nId < other->m_nId) {
        YakyuBanData::stgPanelMessage +=
            fmt::format("Hit! PanelID: {} , {}\n", m_nId, other->m_nId);
    }
}

// Size

void YakyuBan_Target::SetTargetScale(float size, Action callback) {
    if (m_eType != TargetType::TARGET) return;
    // One axis is enough, as the scale is set evenly on all three.
    const float from = Owner().LocalScale().x;
    const auto finish = [this, callback = std::move(callback)] {
        // The effective size is known only when the tween has ended, so it is stored here, before
        // the callback that may read it. A panel scaled to 2 whose m_hitIta has 1.5 gives 3.
        m_fScale = Owner().LocalScale().x * (m_hitIta ? m_hitIta->LocalScale().x : 1);
        if (callback) callback();
    };
    // Going from 1 to 3, a value of 0.5 gives 2. The easing overshoots at both ends, so the panel
    // is briefly smaller than 1 and larger than 3.
    Tween::Value(*this, 0, 1,
                 [this, from, size](float value) {
                     Owner().SetLocalScale(Vec3(from + (size - from) * value));
                 },
                 {.seconds = 2,
                  .delay = 0.5f,
                  .easing = Easing::BackInOut,
                  .onComplete = Bind(this, finish)});
}

void YakyuBan_Target::SetTargetScale_Fast(float size) {
    if (m_eType == TargetType::TARGET) Owner().SetLocalScale(Vec3(size));
}

void YakyuBan_Target::SetTargetScale_debug(float size, const Action& callback) {
    if (!UtilSystem::IsDebug() || m_eType != TargetType::TARGET) return;
    SetTargetScale_Fast(size);
    if (callback) callback();
}

void YakyuBan_Target::SetLookTarget(const Node& home) {
    const Vec3 away = Owner().Position() - home.Position();
    // The panel's forward axis points away from home. At the very same place there is no
    // direction, and the rotation is kept.
    if (glm::length(away) > 0) Owner().SetRotation(LookRotation(away));
}

// Change

void YakyuBan_Target::PlayChangeAnimation(float seconds) {
    constexpr auto name = "Change";
    // A routine still waiting from an earlier change would otherwise switch the new effect off too
    // soon.
    StopRoutines(name);
    if (m_ChangeEffect) StartRoutine(ShowChange(seconds), name);
}

Routine YakyuBan_Target::ShowChange(float seconds) {
    m_ChangeEffect->Owner().SetActive(false);  // starts it anew
    m_ChangeEffect->Owner().SetActive(true);
    co_await Seconds(seconds);
    m_ChangeEffect->Owner().SetActive(false);
}

// Hit panels

void YakyuBan_HitPanel::Initialize() {
    // Inactive children are included, so colliders that are switched off at this moment report too
    // once they are active.
    Listen(m_DefaultPanel->GetAllBelow<ColliderEventReceiver>(Include::Inactive));
}

void YakyuBan_HitPanel::Setup(int nId, EBATTING_RESULT eResult) {
    m_eBattingResult = eResult;
    SetMeshRenderer(eResult);
    m_nId = nId;
}

// Results other than these three keep the material the panel already has.
void YakyuBan_HitPanel::SetMeshRenderer(EBATTING_RESULT result) {
    if (result == EBATTING_RESULT::SINGLE_HIT) Dress("hit_ita");
    if (result == EBATTING_RESULT::TWOBASE_HIT) Dress("2bhit_ita");
    if (result == EBATTING_RESULT::THREEBASE_HIT) Dress("3bhit_ita");
}

void YakyuBan_HitPanel::Dress(const char* material) {
    const auto look = Resources::Load<Material>(std::string("Slugger/Materials/") + material);
    if (!look) return;
    // The whole panel and its pieces get the same material, so the picture doesn't change at the
    // moment it breaks.
    for (const auto& part : {m_DefaultPanel, m_BreakPanel}) {
        for (const auto& renderer : part->GetAllBelow<Renderer>(Include::Inactive)) {
            renderer->SetSharedMaterial(look);
        }
    }
}

/// Each piece takes along its part of the panel's picture.
void YakyuBan_HitPanel::TearPicture() {
    constexpr int columns = 3, rows = 2;
    int piece = 0;
    for (const auto& renderer : m_BreakPanel->GetAllBelow<Renderer>(Include::Inactive)) {
        // Each piece needs a material of its own: with the one shared through Dress, the last
        // offset would apply to all of them.
        const Ref<Material> part = renderer->OwnMaterial();
        part->mainTextureScale = Vec2(1) / Vec2(columns, rows);
        // Pieces are numbered along the columns first: piece 4 is column 1, row 1, and starts at
        // (1/3, 1/2) of the picture.
        part->mainTextureOffset = Vec2(piece % columns, piece / columns) / Vec2(columns, rows);
        ++piece;
    }
}

void YakyuBan_HitPanel::HitEvent() {
    // From here on OnBallHit ignores further balls on this panel.
    m_bHit = true;
    TearPicture();
    m_BreakPanel->SetActive(true);
    StartRoutine(Fall());
}

Routine YakyuBan_HitPanel::Fall() {
    // The whole panel stays a moment behind the pieces, which are already showing, before it and
    // the legs vanish.
    co_await Seconds(0.2f);
    m_DefaultPanel->SetActive(false);
    m_Legs->SetActive(false);
}

// Out panels

void YakyuBan_OutPanel::Initialize() {
    Listen(m_lstOutCollider);
    m_IsTouched = false;
}

void YakyuBan_OutPanel::BallHit(Node& ball, Vec3 point) {
    // Only the first touch makes a sound and reaches the callback; Initialize and ResetPanel make
    // the panel ready again.
    if (std::exchange(m_IsTouched, true)) return;
    SoundCalls::PlaySE("39", 1);
    YakyuBan_Target::BallHit(ball, point);
}

void YakyuBan_OutPanel::ChangeTarget_OutToHit() {
    // Also stops a second call, since the result is SINGLE_HIT by then, and so no second copy is
    // laid over the first.
    if (m_eBattingResult != EBATTING_RESULT::OUT) return;
    // The copy is a child of this node and would inherit the out panel's scale.
    Owner().SetLocalScale(Vec3(1));
    m_OutPanel->SetActive(false);
    Node& panel = World::Copy(m_HitPanelInstance, &Owner());
    panel.SetLocalPosition(Vec3(0));
    panel.SetLocalRotation(Quat(1, 0, 0, 0));
    panel.SetLocalScale(Vec3(1));
    panel.SetActive(true);
    m_HitPanel = panel.Get<YakyuBan_HitPanel>();
    // The copy reports as a target itself, so it needs this panel's number and callback for its
    // hits to count as this panel's.
    m_HitPanel->Setup(m_nId, EBATTING_RESULT::SINGLE_HIT);
    m_HitPanel->SetBallHitCallback(Callback());
    m_eBattingResult = EBATTING_RESULT::SINGLE_HIT;
    PlayChangeAnimation(1);
}

void YakyuBan_OutPanel::ResetPanel() {
    // A panel that was never changed has no copy to destroy; the rest restores the out state
    // either way.
    if (m_HitPanel) World::Destroy(&m_HitPanel->Owner());
    m_HitPanel = nullptr;
    m_OutPanel->SetActive(true);
    m_eBattingResult = EBATTING_RESULT::OUT;
    m_IsTouched = false;
}

}  // namespace game
