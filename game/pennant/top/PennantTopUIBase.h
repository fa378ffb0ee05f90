#pragma once

#include "game/pennant/PennantData.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// Base of the season's top screens. There is one for each kind of season.
class PennantTopUIBase : public UtilUIBase {
public:
    /// After each reply. The record stays, and the next reply is read into it.
    virtual void Show(PennantData& data) = 0;
    virtual void Hide() = 0;
};

}  // namespace game
