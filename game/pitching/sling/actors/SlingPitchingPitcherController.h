#pragma once

#include "game/batting/PitcherModel.h"
#include "game/pitching/sling/IngamePart.h"

namespace game {
class PlayersNumberCreator;
}

namespace game::SlingPitching {

/// The figure of the player's pitcher.
class SlingPitchingPitcherModel : public PitcherModel {
public:
    void Init(const PitcherParam& param);  // somebody steps onto the mound
};

/// Winds up when the player has aimed, and tells when the ball leaves the hand.
class SlingPitchingPitcherController : public IngamePart<> {
public:
    void OnBegin() override;

    FIELDS(m_PitcherModel, m_NumberCreator)

protected:
    void OnEnter(IngameState state) override;

private:
    using PitcherState = PitcherController::PitcherState;

    void SetData();
    void SetAnimStateOnPitchResult();

    Need<SlingPitchingPitcherModel> m_PitcherModel;
    Ref<PlayersNumberCreator> m_NumberCreator;
};

}  // namespace game::SlingPitching
