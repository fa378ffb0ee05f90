/*
 * Gives Card_FrontSide_2017 its own component type with the graded face's behaviour unchanged.
 */
#include "game/cards/faces/Card_FrontSide_Graded.h"

namespace game {

class Card_FrontSide_2017 : public Card_FrontSide_Graded {};
COMPONENT(Card_FrontSide_2017)

}  // namespace game
