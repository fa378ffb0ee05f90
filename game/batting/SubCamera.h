#pragma once

#include <functional>
#include <map>

#include "engine/graphics/Camera.h"
#include "engine/motion/Easing.h"
#include "game/Game.h"

namespace game {

/// Shows a hit ball from one of the stands around the field.
class SubCamera : public Component {
public:
    INNER_ENUM(SubCameraPos, BACK_NET = 0, CEILING, RIGHT_STAND, LEFT_STAND, BACK_SCREEN, HOME_BASE,
               PITCHER_MOUND)
    /// Stands still and turns after the ball; follows it; or faces it at once.
    INNER_ENUM(CameraType, NORMAL = 0, TRACKING, STEP)

    void OnLate() override;

    /// Reads the stands. Off until a flight switches its camera on.
    void Init();
    void SetCameraPosition(SubCameraPos pos);
    virtual void SetCameraPosition_Yakyuban(const Node& target);
    virtual void LookAtMe();  // towards the target, each frame

    void SetTarget(const Ref<Node>& target);
    void DeleteTarget();

    void ZoomInOut();
    void ZoomOut();
    void OnHomeRunEvent();

    const Ref<engine::Camera>& Camera() const { return m_Camera; }

    CameraType Type = CameraType::NORMAL;
    bool IsHomeRun = false;
    bool IsZoomInOut = false;

    FIELDS(m_Distance, m_Height, m_DefaultHightDamping, m_DefaultDistanceDampingX,
           m_DefaultDistanceDampingZ, m_RotationDamping)

protected:
    /// Init, with the stands below that node.
    void ReadStands(const Ref<Node>& stands);

    Ref<Node> m_Target;
    Vec3 m_TargetPos{0};  // where it was last
    Ref<engine::Camera> m_Camera;

private:
    void Follow();
    void Zoom(float from, float to, float seconds, float delay, Easing easing,
              std::function<void()> then = nullptr);

    std::map<SubCameraPos, Vec3> m_CameraPosDict;
    float m_FiledOfView = 40;
    bool m_StartZoomOut = false;

    // How it follows: metres, and shares of the way per second.
    float m_Distance = 14;
    float m_Height = 5;
    float m_DefaultHightDamping = 2;
    float m_DefaultDistanceDampingX = 1.2f;
    float m_DefaultDistanceDampingZ = 1.6f;
    float m_RotationDamping = 4;
    float m_HightDamping = 2, m_DistanceDampingX = 1.2f, m_DistanceDampingZ = 1.6f;
};

}  // namespace game
