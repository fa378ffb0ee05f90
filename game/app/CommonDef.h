#pragma once

#include "game/Game.h"

/// What all baseball screens agree on.
namespace game::CommonDef {

inline constexpr int InvalidValue = -1;

/// Where a runner stands.
ENUM(Base, HomeBase = 0, FirstBase, SecondBase, ThirdBase, NoBase)

Base GetNextBase(Base base);

}  // namespace game::CommonDef
