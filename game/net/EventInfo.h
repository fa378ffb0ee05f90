#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/data/Date.h"
#include "game/net/GetKeyData.h"

namespace game::EventWorld {

/// The challenge world. Keys open it for a while; the time runs down here, without the server.
struct EventInfo {
    EventInfo() = default;
    explicit EventInfo(const JSONElement& element) { Deserialize(element); }
    void Deserialize(const JSONElement& element);

    FIELDS(id, name, isKeyEnable, isOpen, isOpenSec, keyData, maxStage, ticketImg, totalTicketCount,
           isPause)

    bool IsKeyUsing() const { return isOpen > 0; }
    bool IsOpen() const { return isOpen > 0 && GetOpenSec() > 0; }
    int GetOpenSec() const;           // that are left
    std::string GetOpenTime() const;  // "1:02:05", "01:05"
    int GetTotalOpenSec() const;      // that all keys give, used or not

    // Used keys run out one after the other, the first one last.

    /// Below 0 when the keys before it hold all the time that is left.
    int GetKeyEnableSec(int slot) const;
    float GetKeyEnableRate(int slot) const;  // 1 is full

    /// Closes the world when its time is over, and takes the used keys away.
    void Refresh();

    int id = 0;
    std::string name;
    bool isKeyEnable = false;
    int isOpen = 0;     // above 0: keys have opened it
    int isOpenSec = 0;  // that were left when this was read
    std::vector<KeyData> keyData;
    std::string maxStage;
    std::string ticketImg;
    int totalTicketCount = 0;
    int isPause = 0;  // 1: its time stands still
    int64_t realtimeAtDeserialize = Date::Now();

private:
    /// The key in a slot when it keeps the world open, else null.
    const KeyData* UsedKey(int slot) const;
};

}  // namespace game::EventWorld
