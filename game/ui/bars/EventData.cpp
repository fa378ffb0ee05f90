/*
 * Gives an event notice its two starting points: blank texts with the news page as link, or the
 * title, message and url of a JSON element.
 */
#include "game/ui/bars/EventData.h"

#include "game/app/Common.h"

namespace game {

void EventData::Initialize() {
    Title.clear();
    Message.clear();
    Url = Common::Url(UrlListEnum::NEWS_TOP);
}

EventData EventDataDeserializer::Deserialize(const JSONElement& jsonElem) {
    EventData data;
    data.Title = GetStringFromJson(jsonElem, "title", false);
    data.Message = GetStringFromJson(jsonElem, "message", true);
    data.Url = GetStringFromJson(jsonElem, "url", true);
    return data;
}

}  // namespace game
