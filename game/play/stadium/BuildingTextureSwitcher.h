#pragma once

#include "game/Game.h"

namespace game {

/// On the buildings round a stadium: their windows are lit at night.
class BuildingTextureSwitcher : public Component {
public:
    void OnBegin() override;
};

}  // namespace game
