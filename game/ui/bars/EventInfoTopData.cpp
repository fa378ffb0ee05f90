/*
 * Reads the reply in two steps: UtilJSON fills the fields named in FIELDS, then the user is read
 * separately, and stays as it was without a "user" element.
 */
#include "game/ui/bars/EventInfoTopData.h"

#include "game/data/UtilJSON.h"

namespace game {

void EventInfoTopData::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize<EventInfoTopData, CommonData::EventData, CommonData::MenuData>(*this,
                                                                                         element);
    if (const JSONElement userElement = element.getElement("user")) user.Deserialize(userElement);
}

}  // namespace game
