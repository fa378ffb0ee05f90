#pragma once

#include "engine/core/Fields.h"
#include "toolkit/Delegate.h"
#include "toolkit/SpringTo.h"

namespace toolkit {

class ScrollView;

/// On the parent of a scroll view's items: brings the nearest of them to the middle of the window
/// after each touch, also one without a drag, which stops the view, and after each push.
class CentreSnap : public Component {
public:
    void OnWake() override;

    /// From SpringTo::AtOnce on the item is there when CentreOn returns.
    float speed = SpringTo::UsualSpeed;
    /// Called with the item as soon as it is chosen, before the view moves.
    Delegates onCentre;

    void CentreOn(Node& item);
    void CentreOn(const Ref<Node>& item) { CentreOn(*item); }
    /// The nearest item; a flick goes on to the next one.
    void CentreNearest();
    const Ref<Node>& Centred() const { return m_centred; }

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("speed, onCentre", speed, onCentre.Items());
    }

private:
    /// From the middle of the window, in the units of the view's parent.
    Vec2 DistanceOf(const Node& item) const;

    Node* Nearest(Vec2 flick) const;

    Ref<ScrollView> m_view;
    Ref<Node> m_centred;
};

}  // namespace toolkit
