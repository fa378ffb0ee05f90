#pragma once

#include "engine/physics/Collider.h"

namespace engine {

/// A ball. It stays one on a node of uneven scale: the largest axis counts.
class SphereCollider : public Collider {
public:
    Vec3 Centre() const override { return m_centre; }
    void SetCentre(Vec3 centre);
    float Radius() const { return m_radius; }
    void SetRadius(float radius);

    template <class Collector>
    void ListFields(Collector& collector) {
        Collider::ListFields(collector);
        collector.Add("centre, radius", m_centre, m_radius);
    }

protected:
    void Fit(std::unique_ptr<btCollisionShape>& shape, Vec3 scale) const override;

private:
    Vec3 m_centre{0};
    float m_radius = 0.5f;
};

}  // namespace engine
