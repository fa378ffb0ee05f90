#pragma once

#include "game/pitching/duel/PitcherChoice.h"
#include "game/pitching/sling/IngamePart.h"

namespace game::SlingPitching {

/// Lets the player bring in another pitcher while the game waits for a throw.
class SlingPitchingChangePitcherUI : public IngamePart<PitcherChoice> {
public:
    void ShowChangeUI(bool isShow) override;

protected:
    void OnEnter(IngameState state) override;
    const PitcherList& Pitchers() const override { return Data().players.pitchers; }
    void Change(int number) override { Input().ui.ChangePitcherIndex = number; }
    void Ask(const PitcherCell& cell, int number) override;

private:
    void Close();
};

class SlingPitchingChangePitcherConfimDialog : public PitcherChoiceDialog {};

}  // namespace game::SlingPitching
