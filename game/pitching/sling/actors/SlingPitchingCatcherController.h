#pragma once

#include "game/pitching/sling/IngamePart.h"
#include "game/play/players/CatcherController.h"
#include "game/play/players/UmpireController.h"

namespace game::SlingPitching {

/// Holds the catcher's glove where the ball will come.
class SlingPitchingCatcherController : public IngamePart<> {
public:
    /// Of the glove, from the middle of the strike zone.
    static Vec3 ConvertToCatherControllerAnimPosition(Vec3 impactPosition);

protected:
    void OnEnter(IngameState state) override;

private:
    void StartCatchMotion();
};

/// Calls strikes, balls and fouls.
class SlingPitchingUmpireController : public IngamePart<> {
protected:
    void OnEnter(IngameState state) override;

private:
    void OnStrike();
};

}  // namespace game::SlingPitching
