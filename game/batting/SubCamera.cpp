/*
 * Turns, moves and zooms a second camera after a target. ReadStands must run first, since it
 * fetches the camera and the positions that the other methods use. SetTarget then starts a shot
 * from fresh values, and OnLate carries it on each frame while the camera is enabled. Zooms and
 * the slowing at a home run are tweens on this component, so one Tween::Stop ends them together.
 */
#include "game/batting/SubCamera.h"

#include <stdexcept>

#include "engine/motion/Tween.h"
#include "game/batting/BattingController.h"

namespace game {

COMPONENT(SubCamera)

namespace {

/// A part of the way from a to b: never beyond it.
float Approach(float a, float b, float share) {
    // With a damping of 2 and a frame of 0.1 s the share is 0.2, so the way from 10 to 20 gives
    // 12. A frame of 1 s asks for 2, is held at 1 and gives 20.
    return glm::mix(a, b, glm::clamp(share, 0.0f, 1.0f));
}

}  // namespace

void SubCamera::Init() {
    ReadStands(World::Find("/GameLayer/SubCameraPosition"));
}

void SubCamera::ReadStands(const Ref<Node>& stands) {
    Type = CameraType::NORMAL;
    m_Camera = Get<engine::Camera>();
    m_FiledOfView = m_Camera->fieldOfView;
    m_CameraPosDict.clear();
    for (const auto& stand : stands->Children()) {
        SubCameraPos pos{};
        // Each child must bear the name of a SubCameraPos, and no name may occur twice.
        if (!FromText(stand->Name(), pos) ||
            !m_CameraPosDict.emplace(pos, stand->Position()).second) {
            throw std::invalid_argument(stand->Path() +
                                        ": is no stand of the camera, or a second one");
        }
    }
    m_Camera->SetEnabled(false);
    m_StartZoomOut = false;
    m_TargetPos = Vec3(0);
}

void SubCamera::SetCameraPosition(SubCameraPos pos) {
    const auto found = m_CameraPosDict.find(pos);
    // A stand that the scene lacks is replaced by BACK_NET, so that one has to exist.
    Owner().SetPosition(found == m_CameraPosDict.end() ? m_CameraPosDict[SubCameraPos::BACK_NET]
                                                       : found->second);
}

void SubCamera::SetCameraPosition_Yakyuban(const Node& target) {
    Owner().SetPosition(target.Position() + Vec3(0, 30, -50));
}

void SubCamera::SetTarget(const Ref<Node>& target) {
    // Comes before the resets below, or a tween still running would overwrite them in the next
    // frame. Type and IsZoomInOut must be set before this call, as they decide here whether the
    // zoom starts.
    Tween::Stop(*this);
    m_HightDamping = m_DefaultHightDamping;
    m_DistanceDampingX = m_DefaultDistanceDampingX;
    m_DistanceDampingZ = m_DefaultDistanceDampingZ;
    m_Camera->fieldOfView = m_FiledOfView;
    if (IsZoomInOut && Type == CameraType::NORMAL) ZoomInOut();
    m_Target = target;
    m_StartZoomOut = false;
    if (!target) return;
    m_TargetPos = target->Position();
    Owner().LookAt(m_TargetPos);
}

void SubCamera::DeleteTarget() {
    Tween::Stop(*this);
    m_Target = nullptr;
}

void SubCamera::OnLate() {
    if (!m_Camera || !m_Camera->Enabled()) return;
    // A ball that went back to its pool is no target any more; the camera keeps looking there.
    if (m_Target && !m_Target->ActiveInTree()) m_Target = nullptr;
    if (m_Target) m_TargetPos = m_Target->Position();
    if (Type == CameraType::TRACKING) {
        // Without a target the camera neither moves nor turns; it only widens its view. This is
        // reached every frame, and m_StartZoomOut keeps the zoom from starting anew.
        if (!m_Target) return ZoomOut();
        Follow();
    }
    LookAtMe();
}

void SubCamera::Follow() {
    constexpr float FieldRadius = 70;  // it stays out of the stands
    const Vec3 from = Owner().Position();
    const float seconds = Time::Delta();
    // For a target at (20, 1, 40), with the default distance 14 and height 5, the camera heads for
    // (6, 6, 26).
    const Vec3 to(Approach(from.x, m_TargetPos.x - m_Distance, m_DistanceDampingX * seconds),
                  Approach(from.y, m_TargetPos.y + m_Height, m_HightDamping * seconds),
                  Approach(from.z, m_TargetPos.z - m_Distance, m_DistanceDampingZ * seconds));
    // A step that would end outside is dropped whole, its height included.
    if (glm::length(Vec2(to.x, to.z)) < FieldRadius) Owner().SetPosition(to);
}

void SubCamera::LookAtMe() {
    const Vec3 direction = m_TargetPos - Owner().Position();
    // At the target itself there is no direction to face.
    if (glm::length(direction) < 1e-4f) return;
    const Quat facing = LookRotation(direction);
    const float share = glm::min(m_RotationDamping * Time::Delta(), 1.0f);
    Owner().SetRotation(Type == CameraType::STEP ? facing
                                                 : glm::slerp(Owner().Rotation(), facing, share));
}

void SubCamera::Zoom(float from, float to, float seconds, float delay, Easing easing,
                     std::function<void()> then) {
    // Multiplied by the time scale, so that the lengths are given for normal play.
    const float scale = BattingController::OriginalTimeScale;
    Tween::Value(*this, from, to,
                 [this](float part) { m_Camera->fieldOfView = m_FiledOfView * part; },
                 {.seconds = seconds * scale,
                  .delay = delay * scale,
                  .easing = easing,
                  .onComplete = std::move(then)});
}

void SubCamera::ZoomInOut() {
    // The way back starts from the first tween's end, so the view returns to its full width.
    Zoom(1, 0.5f, 4, 0, Easing::QuadInOut, [this] { Zoom(0.5f, 1, 5, 0.8f, Easing::QuadIn); });
}

void SubCamera::ZoomOut() {
    if (IsZoomInOut || m_StartZoomOut) return;
    m_StartZoomOut = true;
    Zoom(1, 1.2f, 4, 0, Easing::QuadIn);
}

void SubCamera::OnHomeRunEvent() {
    if (Type != CameraType::TRACKING || !IsHomeRun) return;
    // The dampings sink to a fiftieth, the height's from 2 to 0.04, so the camera falls behind the
    // ball. SetTarget restores them.
    Tween::Value(*this, 1, 0.02f,
                 [this](float part) {
                     m_HightDamping = m_DefaultHightDamping * part;
                     m_DistanceDampingX = m_DefaultDistanceDampingX * part;
                     m_DistanceDampingZ = m_DefaultDistanceDampingZ * part;
                 },
                 {.seconds = 2 * BattingController::OriginalTimeScale, .easing = Easing::QuadIn});
}

}  // namespace game
