#pragma once

#include "engine/graphics/Camera.h"
#include "game/batting/BattingController.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The short show between contact and flight. Whatever it is, it ends with the batter controller's
/// OnFinishBattingEffect, which launches the ball.
class BattingEffect : public Component {
public:
    void OnFrame() override;

    void Init(BattingController& controller);
    void Cache();  // makes what a first hit needs, out of sight
    void StartAnim();
    /// Cuts a show short. Its timers go on: they lead the game to its next step.
    void StopAnim();
    void SetIsTraceBall(bool isTrace) { m_IsTraceBall = isTrace; }

    // The shows

    void HomerunAnim();       // the ball is squashed, the camera shakes and follows it
    void ContinuousSwing();   // three swings, seen from three sides
    void SetPerfectEffect();  // a flash over the screen
    void CloseUp();           // the camera circles round the squashed ball
    void Fireworks();

    void CreateDeformedBall(Vec3 position);
    void DestroyDeformedBall();

private:
    void ShowSpecialHomerun();
    void Orbit(Vec3 ball);
    void Look(Vec3 fromBall);  // the main camera, at the pitched ball
    void Spark();
    void HoldSwing();  // the bat stays on the ball until that is launched
    void ReleaseSwing();
    void SwingAgain(Vec3 fromBall);
    void Later(float milliseconds, std::function<void()> action);
    void Finish(float delay);
    float Side() const;  // 1 for right-handed batters, else -1
    Vec3 BallPosition() const;

    Ref<BattingController> m_Controller;
    Ref<SpriteView> m_PerfectEffect;
    Ref<Node> m_InpactEffectPrefab;  // none in the low quality
    Ref<Node> m_ImpactEffect;        // the one copy, used again for each spark
    Ref<Node> m_DeformedBallPrefab;
    bool m_SpSwing = false;  // the batter swings once more, in this frame
    Ref<Node> m_DeformedBall;
    float m_HeldSpeed = 0;       // of the batter's animations before they were held; 0: they run
    bool m_IsTraceBall = false;  // the main camera follows the hit ball
};

}  // namespace game
