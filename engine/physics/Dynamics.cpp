/*
 * Adapts Bullet's world to the engine: which groups meet, how bounciness combines, and how fast
 * bodies are kept from flying through things. Objects without a body get only a broadphase proxy
 * through Insert, so the world doesn't visit them in each step, and their boxes stay as they are
 * until Update. During a step, solveConstraints first notes each body's velocity;
 * integrateTransforms then moves the bodies, shortens the way of fast ones by a Sweep, and records
 * the triggers they passed. Contacts reads both after the step.
 */
#include "engine/physics/Dynamics.h"

#include <algorithm>

namespace engine {

namespace {

// Bullet by default pairs two objects only if each one's mask has the other's group, so a change
// here has to be made on both sides: Still lists Moving, and Moving lists Still.
int PartnersOf(Group group) {
    switch (group) {
        case Still:
            return Moving | MovingTrigger;
        case StillTrigger:
            return Moving | Kinematic | MovingTrigger;
        case Kinematic:
            return Moving | Triggers;
        case Moving:
        case MovingTrigger:
            return Still | Moving | Kinematic | Triggers;
    }
    return 0;
}

/// Triggers only need to know who overlaps them, which Contacts finds out.
void NearUnlessTrigger(btBroadphasePair& pair, btCollisionDispatcher& dispatcher,
                       const btDispatcherInfo& info) {
    const int groups =
        pair.m_pProxy0->m_collisionFilterGroup | pair.m_pProxy1->m_collisionFilterGroup;
    if (!(groups & Triggers)) btCollisionDispatcher::defaultNearCallback(pair, dispatcher, info);
}

// Bullet would multiply the two: a ball of 0.8 on a floor of 0 wouldn't bounce at all. Here it
// gets 0.8.
btScalar BouncierOfTwo(const btCollisionObject* a, const btCollisionObject* b) {
    return std::max(a->getRestitution(), b->getRestitution());
}

/// The first thing that a ball runs into on a straight way.
struct FirstHit : btCollisionWorld::ConvexResultCallback {
    btVector3 way;
    btScalar slack = 0;  // what sinks in less than that is left to the next step

    btScalar addSingleResult(btCollisionWorld::LocalConvexResult& result,
                             bool normalInWorldSpace) override {
        const btVector3 normal = normalInWorldSpace
                                     ? result.m_hitNormalLocal
                                     : result.m_hitCollisionObject->getWorldTransform().getBasis() *
                                           result.m_hitNormalLocal;
        // The way isn't normalised, so this product is how far the ball would sink in along the
        // normal, as a negative number. With a slack of 0.1, a hit at -0.05 is passed over and
        // m_closestHitFraction stays as it was. Surfaces that the ball moves away from are passed
        // over too, even without slack.
        if (normal.dot(way) > -slack) return 1;
        m_closestHitFraction = result.m_hitFraction;
        return result.m_hitFraction;
    }
};

struct Sweeper : btBroadphaseRayCallback {
    // Fills in what Bullet's ray test reads: the inverse direction, its signs and the length. The
    // two points must differ, or there is no direction; Sweep is called only for a way longer than
    // 0.
    Sweeper(const btVector3& from, const btVector3& to) {
        const btVector3 way = to - from, direction = way.normalized();
        for (int i = 0; i < 3; ++i) {
            m_rayDirectionInverse[i] = direction[i] == 0 ? BT_LARGE_FLOAT : 1 / direction[i];
            m_signs[i] = m_rayDirectionInverse[i] < 0;
        }
        m_lambda_max = direction.dot(way);
    }

    bool process(const btBroadphaseProxy* proxy) override {
        // Only the bounding box was hit so far. The shapes are tested later, in Sweep.
        near.push_back(static_cast<btCollisionObject*>(proxy->m_clientObject));
        return true;
    }

