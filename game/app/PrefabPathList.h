#pragma once

#include <string>
#include <string_view>

#include "game/data/TextTable.h"

namespace game {

ENUM(PrefabPathListEnum, BATTER_MODEL = 0, PITCHER_MODEL, BATTING_EFFECT, BATTING_HIBANA,
     RIGID_BALL, SPECIAL_BATTING_NUM, SPECIAL_BATTING_BATTER_CONTROLLER,
     SPECIAL_BATTING_PITCHER_CONTROLLER)

/// Where the templates of the play scenes are. Paths may hold "<PARAM>", and "<RESOLUTION>" for the
/// folder of the quality in which the scene runs.
class PrefabPathList : public TextTable<PrefabPathListEnum> {
public:
    /// With the parameter in place of the tag; "<PARAM>" when that is empty.
    std::string getPath(PrefabPathListEnum id, std::string_view param, std::string_view tag) const;
};

}  // namespace game
