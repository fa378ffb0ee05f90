#pragma once

#include <vector>

#include "game/matchup/training/MatchupRACharaStatusUI.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/ScrollView.h"

namespace game {

class MatchupRAScene;

/// Makes a row for each card but the selected one.
class MatchupRACharaListUI : public Component {
public:
    using Panels = std::vector<Ref<MatchupRACharaStatusUI>>;

    Panels CreateListItem(MatchupData::RAData& record);
    void DestroyCharaList();

    FIELDS(m_ListItemBase, m_ScrollView)

private:
    Need<Node> m_ListItemBase;
    Need<ScrollView> m_ScrollView;
    std::vector<Ref<Node>> objList;
};

/// Which card is trained: a tap on a row changes places with the selected one. Nothing is sent; the
/// next requests name the card.
class MatchupRAUI_CharaChange : public UtilUIBase {
public:
    void SetMathcupRAScene(const Ref<MatchupRAScene>& scene) { m_MatchupRAScene = scene; }
    void Show(MatchupData::RAData& raData);
    void Hide() { Owner().SetActive(false); }
    void Reset();  // the next Show makes new rows

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_BaseCharaStatusUI, m_CharaListUI, m_PlayerNum, m_BG)

private:
    Routine ChangeBaseCharacter(size_t row);

    Need<MatchupRACharaStatusUI> m_BaseCharaStatusUI;
    Need<MatchupRACharaListUI> m_CharaListUI;
    Need<Label> m_PlayerNum;
    Need<PictureView> m_BG;
    MatchupRACharaListUI::Panels m_CharaStatusUIList;
    bool m_Init = false;
    Ref<MatchupRAScene> m_MatchupRAScene;
};

}  // namespace game
