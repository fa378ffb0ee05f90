/*
 * Looks up a text by its id and fills its tag with the given substitution.
 */
#include "game/app/MsgList.h"

#include "engine/core/Text.h"

namespace game {

DATA_ASSET(MsgList)

std::string MsgList::getMsg(MsgListEnum id, std::string_view substitutionm,
                            std::string_view tag) const {
    return Replace(Find(id), tag.empty() ? "<TEMP>" : tag, substitutionm);
}

}  // namespace game
