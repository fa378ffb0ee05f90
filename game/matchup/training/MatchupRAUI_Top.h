#pragma once

#include "game/matchup/training/MatchupRACharaStatusUI.h"
#include "game/matchup/training/RARankStrip.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class MatchupRAScene;

/// The first screen of the training: the card, how far it has risen, and the ways on.
class MatchupRAUI_Top : public UtilUIBase {
public:
    void SetMathcupRAScene(const Ref<MatchupRAScene>& scene) { m_MatchupRAScene = scene; }
    void Show();
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_CharaStatusUI, m_RareMarks, m_RoadToSprite, m_BG)

private:
    Routine Setup();

    Need<MatchupRACharaStatusUI> m_CharaStatusUI;
    Need<RARankStrip> m_RareMarks;
    Need<SpriteView> m_RoadToSprite;
    Need<PictureView> m_BG;
    Ref<MatchupRAScene> m_MatchupRAScene;
};

}  // namespace game
