/*
 * Reads the lists of sub abilities and magazines, which aren't in FIELDS and so are fetched by
 * their own keys; a reply without the list leaves the earlier one in place.
 */
#include "game/dugout/data/SubAbility.h"

#include "game/data/UtilJSON.h"

namespace game::Dugout {

void SubAbilityListData::Deserialize(const JSONElement& reply) {
    UtilJSON::Deserialize(*this, reply);
    if (const JSONElement list = reply.getElement("subAbs")) {
        subAbilityList = UtilJSON::DeserializeArray<SubAbility>(list);
    }
}

void SubAbilityMagazineData::Deserialize(const JSONElement& reply) {
    UtilJSON::Deserialize(*this, reply);
    if (const JSONElement list = reply.getElement("subAbilityMagazines")) {
        subAbilityMagazines = UtilJSON::DeserializeArray<SubAbilityMagazine>(list);
    }
}

}  // namespace game::Dugout
