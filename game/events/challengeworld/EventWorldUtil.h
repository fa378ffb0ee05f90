#pragma once

#include <string_view>
#include <vector>

#include "game/net/EventInfo.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A key slot on the screen, with the time that its key still gives.
struct EventWorldKeyGauge {
    FIELDS(Key, KeyTimeBase, KeyTimeGauge)

    /// An empty one has no sprite.
    void ShowKey(EventWorld::KEY key);
    void ShowTime(float share);  // 0: it isn't used
    void HideTime();

    Ref<toolkit::SpriteView> Key, KeyTimeBase, KeyTimeGauge;
};

struct EventWorldUtil {
    static std::string_view GetKeySpriteName(EventWorld::KEY key);
    /// The time that is left fills the used keys one after the other.
    static void UpdateKeyTimeGauge(const EventWorld::EventInfo& eventInfo,
                                   std::vector<EventWorldKeyGauge>& keyWidgets);
};

}  // namespace game
