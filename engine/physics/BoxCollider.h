#pragma once

#include "engine/physics/Collider.h"

namespace engine {

/// A box that turns with its node. It may be flat.
class BoxCollider : public Collider {
public:
    Vec3 Centre() const override { return m_centre; }
    void SetCentre(Vec3 centre);
    Vec3 Size() const { return m_size; }
    void SetSize(Vec3 size);

    template <class Collector>
    void ListFields(Collector& collector) {
        Collider::ListFields(collector);
        collector.Add("centre, size", m_centre, m_size);
    }

protected:
    void Fit(std::unique_ptr<btCollisionShape>& shape, Vec3 scale) const override;

private:
    Vec3 m_centre{0};
    Vec3 m_size{1};  // from side to side
};

}  // namespace engine
