#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/graphics/Material.h"
#include "engine/physics/RigidBody.h"
#include "game/Game.h"
#include "game/app/BattingResult.h"

namespace game {

/// Sends hit balls into the field. Each stays below this node until it goes back to its pool; the
/// latest is the current one: cameras follow it, and it has the shadow.
class RigidBall : public Component {
public:
    static constexpr const char* RIGIDBALLNAME = "Ball";

    void OnLate() override;

    virtual void Init();
    /// `force` is the velocity with which the ball leaves, in metres per second.
    virtual void Impact(Vec3 force, Vec3 ballPos, BattingResult result,
                        const Ref<Material>& ballMaterial);

    void CachePoolObject();  // makes what a first hit needs, out of sight
    void SetRainbowHomerun();

    /// The ball flies on, but isn't the current one any more.
    void PickUpBall();
    Ref<Node> BallTransform() const;  // the current one, or none
    Vec3 ShadowPos() const;
    std::vector<Ref<Node>> GetRigidBalls() const;
    /// Whether it is the one that was launched last, since ResetLastBallID.
    bool IsLastBall(const Node& obj) const { return m_LastBall.Get() == &obj; }
    void ResetLastBallID() { m_LastBall = nullptr; }

    FIELDS(m_BallPrefabName)

protected:
    /// Launches a ball without changing its size.
    Node& CommonPartImpact(Vec3 force, Vec3 ballPos, BattingResult result,
                           const Ref<Material>& ballMaterial);
    /// Scales a ball, and the shadow while the ball is the current one.
    void ScaleBall(Node& ball, float scale, float shadowScale);

    Ref<RigidBody> m_Ball;
    Ref<Node> m_ShadowObj;
    Vec3 m_DefaultShadowScale{1};

private:
    void AddTrail(Node& ball, BattingResult result);
    static Ref<Node> LoadTrail(const std::string& suffix);

    std::string m_BallPrefabName = "Ball";  // below Prefabs/RigidBall
    Ref<Node> m_BallPrefab;
    std::map<BattingResult, Ref<Node>> m_EffectDict;  // trails; empty in the low quality
    Ref<Node> m_LastBall;
};

}  // namespace game
