/*
 * Passes a valid number on to the base class; for CommonDef::InvalidValue it hides its node and
 * its parent's "PennantText", and doesn't show them again.
 */
#include "game/playback/ClassNameController.h"

#include "game/app/CommonDef.h"

namespace game {

COMPONENT(ClassNameController)

void ClassNameController::Setup(int number) {
    if (number != CommonDef::InvalidValue) return SequentialNumberSpriteController::Setup(number);
    Owner().SetActive(false);
    const Ref<Node> parent = Owner().Parent();
    if (const Ref<Node> text = parent ? parent->Find("PennantText") : nullptr) {
        text->SetActive(false);
    }
}

}  // namespace game
