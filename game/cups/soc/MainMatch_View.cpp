/*
 * Shows the matches of one battle: score, batting and pitching of the match chosen by its tab, a
 * replay on request, and lines that fold away. setParam stores the battle, then Show draws it.
 * Changes of page and of match run alike: Clear empties the old page, ShowTabs lights the tabs and
 * Fill draws the new one. Fill and FillTable dereference Match() unchecked, so their callers first
 * make sure that the current match exists.
 */
#include "game/cups/soc/MainMatch_View.h"

#include <numeric>

#include "engine/motion/Tween.h"
#include "game/cups/replay/RegularTournament_ReplayRoot.h"
#include "game/cups/soc/RegularTournament_VSModel.h"
#include "game/data/NumberText.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

COMPONENT(MainMatch_View)

using enum MainMatch_View::eVIEWTYPE;

namespace {

constexpr float FoldSeconds = 0.5f;
constexpr float LinesHeight = 326;
constexpr std::string_view MatchTab = "top_match_bg_", ViewTab = "top_selection_submenu_bg_";

/// The number behind the name of a tab; 0 for other buttons.
int NumberOf(const std::string& name, std::string_view tab) {
    // Searched anywhere in the name, since more may stand before it: "x_top_match_bg_2" gives 2. A
    // tab without a readable number gives 0 as well.
    const size_t place = name.find(tab);
    if (place == name.npos) return 0;
    return NumberText::ReadInteger<int>(name.substr(place + tab.size())).value_or(0);
}

std::string Runs(int runs) {
    return fmt::format("{:02}", runs);
}

std::string JoinLines(const std::vector<std::string>& lines) {
    return fmt::format("{}", fmt::join(lines, "\n"));
}

}  // namespace

std::string MainMatch_View::GetTeamLogo(int clubId) {
    return clubId > 0 ? fmt::format("teammark_{:02}_common@sprite", clubId) : "";
}

// The score

void MainMatch_View::ResultView::SetParam(const SOCTop_Data::Battle& battle,
                                          const SOCTop_Data::BattleResult& result) {
    // The result is stored by player and opponent, the table is laid out by home and visitor.
    const bool isHome = battle.player.isHome;
    const auto& home = isHome ? result.playerScore : result.opponentScore;
    const auto& visitor = isHome ? result.opponentScore : result.playerScore;
    m_HomeName->SetText(isHome ? battle.player.name : battle.opponent.name);
    m_VisitorName->SetText(isHome ? battle.opponent.name : battle.player.name);
    for (size_t i = 0; i < m_lstVisitorScore.size(); ++i) {
        m_lstVisitorScore[i]->SetSprite(i < visitor.size() ? Runs(visitor[i]) : "");
    }
    constexpr size_t last = 8;
    const auto upToLast = home.begin() + static_cast<int>(std::min(last, home.size()));
    // The home side needn't bat in the ninth if it leads by then. Visitors with 3 runs against 4
    // after eight innings give false, 3 against 3 gives true. Fewer than eight innings are summed
    // as far as they go.
    const bool isLastNeeded = std::accumulate(visitor.begin(), visitor.end(), 0) >=
                              std::accumulate(home.begin(), upToLast, 0);
    for (size_t i = 0; i < m_lstHomeScore.size(); ++i) {
        const std::string runs = i < home.size() ? Runs(home[i]) : "";
        // Index 8 is the ninth inning; the mark replaces whatever the data has there.
        m_lstHomeScore[i]->SetSprite(i == last && !isLastNeeded ? "batsu" : runs);
    }
    SetPitcherParam(result);
    // From here on the sides are player and opponent again, whoever won or was at home.
    m_HomerunLogo_Win->SetSprite(GetTeamLogo(battle.player.teamId));
    m_HomerunLogo_Lose->SetSprite(GetTeamLogo(battle.opponent.teamId));
    m_HomerunLabel_Player->SetText(JoinLines(result.playerTeamHomerun));
    m_HomerunLabel_Opponent->SetText(JoinLines(result.opponentTeamHomerun));
    m_ScrollView->ResetPosition();
}

