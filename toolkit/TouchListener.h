#pragma once

#include "engine/core/EventList.h"
#include "toolkit/TouchReceiver.h"

namespace toolkit {

/// Hands raw touches on a node to whoever asks, for every finger:
///
///     TouchListener::Of(*m_TouchArea).onPress.Add(this, &PitchAim::OnPress);
class TouchListener : public TouchReceiver {
public:
    void OnPress(const Press&, bool down) override { onPress(Owner(), down); }
    void OnDrag(const Press&, Vec2 delta) override { onDrag(Owner(), delta); }

    EventList<Node&, bool> onPress;  // down or up
    EventList<Node&, Vec2> onDrag;   // pixels since the last event

    /// The node's listener; it gets one if it has none.
    static TouchListener& Of(Node& node);
};

}  // namespace toolkit
