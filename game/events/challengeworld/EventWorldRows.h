#pragma once

#include "game/events/challengeworld/EventWorldData.h"
#include "game/ui/rankings/RankModelView.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A member of the player's league: how far he is.
class EventWorldLeagueList : public Component {
public:
    void Setup(const EventWorld::LeagueList& row);

    FIELDS(m_Thumbnail, m_TeamLogo, m_Name, m_Level, m_Best, m_Ticket, m_MyTeam)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_Name, m_Level, m_Best, m_Ticket;
    Need<Node> m_MyTeam;  // marks the player's own row
};

/// A place in one of the rankings.
class EventWorldRankingList : public Component {
public:
    void SetupOneTime(const EventWorld::RankingData& row) { Setup(row, true); }
    void SetupTotal(const EventWorld::RankingData& row) { Setup(row, false); }
    void Setup(const EventWorld::RankingData& row, bool oneTime);

    FIELDS(m_Thumbnail, m_TeamLogo, m_Name, m_Level, m_Value1, m_Value2, m_Rank, m_MyTeam)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_Name, m_Level;
    Need<Label> m_Value1, m_Value2;
    Need<UI::RankingBanner::RankModelView> m_Rank;
    Need<Node> m_MyTeam;
};

}  // namespace game
