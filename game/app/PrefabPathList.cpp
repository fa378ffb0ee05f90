/*
 * Builds a template's path from its table entry, first the parameter, then the quality's folder.
 */
#include "game/app/PrefabPathList.h"

#include "engine/core/Text.h"
#include "game/app/Resolution.h"

namespace game {

DATA_ASSET(PrefabPathList)

std::string PrefabPathList::getPath(PrefabPathListEnum id, std::string_view param,
                                    std::string_view tag) const {
    const std::string path = Replace(Find(id), tag.empty() ? "<PARAM>" : tag, param);
    // Works on the filled path, so a "<RESOLUTION>" inside the parameter is replaced too.
    return Replace(path, "<RESOLUTION>", Resolution::getResolutionFolderName());
}

}  // namespace game
