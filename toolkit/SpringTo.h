#pragma once

#include "engine/core/Fields.h"
#include "toolkit/Delegate.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class ScrollView;

/// Pulls its node to a place below its parent while it is switched on, softly, and switches itself
/// off there. The window of a panel on the node stands still.
class SpringTo : public Component {
public:
    static constexpr float UsualSpeed = 8;
    static constexpr float AtOnce = 1000;  // from this speed on it arrives inside Start

    void OnFrame() override;

    Vec3 target{0};
    float speed = UsualSpeed;
    Delegates onArrive;

    /// Sets it going on a node, which gets one if it has none. Earlier handlers go.
    static SpringTo& Start(Node& node, Vec3 target, float speed = UsualSpeed);
    /// The same for a view that scrolls up and down: to that height, no further than its ends.
    static SpringTo& StartInside(ScrollView& view, float y);

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("target, speed, onArrive", target, speed, onArrive.Items());
    }

private:
    void MoveTo(Vec3 position);
};

}  // namespace toolkit
