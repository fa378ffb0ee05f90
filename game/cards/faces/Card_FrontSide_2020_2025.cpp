/*
 * Gives six card faces their own component types, with the behaviour of Card_FrontSide_Layered
 * unchanged. A change in that class reaches all six at once; a year that must differ needs an
 * override of its own.
 */
#include "game/cards/faces/Card_FrontSide_Layered.h"

/// The faces since 2020 differ in their frames only.
namespace game {

class Card_FrontSide_2020 : public Card_FrontSide_Layered {};
COMPONENT(Card_FrontSide_2020)

class Card_FrontSide_2021 : public Card_FrontSide_Layered {};
COMPONENT(Card_FrontSide_2021)

class Card_FrontSide_2022 : public Card_FrontSide_Layered {};
COMPONENT(Card_FrontSide_2022)

class Card_FrontSide_2023 : public Card_FrontSide_Layered {};
COMPONENT(Card_FrontSide_2023)

class Card_FrontSide_2024 : public Card_FrontSide_Layered {};
COMPONENT(Card_FrontSide_2024)

class Card_FrontSide_2025 : public Card_FrontSide_Layered {};
COMPONENT(Card_FrontSide_2025)

}  // namespace game
