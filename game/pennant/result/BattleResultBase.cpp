#include "game/pennant/result/BattleResultBase.h"

#include "game/app/GameData.h"
#include "game/app/SoundCalls.h"
#include "game/data/NumberText.h"
#include "game/pennant/result/Pennant_ResultUI.h"
#include "game/playback/MatchTables.h"

namespace game {

COMPONENT(BattleResultBase)

using enum Baseball::Pennant::eResultVIEWTYPE;

namespace {

constexpr std::string_view TabName = "top_selection_submenu_bg_";
constexpr int AbilityTab = 3, ReplayTab = 4;

}  // namespace

void BattleResultBase::SetParam(const PennantResult& cResultParam, Action onHide) {
    m_cResultParam = cResultParam;
    m_HideCallback = std::move(onHide);
}

void BattleResultBase::Show() {
    const bool is2017 = GameData::PennantYear == 2017;
    for (const auto type : {SCORE, BATTER_RESULT, PITCHER_RESILT, ABIRITY_RESULT}) {
        PageOf(type)->SetActive(false);
    }
    ChangeViewType(SCORE);
    m_TabManager.SetEnable(ReplayTab, !is2017);
    m_TabManager.SetEnable(AbilityTab, is2017);
}

void BattleResultBase::Hide() {
    m_ScoreResult.ResetIncentive();
    Close(m_NowType);
    m_NowType = NONE;
    if (m_HideCallback) m_HideCallback();
}

bool BattleResultBase::IsTab(const Node& button) {
    return button.Name().find(TabName) != std::string::npos;
}

void BattleResultBase::CheckClickMisc(const Ref<Node>& obj) {
    SoundCalls::PlayOKSound();
    if (!IsTab(*obj)) return;
    const size_t end = obj->Name().find(TabName) + TabName.size();
    const auto page = NumberText::ReadInteger<int>(obj->Name().substr(end));
    if (page && *page >= static_cast<int>(SCORE) && *page <= static_cast<int>(REPLAY)) {
        ChangeViewType(static_cast<eResultVIEWTYPE>(*page));
    }
}

const Need<Node>& BattleResultBase::PageOf(eResultVIEWTYPE eType) const {
    return eType == BATTER_RESULT    ? m_BattingStatus_View
           : eType == PITCHER_RESILT ? m_PitchingStatus_View
           : eType == ABIRITY_RESULT ? m_AbilityStatus_View
                                     : m_ScoreView;
}

void BattleResultBase::ChangeViewType(eResultVIEWTYPE eType) {
    if (eType == m_NowType) return;
    if (eType == REPLAY) return m_PennantUI->AskForReplay();
    m_TabManager.SelectTab(static_cast<int>(eType) - 1);
    Close(m_NowType);
    m_NowType = eType;
    // Shown first: rows find their places on a page that is switched on.
    PageOf(eType)->SetActive(true);
    m_cScrollTriangle->SetActive(true);
    m_cScrollFade->SetActive(true);
    if (eType == SCORE) CreateScoreView();
    if (eType == BATTER_RESULT) CreateBatterResult();
    if (eType == PITCHER_RESILT) CreatePitcherResult();
    if (eType == ABIRITY_RESULT) {
        m_AbilityResult.SetParam(m_cResultParam.m_cBattleResult);
        StopRoutines("refresh");
        StartRoutine(RefreshAbilities(), "refresh");
    }
}

void BattleResultBase::Close(eResultVIEWTYPE eType) {
    if (eType == NONE) return;
    if (eType == BATTER_RESULT) m_BatterResult.Reset();
    if (eType == PITCHER_RESILT) m_PitcherResult.Reset();
    if (eType == ABIRITY_RESULT) m_AbilityResult.Reset();
    DestroyRows();
    PageOf(eType)->SetActive(false);
}

void BattleResultBase::DestroyRows() {
    for (const auto& row : m_rows) World::Destroy(row);
    m_rows.clear();
}

// Pages

void BattleResultBase::CreateScoreView() {
    m_ScoreResult.Initialize();
    const auto& result = m_cResultParam.m_cBattleResult;
    const auto score = result.m_ScoreResult.value_or(Baseball::Pennant::ScoreResult());
    const bool isHome = result.m_Player.isHome;
    const auto& home = isHome ? result.m_Player : result.m_Opponent;
    const auto& visitor = isHome ? result.m_Opponent : result.m_Player;
    m_ScoreResult.SetScoreBoardParam(home.name, visitor.name, home.teamId, visitor.teamId,
                                     isHome ? score.playerScore : score.opponentScore,
                                     isHome ? score.opponentScore : score.playerScore);
    m_ScoreResult.SetPitcherParam(score.winnerName, score.winnerWin, score.winnerLose,
                                  score.loserName, score.loserWin, score.loserLose, score.saveName,
                                  score.saveCount);
    m_ScoreResult.SetHomerunParam(home.teamId, visitor.teamId,
                                  isHome ? score.playerTeamHomerun : score.opponentTeamHomerun,
                                  isHome ? score.opponentTeamHomerun : score.playerTeamHomerun);
    m_ScoreResult.SetRacePoint(m_cResultParam.racePoint_diff);
    const auto& learn = m_cResultParam.m_Learn;
    m_ScoreResult.AddSubAbi(learn ? fmt::format("{}がサブアビリティ [ffff00]{}[-]を修得しました",
                                                learn->m_Player.name, learn->m_SubAbility.full)
                                  : "");
    CreateIncentives();
    m_PennantUI->SetScore(score.m_nPlayerTotalScore(), score.m_nOpponentTotalScore());
    m_ScoreResult.m_ScrollView->ResetPosition();
}

void BattleResultBase::CreateIncentives() {
    int slot = 0;
    for (const auto* rewards :
         {&m_cResultParam.m_lstIncentive, &m_cResultParam.m_lstBonusIncentive}) {
        for (const auto& reward : *rewards) {
            m_ScoreResult.AddIncentive(reward.text, reward.GetImageURL(), slot++);
        }
    }
    for (const auto& group : m_cResultParam.m_lstMedalIncentive) {
        for (const auto& reward : group.incentives) {
            m_ScoreResult.AddIncentive(reward.text, reward.GetImageURL(), slot);
        }
        ++slot;
    }
}

void BattleResultBase::CreateBatterResult() {
    const auto& result = m_cResultParam.m_cBattleResult;
    const auto& table = m_BatterResult;
    m_BatterResult.SetParam(result.m_Player.teamId, result.m_Opponent.teamId, result.m_Player.name,
                            result.m_Opponent.name);
    const auto add = [this](Node& heading, const auto& lines) {
        m_BatterResult.Add(heading);
        const Ref<Node> grid = &m_BatterResult.m_Grid->Owner();
        for (const auto& row : MatchTables::Batters(lines, grid, m_BatterResult.m_ScrollView)) {
            m_BatterResult.Add(*row);
            m_rows.push_back(row);
        }
    };
    add(*table.m_MatchPlayer, result.m_PlayerBatterResult);
    add(*table.m_MatchOpponent, result.m_OpponentBatterResult);
    m_BatterResult.Reflesh();
}

void BattleResultBase::CreatePitcherResult() {
    const auto& result = m_cResultParam.m_cBattleResult;
    const auto& table = m_PitcherResult;
    m_PitcherResult.SetParam(result.m_Player.teamId, result.m_Opponent.teamId, result.m_Player.name,
                             result.m_Opponent.name);
    const auto add = [this](Node& heading, const auto& lines) {
        m_PitcherResult.Add(heading);
        const Ref<Node> grid = &m_PitcherResult.m_Grid->Owner();
        for (const auto& row : MatchTables::Pitchers(lines, grid, m_PitcherResult.m_ScrollView)) {
            m_PitcherResult.Add(*row);
            m_rows.push_back(row);
        }
    };
    add(*table.m_MatchPlayer, result.m_PlayerPitcherResult);
    add(*table.m_MatchOpponent, result.m_OpponentPitcherResult);
    m_PitcherResult.Reflesh();
}

Routine BattleResultBase::RefreshAbilities() {
    co_await NextFrame();
    m_AbilityResult.Refresh();
}

}  // namespace game
