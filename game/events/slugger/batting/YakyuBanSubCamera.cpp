/*
 * Keeps a camera at a fixed offset from the hit ball, turned to the direction from home base to
 * the ball. SetCameraPosition_Yakyuban must run for each new ball, since it resets the state and
 * the remembered heights that LookAtMe uses to decide when to stop following the height.
 */
#include "game/events/slugger/batting/YakyuBanSubCamera.h"

#include "game/batting/BattingController.h"

namespace game {

COMPONENT(YakyuBanSubCamera)

void YakyuBanSubCamera::SetCameraPosition_Yakyuban(const Node& target) {
    m_State = Status::INITIAL;
    // Far below any real height, so the first frame can't be taken for a fall.
    m_TargetPositionSeaquence.fill(Vec3(-10000));
    Vec3 heading = target.Position() - m_HomeBasePosition;
    heading.y = 0;
    // A ball right above home base has no level direction, and a zero vector can't be turned into
    // a rotation.
    const Quat turn = glm::length(heading) > 0 ? LookRotation(heading) : Quat(1, 0, 0, 0);
    AfterConvertCameraPosition = turn * m_CameraLocalPosition;
    Owner().SetPosition(target.Position() + AfterConvertCameraPosition);
}

bool YakyuBanSubCamera::ShouldYValueFixed() const {
    const auto& [last, before] = m_TargetPositionSeaquence;
    // With the default limit of 5, heights 3, 4, 3.5 give true, as 4 was a peak. A peak of 8 is
    // too high, and the frames after it fail because last is then below before.
    return m_TargetPos.y <= last.y && last.y >= before.y && last.y < PeekYValueThreshold;
}

void YakyuBanSubCamera::LookAtMe() {
    const auto& game = BattingController::I();
    if (!game || BattingController::IsHomerun(game->BattingResultDetail)) {
        return SubCamera::LookAtMe();
    }
    // Takes two steps in different frames: after 3.5 was noted, a ratio of 1 needs a later height
    // below 3.5, say 3.4, and the camera then stays at 3.4 plus its offset. Sideways it goes on
    // following the ball.
    if (m_State == Status::INITIAL && ShouldYValueFixed()) {
        m_State = Status::DESIDED;
        fixYValue = m_TargetPos.y;
    } else if (m_State == Status::DESIDED && m_TargetPos.y < fixYValue * m_CameraHeightRatio) {
        m_State = Status::FIXED;
        fixYValue = m_TargetPos.y;
    }
    const float height = m_State == Status::FIXED ? fixYValue : m_TargetPos.y;
    Owner().SetPosition(Vec3(m_TargetPos.x, height, m_TargetPos.z) + AfterConvertCameraPosition);
    m_TargetPositionSeaquence = {m_TargetPos, m_TargetPositionSeaquence[0]};
}

}  // namespace game
