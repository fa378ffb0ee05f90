#pragma once

#include "game/play/ball/PitchType.h"

namespace game::SlingPitching {

/// The steps of a game. Each lasts at least a frame.
ENUM(IngameState, Loading, PlayBall, PitcherPositioning, ThrowUI_Wait, ThrowUI_SelectPitchType,
     PitcherThrowMotion, BallMove_PitcherToImpactPos, BallMove_OnImpact,
     BallMove_ImpactPosToCatcher, BallMove_BattingSuccess, PitchResult, ChangeBatter_CutScene,
     ChangePitcher_UI, ChangePitcher_CutScene, Help_UI, Finish, None)

/// What figures and screens tell the game. It reads this at the start of the next frame.
struct SlingPitchingInput {
    struct UI {
        // What was shown to its end
        bool EndPlayBall = false;
        bool EndPitchingResult = false;
        bool EndChangeBatter_BatterView = false;  // the new batter; then comes the mound
        bool EndChangeBatter = false;
        bool EndChangePitcherNotify = false;
        bool EndIngame = false;

        // The aim
        bool Touch_BallThrow = false;   // a finger is down
        Vec2 TouchPos_BallThrowPad{0};  // where the ball shall cross the plate: scene x and y
        EPITCHTYPE selectedPitchType = EPITCHTYPE::NONE;

        bool ShowChangePitcherUI = false;
        int ChangePitcherIndex = 0;  // who shall pitch
        bool IsOpenHelp = false;
    };
    struct PitcherModel {
        bool ReleaseBall = false;
        Vec3 ReleasePosition{0};
    };
    struct Timeline {
        bool PlayingFinalBallCutScene = false;
    };
    struct Ball {
        Vec3 rigidBallPosition{0};  // the one that was hit
    };

    UI ui;
    PitcherModel pitcher;
    Timeline timeline;
    Ball ball;
};

}  // namespace game::SlingPitching