    static inline std::vector<btCollisionObject*> near;  // keeps its memory
};

}  // namespace

BodyState::BodyState(RigidBody& owner)
    : component(owner), body(btRigidBody::btRigidBodyConstructionInfo(1, nullptr, nullptr)) {
    // Leads from the Bullet body back to this state. The body has no shape yet and needs one
    // before it is added.
    body.setUserPointer(this);
    // Otherwise adding the body to the world would give it the world's gravity.
    body.setFlags(BT_DISABLE_WORLD_GRAVITY);
}

Dynamics::Dynamics() : btDiscreteDynamicsWorld(&dispatcher, &broadphase, &solver, &configuration) {
    // This is a global of Bullet, so it holds for all worlds in the program.
    gCalculateCombinedRestitutionCallback = BouncierOfTwo;
    dispatcher.setNearCallback(NearUnlessTrigger);
    // Boxes of sleeping bodies aren't worked out anew in each step, so one that is moved from
    // outside needs an Update.
    setForceUpdateAllAabbs(false);
    // Pushing things apart must not make them faster.
    getSolverInfo().m_splitImpulsePenetrationThreshold = 0;
}

void Dynamics::Insert(btCollisionObject& object, Group group) {
    btVector3 low, high;
    object.getCollisionShape()->getAabb(object.getWorldTransform(), low, high);
    object.setBroadphaseHandle(
        broadphase.createProxy(low, high, object.getCollisionShape()->getShapeType(), &object,
                               group, PartnersOf(group), &dispatcher));
}

// The object must have its proxy already, from Insert or Add.
void Dynamics::Update(btCollisionObject& object) {
    btVector3 low, high;
    object.getCollisionShape()->getAabb(object.getWorldTransform(), low, high);
    broadphase.setAabb(object.getBroadphaseHandle(), low, high, &dispatcher);
}

void Dynamics::Remove(btCollisionObject& object) {
    btBroadphaseProxy* proxy = object.getBroadphaseHandle();
    // No proxy means that it isn't in the world, so removing twice does no harm. Both ways below
    // leave the handle null.
    if (!proxy) return;
    // A body is also in the world's own lists, which removeRigidBody clears along with the proxy.
    if (btRigidBody* body = btRigidBody::upcast(&object)) {
        removeRigidBody(body);
    } else {
        broadphase.getOverlappingPairCache()->cleanProxyFromPairs(proxy, &dispatcher);
        broadphase.destroyProxy(proxy, &dispatcher);
        object.setBroadphaseHandle(nullptr);
    }
}

void Dynamics::Add(btRigidBody& body) {
    // The group is fixed when the body is added. One that becomes kinematic, or stops being so,
    // has to be removed and added again to meet the right partners.
    const Group group = body.isKinematicObject() ? Kinematic : Moving;
    addRigidBody(&body, group, PartnersOf(group));
}

void Dynamics::ForgetPairs(const btCollisionObject& object) {
    if (!object.getBroadphaseHandle()) return;
    // Drops the collision algorithms and contact points kept for the object's pairs, while its
    // proxy stays. Bullet picks an algorithm by the kinds of both shapes, so one kept from before
    // wouldn't fit a shape of another kind.
    broadphase.getOverlappingPairCache()->cleanProxyFromPairs(
        const_cast<btBroadphaseProxy*>(object.getBroadphaseHandle()), &dispatcher);
}

bool Dynamics::Overlap(const btCollisionShape& a, const btTransform& placeA,
                       const btCollisionShape& b, const btTransform& placeB) {
    struct Any : ContactResultCallback {
        bool found = false;
        btScalar addSingleResult(btManifoldPoint& point, const btCollisionObjectWrapper*, int, int,
                                 const btCollisionObjectWrapper*, int, int) override {
            // Points with a gap between the shapes may be reported too, and don't count.
            found |= point.getDistance() <= 0;
            return 0;
        }
    } any;
    // The two probes are lent the shapes and places, so colliders can be tested where they stand
    // without objects of their own. They are shared by all calls.
    m_probeA.setCollisionShape(const_cast<btCollisionShape*>(&a));
    m_probeA.setWorldTransform(placeA);
    m_probeB.setCollisionShape(const_cast<btCollisionShape*>(&b));
    m_probeB.setWorldTransform(placeB);
    contactPairTest(&m_probeA, &m_probeB, any);
    return any.found;
}

void Dynamics::solveConstraints(btContactSolverInfo& info) {
    for (int i = 0; i < m_nonStaticRigidBodies.size(); ++i) {
        btRigidBody& body = *m_nonStaticRigidBodies[i];
        // The solver is about to change this velocity, and Contacts reports the one from before.
        // BodyOf must find a state for every body in the world.
        BodyOf(body)->before = body.getLinearVelocity();
    }
    btDiscreteDynamicsWorld::solveConstraints(info);
}

void Dynamics::integrateTransforms(btScalar seconds) {
    m_passed.clear();
    for (int i = 0; i < m_nonStaticRigidBodies.size(); ++i) {
        btRigidBody& body = *m_nonStaticRigidBodies[i];
        if (!body.isActive() || body.isStaticOrKinematicObject()) continue;
        BodyState& state = *BodyOf(body);
        btTransform goal;
        body.predictIntegratedTransform(seconds, goal);
        const float way = goal.getOrigin().distance(body.getWorldTransform().getOrigin());
        // Only a body that goes further than half its core in one step is swept. With a core of
        // 0.5 and 60 steps a second, that is above 15 units a second. A core of 0 turns sweeping
        // off.
        if (way > state.core * 0.5f && state.core > 0) {
            const float fraction = Sweep(state, goal);
            // Predicts again for the shorter time, so the turn is cut along with the way. The
            // velocity stays, and the next step's solver deals with the hit.
            if (fraction < 1) body.predictIntegratedTransform(seconds * fraction, goal);
        }
        body.proceedToTransform(goal);
    }
}

/// How much of the way the body can go before it hits something.
float Dynamics::Sweep(BodyState& state, const btTransform& goal) {
    // A bit smaller than the body, which so sinks in a little: then the next step sees them touch.
    const btSphereShape ball(state.core * 0.9f);
    const btVector3 extent(ball.getRadius(), ball.getRadius(), ball.getRadius());
    const btTransform& start = state.body.getWorldTransform();
    btTransform end = start;
    // Only the origin moves: the ball is swept in a straight line without turning.
    end.setOrigin(goal.getOrigin());

    Sweeper sweeper(start.getOrigin(), end.getOrigin());
    // The list is shared by all sweeps and still holds what the last one found.
    sweeper.near.clear();
    broadphase.rayTest(start.getOrigin(), end.getOrigin(), sweeper, -extent, extent);

    FirstHit hit;
    hit.way = end.getOrigin() - start.getOrigin();
    hit.slack = state.core * 0.2f;
    // Earlier bodies of this step have their entries in the list already, and those must not be
    // judged by this body's hit.
    const size_t passedBefore = m_passed.size();
    for (btCollisionObject* object : sweeper.near) {
        const int group = object->getBroadphaseHandle()->m_collisionFilterGroup;
        if (object == &state.body) continue;
        if (group & Triggers) {
            auto& trigger = *static_cast<ColliderState*>(object->getUserPointer());
            if (trigger.body == &state) continue;
            // A trigger gets a result of its own, because it must not stop the body or hide what
            // lies behind it.
            FirstHit entry;
            entry.way = hit.way;
            objectQuerySingle(&ball, start, end, object, object->getCollisionShape(),
                              object->getWorldTransform(), entry, 0);
            if (entry.hasHit()) m_passed.push_back({&state, &trigger, entry.m_closestHitFraction});
        } else {
            // All solids share one result, which so ends up with the nearest hit.
            objectQuerySingle(&ball, start, end, object, object->getCollisionShape(),
                              object->getWorldTransform(), hit, 0);
        }
    }
    // What lies behind the hit wasn't reached.
    const auto beyond = std::remove_if(
        m_passed.begin() + static_cast<std::ptrdiff_t>(passedBefore), m_passed.end(),
        [&hit](const Passed& passed) { return passed.fraction > hit.m_closestHitFraction; });
    m_passed.erase(beyond, m_passed.end());
    // Still 1 if nothing was hit, which lets the body go all the way.
    return hit.m_closestHitFraction;
}

}  // namespace engine
