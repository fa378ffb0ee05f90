/*
 * Answers ray and sphere queries and ties physics to the phases of a frame. A query first lets the
 * state catch up with the tree, then asks Bullet's broadphase for objects whose bounding boxes are
 * near, splits bodies into their solids, filters by layer and tests what is left exactly. Boxes
 * and balls are solved here by formula; other shapes go through Bullet's own ray test. Stepping is
 * handed to the state, which also remembers whether a step was made since the last fixed tick.
 */
#include "engine/physics/Physics.h"

#include <algorithm>

#include "engine/physics/PhysicsState.h"

namespace engine {

namespace {

/// Where a ray enters a box around the origin, or -1. `normal` gets the side.
float EnterBox(Vec3 origin, Vec3 direction, Vec3 half, Vec3& normal) {
    // Latest entry and earliest exit over the three pairs of sides. From x = -5 along +x, a half
    // size of 1 gives in = 4 and out = 6, with the normal on -x. A start inside the box yields a
    // negative entry, which Hit takes for a miss.
    float enter = -1, leave = Physics::Endless;
    for (int i = 0; i < 3; ++i) {
        // Parallel to this pair of sides: dividing by zero is avoided, and a ray outside them can
        // never get in.
        if (direction[i] == 0) {
            if (std::abs(origin[i]) > half[i]) return -1;
            continue;
        }
        const float side = direction[i] > 0 ? -1 : 1;
        const float in = (side * half[i] - origin[i]) / direction[i];
        const float out = (-side * half[i] - origin[i]) / direction[i];
        if (in > enter) {
            enter = in;
            normal = Vec3(0);
            normal[i] = side;
        }
        leave = std::min(leave, out);
    }
    // Leaving one pair of sides before entering another means the ray passes by the box.
    return enter <= leave ? enter : -1;
}

// Needs a direction of length 1. `offside` is the squared distance of the line from the centre.
// From (-5, 3, 0) along +x with radius 5: nearest = 5, offside = 34 - 25 = 9, inside = 16, so the
// ray enters at 5 - 4 = 1. A start inside the ball gives a negative result.
float EnterBall(Vec3 origin, Vec3 direction, float radius) {
    const float nearest = -glm::dot(origin, direction);
    const float offside = glm::dot(origin, origin) - nearest * nearest;
    const float inside = radius * radius - offside;
    return inside < 0 ? -1 : nearest - std::sqrt(inside);
}

/// A ray against one shape, exact also for thin and tiny boxes. A negative distance is a miss.
RayHit Hit(const Ray& ray, float length, ColliderState& state, const btTransform& place) {
    RayHit hit;
    hit.distance = -1;
    const btMatrix3x3& turn = place.getBasis();
    const Vec3 centre = FromBullet(place.getOrigin());
    if (state.shape->getShapeType() == BOX_SHAPE_PROXYTYPE) {
        const auto& box = static_cast<const btBoxShape&>(*state.shape);
        // The transpose of a rotation is its inverse. Turning and shifting the ray into the box's
        // frame keeps lengths, so the distance holds in the world too.
        const btMatrix3x3 back = turn.transpose();
        Vec3 normal(0);
        hit.distance = EnterBox(FromBullet(back * ToBullet(ray.origin - centre)),
                                FromBullet(back * ToBullet(ray.direction)),
                                FromBullet(box.getHalfExtentsWithMargin()), normal);
        hit.normal = FromBullet(turn * ToBullet(normal));
    } else if (state.shape->getShapeType() == SPHERE_SHAPE_PROXYTYPE) {
        const auto& ball = static_cast<const btSphereShape&>(*state.shape);
        hit.distance = EnterBall(ray.origin - centre, ray.direction, ball.getRadius());
        hit.normal = glm::normalize(ray.At(hit.distance) - centre);
    } else {
        btVector3 middle;
        btScalar radius;
        state.shape->getBoundingSphere(middle, radius);
        // The far side of the bounding sphere is the last place worth testing. With its centre 10
        // away and a radius of 2, even an endless ray is cut to 12, which keeps its end finite and
        // the fraction precise.
        const float beyond = ToBullet(ray.origin).distance(place * middle) + radius;
        const btVector3 from = ToBullet(ray.origin);
        const btVector3 to = ToBullet(ray.At(std::min(length, beyond)));
        btCollisionWorld::ClosestRayResultCallback closest(from, to);
        btCollisionWorld::rayTestSingle(btTransform(btQuaternion::getIdentity(), from),
                                        btTransform(btQuaternion::getIdentity(), to), &state.object,
                                        state.shape.get(), place, closest);
        if (closest.hasHit()) {
            // The fraction refers to the shortened ray: 0.75 of 12 is 9.
            hit.distance = closest.m_closestHitFraction * std::min(length, beyond);
            hit.normal = FromBullet(closest.m_hitNormalWorld);
        }
    }
    // A hit counts as one through its collider, so a miss or something beyond the length must
    // leave that unset.
    if (hit.distance >= 0 && hit.distance <= length) {
        hit.collider = &state.collider;
        hit.point = ray.At(hit.distance);
    }
    return hit;
}

/// Calls back with each collider of an object, and its place.
template <class Call>
void ForEachCollider(const btCollisionObject& object, Call call) {
    // The user pointer is a BodyState on rigid bodies and a ColliderState on other objects. A
    // body's triggers aren't among its solids; they come through objects of their own.
    if (const BodyState* body = BodyOf(object)) {
        for (ColliderState* solid : body->solids) {
            call(*solid, object.getWorldTransform() * solid->offset);
        }
    } else {
        call(*static_cast<ColliderState*>(object.getUserPointer()), object.getWorldTransform());
    }
}

bool OnLayers(const ColliderState& state, int layers) {
    // The shift binds before the &. With mask 8, layer 3 gives 8 >> 3 & 1 = 1 and layer 2 gives 0.
    return layers >> state.collider.Owner().Layer() & 1;
}

template <class Found>
struct Search : btBroadphaseRayCallback {
    Search(const Ray& ray, float length, Found call) : found(std::move(call)) {
        for (int i = 0; i < 3; ++i) {
            m_rayDirectionInverse[i] =
                ray.direction[i] == 0 ? BT_LARGE_FLOAT : 1 / ray.direction[i];
            m_signs[i] = m_rayDirectionInverse[i] < 0;
        }
        // An infinite length times a zero component of the direction would be NaN, so the end
        // stays finite.
        m_lambda_max = std::min(length, 1e9f);
    }
    bool process(const btBroadphaseProxy* proxy) override {
        found(*static_cast<btCollisionObject*>(proxy->m_clientObject));
        return true;
    }
    Found found;
};

/// Calls back with each collider whose surroundings the ray crosses.
template <class Call>
void Along(Dynamics& dynamics, const Ray& ray, float length, int layers, Call call) {
    // The tree knows one box per object, so solids of a body are passed on even when the ray
    // misses them; the exact test is up to `call`.
    Search search(ray, length, [&](const btCollisionObject& object) {
        ForEachCollider(object, [&](ColliderState& state, const btTransform& place) {
            if (OnLayers(state, layers)) call(state, place);
        });
    });
    dynamics.getBroadphase()->rayTest(ToBullet(ray.origin), ToBullet(ray.At(search.m_lambda_max)),
                                      search);
}

}  // namespace

// A tick without a step, automatic or by hand, calls Stay; otherwise Settle would go through the
// last step's movement again.
Physics::Physics() : m_state(std::make_unique<State>()) {
    World::At(Phase::Fixed, [this] {
        if (m_autoStep) Step();
        if (!m_state->stepped) m_state->Stay();
        m_state->stepped = false;
    });
    World::At(Phase::Settle, [this] { m_state->Settle(); });
}

// Defined here because State is incomplete in the header, and unique_ptr needs its full type to
// delete it.
Physics::~Physics() = default;

void Physics::Step(float seconds) {
    m_state->Step(seconds);
}

RayHit Physics::Ray(const engine::Ray& ray, float length, int layers) {
    m_state->CatchUp();
    RayHit nearest;
    Along(m_state->dynamics, ray, length, layers,
          [&](ColliderState& state, const btTransform& place) {
              RayHit hit = Hit(ray, length, state, place);
              // The tree yields objects in no order of distance, so candidates are compared here.
              // At equal distance the first one found stays.
              if (hit && (!nearest || hit.distance < nearest.distance)) nearest = std::move(hit);
          });
    return nearest;
}

std::vector<RayHit> Physics::RayAll(const engine::Ray& ray, float length, int layers) {
    m_state->CatchUp();
    std::vector<RayHit> hits;
    Along(m_state->dynamics, ray, length, layers,
          [&](ColliderState& state, const btTransform& place) {
              if (RayHit hit = Hit(ray, length, state, place)) hits.push_back(std::move(hit));
          });
    std::ranges::stable_sort(hits, {}, &RayHit::distance);
    return hits;
}

RayHit Physics::Ray(const engine::Ray& ray, const Collider& collider, float length) {
    m_state->CatchUp();
    if (!collider.Running()) return {};
    ColliderState& state = *collider.m_state;
    // A solid goes where its body goes. A body's trigger has a place in the world of its own, and
    // its offset isn't kept up to date.
    const btTransform place = state.body && !collider.m_trigger
                                  ? state.body->body.getWorldTransform() * state.offset
                                  : state.object.getWorldTransform();
    return Hit(ray, length, state, place);
}

std::vector<Ref<Collider>> Physics::OverlapSphere(Vec3 centre, float radius, int layers) {
    m_state->CatchUp();
    struct Near : btBroadphaseAabbCallback {
        std::vector<btCollisionObject*> objects;
        bool process(const btBroadphaseProxy* proxy) override {
            objects.push_back(static_cast<btCollisionObject*>(proxy->m_clientObject));
            return true;
        }
    } near;
    const btVector3 extent(radius, radius, radius);
    const btSphereShape ball(radius);
    const btTransform place(btQuaternion::getIdentity(), ToBullet(centre));
    Dynamics& dynamics = m_state->dynamics;
    // This finds what touches the cube around the ball. A point at (0.9, 0.9, 0.9) from the centre
    // lies in the cube of radius 1 but 1.56 away, so Overlap decides below.
    dynamics.getBroadphase()->aabbTest(place.getOrigin() - extent, place.getOrigin() + extent,
                                       near);
    std::vector<Ref<Collider>> found;
    for (const btCollisionObject* object : near.objects) {
        ForEachCollider(*object, [&](ColliderState& state, const btTransform& there) {
            if (OnLayers(state, layers) && dynamics.Overlap(ball, place, *state.shape, there)) {
                found.emplace_back(&state.collider);
            }
        });
    }
    return found;
}

}  // namespace engine
