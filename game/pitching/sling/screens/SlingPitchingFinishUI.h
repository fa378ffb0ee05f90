#pragma once

#include "game/batting/modes/BattingNormalIncentive.h"
#include "game/pitching/sling/IngamePart.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "toolkit/PictureView.h"

namespace game::SlingPitching {

class SlingPitchingMatchupScene;

/// The end of a stage of the quest: its result, what it has brought, and another try.
class SlingPitchingMatchupFinishUI : public IngamePart<> {
public:
    FIELDS(m_Scene, m_successUI, m_NormaClearUI, m_failureUI, m_incentiveUI)

protected:
    void OnEnter(IngameState state) override;

private:
    Routine Show();

    Need<SlingPitchingMatchupScene> m_Scene;
    Need<CommonInfoUI> m_successUI, m_failureUI;
    Need<CommonInfoUI> m_NormaClearUI;  // when a mission was cleared, too
    Need<BattingNormalIncentive> m_incentiveUI;
};

/// The end of a square of the board game: its medal.
class SugorokuStageFinishUI : public IngamePart<> {
public:
    FIELDS(m_successTexture, m_successUI, m_failureUI)

protected:
    void OnEnter(IngameState state) override;

private:
    Routine Show();
    void SetTexture();

    Need<PictureView> m_successTexture;
    Need<CommonInfoUI> m_successUI, m_failureUI;
};

}  // namespace game::SlingPitching
