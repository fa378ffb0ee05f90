#pragma once

#include "game/events/owner/data/MatchData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

/// The parts of the tables behind the season.
namespace game::Management {

using namespace toolkit;

/// A club of the climax series.
class CrimaxTournamentListItem : public Component {
public:
    void Setup(int teamId);

    FIELDS(m_TeamLogo, m_TeamName)

private:
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_TeamName;
};

/// A round of the climax series. Once it is played, the line of whoever has won lights up.
class RankingNode : public Component {
public:
    void Setup(const BracketUnit& unit, int myTeamId);

    FIELDS(m_BranchWinPlayer01, m_BranchWinPlayer02, m_NodeSpriteObject, m_WinnerSpriteObject,
           m_Player01Sprites, m_Player02Sprites, m_WinnerSprites)

private:
    using Sprites = std::vector<Ref<SpriteView>>;  // "pin" or "mark", with "_me" for the owner
    static void ChangeSprite(const Sprites& sprites, bool isMe);

    Need<Node> m_BranchWinPlayer01, m_BranchWinPlayer02, m_NodeSpriteObject, m_WinnerSpriteObject;
    Sprites m_Player01Sprites, m_Player02Sprites, m_WinnerSprites;
};

/// A game of the Japan series.
class JapanSeriesResultListItem : public Component {
public:
    void Setup(const BracketUnit& unit);

    FIELDS(m_BattleCount, m_TeamLogo, m_Score)

private:
    Need<Label> m_BattleCount;
    std::vector<Ref<SpriteView>> m_TeamLogo;  // 2
    std::vector<Ref<Label>> m_Score;          // 2
};

}  // namespace game::Management
