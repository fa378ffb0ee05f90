#pragma once

#include "engine/core/Enum.h"

namespace game {

/// The screens of the quest. Stories and the training come from files of their own.
ENUM(MATCHUP_SCENE, NONE = -1, WORLD, AREA, STAGE, RA, STORY)

}  // namespace game