// What shows

void MainMatch_View::setParam(const SOCTop_Data::Battle& battle) {
    m_cBattleData = battle;
}

const SOCTop_Data::BattleResult* MainMatch_View::Match() const {
    const auto& results = m_cBattleData.battleResults;
    // Matches count from 1, so 1 reads index 0. Null also covers a battle without results.
    const bool isThere =
        m_nCurrentMatch >= 1 && m_nCurrentMatch <= static_cast<int>(results.size());
    return isThere ? &results[m_nCurrentMatch - 1] : nullptr;
}

const Need<Node>& MainMatch_View::PageOf(eVIEWTYPE type) const {
    return type == BATTER_RESULT    ? m_BattingStatus_View
           : type == PITCHER_RESILT ? m_PitchingStatus_View
                                    : m_ScoreView;
}

void MainMatch_View::Show() {
    if (m_cBattleData.battleResults.empty()) return;
    ChangeViewType(SCORE);
    // Needed even if the score was showing: ChangeViewType then returns at once, without drawing
    // the new battle.
    ChangeMatch(1);
}

void MainMatch_View::Hide() {
    // With match 1 on show ChangeMatch isn't called, and nothing else here would unfold the lines.
    if (m_bShowMenu) Fold(false, 0);
    if (m_nCurrentMatch != 1) ChangeMatch(1);
}

void MainMatch_View::ChangeViewType(eVIEWTYPE type) {
    if (type == m_NowType || !Match()) return;
    // A replay is no page: the type stays as it was, so the current tab stays lit and the replay
    // can be asked for again.
    if (type == REPLAY) {
        StartRoutine(AskForReplay());
        return;
    }
    // Before the type changes, as Clear goes by m_NowType to find the table to empty.
    Clear();
    m_NowType = type;
    for (const eVIEWTYPE each : {SCORE, BATTER_RESULT, PITCHER_RESILT}) {
        PageOf(each)->SetActive(each == type);
    }
    ShowTabs();
    Fill(type);
}

void MainMatch_View::ChangeMatch(int matchNumber) {
    const auto& results = m_cBattleData.battleResults;
    if (matchNumber < 1 || matchNumber > static_cast<int>(results.size())) return;
    // Set before Fill, which finds its match through this number.
    m_nCurrentMatch = matchNumber;
    m_cVSModel->ChangeMatch(results[matchNumber - 1]);
    ShowTabs();
    Clear();
    Fill(m_NowType);
}

void MainMatch_View::ShowTabs() {
    for (size_t i = 0; i < m_cTab.m_lstResultTab.size(); ++i) {
        const bool isOn = static_cast<int>(i) + 1 == static_cast<int>(m_NowType);
        m_cTab.m_lstResultTab[i]->SetSprite(
            fmt::format("alwaystournament_top_selection_{}submenu_bg@sprite", isOn ? "on" : "off"));
    }
    for (size_t i = 0; i < m_cTab.m_lstMatchBGTab.size(); ++i) {
        const char* state = static_cast<int>(i) + 1 == m_nCurrentMatch ? "on" : "off";
        const auto& tab = m_cTab.m_lstMatchBGTab[i];
        // With three results the tabs of index 3 and up are hidden.
        tab->Owner().SetActive(i < m_cBattleData.battleResults.size());
        tab->SetSprite(fmt::format("alwaystournament_top_{}match_bg@sprite", state));
        m_cTab.m_lstMatchLabelTab[i]->SetSprite(
            fmt::format("alwaystournament_top_{}match_0{}@sprite", state, i + 1));
    }
}

void MainMatch_View::Fill(eVIEWTYPE type) {
    if (type == SCORE) {
        m_cResult.SetParam(m_cBattleData, *Match());
        ShowScrollHint(m_cResult.m_ScrollView->Exceeds(ScrollDirection::Vertical));
    }
    if (type == BATTER_RESULT) FillTable(m_cBatterResult_TeamData, true);
    if (type == PITCHER_RESILT) FillTable(m_cPitcherResult_TeamData, false);
    if (m_bShowMenu) Fold(false, 0);
}

