/*
 * Puts a match result into labels and sprites: the two teams, the score page, the batter or
 * pitcher lines and the abilities. Rows for rewards and players come from Utility_ObjectPool and
 * have to be removed again through ResetIncentive and Reset. PlayerResultView serves batters and
 * pitchers with one template, which picks the pool and the way to fill a row by overload. Heights
 * of texts are known once they are set, so the places below them are worked out afterwards, in
 * SetHomerunParam and in AbilityResultView::Refresh.
 */
#include "game/pennant/result/ResultViews.h"

#include <algorithm>

#include "game/app/Baseball_System.h"
#include "game/pennant/PennantColor.h"
#include "game/pennant/result/UI_PennantIncentive.h"
#include "game/playback/MatchResult_Batting.h"
#include "game/playback/MatchResult_Pitching.h"
#include "game/playback/Pennant_ReplaySet.h"
#include "game/resources/Utility_ObjectPool.h"

namespace game::Baseball::Pennant {

namespace {

constexpr const char* PoolName(const BatterResult&) {
    return "BATTER_RESULT";
}
constexpr const char* PoolName(const PitcherResult&) {
    return "PITCHING_RESULT";
}

void Fill(const Node& row, const BatterResult& line, const Ref<toolkit::ScrollView>& view) {
    // Average comes first here and name first for pitchers; both are strings, so a mix-up would
    // compile.
    row.Get<MatchResult_Batting>()->SetParam(line.average, line.name, line.result, view);
}
void Fill(const Node& row, const PitcherResult& line, const Ref<toolkit::ScrollView>& view) {
    row.Get<MatchResult_Pitching>()->SetParam(line.name, line.average, line.result, view);
}

}  // namespace

std::string GetTeamLogo(int nTeamId) {
    return Baseball_System::Util::GetTeamSpriteName("icon", nTeamId);
}

// A team

void ResultTeamModel::SetParam(const Team& team) {
    const std::string place = team.isHome ? "home" : "visitor";
    // UpdateBattlePpower reads this, so it is set before that call.
    m_bPlayer = team.side == 1;
    m_TeamName->SetSprite(Pennant_ReplaySet::NameSprite(team.teamId));
    m_TeamName->SizeToSprite();
    m_TeamNameLabel->SetText(team.name);
    m_TeamLevelLabel->SetText(fmt::format("Lv.[ff0000]{}[-]", team.lv));
    m_HomeVisitor_Logo->SetSprite(place + "1");
    m_HomeVisitor_Line->SetSprite(place + "2");
    UpdateBattlePpower(team.baseBattlePoint);
    SetAbiPower(team.abiBattlePoint);
    SetDebuffedPower(team.debuffedBattlePoint);
    m_ClassSprite->SetSprite(fmt::format("class_txt_{}", team.playerClass));
    m_RacePoint->SetText(std::to_string(team.racePoint));
    for (size_t i = 0; i < m_lstTeamLogo.size(); ++i) {
        // Team ids count from 1: team 3 switches logo 2 on and the rest off. Id 0 leaves them all
        // off.
        m_lstTeamLogo[i]->SetActive(static_cast<int>(i) == team.teamId - 1);
    }
}

void ResultTeamModel::UpdateBattlePpower(int64_t npower) {
    // The opponent's number is replaced by question marks, while the ability and debuff values are
    // shown for both.
    m_BattlePowerLabel->SetText(m_bPlayer ? std::to_string(npower) : "????????");
}

void ResultTeamModel::SetAbiPower(int64_t nAbiPower) {
    m_AbiPowerLabel->SetText(fmt::format("{:+}", nAbiPower));
}

void ResultTeamModel::SetDebuffedPower(int64_t nDebuffedPower) {
    // Zero and above read -0, so the label keeps its minus sign; -35 stays -35.
    m_DebuffedPowerLabel->SetText(nDebuffedPower < 0 ? std::to_string(nDebuffedPower) : "-0");
}

// The score

void ScoreResultView::SetScoreBoardParam(const ResultSide& home, const ResultSide& visitor) {
    m_HomeName->SetText(home.team.name);
    m_VisitorName->SetText(visitor.team.name);
    m_HomeTeamLogo->SetSprite(GetTeamLogo(home.team.teamId));
    m_VisitorTeamLogo->SetSprite(GetTeamLogo(visitor.team.teamId));
    // Cells without a score are cleared, so an earlier match leaves nothing behind; nine scores on
    // twelve cells clear the last three. Scores beyond the last cell are not shown.
    const auto show = [](const auto& cells, const std::vector<int>& scores) {
        for (size_t i = 0; i < cells.size(); ++i) {
            if (i < scores.size()) {
                cells[i]->SetScore(scores[i], "score_[num]", "score_s[num]r", "score_s[num]l");
            } else {
                cells[i]->Clear();
            }
        }
    };
    show(m_lstHomeScore, home.runs);
    show(m_lstVisitorScore, visitor.runs);
}

void PitcherDecisions::SetPitcherParam(const ScoreResult& result) {
    m_WinPitcher_Name->SetText(result.winnerName);
    m_WinPitcher_Win->SetText(std::to_string(result.winnerWin));
    m_WinPitcher_Lose->SetText(std::to_string(result.winnerLose));
    m_LosePitcher_Name->SetText(result.loserName);
    m_LosePitcher_Win->SetText(std::to_string(result.loserWin));
    m_LosePitcher_Lose->SetText(std::to_string(result.loserLose));
    m_SavePitcher->SetText(result.saveName);
    // A count of 0 stands for no save and is left blank.
    m_SavePitcher_Count->SetText(result.saveCount == 0 ? "" : std::to_string(result.saveCount));
}

void ScoreResultView::SetHomerunParam(const ResultSide& home, const ResultSide& visitor) {
    const auto lines = [](const std::vector<std::string>& hits) {
        std::string text;
        for (const std::string& hit : hits) text += hit + "\n";
        return text;
    };
    m_HomerunLogo_Home->SetSprite(GetTeamLogo(home.team.teamId));
    m_HomerunLogo_Visitor->SetSprite(GetTeamLogo(visitor.team.teamId));
    m_HomerunLabel_Home->SetText(lines(home.homeruns));
    m_HomerunLabel_Visitor->SetText(lines(visitor.homeruns));
    // Height the home run columns may take before what lies below has to move. The taller one
    // decides: 60 gives min(0, 24) = 0, and 120 gives min(0, -36), a shift down by 36.
    constexpr int room = 84;
    const int height = std::max(m_HomerunLabel_Home->Height(), m_HomerunLabel_Visitor->Height());
    m_BelowHomeruns->SetLocalPosition({0, std::min(0, room - height), 0});
}

void ScoreResultView::SetRacePoint(int nRacePoint) {
    ShowRacePointChange(*m_RPArrow, *m_RacePoint, *m_PointRP, nRacePoint);
}

void ScoreResultView::AddSubAbi(const std::string& strSababi) {
    m_Sababi->SetActive(!strSababi.empty());
    m_SababiLabel->SetText(strSababi);
}

void ScoreResultView::AddIncentive(const std::string& strText, const std::string& imgURL,
                                   int nIndex) {
    const Ref<Node> row = Utility_ObjectPool::I()->SetObjectByName("INCENTIVE", m_Incentive);
    row->SetName("INCENTIVE");
    // Rows go down from nIncentiveDefaultY by one nIncentiveRange for each index, so callers have
    // to pass indexes without gaps or repeats.
    row->SetLocalPosition({0, nIncentiveDefaultY - nIncentiveRange * nIndex, 0});
    const auto reward = row->Get<UI_PennantIncentive>();
    reward->Initialize(imgURL, strText);
    reward->SetScrollView(m_ScrollView);
}

void ScoreResultView::ResetIncentive() {
    // Rows that are switched off count too. Each leaves its parent before it is destroyed, so
    // m_Incentive is free of them at once even if destruction comes later.
    for (const auto& row : m_Incentive->GetAllBelow<UI_PennantIncentive>(Include::Inactive)) {
        row->Owner().SetParent(nullptr);
        World::Destroy(&row->Owner());
    }
}

// Players

void PlayerResultView::SetParam(int nteamId1, int nTeamId2, const std::string& strTeamName1,
                                const std::string& strTeamName2) {
    m_PlayerTeamLogo->SetSprite(GetTeamLogo(nteamId1));
    m_OpponentTeamLogo->SetSprite(GetTeamLogo(nTeamId2));
    m_PlayerTeamName->SetText(strTeamName1);
    m_OpponentTeamName->SetText(strTeamName2);
    Reflesh();
}

void PlayerResultView::Show(const std::vector<BatterResult>& player,
                            const std::vector<BatterResult>& opponent) {
    Add(*m_MatchPlayer, player);
    Add(*m_MatchOpponent, opponent);
    Reflesh();
}

void PlayerResultView::Show(const std::vector<PitcherResult>& player,
                            const std::vector<PitcherResult>& opponent) {
    Add(*m_MatchPlayer, player);
    Add(*m_MatchOpponent, opponent);
    Reflesh();
}

template <class Line>
void PlayerResultView::Add(Node& heading, const std::vector<Line>& lines) {
    Add(heading);
    for (size_t i = 0; i < lines.size(); ++i) {
        const char* name = PoolName(lines[i]);
        const Ref<Node> row = Utility_ObjectPool::I()->SetObjectByName(name, &m_Grid->Owner());
        row->SetName(fmt::format("{}_{}", name, i + 1));
        Fill(*row, lines[i], m_ScrollView);
        Add(*row);
        // Remembered for Reset; headings are left out, as they are kept for the next Show.
        m_rows.push_back(row);
    }
}

void PlayerResultView::Add(Node& cObj) {
    m_Grid->Add(cObj);
    cObj.SetLocalPosition({0, 0, 0});
    cObj.SetLocalScale({1, 1, 1});
}

void PlayerResultView::Reset() {
    for (const auto& logo : {m_PlayerTeamLogo, m_OpponentTeamLogo}) logo->SetSprite("");
    for (const auto& name : {m_PlayerTeamName, m_OpponentTeamName}) name->SetText("");
    // Moves headings and rows out of the grid, so the layout below finds it empty; then the rows
    // in m_rows are destroyed and the headings live on.
    for (const auto& row : m_Grid->Owner().Children()) row->SetParent(m_Grid->Owner().Parent());
    for (const auto& row : m_rows) World::Destroy(row);
    m_rows.clear();
    Reflesh();
}

void PlayerResultView::Reflesh() {
    // The grid is laid out first, as the scroll position depends on the size of its contents.
    m_Grid->Layout();
    m_ScrollView->ResetPosition();
}

// Abilities

void AbilityResultView::SetParam(const PennantBattleResult& result) {
    m_PlayerTeamLogo->SetSprite(GetTeamLogo(result.m_Player.teamId));
    m_OpponentTeamLogo->SetSprite(GetTeamLogo(result.m_Opponent.teamId));
    m_PlayerTeamName->SetText(result.m_Player.name);
    m_OpponentTeamName->SetText(result.m_Opponent.name);
    m_PlayerTeamAbi->SetText(result.m_lstPlayerAbiLabel[0]);
    m_PlayerCharacterAbi->SetText(result.m_lstPlayerAbiLabel[1]);
    m_PlayerSpecial->SetText(result.m_lstPlayerAbiLabel[2] + "\n");
    m_OpponentTeamAbi->SetText(result.m_lstOpponentAbiLAbel[0]);
    m_OpponentCharacterAbi->SetText(result.m_lstOpponentAbiLAbel[1]);
    m_OpponentSpecial->SetText(result.m_lstOpponentAbiLAbel[2] + "\n");
}

void AbilityResultView::Reset() {
    // Empty data clears the texts, but would still choose a logo from the default team id, so the
    // logos are blanked after it.
    SetParam({});
    for (const auto& logo : {m_PlayerTeamLogo, m_OpponentTeamLogo}) logo->SetSprite("");
}

void AbilityResultView::Refresh() {
    constexpr float Width = 600, HeadingHeight = 56;
    // Upper edge of the first heading, whose logo position marks its middle. With the logo at 0 it
    // is 28, and the logo is placed at 28 - 28 = 0 again, so repeated calls start from the same
    // place.
    const float top = m_PlayerTeamLogo->Owner().LocalPosition().y + HeadingHeight / 2;
    float y = top;
    const auto place = [](toolkit::Widget& widget, float height) {
        const Vec3 position = widget.Owner().LocalPosition();
        widget.Owner().SetLocalPosition({position.x, height, position.z});
    };
    const auto stack = [&](toolkit::Widget& logo, toolkit::Widget& name,
                           std::initializer_list<toolkit::Label*> texts) {
        for (toolkit::Widget* widget : {&logo, &name}) place(*widget, y - HeadingHeight / 2);
        y -= HeadingHeight;
        for (toolkit::Label* text : texts) {  // they hang from their upper edges
            // y is the upper edge of the next free space: from -28, a text 40 high pushes it to
            // -68.
            place(*text, y);
            y -= static_cast<float>(text->Height());
        }
    };
    stack(*m_PlayerTeamLogo, *m_PlayerTeamName,
          {&*m_PlayerTeamAbi, &*m_PlayerCharacterAbi, &*m_PlayerSpecial});
    stack(*m_OpponentTeamLogo, *m_OpponentTeamName,
          {&*m_OpponentTeamAbi, &*m_OpponentCharacterAbi, &*m_OpponentSpecial});
    // Centre and height span the whole stack: from 28 down to -372 gives a middle of -172 and a
    // height of 400.
    cCollider->Owner().SetLocalPosition({0, (top + y) / 2, 0});
    cCollider->SetSize({Width, top - y, 0});
    m_ScrollView->ResetPosition();
}

}  // namespace game::Baseball::Pennant
