#pragma once

#include "game/batting/BatterModel.h"
#include "game/pitching/sling/IngamePart.h"

namespace game {
class PlayersNumberCreator;
}

namespace game::SlingPitching {

/// The batter's figure, without an at-bat around it.
class SlingPitchingBatterModel : public BatterModel {
public:
    BatterType Stance() const override { return m_stance; }

    void SetParam(const game::BatterParam& param);  // somebody steps in
    void SetAnimState(BatterState state);

private:
    BatterType m_stance = BatterType::RIGHT_HAND;
};

/// He swings or watches, as it was settled when the ball left the pitcher's hand.
class SlingPitchingBatterController : public IngamePart<> {
public:
    void OnBegin() override;

    FIELDS(m_BatterModel, m_NumberCreator)

protected:
    void OnEnter(IngameState state) override;

private:
    using BatterState = BatterModel::BatterState;

    void RefleshModel();
    Routine DelayReadyMotion(float seconds);
    Routine DelayBattingMotion(float seconds);

    Need<SlingPitchingBatterModel> m_BatterModel;
    Ref<PlayersNumberCreator> m_NumberCreator;
};

}  // namespace game::SlingPitching
