/*
 * Fills the community's top data from a reply and reads the player separately, since user is not
 * among the members that FIELDS lists.
 */
#include "game/community/CommunityTopData.h"

#include "game/data/UtilJSON.h"

namespace game {

void CommunityTopData::Deserialize(const JSONElement& elem) {
    UtilJSON::Deserialize<CommunityTopData, CommunityData, CommonData::MenuData, BadgeData>(*this,
                                                                                            elem);
    if (const JSONElement player = elem.getElement("user")) user.Deserialize(player);
}

}  // namespace game
