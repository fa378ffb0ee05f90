#pragma once

#include <functional>
#include <vector>

#include "engine/graphics/Camera.h"
#include "game/batting/AimedHomerun.h"
#include "game/batting/BattingManager.h"
#include "game/batting/modes/BattingTarget.h"
#include "game/play/ball/ColliderEventReceiver.h"

namespace game {

/// Batting at targets, for any scene with at-bats: raises them, leads hit balls there, lets the
/// camera follow, and tells what came of each pitch, once.
///
///     void MyScene::BeginPitchingCallback() {
///         m_Field->OpenPitch();
///         m_Field->Raise(m_cData.directions[m_nBallCount]);
///     }
///     void MyScene::BattingResultCallback(EBATTING_RESULT eResult, ...) {
///         m_Field->WaitForBall();
///         if (BattingManager::IsHR(eResult)) m_Field->LeadBall(eDir);
///         if (eResult == EBATTING_RESULT::WHIFF) m_Field->ClosePitch();
///     }
///
/// The template Batting/TargetField has three of them, in the batter's sight.
class TargetField : public Component {
public:
    static constexpr float RESULTTIMEOUT = 3;  // seconds after a hit

    /// Of a pitch: the target that its ball has hit and where, or none.
    using Outcome = std::function<void(const Ref<BattingTarget>& target, Vec3 point)>;

    void OnBegin() override;
    void OnFrame() override;

    /// Set it in OnBegin. The targets that are still up go down before it is called.
    void SetOutcomeCallback(Outcome callback) { m_onOutcome = std::move(callback); }

    // One pitch, in order

    /// Balls of earlier pitches don't count any more.
    void OpenPitch();
    /// The target of that number, from 1 on, comes up. None, with a warning, when there is no such.
    Ref<BattingTarget> Raise(int number, bool bSpecial = false);
    /// The batter has swung: something may come of it for three seconds.
    void WaitForBall();
    /// Within the batting result's callback: the ball flies towards that side's target.
    void LeadBall(EBATTING_RESULT_DIRECTION direction);
    /// Nothing comes of it: tells so, unless the pitch has ended already.
    void ClosePitch() { End(nullptr, Vec3(0)); }

    /// The play is over: nothing more is told.
    void Stop();

    const std::vector<Ref<BattingTarget>>& Targets() const { return m_arrTarget; }
    int NumberOf(const Ref<BattingTarget>& target) const;  // from 1 on; 0 for none

    /// Moves an effect there and starts it anew.
    static void PlayEffect(const Ref<Node>& effect, Vec3 point);

    FIELDS(m_BattingManager, m_MainCamera, m_arrTarget, m_FailureCollider, m_Effect,
           m_BattingBallSpeed, m_BattingBallDirLR, m_BattingBallDirUP, m_BattingBallDirRnd,
           m_BallStay, m_isStaying, m_isKnockedByAnyBall)

private:
    void FollowBall();
    void BallHitTarget(BattingTarget& target, Node& ball, Vec3 point);
    void End(const Ref<BattingTarget>& target, Vec3 point);

    Need<BattingManager> m_BattingManager;
    Need<Camera> m_MainCamera;
    /// The first stands at a side: it tells how far to the side balls are led.
    std::vector<Ref<BattingTarget>> m_arrTarget;
    std::vector<Ref<ColliderEventReceiver>> m_FailureCollider;  // what ends a ball without a hit
    Ref<Node> m_Effect;                                         // of a hit target
    float m_BattingBallSpeed = 50;
    float m_BattingBallDirLR = 20;
    float m_BattingBallDirUP = -17;  // degrees; negative rises
    float m_BattingBallDirRnd = 2;
    float m_BallStay = 1;               // seconds until a ball that has hit goes
    bool m_isStaying = false;           // targets stay up until they are hit
    bool m_isKnockedByAnyBall = false;  // also by those that don't count: nothing comes of it

    Outcome m_onOutcome;
    bool m_isPitchOpen = false;  // something may still come of it
    bool m_bFollowCamera = false;
    float m_fReaultCheckTime = 0;
};

}  // namespace game
