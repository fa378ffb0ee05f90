#pragma once

#include <string>
#include <string_view>

#include "game/app/MsgListEnum.h"
#include "game/data/TextTable.h"

namespace game {

/// The texts of the game that are no part of a scene.
class MsgList : public TextTable<MsgListEnum> {
public:
    std::string getMsg(MsgListEnum id) const { return Find(id); }
    /// With the substitution in place of the tag; "<TEMP>" when that is empty.
    std::string getMsg(MsgListEnum id, std::string_view substitutionm,
                       std::string_view tag = {}) const;
};

}  // namespace game
