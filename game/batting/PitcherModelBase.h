#pragma once

#include <functional>

#include "engine/motion/Animator.h"
#include "game/batting/PitcherController.h"
#include "game/play/players/PitcherParam.h"

namespace game {

/// What stands on the mound, a figure or a machine. It turns the pitcher's states into animations
/// and tells when he has stepped in, begins to pitch and lets go of the ball.
class PitcherModelBase : public Component {
public:
    using PitcherState = PitcherController::PitcherState;

    /// Milliseconds of game time from the start of each motion.
    struct MotionTime {
        float StepInTime = 0;
        float ReleaseTime = 0;
        float FinishTime = 0;
    };
    static constexpr float PITCHERPOS_Z = 17.92f;
    static constexpr MotionTime OVER_THROW_MOTION_TIME{3000, 2000, 3000};

    void OnLate() override;

    // Virtual, for the machines and pitchers of single modes.

    virtual void SetAnimState(PitcherState state);
    virtual void OnStartPitchingCallback();
    virtual void OnReleaseCallback();
    /// Where the ball leaves the hand, in the world.
    virtual Vec3 GetBallReleasePoint() = 0;

    void SetStepInEventCallback(std::function<void()> callback);
    void SetStartPitchingCallback(std::function<void()> callback);
    void SetReleaseCallback(std::function<void()> callback);

    void SetBallVisible(bool visible);  // the one in the hand
    Vec3 GetBallPosition() const { return m_Ball->Position(); }

    const Ref<Node>& Model() const { return m_Model; }
    const Ref<engine::Animator>& Animator() const { return m_Animator; }

protected:
    void OnStepInEventCallback();

    Ref<Node> m_ShadowTrans;
    Ref<Node> m_Model;  // the present figure or machine
    Ref<Node> m_Ball;
    Ref<engine::Animator> m_Animator;
    PitcherParam::ModelType m_ModelType{};
    PitcherParam::MotionType m_MotionType{};
    MotionTime m_MotionTime = OVER_THROW_MOTION_TIME;
    Ref<Node> m_ShadowOrigin;  // the hips, under which the shadow lies

private:
    std::function<void()> m_StepInEventCallback;
    std::function<void()> m_StartPitchingCallback;
    std::function<void()> m_ReleaseCallback;
};

}  // namespace game
