#pragma once

#include "game/events/miracle/replay/GoldenTeamChallengeView.h"
#include "game/playback/Pennant_ReplayUI.h"
#include "game/playback/ReplayDriver.h"
#include "toolkit/Label.h"

namespace game {

/// The match that leads to an at-bat of the mascot's events. It ends when the player's turn comes,
/// or when he skips it.
class MiracleHomerunReplayUI : public ReplayDriver {
public:
    void OnWake() override;

    /// False when the reply has no challenge to show.
    bool StartLoadAndShow(const JSONElement& json, Action changeSceneCallback);

    FIELDS_OF(ReplayDriver, m_ReplayUI, m_ChallengeView)

protected:
    Pennant_ReplayUI_Base& Board() const override { return *m_ReplayUI; }
    void OnHitCutInEnd(const Detail& play) override;
    void OnGameSet() override { HandOver(); }

private:
    void HandOver();

    Need<Pennant_ReplayUI> m_ReplayUI;
    Need<GoldenTeamChallengeView> m_ChallengeView;
    Action m_cChangeSceneCallback;
};

}  // namespace game
