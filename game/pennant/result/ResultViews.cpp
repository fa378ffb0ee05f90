#include "game/pennant/result/ResultViews.h"

#include <cstdlib>

#include "game/pennant/PennantColor.h"
#include "game/pennant/result/UI_PennantIncentive.h"
#include "game/resources/Utility_ObjectPool.h"

namespace game::Baseball::Pennant {

std::string GetTeamLogo(int nTeamId) {
    return fmt::format("icon{:02}", nTeamId);
}

// A team

const std::array<const char*, 13> ResultTeamModel::lstTeamSpriteName{
    "",          "01_FIGHTERS", "02_EAGLES",   "03_LIONS",   "04_MARINES",
    "05_GIANTS", "06_SWALLOWS", "07_BAYSTARS", "08_DRAGONS", "09_BUFFALOES",
    "10_TIGERS", "11_CARP",     "12_HAWKS"};

void ResultTeamModel::SetParam(int nTeamId, const std::string& strName, int nLevel,
                               int64_t nBattlePoint, int64_t nAbiPower, int64_t nDebuffedPower,
                               bool bHome, int nSide, int nClass, int nRacepoint) {
    const bool isClub = nTeamId > 0 && nTeamId < static_cast<int>(lstTeamSpriteName.size());
    const std::string side = bHome ? "home" : "visitor";
    m_bPlayer = nSide == 1;
    m_TeamName->SetSprite(isClub ? lstTeamSpriteName[nTeamId] : "");
    m_TeamName->SizeToSprite();
    m_TeamNameLabel->SetText(strName);
    m_TeamLevelLabel->SetText(fmt::format("Lv.[ff0000]{}[-]", nLevel));
    m_HomeVisitor_Logo->SetSprite(side + "1");
    m_HomeVisitor_Line->SetSprite(side + "2");
    UpdateBattlePpower(nBattlePoint);
    SetAbiPower(nAbiPower);
    SetDebuffedPower(nDebuffedPower);
    m_ClassSprite->SetSprite(fmt::format("class_txt_{}", nClass));
    m_RacePoint->SetText(std::to_string(nRacepoint));
    for (size_t i = 0; i < m_lstTeamLogo.size(); ++i) {
        m_lstTeamLogo[i]->SetActive(static_cast<int>(i) == nTeamId - 1);
    }
}

void ResultTeamModel::UpdateBattlePpower(int64_t npower) {
    m_BattlePowerLabel->SetText(m_bPlayer ? std::to_string(npower) : "????????");
}

void ResultTeamModel::SetAbiPower(int64_t nAbiPower) {
    m_AbiPowerLabel->SetText(fmt::format("{:+}", nAbiPower));
}

void ResultTeamModel::SetDebuffedPower(int64_t nDebuffedPower) {
    m_DebuffedPowerLabel->SetText(nDebuffedPower < 0 ? std::to_string(nDebuffedPower) : "-0");
}

// The score

void ScoreResultView::SetScoreBoardParam(const std::string& strHomeName,
                                         const std::string& strVisitorName, int nHomeTeamId,
                                         int nVisitorTeamId, const std::vector<int>& lstHomeScore,
                                         const std::vector<int>& lstVisitorScore) {
    m_HomeName->SetText(strHomeName);
    m_VisitorName->SetText(strVisitorName);
    m_HomeTeamLogo->SetSprite(GetTeamLogo(nHomeTeamId));
    m_VisitorTeamLogo->SetSprite(GetTeamLogo(nVisitorTeamId));
    const auto show = [](const auto& cells, const std::vector<int>& scores) {
        for (size_t i = 0; i < cells.size(); ++i) {
            if (i < scores.size()) {
                cells[i]->SetScore(scores[i], "score_[num]", "score_s[num]r", "score_s[num]l");
            } else {
                cells[i]->Clear();
            }
        }
    };
    show(m_lstHomeScore, lstHomeScore);
    show(m_lstVisitorScore, lstVisitorScore);
}

void ScoreResultView::SetPitcherParam(const std::string& strWinnerName, int nWinnerWin,
                                      int nWinnerLose, const std::string& strLoserName,
                                      int nLoserWin, int nLoserLose, const std::string& strSaveName,
                                      int nSaveCount) {
    m_WinPitcher_Name->SetText(strWinnerName);
    m_WinPitcher_Win->SetText(std::to_string(nWinnerWin));
    m_WinPitcher_Lose->SetText(std::to_string(nWinnerLose));
    m_LosePitcher_Name->SetText(strLoserName);
    m_LosePitcher_Win->SetText(std::to_string(nLoserWin));
    m_LosePitcher_Lose->SetText(std::to_string(nLoserLose));
    m_SavePitcher->SetText(strSaveName);
    m_SavePitcher_Count->SetText(nSaveCount == 0 ? "" : std::to_string(nSaveCount));
}

void ScoreResultView::SetHomerunParam(int nHomeTeam, int nVisitorTeam,
                                      const std::vector<std::string>& lstHomeHommer,
                                      const std::vector<std::string>& lstVisitorHommer) {
    const auto lines = [](const std::vector<std::string>& hits) {
        std::string text;
        for (const std::string& hit : hits) text += hit + "\n";
        return text;
    };
    m_HomerunLogo_Home->SetSprite(GetTeamLogo(nHomeTeam));
    m_HomerunLogo_Visitor->SetSprite(GetTeamLogo(nVisitorTeam));
    m_HomerunLabel_Home->SetText(lines(lstHomeHommer));
    m_HomerunLabel_Visitor->SetText(lines(lstVisitorHommer));
}

void ScoreResultView::SetRacePoint(int nRacePoint) {
    const bool isUp = nRacePoint > 0;
    m_RPArrow->SetSprite(isUp ? "up_icon" : "down_icon");
    m_RPArrow->Owner().SetActive(nRacePoint != 0);
    m_RacePoint->SetText(std::to_string(std::abs(nRacePoint)));
    m_PointRP->SetText(isUp ? " UP!" : " DOWN...");
    for (const auto& label : {m_RacePoint, m_PointRP}) {
        label->Owner().SetActive(nRacePoint != 0);
        PennantColor::Paint(*label, isUp);
    }
}

void ScoreResultView::AddSubAbi(const std::string& strSababi) {
    m_Sababi->SetActive(!strSababi.empty());
    m_SababiLabel->SetText(strSababi);
}

void ScoreResultView::AddIncentive(const std::string& strText, const std::string& imgURL,
                                   int nIndex) {
    const Ref<Node> row = Utility_ObjectPool::I()->SetObjectByName("INCENTIVE", m_Incentive);
    row->SetName("INCENTIVE");
    row->SetLocalPosition({0, nIncentiveDefaultY - nIncentiveRange * nIndex, 0});
    const auto reward = row->Get<UI_PennantIncentive>();
    reward->Initialize(imgURL, strText);
    reward->SetScrollView(m_ScrollView);
}

void ScoreResultView::ResetIncentive() {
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

void PlayerResultView::Add(Node& cObj) {
    m_Grid->Add(cObj);
    cObj.SetLocalPosition({0, 0, 0});
    cObj.SetLocalScale({1, 1, 1});
}

void PlayerResultView::Reset() {
    for (const auto& logo : {m_PlayerTeamLogo, m_OpponentTeamLogo}) logo->SetSprite("");
    for (const auto& name : {m_PlayerTeamName, m_OpponentTeamName}) name->SetText("");
    for (const auto& row : m_Grid->Owner().Children()) row->SetParent(m_Grid->Owner().Parent());
    Reflesh();
}

void PlayerResultView::Reflesh() {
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
    SetParam({});
    for (const auto& logo : {m_PlayerTeamLogo, m_OpponentTeamLogo}) logo->SetSprite("");
}

void AbilityResultView::Refresh() {
    m_ScrollView->ResetPosition();
    constexpr float Width = 600;
    const Node& logo = m_PlayerTeamLogo->Owner();
    const Node& last = m_OpponentSpecial->Owner();
    const float top = logo.LocalPosition().y + static_cast<float>(m_PlayerTeamLogo->Height()) / 2;
    const float bottom = last.LocalPosition().y -
                         static_cast<float>(m_OpponentSpecial->Height()) / 2 +
                         last.Parent()->LocalPosition().y;
    cCollider->Owner().SetLocalPosition({0, (top + bottom) / 2, logo.LocalPosition().z});
    cCollider->SetSize({Width, top - bottom, 0});
}

}  // namespace game::Baseball::Pennant
