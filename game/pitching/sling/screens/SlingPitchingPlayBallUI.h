#pragma once

#include "game/pitching/sling/screens/SlingPitchingScoreBoardUI.h"
#include "game/ui/effects/CommonInfoUI.h"

namespace game::SlingPitching {

/// The opening: the score and the balls in the middle, which then fly to their places, and the
/// words that begin the play.
class SlingPitchingPlayBallUI : public IngamePart<> {
public:
    FIELDS(m_bg, m_scoreBoard, m_remainBall, m_play)

protected:
    void OnEnter(IngameState state) override;

private:
    Routine ShowBallCountAnimation();
    Routine Open();

    Need<Node> m_bg;
    Ref<SlingPitchingScoreBoardUI> m_scoreBoard;  // in matches
    Ref<SlingPitchingRemainBallUI> m_remainBall;
    Need<CommonInfoUI> m_play;
};

}  // namespace game::SlingPitching
