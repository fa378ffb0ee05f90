#pragma once

// Bullet's side of physics, for the sources of this folder only.

#include <btBulletDynamicsCommon.h>

#include <memory>
#include <vector>

#include "engine/core/Maths.h"

namespace engine {

class Collider;
class RigidBody;
struct BodyState;

inline btVector3 ToBullet(Vec3 v) {
    return {v.x, v.y, v.z};
}
inline btQuaternion ToBullet(Quat q) {
    return {q.x, q.y, q.z, q.w};
}
inline Vec3 FromBullet(const btVector3& v) {
    return {v.x(), v.y(), v.z()};
}
inline Quat FromBullet(const btQuaternion& q) {
    return {q.w(), q.x(), q.y(), q.z()};
}

/// What physics knows of a collider.
struct ColliderState {
    explicit ColliderState(Collider& owner) : collider(owner) { object.setUserPointer(this); }

    Collider& collider;
    std::unique_ptr<btCollisionShape> shape;
    Vec3 scale{0};
    bool reshape = true;
    bool seekBody = true;       // its place in the tree changed
    BodyState* body = nullptr;  // moves it
    btTransform offset;         // from the body, when it is one of its solids
    btCollisionObject object;   // stands in the world for all but solids of bodies
    int change = -1;            // its place in the list of changes
};

/// What physics knows of a rigid body.
struct BodyState {
    explicit BodyState(RigidBody& owner);

    RigidBody& component;
    btRigidBody body;
    std::vector<ColliderState*> colliders;  // all that move with it
    std::vector<ColliderState*> solids;     // those that aren't triggers, in the order of the shape
    std::unique_ptr<btCompoundShape> compound;  // when one solid's own shape won't do
    float core = 0;             // radius of a ball inside the shape; 0 without a shape
    btVector3 before{0, 0, 0};  // velocity before the last bounce
    btTransform last;           // where it was a step ago
    Vec3 position{0};           // of the node, as physics left it
    Quat rotation{1, 0, 0, 0};
    bool resting = false;  // the node is where the body came to rest
    bool showing = false;  // the node moves because the body did
    bool reshape = true;
    int change = -1;
};

/// Who meets whom is decided by what stands behind a thing in the world.
enum Group { Still = 1, StillTrigger = 2, Moving = 4, Kinematic = 8, MovingTrigger = 16 };
constexpr int Triggers = StillTrigger | MovingTrigger;

/// Bullet would set 5 MB aside. Contacts beyond these come from the heap.
inline btDefaultCollisionConstructionInfo SmallPools() {
    btDefaultCollisionConstructionInfo pools;
    pools.m_defaultMaxPersistentManifoldPoolSize = 256;
    pools.m_defaultMaxCollisionAlgorithmPoolSize = 256;
    return pools;
}

struct DynamicsParts {
    btDefaultCollisionConfiguration configuration{SmallPools()};
    btCollisionDispatcher dispatcher{&configuration};
    btDbvtBroadphase broadphase;
    btSequentialImpulseConstraintSolver solver;
};

/// Bullet's world with two changes. Things that stand still are known only to its search tree, and
/// cost nothing per step. And fast bodies stop where they touch something, with all their speed, so
/// that the next step bounces them off in full.
class Dynamics final : private DynamicsParts, public btDiscreteDynamicsWorld {
public:
    Dynamics();

    void Insert(btCollisionObject& object, Group group);
    void Update(btCollisionObject& object);  // after a move or another size
    void Remove(btCollisionObject& object);
    void Add(btRigidBody& body);
    void ForgetPairs(const btCollisionObject& object);  // its shape is another one now

    bool Overlap(const btCollisionShape& a, const btTransform& placeA, const btCollisionShape& b,
                 const btTransform& placeB);

    struct Passed {
        BodyState* body;
        ColliderState* trigger;
        float fraction;  // of the step
    };
    /// Triggers through which fast bodies flew in the last step.
    const std::vector<Passed>& PassedTriggers() const { return m_passed; }

private:
    void solveConstraints(btContactSolverInfo& info) override;
    void integrateTransforms(btScalar seconds) override;
    float Sweep(BodyState& body, const btTransform& goal);

    std::vector<Passed> m_passed;
    btCollisionObject m_probeA, m_probeB;
};

inline BodyState* BodyOf(const btCollisionObject& object) {
    return object.getInternalType() == btCollisionObject::CO_RIGID_BODY
               ? static_cast<BodyState*>(object.getUserPointer())
               : nullptr;
}

}  // namespace engine
