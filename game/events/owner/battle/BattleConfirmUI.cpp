/*
 * Fills the confirmation screen from ManagementData::matchData, which has to be loaded before Show
 * runs. Show activates the object, lets Setup write both teams, the win rate and the chart values,
 * then plays the entrance and leaves the chart and tutorial for its end. From there the player
 * either starts the battle scene or goes back to the dugout.
 */
#include "game/events/owner/battle/BattleConfirmUI.h"

#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::Management {

COMPONENT(Management::BattleConfirmUI)

void BattleConfirmUI::Show() {
    Owner().SetActive(true);
    Setup();
    const auto showChart = [this] {
        // The same limit as in Setup: with a maxCapacity of 0 the chart was given no values, so it
        // is not shown either.
        if (ManagementData::matchData->capacityChart.maxCapacity > 0) m_RadarChart->Show();
        UtilTutorial::ShowTutorial(TutorialIds::MANAGEMENT_NEW_4);
    };
    PlayInAnimation(Bind(this, showChart));
}

void BattleConfirmUI::Setup() {
    const MatchData& match = *ManagementData::matchData;
    // OnClickMisc turns the button off, so a screen that is shown again has to turn it back on.
    m_FightButton->SetEnabled(true);
    ShowTeam(Side::PLAYER, match.user, match.userPlayer, std::to_string(match.totalCapa));
    ShowTeam(Side::OPPONENT, match.opponentUser, match.opponentPlayers, "???????");
    m_WinRate->SetText(std::to_string(match.winningPercentage));
    const ChartData& chart = match.capacityChart;
    if (chart.maxCapacity < 1) return;
    m_RadarChart->Setup(chart.maxCapacity, chart.userCapacity, chart.userBuffCapacity,
                        chart.opponentCapacity);
}

/// With the first of its players.
void BattleConfirmUI::ShowTeam(Side side, const UserData& user, const CharaList& players,
                               const std::string& capa) {
    const size_t index = size_t(side);
    // A team without players gets a blank record, so the name is empty. The picture needs its own
    // check, since a blank record would still build a path, "img/leader/0/00/0.jpg?p=0".
    const Chara leader = players.empty() ? std::make_shared<CharaData>() : players.front();
    m_TeamLogo.at(index)->SetSprite(ManagementUtil::ClubSprite("TeamMark", user.teamId));
    ShowRowPicture(m_charaThumbnail.at(index),
                   players.empty() ? "" : leader->GetLeaderThumbnailUrl());
    m_CharaName.at(index)->SetText(leader->name);
    m_TotalCapa.at(index)->SetText(capa);
}

void BattleConfirmUI::PlayMatchSE() {
    SoundCalls::PlaySE("pitching_se_06", 1);
}

void BattleConfirmUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() != "BattleStartButton") return;
    // Off before the scene opens, so that a second tap cannot start it again.
    m_FightButton->SetEnabled(false);
    OpenScene(SceneType::MANAGEMENT_BATTLE);
}

void BattleConfirmUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    LeaveFor(SceneRoot::SUBSCENE::DUGOUT);
}

}  // namespace game::Management
