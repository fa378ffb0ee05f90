/*
 * Gives names to the numeric codes of the live scores, so that a number from a reply can be cast
 * to an enum and switched on. A name without a value of its own is one more than the name before
 * it: Called is 4, FC is 21. Putting a new name in the middle of such a run would shift those
 * behind it.
 */
#pragma once

#include "game/Game.h"

/// What the numbers in the replies of the live scores mean.
namespace game::PublicViewing {

// A cast doesn't check the number, so one without a name, such as 5 here, still gets through; a
// switch needs a default for it.
ENUM(GameStateType, None = -1, Schedule = 0, Stamen, Playing, Result, Called, CanceledBefour = 10,
     CanceledAfter, Late = 20, Suspend, Other = 99)
ENUM(GameType, Open = 0, Pennant, AllStar = 5, JapanSeriease = 10, CS1, CS2)
ENUM(TopPlayerView, NorticeStarter = 0, Batter, Pitcher, Winner = 10, Loser, Saver)
ENUM(PitchingResult, Ball = 1, IntentionalBall, WestBall, MissStrike, SwingStrike, BuntFailuer,
     WestSwingStrike, Foul, BuntFoul, HitARFoul, BuntARFoul, InPlay, HitARInPlay, Other = 99)
ENUM(TopMessageType, Pitching = 1, Game)
ENUM(HAND, Right = 1, Left, Switch)
ENUM(PitchBraking, Straight = 1, Curve, Slider, ChangeUp, Sinker, Knuckle, UnKnown, Fork, CutBall,
     Shoot, Other)
ENUM(AtBatResult, NONE = 0, singleBase, twoBase, threeavse, HR, Bunt = 10, SacrificeFly, DeadBall,
     FourBall, IntentionalWalk, Error = 20, FC, UncaughtTS, Other = 29, Out = 50, StrikeOut,
     StrikeOut_SWING, StrikeOut_BUNT, Out_Fly, Out_FoulFly, Out_Goro, Out_Bunt, Out_Liner,
     DoublePlay = 60, TriplePlay, Pick_Off = 70, STeelOut)
ENUM(BattedBall, Bunt = 1, Grounder, Fly, Liner, PopFly, Other = 99)
ENUM(Stamp, NONE = 0, Happy, Angry, Cold, Cry, Surprise)
ENUM(NoticeGameType, NONE = 0, StartingMember, AddScore = 10, EndGame = 20)

}  // namespace game::PublicViewing
