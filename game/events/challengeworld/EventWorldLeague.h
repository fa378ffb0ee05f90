#pragma once

#include <vector>

#include "game/events/challengeworld/EventWorldData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

/// In place of the top screen: how far the members of the player's league are, and two rankings,
/// which are fetched when their tab is first pressed.
class EventWorldLeague : public UtilUIBase {
public:
    INNER_ENUM(VIEW_TYPE, VIEW_TYPE_MEMBER = 0, VIEW_TYPE_ONECE, VIEW_TYPE_TOTAL)

    void Show(const EventWorld::League& league, const EventWorld::TopData& topData,
              Action backAction, Action oneTimeRequest, Action totalRequest);
    void Hide() { Owner().SetActive(false); }
    // Null: as it was filled last.
    void ChangeOneTimeRanking(const EventWorld::Ranking* ranking);
    void ChangeTotalRanking(const EventWorld::Ranking* ranking);

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_TeamIcon, m_Name, m_TotalTicket, m_TotalRank, m_OneTimeRank, m_OneTimeTicket, m_Tabs,
           m_LeagueList, m_OneTimeList, m_TotalList, m_NoRecord, m_NotInLeague)

private:
    void SetupUserData(const EventWorld::TopData& topData);
    void ChangeTab(VIEW_TYPE view);
    void ShowPage(VIEW_TYPE view);
    void ChangeLeague(const EventWorld::League* league);
    /// The first time asks for the ranking; its page comes with the reply.
    void OpenRanking(VIEW_TYPE view, Action& request);

    Need<SpriteView> m_TeamIcon;
    Need<Label> m_Name, m_TotalTicket, m_TotalRank, m_OneTimeRank, m_OneTimeTicket;
    std::vector<Ref<SpriteView>> m_Tabs;  // by VIEW_TYPE
    Need<RowList> m_LeagueList, m_OneTimeList, m_TotalList;
    Need<Node> m_NoRecord, m_NotInLeague;
    Action m_EndCallback, m_OneTimeRequest, m_TotalRequest;
};

}  // namespace game