void MainMatch_View::FillTable(Baseball::Pennant::PlayerResultView& table, bool isBatting) {
    const SOCTop_Data::BattleResult& match = *Match();
    const auto &player = m_cBattleData.player, &opponent = m_cBattleData.opponent;
    table.SetParam(player.teamId, opponent.teamId, player.name, opponent.name);
    if (isBatting) {
        table.Show(match.m_PlayerBatterResult, match.m_OpponentBatterResult);
    } else {
        table.Show(match.m_PlayerPitcherResult, match.m_OpponentPitcherResult);
    }
    // A table of 5 rows shows no hint, one of 6 does.
    constexpr size_t fitting = 5;  // with the headings
    ShowScrollHint(table.RowCount() > fitting);
}

void MainMatch_View::ShowScrollHint(bool isShown) const {
    m_cScrollTriangle->SetActive(isShown);
    m_cScrollFade->SetActive(isShown);
}

void MainMatch_View::Clear() {
    if (m_NowType == BATTER_RESULT) m_cBatterResult_TeamData.Reset();
    if (m_NowType == PITCHER_RESILT) m_cPitcherResult_TeamData.Reset();
    ShowScrollHint(false);
}

// Folding

void MainMatch_View::ChangeViewType_Schedule() {
    ChangeMenuView(true);
}

void MainMatch_View::ChangeMenuView(bool bHideMenu) {
    m_Menu_Sprite->Owner().SetActive(!bHideMenu);
    if (bHideMenu) return;
    // Read first: ChangeViewType may reach Fill, which unfolds and clears the flag, and the toggle
    // would then go the wrong way.
    const bool isFolded = m_bShowMenu;
    ChangeViewType(SCORE);
    Fold(!isFolded, FoldSeconds);
}

void MainMatch_View::Fold(bool isFolded, float seconds) {
    // True means the lines are folded away, whatever the name suggests.
    m_bShowMenu = isFolded;
    m_Menu_Sprite->SetSprite(isFolded ? "alwaystournament_top_selection_openbt@sprite"
                                      : "alwaystournament_top_selection_menubt@sprite");
    const auto set = [this](float height) {
        m_Lines->size.y = height;
        // Keeps one edge at 0 while the height changes: 326 puts the centre at -163, 100 at -50.
        m_Lines->centre.y = -height / 2;
        m_Lines->Owner().SetActive(height > 0);
    };
    const float height = isFolded ? 0 : LinesHeight;
    // A tween still running would go on overwriting the height.
    Tween::Stop(m_Lines);
    if (seconds == 0) return set(height);
    Tween::Value(m_Lines, m_Lines->size.y, height, set, {.seconds = seconds});
}

void MainMatch_View::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (const int match = NumberOf(name, MatchTab)) return ChangeMatch(match);
    if (const int view = NumberOf(name, ViewTab)) {
        // Done here because ChangeViewType returns early for the view already shown and would
        // leave the lines folded.
        if (m_bShowMenu && view != static_cast<int>(REPLAY)) Fold(false, 0);
        return ChangeViewType(static_cast<eVIEWTYPE>(view));
    }
    if (name.find("top_selection_menubt") != name.npos) ChangeMenuView(false);
}

Routine MainMatch_View::AskForReplay() {
    const Answer<int> answer;
    Dialog<YesDialog>()->Show("リプレイの確認", "こちらのリプレイを再生してよろしいですか？",
                              answer, true);
    // The battle may have been replaced while the dialog was open, so the match is looked up
    // again.
    if (co_await answer == -1 || !Match()) co_return;
    StartRoutine(RegularTournament_ReplayRoot::Open(
        {.battleId = Match()->id, .battle = m_cBattleData, .showWin = true}));
}

}  // namespace game
