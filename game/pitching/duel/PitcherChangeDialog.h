#pragma once

#include "game/pitching/duel/PitcherChoice.h"

namespace game {

class PitchingScene;

/// The list of the duel.
class PitcherChangeDialog : public PitcherChoice {
public:
    void Setup(PitchingScene& scene) { m_Scene = &scene; }
    void ShowChangeUI(bool isShow) override;

protected:
    const PitcherList& Pitchers() const override;
    void Change(int number) override;
    void Ask(const PitcherCell& cell, int number) override;

private:
    Ref<PitchingScene> m_Scene;
};

class PitcherChangeConfirmDialog : public PitcherChoiceDialog {
    void PlayCloseSound() const override;  // that of the list, which opens again
};

}  // namespace game
