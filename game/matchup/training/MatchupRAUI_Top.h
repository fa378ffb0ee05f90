#pragma once

#include <vector>

#include "game/matchup/training/MatchupRACharaStatusUI.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Grid.h"
#include "toolkit/ScrollView.h"

namespace game {

class MatchupRAScene;

/// The first screen of the training: the card, how far it has risen, and the ways on.
class MatchupRAUI_Top : public UtilUIBase {
public:
    void OnFrame() override;

    void SetMathcupRAScene(const Ref<MatchupRAScene>& scene) { m_MatchupRAScene = scene; }
    void Show(MatchupData::RAData& raData);
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_CharaStatusUI, m_RareMarkArray, m_RareMarkGrid, m_RoadToSprite, m_BG, m_IconScrollView,
           m_fScrollDelta, m_LeftButton, m_RightButton)

private:
    void Setup(MatchupData::RAData& raData);

    Need<MatchupRACharaStatusUI> m_CharaStatusUI;
    std::vector<Ref<SpriteView>>
        m_RareMarkArray;  // from rank 6 on; the last is of the newest season
    Need<Grid> m_RareMarkGrid;
    Need<SpriteView> m_RoadToSprite;
    Need<PictureView> m_BG;
    Need<ScrollView> m_IconScrollView;
    float m_fScrollDelta = 3;
    Ref<Node> m_LeftButton, m_RightButton;
    Ref<MatchupRAScene> m_MatchupRAScene;
};

}  // namespace game
