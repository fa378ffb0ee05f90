/*
 * Draws key slots and spreads the open time that is left over the used keys, in slot order.
 */
#include "game/events/challengeworld/EventWorldUtil.h"

#include <algorithm>

#include "game/app/Debug.h"

namespace game {

using EventWorld::KEY;

std::string_view EventWorldUtil::GetKeySpriteName(KEY key) {
    switch (key) {
        case KEY::NONE:
            return "";
        case KEY::BRONZE:
            return "key_blonze";
        case KEY::SILVER:
            return "key_silver";
        case KEY::GOLD:
            return "key_gold";
    }
    // Reached only by a number outside the four cases; it is logged and shown as an empty slot.
    Debug::Log("default: keyType = {}", static_cast<int>(key));
    return "";
}

void EventWorldKeyGauge::ShowKey(KEY key) {
    Key->SetSprite(EventWorldUtil::GetKeySpriteName(key));
}

void EventWorldKeyGauge::ShowTime(float share) {
    KeyTimeBase->Owner().SetActive(true);
    KeyTimeGauge->SetFill(std::clamp(share, 0.0f, 1.0f));
}

void EventWorldKeyGauge::HideTime() {
    KeyTimeBase->Owner().SetActive(false);
    KeyTimeGauge->SetFill(0);
}

// With 45 minutes left and used keys of 30 and 60, the first gets 2700 / 1800 = 1.5, which
// ShowTime clamps to full. That leaves 900 seconds, so the second shows 900 / 3600, a quarter. Any
// used key after that gets a negative share, clamped to empty.
void EventWorldUtil::UpdateKeyTimeGauge(const EventWorld::EventInfo& eventInfo,
                                        std::vector<EventWorldKeyGauge>& keyWidgets) {
    auto left = static_cast<float>(eventInfo.GetOpenSec());
    for (size_t i = 0; i < keyWidgets.size(); ++i) {
        const auto& slots = eventInfo.keyData;
        const EventWorld::KeyData slot = i < slots.size() ? slots[i] : EventWorld::KeyData();
        keyWidgets[i].ShowKey(slot.GetKeyType());
        // A key with 0 minutes is left out, as its length is the divisor below.
        if (slot.used && slot.min != 0) {
            const auto whole = static_cast<float>(slot.min * 60);
            keyWidgets[i].ShowTime(left / whole);
            left -= whole;
        } else {
            keyWidgets[i].HideTime();
        }
    }
}

}  // namespace game
