#pragma once

#include "game/pitching/duel/PitcherChoice.h"

namespace game {

class PitchingScene;

/// The list of the duel.
class PitcherChangeDialog : public PitcherChoice {
public:
    void Setup(PitchingScene& scene) { m_Scene = &scene; }
    void ShowList();  // with the scene's pitchers
    void ShowChangeUI(bool isShow) override;

    FIELDS_OF(PitcherChoice, m_BaseCell, m_ScrollView)

protected:
    const PitcherList& Pitchers() const override;
    void Change(int number) override;
    void Ask(const PitcherCell& cell, int number) override;

private:
    Need<PitcherCell> m_BaseCell;  // copied for each
    Need<Node> m_ScrollView;
    Ref<PitchingScene> m_Scene;
};

class PitcherChangeConfirmDialog : public PitcherChoiceDialog {};

}  // namespace game
