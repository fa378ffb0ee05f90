/*
 * Fills single rows and bracket nodes of the series tables from a team id or a BracketUnit.
 * BattleResultUI calls each Setup with one record; nothing is kept between calls except the
 * sprites' current names, which RankingNode reads to tell its two kinds apart.
 */
#include "game/events/owner/battle/SeriesRows.h"

#include "game/data/UtilCommonString.h"
#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

COMPONENT(Management::CrimaxTournamentListItem)
COMPONENT(Management::RankingNode)
COMPONENT(Management::JapanSeriesResultListItem)

void CrimaxTournamentListItem::Setup(int teamId) {
    m_TeamLogo->SetSprite(ManagementUtil::ClubSprite("TeamLogo", teamId));
    m_TeamName->SetText(UtilCommonString::GetTeamShortName(teamId));
}

void RankingNode::Setup(const BracketUnit& unit, int myTeamId) {
    const bool firstWins = unit.score1 > unit.score2;
    // Neither branch lights up before the round is finished, even if the scores already differ.
    m_BranchWinPlayer01->SetActive(unit.isFinished && firstWins);
    m_BranchWinPlayer02->SetActive(unit.isFinished && unit.score2 > unit.score1);
    m_NodeSpriteObject->SetActive(unit.isFinished);
    m_WinnerSpriteObject->SetActive(unit.isFinished);
    ChangeSprite(m_Player01Sprites, unit.teamId1 == myTeamId);
    ChangeSprite(m_Player02Sprites, unit.teamId2 == myTeamId);
    // Before the round is finished this may settle on teamId2, which does no harm because the
    // winner's object is hidden then.
    ChangeSprite(m_WinnerSprites, (firstWins ? unit.teamId1 : unit.teamId2) == myTeamId);
}

void RankingNode::ChangeSprite(const Sprites& sprites, bool isMe) {
    for (const Ref<SpriteView>& sprite : sprites) {
        // The kind is read from the name the sprite has now. Both results keep their prefix, so
        // repeated calls work: "pin_me" turns into "pin" for another team and back again. Any name
        // that does not start with "pin" becomes a mark.
        const bool isPin = sprite->Sprite().starts_with("pin");
        sprite->SetSprite(fmt::format("{}{}", isPin ? "pin" : "mark", isMe ? "_me" : ""));
    }
}

void JapanSeriesResultListItem::Setup(const BracketUnit& unit) {
    m_BattleCount->SetText(fmt::format("第{}試合", unit.matchOrder));
    const int teams[] = {unit.teamId1, unit.teamId2}, scores[] = {unit.score1, unit.score2};
    for (size_t i = 0; i < 2; ++i) {
        m_TeamLogo.at(i)->SetSprite(ManagementUtil::ClubSprite("TeamLogo", teams[i]));
        const std::string score = std::to_string(scores[i]);
        // Strictly higher, so at 3 to 3 both scores keep the plain colour. At 5 to 3 only the 5
        // turns yellow.
        const bool hasWon = scores[i] > scores[1 - i];
        m_Score.at(i)->SetText(!unit.isFinished ? "-"
                               : hasWon
                                   ? ManagementUtil::ChangeTextColor(score, TextColorType::YELLOW)
                                   : score);
    }
}

}  // namespace game::Management
