#pragma once

#include "game/pitching/sling/SlingPitchingIngameManager.h"

namespace game::SlingPitching {

/// Base of the figures and screens that show a game. Each hears of every state that the game
/// enters, in the same frame, and tells what it has to tell through the game's input:
///
///     void SlingPitchingStrikeZoneUI::OnEnter(IngameState state) {
///         if (state == IngameState::PitcherPositioning) m_StrikeZone->SetActive(true);
///     }
template <class Base = Component>
class IngamePart : public Base {
public:
    void OnLate() override {
        const auto& game = SlingPitchingIngameManager::I();
        if (!game || !game->IsRunning()) return;
        const IngameState entered = Status().OnChangeStateTo();
        if (entered != IngameState::None) OnEnter(entered);
        OnState(Status().CurrentState());
    }

protected:
    virtual void OnEnter(IngameState) {}
    virtual void OnState(IngameState) {}  // each frame, after OnEnter

    static const SlingPitchingStatus& Status() { return SlingPitchingIngameManager::I()->Status(); }
    static const SlingPitchingData& Data() { return Status().Data(); }
    static SlingPitchingInput& Input() { return SlingPitchingIngameManager::I()->Input(); }
};

}  // namespace game::SlingPitching
