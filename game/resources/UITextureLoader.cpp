#include "game/resources/UITextureLoader.h"

namespace game {

COMPONENT(UITextureDL)

}  // namespace game
