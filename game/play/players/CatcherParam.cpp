/*
 * Fills a catcher's character and profile from JSON by their field lists; an empty element changes
 * nothing.
 */
#include "game/play/players/CatcherParam.h"

#include "game/data/UtilJSON.h"

namespace game {

void CatcherParam::Deserialize(const JSONElement& element) {
    if (element) UtilJSON::Deserialize<CatcherParam, Character, Profile>(*this, element);
}

}  // namespace game
