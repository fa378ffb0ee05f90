#pragma once

#include <vector>

#include "game/matchup/MatchupData.h"
#include "game/matchup/MatchupStageHeaderUI.h"
#include "game/matchup/MatchupStageListItem.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"

namespace game {

class MatchupStageScene;

/// The stages of an area, the last one on top. The player chooses their difficulty, and whether
/// the rows show how far he is or what there is to win.
class MatchupStageListUI : public UtilUIBase {
public:
    static inline MatchupData::DIFFICULTY CurrentDifficulty = MatchupData::DIFFICULTY::NORMAL;

    void SetStageScene(const Ref<MatchupStageScene>& scene) { m_StageScene = scene; }

    void Show(const MatchupData::Area& data, int nTeamId, bool bEventWorld);
    void Setup(const MatchupData::Area& data, int nTeamId, bool bEventWorld);
    void RefreshStage(const MatchupData::Stage& stage);
    void RefreshDifficultyState(const MatchupData::Area::DifState& states);
    void ReleaseTexture();
    void ForceOnClickBack();

    void ChangeDifficulty(MatchupStageListItem& item);  // it takes over the current one
    void ChangeViewMode(bool isStandard);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_StageListHeader, m_ListItemBase, m_ScrollView, m_ListItemFirstPos, m_Frames, m_BG,
           m_EventWorldBG, m_ItemListButton)

private:
    using Row = Ref<MatchupStageListItem>;

    void CreateListItem(size_t count);
    void SetListData(const std::vector<MatchupData::Stage>& stages);
    void LoadBackgrounds(bool bEventWorld);
    void ChangeDifficulty(MatchupData::DIFFICULTY difficulty);
    /// On all rows that are played.
    void PlayRowClip(const char* clip);
    bool IsPlayListItemAnimating() const;
    static bool IsBusy();  // taps don't count now
    void OnClosed();

    Need<MatchupStageHeaderUI> m_StageListHeader;
    Need<MatchupStageListItem> m_ListItemBase;  // the first row; the others are its copies
    Need<ScrollView> m_ScrollView;
    Need<Node> m_ListItemFirstPos;
    Need<Node> m_Frames;                 // what the clips of the screen move
    std::vector<Ref<PictureView>> m_BG;  // for each difficulty: day, evening, night
    Need<PictureView> m_EventWorldBG;
    Need<Node> m_ItemListButton;

    std::vector<Row> m_CachedItemList;
    bool m_IsViewStandard = true;
    int m_AreaID = -1;
    Ref<MatchupStageScene> m_StageScene;
};

}  // namespace game
