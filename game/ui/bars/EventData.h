#pragma once

#include <string>

#include "game/data/JSONDeserializer.h"

namespace game {

/// A notice of an event with its web page.
struct EventData : DataModelBase {
    void Initialize();

    std::string Title, Message, Url;
};

class EventDataDeserializer : public JSONDeserializer<EventData, EventDataDeserializer> {
protected:
    EventData Deserialize(const JSONElement& jsonElem) override;
};

}  // namespace game
