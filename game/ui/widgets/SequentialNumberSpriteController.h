#pragma once

#include <string>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Shows the sprite of a number, "parameter_back_07" for 7.
class SequentialNumberSpriteController : public Component {
public:
    void Init() { m_sprite = Get<SpriteView>(); }
    virtual void Setup(int number);

protected:
    std::string FORMAT = "parameter_back_{:02}";
    Ref<SpriteView> m_sprite;
};

}  // namespace game
