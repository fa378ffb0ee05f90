#pragma once

#include "game/events/owner/data/OfficeData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

using namespace toolkit;

/// A club in the league's table.
class TeamRanking : public Component {
public:
    /// `size`: the end of the background's name.
    void Setup(int rank, const TeamScoreData& score, bool isMe, const char* size = "");

    FIELDS(m_Rank, m_TeamLogo, m_TeamName, m_Background)

private:
    Need<SpriteView> m_Rank, m_TeamLogo;
    Need<Label> m_TeamName;
    Need<SpriteView> m_Background;
};

/// The same with its games.
class LeagueRankingListItem : public TeamRanking {
public:
    void Setup(int rank, const TeamScoreData& score, const TeamScoreData& first, bool isMe);

    /// ".667"; "1.00" for a club that has won all.
    static std::string CalcWinRateToString(const TeamScoreData& score);
    /// Games behind the first one; "-" for itself.
    static std::string CalcGameCountDiff(const TeamScoreData& first, const TeamScoreData& target);

    FIELDS_OF(TeamRanking, m_WinCount, m_LoseCount, m_WinRate, m_GameCountDiff)

private:
    Need<Label> m_WinCount, m_LoseCount, m_WinRate, m_GameCountDiff;
};

}  // namespace game::Management
