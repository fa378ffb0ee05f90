/*
 * Pads a number to two digits within a sprite's name; Init must precede Setup.
 */
#include "game/ui/widgets/SequentialNumberSpriteController.h"

namespace game {

COMPONENT(SequentialNumberSpriteController)

void SequentialNumberSpriteController::Setup(int number) {
    m_sprite->SetSprite(fmt::format(fmt::runtime(FORMAT), number));
}

}  // namespace game
