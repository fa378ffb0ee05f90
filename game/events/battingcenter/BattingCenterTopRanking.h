/*
 * Splits the ranking screen into a frame and two exchangeable rankings. The base
 * BattingCenterRankingUI fixes the course of a display, from Show through UpdateUserstatus and
 * ChangeTabView to ShowList, and its two children fill in the virtual steps.
 * BattingCenterTopRanking holds both children and keeps at most one of them visible.
 */
#pragma once

#include <vector>

#include "game/events/battingcenter/BattingCenterRankingData.h"
#include "game/ui/rankings/RankingScroll.h"
#include "game/ui/rankings/RankingTab.h"
#include "game/ui/rankings/RankingTop.h"

namespace game {

class BattingCenter_TopScene;

/// Base of both rankings: two lists in tabs, and what the player has in them.
class BattingCenterRankingUI : public UtilUIBase {
public:
    void Show(const BattingCenter::BattingCenterRankingData& data);
    void Hide() { Owner().SetActive(false); }
    void ChangeTabView(int tab);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS(m_TabButton, m_RankingUI, m_Figures)

protected:
    using Data = BattingCenter::BattingCenterRankingData;

    // Called once for each Show, before the first list is built.
    virtual void UpdateUserstatus(const Data& data) = 0;
    // Called on each change of tab; 0 is the first tab, 1 the second.
    virtual void ShowList(const Data& data, int tab) = 0;
    static std::string RankText(int rank);

    // The place in the list is the number of the tab.
    std::vector<RankingTab> m_TabButton;
    Need<RankingScroll> m_RankingUI;
    // In the order in which UpdateUserstatus fills them: four for the points, three for the
    // missions.
    std::vector<Ref<Label>> m_Figures;

private:
    Data m_Data;
    int m_CurrentView = 0;
};

/// By points: of the whole event, and of today.
class BattingCenterPointRankingUI : public BattingCenterRankingUI {
protected:
    void UpdateUserstatus(const Data& data) override;
    void ShowList(const Data& data, int tab) override;
};

/// By missions: among friends, and in the league.
class BattingCenterMissionAchivedRankingUI : public BattingCenterRankingUI {
public:
    void OnClickMisc(const Ref<Node>& obj) override;

protected:
    void UpdateUserstatus(const Data& data) override;
    void ShowList(const Data& data, int tab) override;

private:
    // Set by ShowList, so it always fits the list that was built last.
    bool m_isLeague = false;
};

class BattingCenterTopRanking : public RankingTop {
public:
    INNER_ENUM(VIEW, NONE = -1, POINT, MISSION)

    void Show(BattingCenter::BattingCenterRankingData& data, BattingCenter_TopScene& scene);
    void Hide();
    void ChangeMainView(VIEW view);
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_PointRankingUI, m_MissionAchievedRankingUI, m_Title)

protected:
    // The first half of a switch: it only asks. The view changes in ShowOtherView, once the reply
    // is there.
    ServerAnswer RequestOtherView() override;
    void ShowOtherView(const JSONElement& reply) override;

private:
    Need<BattingCenterPointRankingUI> m_PointRankingUI;
    Need<BattingCenterMissionAchivedRankingUI> m_MissionAchievedRankingUI;
    Need<Label> m_Title;
    // Not owned, and null until Show; ShowOtherView changes the scene's data through it.
    BattingCenter::BattingCenterRankingData* m_CachedData = nullptr;  // of the scene
    Ref<BattingCenter_TopScene> m_Scene;
    VIEW m_eCurrentViewType = VIEW::NONE;
};

}  // namespace game
