#pragma once

#include <optional>

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class Widget;

/// Where fingers meet a node: a box around it, flat for widgets. Switched off, it lets them
/// through.
class TouchBox : public Component {
public:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    Vec3 Centre() const { return m_centre; }
    void SetCentre(Vec3 centre) { m_centre = centre; }
    /// In the node's units. One of no size takes that of its widget when it wakes.
    Vec3 Size() const { return m_size; }
    void SetSize(Vec3 size) { m_size = size; }
    void FitTo(const Widget& widget);

    /// How far along the ray it is hit, if it is.
    std::optional<float> Hit(const Ray& ray) const;

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("centre, size", m_centre, m_size);
    }

private:
    Vec3 m_centre{0};
    Vec3 m_size{0};
};

}  // namespace toolkit
