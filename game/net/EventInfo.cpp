/*
 * Works out how long the challenge world stays open, from the seconds the server gave and the time
 * that has passed here since they were read. GetOpenSec is the base of it: the text, each key's
 * share and Refresh start from what it answers.
 */
#include "game/net/EventInfo.h"

#include <algorithm>

namespace game::EventWorld {

void EventInfo::Deserialize(const JSONElement& element) {
    if (!element.isObject()) return;
    UtilJSON::Deserialize<EventInfo, KeyData>(*this, element);
    realtimeAtDeserialize = Date::Now();
}

int EventInfo::GetOpenSec() const {
    if (isOpen == 0) return 0;
    if (isPause == 1) return isOpenSec;
    return static_cast<int>(
        std::max<int64_t>(0, isOpenSec - (Date::Now() - realtimeAtDeserialize)));
}

std::string EventInfo::GetOpenTime() const {
    const int seconds = GetOpenSec();
    // For 3725 seconds this is "02:05", and the hour in front makes it "1:02:05".
    const std::string minutes = fmt::format("{:02}:{:02}", seconds / 60 % 60, seconds % 60);
    return seconds < 3600 ? minutes : fmt::format("{}:{}", seconds / 3600, minutes);
}

int EventInfo::GetTotalOpenSec() const {
    int seconds = 0;
    for (const KeyData& key : keyData) {
        if (key.type != 0) seconds += key.min * 60;
    }
    return seconds;
}

const KeyData* EventInfo::UsedKey(int slot) const {
    if (slot < 0 || slot >= static_cast<int>(keyData.size())) return nullptr;
    const KeyData& key = keyData[slot];
    return key.type != 0 && key.used ? &key : nullptr;
}

int EventInfo::GetKeyEnableSec(int slot) const {
    const KeyData* key = UsedKey(slot);
    if (!key) return 0;
    // Earlier slots keep their full time until the later ones have run out. With used keys of 10
    // and 30 minutes and 2100 seconds left, slot 0 has min(2100, 600) = 600 and slot 1 has
    // min(2100 - 600, 1800) = 1500.
    int left = GetOpenSec();
    for (int i = 0; i < slot; ++i) {
        if (const KeyData* earlier = UsedKey(i)) left -= earlier->min * 60;
    }
    return std::min(left, key->min * 60);
}

float EventInfo::GetKeyEnableRate(int slot) const {
    const KeyData* key = UsedKey(slot);
    if (!key) return 1;
    if (key->min == 0) return 0;
    return static_cast<float>(GetKeyEnableSec(slot)) / static_cast<float>(key->min * 60);
}

void EventInfo::Refresh() {
    if (isOpen < 1 || GetOpenSec() > 0) return;
    isOpen = isOpenSec = 0;
    for (KeyData& key : keyData) {
        if (key.type != 0 && key.used) key = {};
    }
}

}  // namespace game::EventWorld
