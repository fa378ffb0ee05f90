#pragma once

#include "game/Game.h"

/// What all baseball screens agree on.
namespace game::CommonDef {

inline constexpr int InvalidValue = -1;

/// Where a runner stands.
ENUM(Base, HomeBase = 0, FirstBase, SecondBase, ThirdBase, NoBase)

Base GetNextBase(Base base);

/// Halves of an inning; a team's side is the half in which it bats.
ENUM(TopBottom, Top = 0, Bottom, TopBottomMax)
ENUM(OffenceOrder, First = 0, Second, OffenceOrderMax)

/// How a plate appearance has ended.
ENUM(ResultType, Out = 0, Hit, TwoBaseHit, ThreeBaseHit, Homerun, DoublePlay, ResultMax)
/// A bit for each base with a runner.
enum BaseRunnersState { None = 0, First = 1, Second = 2, Third = 4 };

/// In the field, and as the server counts.
ENUM(Position, Pitcher = 0, Catcher, First, Second, Third, Short, Left, Center, Right, PositonMax)
ENUM(PositionInServer, First = 1, Second, Third, Catcher, Short, Left, Center, Right, DH,
     PinchHitter, Starter, Setupper, Closer, Mascot1, Mascot2, PositionMax)

/// Special abilities that can decide a plate appearance.
ENUM(AbilityId, Undefined = 0, Lucky7 = 1903, Runner = 2101, Batter1 = 2201, Batter2 = 2202,
     Batter3 = 2203, Outfielder = 2301, Infielder = 2302, Catcher = 2401, Pitcher1 = 2501,
     Pitcher2 = 2502, Pitcher3 = 2503)

ENUM(GUISide, Left = 0, Right, Undefined)
ENUM(OffenceDefence, Offence = 0, Defence)

}  // namespace game::CommonDef
