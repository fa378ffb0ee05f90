#pragma once

#include "game/pitching/sling/IngamePart.h"
#include "game/pitching/sling/actors/SlingPitchingBallModel.h"

namespace game::SlingPitching {

/// Moves the ball as the game says, and sends it off the bat.
class SlingPitchingBallController : public IngamePart<> {
public:
    FIELDS(m_ball)

protected:
    void OnEnter(IngameState state) override;
    void OnState(IngameState state) override;

private:
    void StartPitching();
    void PlayBattingSuccessSound(const BallResultStatus& result);
    void Impact(const BallResultStatus& result);

    Need<SlingPitchingBallModel> m_ball;
};

}  // namespace game::SlingPitching
