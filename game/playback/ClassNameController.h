#pragma once

#include "game/ui/widgets/SequentialNumberSpriteController.h"

namespace game {

/// The class in which a match of the season was played. Other matches have none: then it hides, and
/// "PennantText" beside it, too.
class ClassNameController : public SequentialNumberSpriteController {
public:
    void Setup(int number) override;
};

}  // namespace game
