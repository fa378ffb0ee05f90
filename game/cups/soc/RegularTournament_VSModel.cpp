/*
 * Fills a board with the two sides of a battle, its time and its results. CreateVSModel fetches a
 * board from the pool and hands it to SetParam, which sets up both teams, then the time, then
 * scores and round icons. After that, OnFrame renews the countdown, and ChangeMatch puts in the
 * scores and strengths of one match. Each team remembers whether it is the player's and whether
 * the battle is over, and later updates rely on these two flags.
 */
#include "game/cups/soc/RegularTournament_VSModel.h"

#include "engine/data/Date.h"
#include "game/cups/soc/MainMatch_View.h"
#include "game/cups/soc/SOC_Notices.h"
#include "game/resources/Utility_ObjectPool.h"

namespace game {

COMPONENT(RegularTournament_VSModel)

namespace {

constexpr int PostSeasonFinal = 12;  // its number; those who meet there have played twice

}  // namespace

// A team

void RegularTournament_VSModel::Team::SetParam(const SOCTop_Data::Player& side, bool bPlayer,
                                               bool bFinish, bool bTournament) {
    // Both flags must be set before UpdateBattlePower at the end, which reads them, as do the
    // later calls from ChangeMatch.
    m_bPlayer = bPlayer;
    m_bFinish = bFinish;
    m_TeamName->SetSprite(SOCClub::Name(side.teamId));
    m_TeamName->SizeToSprite();
    m_TeamColor->SetSprite(SOCClub::Back(side.teamId));
    m_TeamLogo->SetSprite(SOCClub::Logo(side.teamId));
    m_RankingLabel->SetText(fmt::format("{}位", side.ranking));
    m_RankingLabel->Owner().SetActive(!bTournament && !bFinish);
    m_WinLabel->SetText(fmt::format("{}連勝中", side.win));
    // A streak counts from two wins on: with win = 1 the label stays hidden, with win = 2 it reads
    // "2連勝中". A finished battle hides it.
    m_WinLabel->Owner().SetActive(side.win > 1 && !bFinish);
    m_FansLabel->SetText(fmt::format("ファン {}人", side.fans));
    m_TeamNameLabel->SetText(side.name);
    m_HomeTexture->SetActive(side.isHome);
    m_VisitorTexture->SetActive(!side.isHome);
    // The zeros stand in until ChangeMatch brings a match: a finished battle shows "+0" and "-0",
    // an open one the text for "not yet".
    UpdateBattlePower(side.battlePoint, 0, 0);
}

void RegularTournament_VSModel::Team::UpdateBattlePower(int64_t power, int64_t abiPower,
                                                        int64_t debuffedPower) const {
    const std::string before = "発動前";
    m_TeamPowerLabel->SetText(m_bPlayer ? std::to_string(power) : "????????");
    m_TeamAbiPowerLabel->SetText(m_bFinish ? fmt::format("{:+}", abiPower) : before);
    // The figure is expected to be negative: -1500 shows as "-1500", while zero or more shows as
    // "-0".
    const std::string debuffed = debuffedPower < 0 ? std::to_string(debuffedPower) : "-0";
    m_TeamDebuffedPowerLabel->SetText(m_bFinish ? debuffed : before);
}

void RegularTournament_VSModel::Team::SetupRound(const std::vector<bool>& rounds,
                                                 bool secondRow) const {
    m_RoundIcons->SetActive(!secondRow);
    m_roundIconsPS->SetActive(secondRow);
    const auto& icons = secondRow ? m_lstRoundIconPS : m_lstRoundIcon;
    // The loop runs over the icons, so rounds beyond their number are left out and icons without a
    // round get the default picture. With three icons and the rounds won, lost, they show win,
    // lose, default. Each icon is set anew, which also clears what a former battle left.
    for (size_t i = 0; i < icons.size(); ++i) {
        icons[i]->SetSprite(i >= rounds.size() ? "round_default"
                            : rounds[i]        ? "round_win"
                                               : "round_lose");
    }
}

// The time

void RegularTournament_VSModel::Battle::Initialize(const SOCTop_Data::Battle& battle,
                                                   bool bFinish) {
    // The groups are switched first because updateTimeLabel, called at the end, does nothing while
    // the waiting group is inactive. A finished battle leaves m_cDateTime as it was, since nothing
    // counts down to it.
    m_WaitGroup->SetActive(!bFinish);
    m_FinishGroup->SetActive(bFinish);
    if (bFinish) {
        m_FinishGroup_StartDateLabel->SetText(battle.MonthDay());
        m_FinishGroup_StartTimeLabel->SetText(battle.startTime + "開催試合");
        return;
    }
    m_cDateTime = StartOf(battle);
    m_WaitGroup_StartDateLabel->SetText(battle.MonthDay());
    m_WaitGroup_StartTimeLabel->SetText(battle.startTime);
    updateTimeLabel();
}

int64_t RegularTournament_VSModel::Battle::StartOf(const SOCTop_Data::Battle& battle) {
    // Cuts the weekday off: "2016/07/31 (日)" and "19:00" become "2016/07/31 19:00:00". A date
    // without a space is taken whole. The result is read as local time; if it can't be parsed, the
    // 0 returned lies in the past and the countdown shows "--:--".
    const std::string day = battle.startDate.substr(0, battle.startDate.find(' '));
    const auto start = Date::Parse(day + " " + battle.startTime.substr(0, 5) + ":00");
    return start ? start->FromLocal() : 0;
}

std::string RegularTournament_VSModel::Battle::TimeText(int64_t seconds) {
    if (seconds < 0) return "--:--";
    // Seconds are cut, not rounded: 11100 gives 3 hours and 185 % 60 = 5 minutes, so "03:05", and
    // the last 59 seconds show "00:00". Hours don't wrap at a day: 90000 gives "25:00".
    return fmt::format("{:02}:{:02}", seconds / 3600, seconds / 60 % 60);
}

void RegularTournament_VSModel::Battle::updateTimeLabel() const {
    if (m_WaitGroup->Active()) {
        m_WaitGroup_WaitTimeLabel->SetText(TimeText(m_cDateTime - Date::Now()));
    }
}

// The board

Ref<RegularTournament_VSModel> RegularTournament_VSModel::CreateVSModel(
    const Ref<Node>& parent, const SOCTop_Data::Battle& battle, bool bFinish, bool bTournament) {
    const Ref<Node> node = Utility_ObjectPool::I()->SetObjectByName("VS_MODEL", parent);
    const auto board = node ? node->Get<RegularTournament_VSModel>() : nullptr;
    // The pool may give no node, or one without this component. Either way the result is null, so
    // callers must test it.
    if (board) board->SetParam(battle, bFinish, bTournament);
    return board;
}

void RegularTournament_VSModel::SetParam(const SOCTop_Data::Battle& battle, bool bFinish,
                                         bool bTournament) {
    m_Player.SetParam(battle.player, true, bFinish, bTournament);
    m_Opponent.SetParam(battle.opponent, false, bFinish, bTournament);
    m_Battle.Initialize(battle, bFinish);
    // Asks for results and not for bFinish, so the scores and the match view appear only when
    // there is a match to fill them.
    const bool hasResults = !battle.battleResults.empty();
    m_cMatchModel->Owner().SetActive(hasResults);
    m_PlayerScore->Owner().SetActive(hasResults);
    m_OpponentScore->Owner().SetActive(hasResults);
    if (hasResults) m_cMatchModel->setParam(battle);
    SetRoundStatus(battle, bFinish, bTournament);
}

void RegularTournament_VSModel::SetRoundStatus(const SOCTop_Data::Battle& battle, bool bFinish,
                                               bool bTournament) {
    std::vector<bool> rounds;  // the player's
    const bool secondRow = battle.matchNo == PostSeasonFinal && !bTournament;
    // The final starts with two rounds already entered, won by the player if he ranks first and
    // lost otherwise. They show before the battle ends; its own results are added behind them.
    // Ranked first and winning 5 to 3, the player gets won, won, won.
    if (secondRow) rounds.assign(2, battle.player.ranking == 1);
    if (bFinish) {
        for (const auto& result : battle.battleResults) {
            rounds.push_back(result.m_nPlayerTotalScore() > result.m_nOpponentTotalScore());
        }
    }
    m_Player.SetupRound(rounds, secondRow);
    // What one side has won the other has lost, so the opponent's row is the player's turned over.
    // Rounds still to come are not in the list and stay at the default picture for both.
    rounds.flip();
    m_Opponent.SetupRound(rounds, secondRow);
}

// Needs a board that SetParam has filled. The round icons stay as they are, for they cover the
// whole battle. The opponent's strength remains masked here too, but the other two figures show
// for both sides once the battle is finished.
void RegularTournament_VSModel::ChangeMatch(const SOCTop_Data::BattleResult& result) {
    m_PlayerScore->SetScore(result.m_nPlayerTotalScore());
    m_OpponentScore->SetScore(result.m_nOpponentTotalScore());
    m_Player.UpdateBattlePower(result.playerBattlePoint, result.playerAbiPoint,
                               result.playerDebuffedPoint);
    m_Opponent.UpdateBattlePower(result.opponentBattlePoint, result.opponentAbiPoint,
                                 result.opponentDebuffedPoint);
}

}  // namespace game
