#pragma once

#include "game/pennant/PennantTabs.h"
#include "game/pennant/ranking/PennantRankingData.h"
#include "game/pennant/ranking/PennantRankingScrollView.h"
#include "game/ui/UtilUIBase.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

class PennantRanking_Root;

/// How the player stands among the others.
class PennantRankingStatusBanner : public Component {
public:
    void SetParam(const PennantRankingData::PlayerStatus& cPlayerParam);

    FIELDS(m_Class, m_RacePoint_Digit, m_RankingRabel, m_WinLose_Label, m_PromotionLabel,
           m_DemotionLabel)

private:
    Need<SpriteView> m_Class;
    Need<Label> m_RacePoint_Digit, m_RankingRabel, m_WinLose_Label;
    Need<Label> m_PromotionLabel, m_DemotionLabel;
};

/// Which of the 20 pages of the last season shall show? Calls back with its first place.
class PennantRankingPageJumpDialog : public UtilUIDialogBase {
public:
    void Show();
    void SetCallbackOnSelectRankingId(std::function<void(int)> callback) {
        m_onSelectRankingId = std::move(callback);
    }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Pages)

private:
    Need<RowList> m_Pages;
    std::function<void(int)> m_onSelectRankingId;
};

/// Rankings by tabs, of this season or the last; that one's whole ranking comes in pages.
class PennantRanking_UI : public UtilUIBase {
public:
    INNER_ENUM(TabType, RANK = 0, CLASS, TOTAL)
    INNER_ENUM(SeasonType, THIS = 0, PAST)
    static constexpr int RankingIdOnPage = 50, MinRankingId = 1, MaxRankingId = 951;

    /// "51〜100位"
    static std::string PageText(int rankingId);

    void Initialize(PennantRanking_Root& cRoot);
    void ChangeSeasonType(SeasonType type) { StartRoutine(ShowSeason(type)); }
    void ToggleSeasonType();
    void RefleshList();
    void RefleshPageText();
    void ChangeRankingListPage(bool isForward);
    void ChangeRankingListPage(int rankingId) { StartRoutine(ShowPage(rankingId)); }
    /// Null when there is none.
    const PennantRankingData::PageList* GetCurrentPageListData() const;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_StatusBanner, m_ScrollView, m_cTab, m_changeSeasonBtnLabel, m_pagingRoot,
           m_pagingLabel, m_pagingButtonMin, m_pagingButtonMax)

private:
    Routine ShowSeason(SeasonType type);
    Routine ShowPage(int rankingId);

    Need<PennantRankingStatusBanner> m_StatusBanner;
    Need<PennantRankingScrollView> m_ScrollView;
    Baseball::Pennant::TabManager m_cTab;
    Need<SpriteView> m_changeSeasonBtnLabel;
    Need<Node> m_pagingRoot;
    Need<Label> m_pagingLabel;
    Need<Node> m_pagingButtonMin, m_pagingButtonMax;  // back, on
    Ref<PennantRanking_Root> m_SceneRoot;
    int m_currentRankingId = MinRankingId;  // the first place of the page
    TabType m_currentTabType = TabType::RANK;
    SeasonType m_currentSeasonType = SeasonType::THIS;
};

}  // namespace game
