/*
 * Places and moves the cameras for the show of a draw. Switch leaves just one of m_Cameras active.
 * CloseUp and Orbit move the ImpactRotation camera without switching to it, so that is up to the
 * caller. CloseUp leads into Orbit, which waits a little and then calls back: by default this
 * takes 0.5 + 0.5 + 0.4 = 1.4 seconds.
 */
#include "game/cards/gacha/GachaCamera.h"

#include "engine/motion/Tween.h"
#include "game/cards/gacha/GachaData.h"
#include "game/cards/gacha/GachaUtil.h"

namespace game {

COMPONENT(GachaSubCamera)
COMPONENT(GachaCamera)

namespace {

constexpr Vec3 CloseUpPlace{-1.5f, 1.2f, 1.5f};  // beside the ball
constexpr Vec3 OrbitAxis{0, 1, -0.5f};

Vec3 MoveTowards(Vec3 from, Vec3 to, float most) {
    const float distance = glm::length(to - from);
    // The first case also covers a distance of 0, which couldn't be divided by.
    return distance <= most ? to : from + (to - from) * (most / distance);
}

/// Farther away. The camera shows as much width on any phone, so it has to see less to each side.
void StepBack(Node& camera, float y, float z) {
    constexpr float narrower = 40.8f;
    // Fixed values, not steps from the last place, so switching here again doesn't move it
    // farther.
    camera.SetLocalPosition({camera.LocalPosition().x, y, z});
    camera.Get<Camera>()->fieldOfView = narrower;
}

}  // namespace

Node& GachaCamera::CameraOf(CameraType type) const {
    // The list has to follow the order of CameraType; at() throws when it is too short.
    return m_Cameras.at(static_cast<size_t>(type))->Owner();
}

void GachaCamera::Switch(CameraType type) {
    Node& chosen = CameraOf(type);
    for (const auto& camera : m_Cameras) {
        Node& node = camera->Owner();
        const bool isChosen = &node == &chosen;
        if (node.Active() != isChosen) node.SetActive(isChosen);
    }
    if (!GachaUtil::IsSpecialAspectRatioDevice()) return;
    if (type == CameraType::BackScreenFront) StepBack(chosen, 42.61f, 136.6f);
    if (type == CameraType::MateGachaBackScreenFront) StepBack(chosen, 23.13f, 71);
}

void GachaCamera::ZoomInOnBatter() {
    m_MainCameraMove->Forward();
    m_MainCameraMove->ResetToBeginning();
}

void GachaCamera::CloseUp(const Ref<Node>& target, std::function<void()> callback) {
    Node& camera = CameraOf(CameraType::ImpactRotation);
    const Vec3 origin = target->Position() + CloseUpPlace;
    camera.SetPosition(origin);
    camera.LookAt(target->Position());
    // Ten times the value is the distance covered, so the camera goes 1 unit towards the ball. It
    // starts about 2.44 away, the length of CloseUpPlace, and ends about 1.44 away if the ball
    // rests.
    Tween::Value(camera, 0, 0.1f,
                 [&camera, target, origin](float part) {
                     camera.SetPosition(MoveTowards(origin, target->Position(), part * 10));
                 },
                 {.seconds = 0.5f,
                  .easing = Easing::QuintOut,
                  .onComplete = Bind(this, [this, target, callback = std::move(callback)] {
                      Orbit(target, callback);
                  })});
}

void GachaCamera::Orbit(const Ref<Node>& target, std::function<void()> callback) {
    Node& camera = CameraOf(CameraType::ImpactRotation);
    // The tween gives the whole angle so far, but TurnAround takes a step, so last keeps the
    // previous angle: when -50 follows -30, the camera turns by -20. In the end it has gone 135
    // degrees around.
    Tween::Value(camera, 0, -135,
                 [&camera, target, last = 0.0f](float degrees) mutable {
                     camera.TurnAround(target->Position(), OrbitAxis,
                                       degrees - std::exchange(last, degrees));
                 },
                 {.seconds = 0.5f,
                  .easing = Easing::QuadInOut,
                  .onComplete = Bind(this, [this, callback = std::move(callback)] {
                      Tween::Wait(CameraOf(CameraType::ImpactRotation),
                                  {.seconds = m_BattingImpactWaitTime, .onComplete = callback});
                  })});
}

void GachaCamera::TraceBall(const Ref<Node>& target) {
    m_SubCamera->Owner().SetActive(true);
    m_SubCamera->Init();
    // Place and view angle come from the Impact camera, so the picture goes on from there.
    const auto& impact = m_Cameras.at(static_cast<size_t>(CameraType::Impact));
    m_SubCamera->Owner().SetPosition(impact->Owner().Position());
    m_SubCamera->Camera()->fieldOfView = impact->fieldOfView;
    m_SubCamera->Type = SubCamera::CameraType::TRACKING;
    m_SubCamera->SetTarget(target);
    // Enabled only when place, angle and target are set.
    m_SubCamera->Camera()->SetEnabled(true);
    Tween::Shake(m_SubCamera, m_SubCameraShakeAmount, {.seconds = 0.5f});
}

void GachaCamera::ShakeBackScreenFrontCamera() {
    const bool isMate = Gacha::GachaData::IsMate();
    // A draw for mates has its own camera and half the shake: by default 0.6 instead of 1.2.
    Tween::Shake(
        CameraOf(isMate ? CameraType::MateGachaBackScreenFront : CameraType::BackScreenFront),
        m_BackScreenFrontCameraShakeAmount * (isMate ? 0.5f : 1.0f),
        {.seconds = m_BackScreenCameraFrontShakeTime});
}

}  // namespace game
