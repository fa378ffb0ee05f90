#pragma once

#include <memory>

#include "engine/motion/Animator.h"
#include "game/app/SingletonComponent.h"
#include "game/batting/BattingController.h"
#include "game/batting/BattingData.h"
#include "game/batting/BattingState.h"

namespace game {

class BatterModel;
class BattingEffect;
class PlayersNumberCreator;
struct BatterParam;

/// The batter's half of an at-bat: takes the swing, measures how far the ball is off when the bat
/// comes through, and makes a result and a flight of it.
///
/// `Offset`s are how far the ball still had to go: positive means that the swing was early.
class BatterController : public SingletonComponent<BatterController> {
public:
    /// The figure's animations.
    INNER_ENUM(BatterState, IDLE = 1, READY, SWING, FOLLOWTHROUGH, LOOKOUT, STEPIN, SWINGOUT,
               LOOKOUTOUT, SWINGFAILUAR, FAST_SWING, NUM)
    INNER_ENUM(ActionType, Idle = 0, Swing, Lookout, Num)
    using BattingData = game::BattingData;

    void OnFrame() override;

    void Init(BattingController& controller);
    void SetParam(const std::shared_ptr<game::BatterParam>& param);  // a new batter steps in
    void CacheBattingEffect();

    // The pitch, as the pitcher tells it

    void OnStartPitching() {}
    void OnReleaseBall();
    void OnFinishBall();  // it wasn't hit

    // The swing

    void Swing();           // the player's tap: at most one for each pitch
    void OnBattingEvent();  // the bat is where the ball should be
    virtual void BattingEvent();
    /// The hit has been shown: the ball flies off. `delay` in ms until the next step.
    void OnFinishBattingEffect(float delay) { FinishBattingEffect(delay); }
    virtual void FinishBattingEffect(float delay);
    void BattingSkipMode();

    // How it becomes a flight

    float GenerateTheta(float minPos, float maxPos, float pos, float minTheta, float maxTheta,
                        float randomTheta) const;
    Vec3 GenerateForce(const BattingData& data, float theta) const;
    Vec3 CalculateForce(float thetaDegree, float phiDegree, float power) const;
    static BattingController::BattedBallDirection ConvertThetaToDirection(float battedBallTheta);
    static float Degree2Radian(float degree) { return degree * 3.1415927f / 180; }

    // States and figure

    void ChangeAction(ActionType type);
    void OnStepInEvent();
    void ChangeState(BattingState state);
    BattingState GetCurrentStateNo() const;
    void SetAnimState(BatterState state);
    void ResetState() { m_IsReset = true; }  // the figure starts anew
    void SetIsTraceBall(bool isTrace);
    void deactiveBackNumberCreator();

    bool isHomerun() const;
    int GetNextBatter() const { return 0; }
    const Ref<game::BatterModel>& BatterModel() const { return m_BatterModel; }
    Ref<Animator> AttachedAnimator() const;
    const Ref<BattingController>& GameController() const { return m_Controller; }
    const Ref<BattingStageMap>& StageMap() const { return m_StageMap; }
    float ResultBallPosZ() const { return m_ResultBallPosZ; }  // offset of the last swing
    float Power() const { return glm::length(m_Force); }
    void SetBallForce(Vec3 force) { m_Force = force; }  // between contact and flight

    /// Whether that batter stands on the side of right-handed ones.
    bool IsRightHand() const;

    std::shared_ptr<game::BatterParam> BatterParam;
    bool IsEnableSwing = false;
    /// For the follow-through: the pitch ended before the bat came through.
    BattingState battingResultNextState = BattingState::Loading;
    bool isBattingResultNextState = false;

    FIELDS(m_StageMap, m_NumberCreator)

protected:
    void Initialize() override {}

    BattingDataTable m_BattingDataDict;
    Vec3 m_Force{0};  // the hit ball's velocity
    float m_ResultBallPosZ = 0;
    Ref<game::BatterModel> m_BatterModel;
    Ref<BattingController> m_Controller;
    Ref<BattingEffect> m_BattingEffect;

private:
    void Whiff(bool early);
    void Hit(BattingResult result, const BattingData& data);
    void CreateBattingEffect();
    void EndComboChallenge();

    Need<BattingStageMap> m_StageMap;
    Ref<PlayersNumberCreator> m_NumberCreator;
    bool m_IsReset = false;
    double m_BatIsDue = 0;             // game time at which the last swing meets the ball
    float m_SwingFrame = 0;            // seconds of the frame that heard it
    bool m_ResultActionWaits = false;  // for the bat, although the pitch is over
};

}  // namespace game
