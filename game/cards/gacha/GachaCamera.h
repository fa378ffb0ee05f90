#pragma once

#include <functional>
#include <vector>

#include "game/cards/gacha/GachaSubCamera.h"
#include "toolkit/TweenPosition.h"

namespace game {

/// Films the show of a draw: one of six cameras at a time.
class GachaCamera : public Component {
public:
    /// Places in m_Cameras. TraceBall is the one that flies behind the ball.
    INNER_ENUM(CameraType, Start = 0, Impact, ImpactRotation, TraceBall, BackScreenFront,
               MateGachaBackScreenFront)

    void Switch(CameraType type);
    /// From where it stands in the scene, slowly towards the batter.
    void ZoomInOnBatter();
    void StopZoom() { m_MainCameraMove->SetEnabled(false); }
    /// Goes up to the ball at the bat, and half around it.
    void CloseUp(const Ref<Node>& target, std::function<void()> callback);
    void TraceBall(const Ref<Node>& target);
    void ShakeBackScreenFrontCamera();

    FIELDS(m_SubCamera, m_Cameras, m_MainCameraMove, m_BattingImpactWaitTime,
           m_SubCameraShakeAmount, m_BackScreenFrontCameraShakeAmount,
           m_BackScreenCameraFrontShakeTime)

private:
    Node& CameraOf(CameraType type) const;
    void Orbit(const Ref<Node>& target, std::function<void()> callback);

    Need<GachaSubCamera> m_SubCamera;
    std::vector<Ref<Camera>> m_Cameras;
    Need<TweenPosition> m_MainCameraMove;
    float m_BattingImpactWaitTime = 0.4f;  // seconds before the ball flies
    // Shakes: metres to each side, and seconds
    Vec3 m_SubCameraShakeAmount{0.4f, 0.4f, 0};
    Vec3 m_BackScreenFrontCameraShakeAmount{1.2f, 1.2f, 0};
    float m_BackScreenCameraFrontShakeTime = 0.6f;
};

}  // namespace game
