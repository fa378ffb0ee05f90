/*
 * Fills the view of both teams that comes before a replay: logos, names, strengths, streak and the
 * day and time of the battle. The last call hands the plays and the callback on to Open; the back
 * button has its own callback, set separately.
 */
#include "game/cups/replay/RegularTournament_ReplaySet.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/cups/soc/SOC_Notices.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(RegularTournament_ReplaySet)

void RegularTournament_ReplaySet::Show(const ReplayData& cData, const SOCTop_Data::Battle& battle,
                                       const SOCTop_Data::BattleResult& cBattleResult,
                                       Action callback, bool bShowWin,
                                       const std::array<int, 2>& nGaugeTotalMax) {
    // Among past winners both strengths stay hidden.
    const bool isHistory = SceneManager::I()->sceneType() == SceneType::SOC_HIGHER_RANKING_HISTORY;
    // The right team gets 0 outside the history as well, so the opponent's total isn't passed on
    // from any scene.
    ShowTeam(m_LeftTeam, battle.player, isHistory ? 0 : cBattleResult.playerBattlePoint,
             cBattleResult.playerAbiPoint, bShowWin);
    ShowTeam(m_RightTeam, battle.opponent, 0, cBattleResult.opponentAbiPoint, bShowWin);
    m_Day->SetText(battle.MonthDay());
    m_Time->SetText(battle.startTime + m_TimeAfter);
    Open(cData, nGaugeTotalMax, std::move(callback));
}

void RegularTournament_ReplaySet::ShowTeam(Team& team, const SOCTop_Data::Player& side,
                                           int64_t total, int64_t abilities, bool bShowWin) {
    team.TeamLogo->SetSprite(SOCClub::Logo(side.teamId));
    team.TeamNameSprite->SetSprite(SOCClub::Name(side.teamId));
    if (team.TeamColor) team.TeamColor->SetSprite(SOCClub::Back(side.teamId));
    // One win is no streak: 1 leaves the label empty, 3 gives "3連勝".
    const bool isStreak = bShowWin && side.win > 1;
    if (team.Win) team.Win->SetText(isStreak ? fmt::format("{}連勝", side.win) : "");
    team.Show(side.name, total, abilities, side.isHome);
}

void RegularTournament_ReplaySet::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // Runs a copy, which stays alive if the call sets another callback.
    if (const Action callback = m_BackButtonCallback) callback();
}

}  // namespace game
