/*
 * Declares the two views of the ranking scene. The scene drives both through
 * ManageChangeSceneState, and they steer it through m_SceneRoot; each keeps what the server
 * replied for as long as it lives.
 */
#pragma once

#include <map>

#include "game/events/slugger/ranking/YakyuBanRankingWidgets.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/ScrollView.h"

namespace game {

// Declared only by name, since the scene's header includes this one.
class YakyuBanRankingScene;

/// The player's place in each of the rankings.
class YakyuBanRankingTopView : public UtilUIBase {
public:
    void ManageChangeSceneState(const YakyuBanRankingState& state);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    // The scene clears this while it hands over a new state, and the click handlers then return at
    // once.
    bool CanClick = true;

    FIELDS(m_SceneRoot, daily, total, worlds, m_DailyTitle, m_CommonView)

private:
    Routine Show();

    Need<YakyuBanRankingScene> m_SceneRoot;
    Need<YakyuBanRankingViewModel> daily, total;
    std::vector<Ref<YakyubanRankingModel_Team>> worlds;  // in the server's order
    Need<Label> m_DailyTitle;
    Need<YakyuBanRankingCommonView> m_CommonView;
    // Empty until the first reply has been read.
    std::optional<YakyuBanRankingTopData> m_Data;
    // Built anew at each Show, from the worlds that have a widget.
    std::map<int, int> m_WorldIdToTeam;
};

/// One ranking, in tabs. Each is asked for once.
class YakyuBanRankingDetailView : public UtilUIBase {
public:
    // The values serve as indices into the tab lists. REWARD comes last, so the list of three can
    // do without it.
    INNER_ENUM(DETAIL_STATE, NEIGHBOR = 0, TOP, GUILD, REWARD)

    void ManageChangeSceneState(const YakyuBanRankingState& state);

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    bool CanClick = true;

    FIELDS(m_SceneRoot, m_NormalScoreInfo, m_ElementsAdjusterBelow, m_Row, m_TabList3Group,
           m_TabList3, m_TabList4Group, m_TabList4, m_ScrollView, m_NoContentLabel, m_CommonView,
           m_YakyuBanRankingRewardScroll)

private:
    // The state is taken by value: the routine goes on after its caller's reference may be gone.
    Routine Fetch(YakyuBanRankingState state);
    void Show(const YakyuBanRankingState& state);
    void Hide();
    void SetDetailState(DETAIL_STATE tab);
    void MarkTab(DETAIL_STATE tab);
    const YakyuBanRankingDetailData::Rows& RowsOf(DETAIL_STATE tab) const;
    Routine BuildList(DETAIL_STATE tab);
    void HideRows();
    Routine InviteToLeague();

    Need<YakyuBanRankingScene> m_SceneRoot;
    Need<YakyuBanRankingDetailMyscoreView> m_NormalScoreInfo;
    Need<UI::UtilScrollView::ScrollViewElementsAdjuster> m_ElementsAdjusterBelow;
    Need<YakyuBanRankingScrollViewElement> m_Row;  // to copy
    Need<Node> m_TabList3Group, m_TabList4Group;   // without and with rewards
    std::vector<Ref<SpriteView>> m_TabList3, m_TabList4;
    Need<ScrollView> m_ScrollView;
    Need<Node> m_NoContentLabel;
    Need<YakyuBanRankingCommonView> m_CommonView;
    Need<YakyuBanRankingRewardScroll> m_YakyuBanRankingRewardScroll;

    // All three fields of the state make up the key, so each club's ranking has its own entry.
    // Entries must not be removed while m_Data points at them.
    std::map<YakyuBanRankingState, YakyuBanRankingDetailData> m_StateToData;
    // Null until the first ranking is shown; Hide leaves it set.
    const YakyuBanRankingDetailData* m_Data = nullptr;  // one of those
    // The copies of m_Row, hidden and not destroyed when the tab changes.
    std::vector<Ref<Node>> m_ScrollElements;
};

}  // namespace game
