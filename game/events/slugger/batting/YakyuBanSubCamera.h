#pragma once

#include <array>

#include "game/batting/SubCamera.h"

namespace game {

/// Flies behind a hit ball, as seen from home plate. Once a liner has come down it keeps its height
/// and looks over the panels.
class YakyuBanSubCamera : public SubCamera {
public:
    INNER_ENUM(Status, INITIAL = 0, BOUND_COUNTING, DESIDED, FIXED)

    void SetCameraPosition_Yakyuban(const Node& target) override;
    void LookAtMe() override;

    FIELDS_OF(SubCamera, m_CameraLocalPosition, m_HomeBasePosition, m_CameraHeightRatio,
              PeekYValueThreshold)

private:
    /// The ball has just passed the top of a low flight.
    bool ShouldYValueFixed() const;

    Vec3 m_CameraLocalPosition{0, 6, -14};  // from the ball, which flies along z
    Vec3 m_HomeBasePosition{0};
    Vec3 AfterConvertCameraPosition{0};
    std::array<Vec3, 2> m_TargetPositionSeaquence{};  // the last and the one before
    float m_CameraHeightRatio = 1;
    float PeekYValueThreshold = 5;
    float fixYValue = 0;
    Status m_State = Status::INITIAL;
};

}  // namespace game
